using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Setting;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;

namespace ItemSpace;

/// <summary>What the player owns: badges, items and fragments in a grid, and what can be done with the chosen one.</summary>
[Window("GUI/Warehouse/WarehouseWnd")]
public sealed partial class WarehouseWnd : SlidingWindow, ITutorialHost
{
    private const uint TitleString = 165;
    private const uint FirstTabString = 250;

    /// <summary>The step of the tutorial that shows the fragments.</summary>
    private const uint FragmentStep = 11403;

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonPicTabBtnPrefab = null!;
    [Wired] private Atlas TabAtlas = null!;
    [Wired] private TweenPosition ListTwnP = null!;
    [Wired] private TweenPosition DetailTwnP = null!;

    private readonly CommonSettingInfo Options = Service<PlayerSetting>().CommonSetting ?? new();

    private Routine? _turning;

    private enum PageType : byte
    {
        Badge = 2,
        NormalItem = 3,
        CharacterFrag = 5,
        MonsterSkillFrag = 6,
    }

    /// <summary>The open window.</summary>
    public static WarehouseWnd? Instance => WindowHost.Find<WarehouseWnd>();

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.Warehouse;

    protected override string BarTitle => Settings.GetString(TitleString);

    protected override UITweener[] Slides => [ListTwnP, DetailTwnP];

    private PageType Page => (PageType)TabBox.m_nSelect;

    public static void Open() => WindowHost.Open<WarehouseWnd>()?.ShowPage();

    public override void Close() => Leave(Object.Destroy);

    public void SetTutorialEvent(TutorialSetting step)
    {
        if (step is { GroupId: (uint)DispersionTutorialGroup.Warehouse, Kind: TutorialKind.Dispersion, Id: FragmentStep })
            TabBox.ClickTab((int)PageType.CharacterFrag);
    }

    protected override void OnCreated()
    {
        foreach (var page in Enum.GetValues<PageType>())
        {
            var tab = CommonPicTabBtnPrefab.Copy<CommonPicTabBtn>();
            tab.Init(Settings.GetString(FirstTabString + (uint)page), (int)page, TabBox);
            tab.Box.Size = TabBox.CellSize;
            tab.SetPic(TabAtlas, "pagebutton_icona_wh", "pagebutton_iconb_wh");
        }

        TabBox.SetSelect((int)PageType.Badge);
        TabBox.OnClickTab += _ =>
        {
            // Of two answers that follow each other closely, only the last turns the page, or the choice would be lost.
            _turning?.Stop();
            _turning = StartRoutine(SetUpDateData(ListTwnP, ShowPage));
        };
        FitterBtn.Clicked = OnClickFitter;
        SortBtn.Clicked = OnClickSort;
        BindActions();
        Subscribe();
    }

    protected override void OnStart()
    {
        if (!Service<Character>().HaveTFlag((int)DispersionTutorialGroup.Warehouse))
            StartRoutine(BeginTutorial());
    }

    private static IEnumerator BeginTutorial()
    {
        yield return TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Warehouse, 0, null);
        CheckTutorial();
    }

    /// <summary>Changes what is shown while it is out of sight.</summary>
    /// <param name="other">What slides besides the details.</param>
    private IEnumerator SetUpDateData(TweenPosition? other, Action change)
    {
        other?.ResetToPlay(false);
        DetailTwnP.ResetToPlay(false);
        yield return Wait.Seconds(DetailTwnP.duration);
        if (IsLeaving)
            yield break;
        change();
        other?.ResetToPlay();
        DetailTwnP.ResetToPlay();
    }

    private void ShowPage()
    {
        UpdatePage();
        // The rest of a stack, or a badge that has grown, may stand elsewhere now.
        ItemList.Reveal(_entries.ToList().IndexOf(_selected!));
        CheckTutorial();
    }

    private static void CheckTutorial()
    {
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: (uint)DispersionTutorialGroup.Warehouse, TutorialId: FragmentStep or 0 } overlay)
            overlay.NextGuide();
    }
}
