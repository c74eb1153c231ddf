/*
 * OnCreated ties the manager's replies and the buttons to this page; OnEnabled then returns to the
 * first tab and asks the server for the player's record. Replies that carry a record end in
 * SetData, which stores it and redraws the card, while lists go straight to their own page if it
 * is active. The detail window and the EditDefence routine, which leaves for another scene, both
 * depend on that stored record.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Pvp;
using GameCore.ItemsGameCore;
using GameCore.PvpGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.World;

namespace PvpSpace;

/// <summary>The player's standing in the arena, and four pages beside it. It hands each of the server's answers to the page that is shown.</summary>
public sealed partial class MonsterPvpPage : GameComponent
{
    private const uint RewardTitleString = 404;
    private const uint RewardNoteString = 407;
    private const uint DefenceStep = 10816;
    private const float FadeTime = 0.5f;

    [Wired] private Button EditDefPartyBtn = null!;
    [Wired] private Button PrintDetailBtn = null!;
    [Wired] private Button MainHeroIconBtn = null!;
    [Wired] private Button PvpShopBtn = null!;

    private readonly PvpManager m_PvpManager = Service<PvpManager>();
    private readonly BattleManager m_BattleManager = Service<BattleManager>();
    private Routine? m_ChangeToBattleCor;

    /// <summary>The whole page slides, or the shop is open.</summary>
    public bool Lock => _slide is { IsRunning: true } || WindowHost.Find<ActivityShopWnd>() != null;

    /// <summary>Leaves for the board on which the defence is set up.</summary>
    public void ChangeToBattleScene()
    {
        // A second press, or a tutorial step that arrives beside a press, must not start another
        // change of scenes.
        if (m_ChangeToBattleCor is not { IsRunning: true })
            m_ChangeToBattleCor = StartRoutine(EditDefence());
    }

    public void OpenPvpShop()
    {
        // Lock also covers a shop that is already open, so a second press opens no second window.
        if (!Lock)
            ActivityShopWnd.Open(ActivityShopWnd.PvpSet);
    }

    public void UpdateRanking(MonsterPvpPlayerData[]? players)
    {
        // The answer may come after the player has moved to another tab, and is dropped then.
        if (rankPage.Object.Active)
            rankPage.UpdateRank(players);
    }

    /// <summary>
    /// Acts on a single step, matched by kind, group and id, and only while the tutorial window
    /// exists; it then does what the defence button does. Other steps, and null, pass without
    /// effect.
    /// </summary>
    public void SetTutorialEvent(TutorialSetting? step)
    {
        if (TutorialWnd.Instance != null && step is { Kind: TutorialKind.Dispersion, GroupId: (uint)DispersionTutorialGroup.MonsterPVP, Id: DefenceStep })
            ChangeToBattleScene();
    }

    protected override void OnCreated()
    {
        // Each kind of reply has a Result enum of its own, so the raw code is cast to that type
        // before Take compares it with the matching Success.
        Listen(m_PvpManager.RecvEditMonsterPvpParty, reply =>
            Take((M2C_EditMonsterPvpParty.Result)reply.result, M2C_EditMonsterPvpParty.Result.Success, reply.UpdatePvpPlayerData));
        Listen(m_PvpManager.RecvGetMonsterPvpInfo, reply =>
            Take((M2C_GetMonsterPvpInfo.Result)reply.result, M2C_GetMonsterPvpInfo.Result.Success, reply.MonsterPvpPlayer));
        Listen(m_PvpManager.RecvReceiveAllKillReward, reply =>
            Take((M2C_ReceiveAllKillReward.Result)reply.result, M2C_ReceiveAllKillReward.Result.Success, reply.UpdatePvpPlayerData));
        Listen(m_PvpManager.RecvRefreshPvpOpponent, reply =>
            Take((M2C_RefreshPvpOpponent.Result)reply.result, M2C_RefreshPvpOpponent.Result.Success, reply.MonsterPvpPlayer));
        // A push has no result to check here; without a record it changes nothing.
        Listen(m_PvpManager.RecvUpdateMonsterPvp, push =>
        {
            if (push.UpdatePvpPlayerData != null)
                SetData(push.UpdatePvpPlayerData);
        });
        Listen(m_PvpManager.RecvGetMonsterPvpRanking, reply => UpdateRanking(reply.monsterPvpPlayers));
        Listen(m_PvpManager.RecvGetMonsterPvpResult, reply =>
        {
            if (pvpResultPage.Object.Active)
                pvpResultPage.UpdatePvpResult(reply.monsterPvpResults);
        });
        Listen(m_PvpManager.RecvGetMonsterPvpTopThree, reply =>
        {
            if (reply.pvpTopThrees != null && topThreePage.Object.Active)
                topThreePage.SetData(reply.pvpTopThrees);
        });
        EditDefPartyBtn.Clicked = ChangeToBattleScene;
        PrintDetailBtn.Clicked = MainHeroIconBtn.Clicked = OpenRecordDetail;
        PvpShopBtn.Clicked = OpenPvpShop;
    }

    protected override void OnEnabled()
    {
        // Comes before the request, so that the opponents' page is active when the answer arrives
        // and SetData can pass the record on.
        ResetAndShowAll();
        Ask<M2C_GetMonsterPvpInfo>(m_PvpManager.SendGetPvpInfo);
    }

    protected override void OnStart()
    {
        AddTabs();
        ShowLastRewards();
    }

    /// <summary>
    /// The caller supplies the success value because each enum has its own. Any other result is
    /// only logged, and the record on show stays.
    /// </summary>
    private void Take<TResult>(TResult result, TResult success, MonsterPvpPlayerData? record)
        where TResult : struct, Enum
    {
        if (result.Equals(success))
            SetData(record);
        else
            EngineLog.Error($"{result}");
    }

    private void OpenRecordDetail()
    {
        // Until the first record has arrived, a press does nothing.
        if (m_PvpPlayerData != null)
            WindowHost.Open<RecordDetailWnd>()?.SetData(m_PvpPlayerData, hasRewardTab: true);
    }

    private void ShowLastRewards()
    {
        var groups = m_BattleManager.PVPShowItems ?? [];
        // Cleared as soon as it is read, so the same rewards are not announced again at the next
        // visit.
        m_BattleManager.PVPShowItems = null;
        // Flattens the groups without merging equal items: groups of 2 and 3 items give 5 entries.
        // With no entries, no window opens.
        ItemData[] items = [.. groups.SelectMany(group => group.GetItems).Select(item => new ItemData(Guid.Empty, item.ItemId, (uint)item.Count))];
        if (items.Length > 0)
            WindowHost.Open<AlertRewardList>()?.SetData(items, null, RewardTitleString, RewardNoteString);
    }

    private IEnumerator EditDefence()
    {
        // Checked before anything on the screen changes, so an unknown stage leaves the player
        // where they are.
        if (Settings.Stages.Find(PvpDefine.MonsterPvpStageId) is not { } stage)
        {
            EngineLog.Error("stage ID ERROR ");
            yield break;
        }
        // The tutorial can be here before the server's answer.
        yield return Wait.Until(() => m_PvpPlayerData != null);
        // Has to precede the load: the new scene ends this routine, so nothing could be handed
        // over afterwards.
        m_BattleManager.SetEditMonsterPvpPartyData(m_PvpPlayerData!, stage.Id);
        MainScreen.Instance?.MainCanvasTweenA(0, 1, FadeTime, 1);
        var loading = Service<LoadingCanvas>();
        loading.ShowLoading();
        // The load begins only when the loading screen reports that it has fully come up, so the
        // scenes don't change in view.
        yield return Wait.Until(() => loading.IsShowLoadEnd);
        yield return loading.LoadScene(stage.ScenePath());
        // The change of scenes ends this routine. Whoever comes here has no board to go to.
        m_BattleManager.Abandon();
        loading.SetLoad(100, 100);
    }
}
