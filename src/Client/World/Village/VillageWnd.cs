using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace MapSpace;

/// <summary>
/// A village: a street of layered pictures, the hero and the people who live there. It stands behind the hub's status bar and
/// pop-ups, in place of the map.
/// </summary>
[Window("GUI/Village/VillageWnd")]
public sealed partial class VillageWnd : Window
{
    private const float FadeTime = 0.5f;

    /// <summary>The people, the seven layers and the end.</summary>
    private const uint m_Total = 9;

    [Wired] private SceneObject Content = null!;
    [Wired] private ImageHeroAni m_PlayerHeroAni = null!;
    [Wired] private UGUIExtEvent ExtEvent = null!;
    [Wired(".")] private CanvasGroup _group = null!;
    [Wired] private SceneObject Controls = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button QuestBtn = null!;
    [Wired] private Text VillageName = null!;

    private readonly Character _character = Service<Character>();
    private readonly QuestManager _quests = Service<QuestManager>();
    private readonly BattleManager _battles = Service<BattleManager>();
    private VillageSetting m_VillageSetting = null!;
    private uint m_Progress;

    /// <summary>Leaves the village; the map window knows how.</summary>
    public Action? OnClickReturnBtn { get; set; }

    private static LoadingCanvas Loading => Service<LoadingCanvas>();

    /// <param name="onSetDataEnd">Runs when the village is built.</param>
    public IEnumerator Show(VillageSetting village, Action? onSetDataEnd)
    {
        m_VillageSetting = village;
        _group.Alpha = 0;
        MainScreen.Instance?.MainCanvasTweenA(1, 0, FadeTime, 1);
        if (!Loading.IsShowLoadEnd || Loading.IsLoadComplete)
            Loading.ShowLoading();
        Loading.SetSingleLoad(Object, m_Progress = 0, m_Total);
        yield return Wait.Until(() => Loading.IsShowLoadEnd);

        var needsTutorial = NeedsTutorial;
        if (needsTutorial)
            yield return OpenTutorial();
        _group.Alpha = 1;
        ShowMap(false);
        var talk = needsTutorial ? 0 : ClearEnterFlag();
        yield return SetDataInner();
        if (needsTutorial)
            SetTutorialVillageInitialPosition();

        onSetDataEnd?.Invoke();
        Loading.SetSingleLoad(Object, m_Total, m_Total);
        if (talk != 0)
        {
            Loading.SetLoad(0, 100);
            yield return PlayEntryTalk(talk);
            yield break;
        }

        yield return Wait.Until(() => Loading.IsLoadComplete);
        PlayMusic();
        CheckNextTutorial();
    }

    /// <summary>Gives the screen back to the map.</summary>
    public void Hide()
    {
        _group.Alpha = 0;
        ShowMap(true);
        MainScreen.Instance?.MapScreen?.UpdateMap();
        MainScreen.Instance?.MainCanvasTweenA(0, 1, 0, 1);
        // A battle whose scene did not load must not bring the player back here after another one.
        if (_battles.toTargetWnd == ToTargetWnd.Village)
            _battles.toTargetWnd = ToTargetWnd.None;
    }

    public void UpdateCharaAni() => m_PlayerHeroAni.SetData(Settings.Heros.Find(_character.SetHeroSettingId));

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Leave;
        QuestBtn.Clicked = () => VillageQuestList.Open(AllNPCs, QuestReport);
        ExtEvent.onDragingDelta += (_, way) => OnDragScreen(way);
        ExtEvent.onPress += (_, isDown) => OnPress(isDown);
        ExtEvent.onClick += _ =>
        {
            if (IsTalking)
                ShowNextDialog();
        };
        Listen(_quests.recvAcceptQuest, RecvAcceptQuest);
        Listen(_quests.recvGetQuestReward, RecvGetQuestReward);
        Listen(_quests.recvUpdateQuest, _ => RecvUpdateQuest());
        Listen(_battles.OnBattleStart, ComeBackAfter);
    }

    protected override void OnUpdate()
    {
        // The profile leaves gaps, through which the village must not be played.
        _group.BlocksPointer = MainScreen.Instance?.HaveAnotherWnd() != true;
        Controls.Active = _group.BlocksPointer && !IsTalking;
        if (!IsCalcBorderEnd)
            return;
        FitView();
        DriveNpcs();
        MoveHero();
    }

    /// <summary>However the player came to the battle, its quest is reported here.</summary>
    private void ComeBackAfter(M2C_BattleStart battle)
    {
        if (battle.Result == BattleStartResult.Success)
            (_battles.toTargetWnd, _battles.villageId) = (ToTargetWnd.Village, m_VillageSetting.Id);
    }

    private static void ShowMap(bool show)
    {
        if (MainScreen.Instance is not { } hub)
            return;
        hub.MapScreen?.Object.Active = show;
        hub.MapScreen?.ShowWorldMapAxis(show);
        hub.RoomAreaTween.Object.Active = hub.SecretAreaTween.Object.Active = show;
    }

    private IEnumerator SetDataInner()
    {
        ForgetBorders();
        CloseDialog();
        // The hub's fade is over by then.
        yield return Wait.Seconds(FadeTime);
        Content.Active = true;
        UpdateCharaAni();
        yield return SetNPC();
        RecvUpdateQuest();
        Loading.SetSingleLoad(Object, ++m_Progress, m_Total);
        foreach (var layer in Layers)
        {
            yield return SetVillagePic(layer);
            Loading.SetSingleLoad(Object, ++m_Progress, m_Total);
        }

        VillageName.Content = m_VillageSetting.VillageName;
        MainScreen.Instance?.MainCanvasTweenA(0, 1, 0, 1);
    }
}
