/*
 * Offers the history areas as crystals and switches the world map to the one that is chosen.
 * OnCreated pairs areas with crystals by index and opens those the story has reached; a tap or a
 * tutorial step then goes through onClickCrystal. Whether the crystal area is active decides what
 * Close does, and _chosen supplies the bar's title.
 */
using System.Collections;
using Assets.Modules.Characters;
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;

namespace MapSpace;

/// <summary>The old tales, each in a crystal. Choosing one uncovers the map, which then shows that tale's stages.</summary>
[Window("GUI/History/HistorySelectWnd")]
public sealed class HistorySelectWnd : MapWindow, ITutorialHost
{
    private const uint TitleString = 9001;
    private const uint CaptionString = 9002;
    private const uint FirstNumberString = 9003;
    private const uint OpeningStep = 10516;
    private const uint ChoosingStep = 10521;

    [Wired] private SceneObject m_BGArea = null!;
    [Wired] private SceneObject m_CrystalArea = null!;
    [Wired] private HistoryCrystal[] Crystals = null!;

    /// <summary>Ends the crystals' coming; until then they can't be chosen.</summary>
    [Wired] private TweenScale m_LastTween = null!;

    private List<StageAreaSetting> _areas = [];
    private StageAreaSetting? _chosen;
    /// <summary>
    /// Starts locked and is released once, when m_LastTween finishes; nothing here locks it again.
    /// </summary>
    private bool m_BtnLock = true;

    public static HistorySelectWnd? Instance => WindowHost.Find<HistorySelectWnd>();

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.HistorySelect;

    protected override string BarTitle => _chosen?.Name ?? Settings.GetString(TitleString);

    private static MapScreen? Map => MainScreen.Instance.OrNone()?.MapScreen;

    public void ShowCrystalArea() => m_CrystalArea.Active = true;

    /// <summary>Steps back behind the map of a tale, as after one of its battles.</summary>
    public void SetForBattleREturn(uint area)
    {
        // BarTitle reads _chosen, so it is set before the bar is taken.
        _chosen = Settings.StageAreas.Find(area);
        m_BGArea.Active = m_CrystalArea.Active = false;
        TakeBar();
        Map?.SetToHistoryMode(true, area);
    }

    /// <summary>From a tale back to the crystals, and from those to the world.</summary>
    public override void Close()
    {
        // Leaving a tale for the world takes two calls: the first only brings the crystals back,
        // the second ends the map's history mode and closes the window.
        if (m_CrystalArea.Active)
        {
            Map?.SetToHistoryMode(false);
            base.Close();
            return;
        }

        _chosen = null;
        m_BGArea.Active = m_CrystalArea.Active = true;
        TakeBar();
    }

    public void SetTutorialEvent(TutorialSetting step)
    {
        if (step is not { Kind: TutorialKind.Dispersion, GroupId: (uint)DispersionTutorialGroup.History, Id: ChoosingStep })
            return;
        onClickCrystal(0);
        TutorialWnd.Instance?.NextGuide();
    }

    protected override void OnCreated()
    {
        m_LastTween.onFinished += _ => m_BtnLock = false;
        // Taking no more areas than there are crystals keeps every index valid below. The index is
        // given before locked areas are filtered out, so each area keeps its place: if only places
        // 0 and 2 are open, the latter still uses crystal 2 and number string 9005.
        _areas = [.. Settings.StageAreas.Where(area => area.AreaType == AreaType.History).Take(Crystals.Length)];
        foreach (var (place, area) in _areas.Index().Where(entry => IsOpen(entry.Item)))
            Crystals[place].Open(area, Settings.Format(CaptionString, Settings.GetString(FirstNumberString + (uint)place)), () => onClickCrystal(place));
    }

    protected override void OnStart()
    {
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: (uint)DispersionTutorialGroup.History, TutorialId: OpeningStep } guide)
            guide.NextGuide();
    }

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);

    /// <summary>
    /// A flag equal to the area's own is enough: at 120, areas with 120 or less are open.
    /// </summary>
    private static bool IsOpen(StageAreaSetting area) => area.MainFlagID <= Service<Character>().MainTalkFlag;

    private void onClickCrystal(int place)
    {
        // The tutorial calls this with place 0 without looking at the list, so a missing or locked
        // area has to be turned away here.
        if (m_BtnLock || Map is not { } map || _areas.ElementAtOrDefault(place) is not { } area || !IsOpen(area))
            return;
        SetForBattleREturn(area.Id);
        TopStatusBar.Instance?.ClearReturnAction();
        StartRoutine(OfferReturn(map));
    }

    private IEnumerator OfferReturn(MapScreen map)
    {
        // The return action was cleared on choosing, and the bar is taken again only once the map
        // reports that it is ready.
        yield return Wait.Until(() => map.IsInitFinish);
        TakeBar();
    }
}
