/*
 * Plays out the server's answer to the battle report. recvBattleFinishAni branches on the result:
 * a retreat goes straight to the main scene, a loss or a win first lets the winning side cheer,
 * and any other result is logged and the battle given up. A loss then leads to the game over panel
 * or home, a win to a result window, a story dialogue or the main scene. Where a path home needs a
 * certain window, BattleManager.toTargetWnd is set before ToMainScene runs.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;

namespace BattleSpace;

// What follows the server's answer: cheers, and then the screen that is next.
public sealed partial class BattleWnd
{
    private const float CAMERA_SIZE_BATTLE_WIN = 4;
    private const uint RefusedString = 138;
    private const uint DismissedString = 140;
    private const uint TimeRanOutString = 5105;
    private const uint LostStandingString = 5106;

    /// <summary>The tutorial shows no result screen after its battles, but for the first.</summary>
    private bool GoesStraightOn => IsTutorialBattle && NowTutorialStep != (byte)TutorialGroup.Battle1;

    private IEnumerator recvBattleFinishAni(M2C_BattleFinish receive)
    {
        switch (receive.Result)
        {
            case BattleFinishResult.Retreat:
                BattleManager.toTargetWnd = receive.battleType switch
                {
                    BattleType.GuildWar => ToTargetWnd.GuildWar,
                    BattleType.EditMonsterPvpDefParty => ToTargetWnd.Pvp,
                    BattleType.Dungeon => ToTargetWnd.Dungeon,
                    _ => ToTargetWnd.None,
                };
                yield return ToMainScene();
                break;
            case BattleFinishResult.Lose:
                yield return Cheer(m_battleBase.GetEnemyBattleUnitList);
                yield return BattleLoseAnim(receive);
                break;
            case BattleFinishResult.Win:
                yield return Cheer(m_battleBase.GetPlayerBattleUnitList);
                yield return BattleWinAnim(null);
                // The type is taken from the answer, not from m_BattleType. A lost guild war was
                // reported as a win and so arrives here too; ToPvpResult passes _isRouted on to
                // tell the two apart.
                yield return receive.battleType is BattleType.GuildWar or BattleType.MonsterPvp ? ToPvpResult(receive) : ToResult(receive);
                break;
            default:
                EngineLog.Error($"Battle Error: {receive.Result}");
                GiveUp(receive.Result is BattleFinishResult.PlayerNotHaveGuild or BattleFinishResult.NotGuildMember
                    ? Settings.GetString(DismissedString)
                    : Settings.Format(RefusedString, (int)receive.Result));
                break;
        }
    }

    private IEnumerator Cheer(IReadOnlyList<BattleUnit> winners)
    {
        // Only the living cheer, but the camera is given the whole side, the fallen included.
        foreach (var unit in winners.Where(unit => unit.IsAlive))
            unit.SetVectory();
        yield return m_battleBase.CameraToWinners(winners, m_battleBase.FitSize(CAMERA_SIZE_BATTLE_WIN));
        SoundManager?.DestroyBGM();
    }

    private IEnumerator BattleLoseAnim(M2C_BattleFinish recv)
    {
        var show = OpenShow(GameOverAniPrefab, "system/result_defeat");
        yield return Undisturbed(Wait.Seconds(show.LengthOf("GameOver_Begin")));
        // The tutorial and the arena show no game over panel. Both leave as soon as the opening
        // animation has had its time.
        if (IsTutorialBattle)
        {
            Leave();
            yield break;
        }
        if (recv.battleType == BattleType.MonsterPvp)
        {
            BattleManager.toTargetWnd = ToTargetWnd.Pvp;
            yield return ToMainScene();
            yield break;
        }

        var panel = Layouts.Open<GameOver>(GameOver.Layout, show.Object);
        panel.ToMainSceneAction = Leave;
        if (m_BattleType == BattleType.Dungeon)
            BattleManager.toTargetWnd = ToTargetWnd.Dungeon;
        // At most one reason is given, and running out of time comes first. If neither holds, the
        // panel explains nothing.
        if (m_battleBase.HasTimeRunOut)
            panel.Explain(Settings.Strings.Format(TimeRanOutString, m_battleBase.LastRound));
        else if (m_battleBase.IsLostStanding)
            panel.Explain(Settings.GetString(LostStandingString));
        // Started on its own and not waited for, so this routine ends while the panel stays until
        // Leave is called.
        StartRoutine(panel.SetData(recv.UpdateStageData));

        void Leave()
        {
            // A second press must not choose another window.
            show.Get<CanvasGroup>()!.BlocksPointer = false;
            show.Get<TweenAlpha>()!.ResetToPlay();
            StartRoutine(ToMainScene());
        }
    }

    private IEnumerator ToPvpResult(M2C_BattleFinish receive)
    {
        yield return CoverBoard();
        // OfType drops the units that have no BHero, so the list holds no nulls.
        PvpResult.Open(receive, [.. m_battleBase.GetPlayerBattleUnitList.Select(unit => unit.m_BHero).OfType<BHero>()], _isRouted);
        Object.Active = false;
    }

    private IEnumerator ToResult(M2C_BattleFinish receive)
    {
        yield return CoverBoard();
        // A missing stage, or one without a talk, gives an empty text, and the result follows
        // directly.
        var talk = Settings.Stages.Find(receive.UpdateStageData?.StageId ?? 0)?.firstPassTalk ?? "";
        if (talk != "" && (FirstTalkPlay || !ReadedSkip))
        {
            if (uint.TryParse(talk, out var dialogId))
            {
                // The dialogue is handed the answer and this routine stops after it, so
                // CheckResult is not run from here. A talk that is no number is logged instead,
                // and the player still gets the result.
                yield return DialogWnd.Create(dialogId, null, null, receive: receive, needWaitLoadInfo: true);
                yield break;
            }
            EngineLog.Error($"Parse dialog id fail: {talk}");
        }

        yield return CheckResult(receive);
    }

    private IEnumerator CoverBoard()
    {
        BattleCanvasTweenAlpha(1, 0, FadeTime);
        LoadingCanvas.ShowLoading();
        // Drops any callback left on the overlay, so that it can't run when this loading ends.
        LoadingCanvas.OnShowLoadingEnd = null;
        yield return Wait.Until(() => LoadingCanvas.IsShowLoadEnd);
        // The board is hidden only once the overlay is fully up, or the player would see it
        // vanish.
        m_battleBase.Object.Active = false;
    }

    private IEnumerator CheckResult(M2C_BattleFinish receive)
    {
        if (GoesStraightOn)
        {
            yield return LoadingCanvas.LoadScene(MainScreen.SceneName);
            yield break;
        }

        LoadingCanvas.SetLoad(50, 100);
        // Lets the frame finish with the overlay at its new state before the result window is
        // opened.
        yield return Wait.EndOfFrame;
        BattleResult.Open(receive);
        Object.Active = false;
    }
}
