/*
 * Shows the outcome of an arena or guild war battle and leads back out. SetData picks the win or
 * rout look, shows the party, hides the moving parts and starts SetDataInner. That routine fills
 * the drops, waits for their pictures, lets ResultScreens clear the battle's scene and starts the
 * entrance. The OK button, or an answer without a known stage, starts ToMainScene, which notes the
 * window to return to and destroys this one.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>
/// The screen after a win in the arena, or any battle of the guild war. It takes over behind the loading overlay, outlives the battle's scene,
/// and leads back to the window that the battle came from.
/// </summary>
[Window("GUI/BattleResult/PvpResult", StandsAlone = true)]
public sealed partial class PvpResult : Window
{
    private const uint ArenaString = 8271;
    private const uint GuildWarString = 8282;
    private const uint StageString = 5232;
    private const uint RoutString = 5233;
    private const uint NextHonorString = 4336;
    private const int MostDrops = 10;

    /// <summary>More of them shrink to find room.</summary>
    private const float MostStands = 7;

    private const float LeaveTime = 0.5f;

    /// <summary>
    /// Holds the drops with a known item; SetDataInner waits for their pictures, and the entrance
    /// reveals them in this order.
    /// </summary>
    private readonly List<DropObj> m_DropObjs = [];

    [Wired] private CellGroup Party = null!;
    [Wired] private SceneObject Dusk = null!;
    [Wired] private Text StageText = null!;
    [Wired] private SceneObject DropWnd = null!;
    [Wired] private Text Tittle = null!;
    [Wired] private SceneObject DropObjArea = null!;
    [Wired] private Button DropOkBtn = null!;
    [Wired] private SceneObject NextHonorRewardArea = null!;
    [Wired] private DropObj m_NextHonorDropObj = null!;
    [Wired] private Text NextHonorTip = null!;
    [Wired] private Template DropObjPrefab = null!;

    /// <summary>
    /// Set once the player is leaving; the OK button starts the way out only while this is null.
    /// </summary>
    private Routine? m_ToMainSceneCor;
    private Routine? m_ShowAni;

    /// <summary>Makes the screen, lets it survive the change of scenes and gives it the answer.</summary>
    public static void Open(M2C_BattleFinish receive, IReadOnlyList<BHero> party, bool isRouted = false) =>
        ResultScreens.TakeOver<PvpResult>()?.SetData(receive, party, isRouted);

    /// <param name="party">Those who fought; the answer doesn't tell of them.</param>
    /// <param name="isRouted">The answer calls a lost battle of the war a win too.</param>
    public void SetData(M2C_BattleFinish receive, IReadOnlyList<BHero> party, bool isRouted = false)
    {
        (WinLetters.Active, RoutLetters.Active, Dusk.Active) = (!isRouted, isRouted, isRouted);
        ShowParty(party, isRouted);
        // HideAll works on the letters chosen by RoutLetters, so it comes after the flags are set.
        HideAll();
        StartRoutine(SetDataInner(receive));
    }

    protected override void OnCreated()
    {
        SkipAniBtn.Clicked = SkipAni;
        DropOkBtn.Clicked = () => m_ToMainSceneCor ??= StartRoutine(ToMainScene());
    }

    private IEnumerator SetDataInner(M2C_BattleFinish reply)
    {
        if (reply.UpdateStageData is not { } stage || Settings.Stages.Find(stage.StageId) == null)
        {
            EngineLog.Warning($"Break SetDataInner since setting#{reply.UpdateStageData?.StageId} not found.");
            m_ToMainSceneCor = StartRoutine(ToMainScene());
            yield break;
        }
        Tittle.Content = Settings.GetString(reply.battleType == BattleType.MonsterPvp ? ArenaString : GuildWarString);
        StageText.Content = Settings.GetString(RoutLetters.Active ? RoutString : StageString);
        // Pictures load only in what is active.
        DropWnd.Active = true;
        ShowDrops(reply);
        ShowNextHonor(reply.battleType == BattleType.GuildWar ? reply.GuildMember : null);
        // An honour icon that was never filled has no loads and counts as done, so it holds
        // nothing up.
        yield return Wait.Until(() => m_DropObjs.TrueForAll(drop => drop.IsLoadEnd()) && m_NextHonorDropObj.IsLoadEnd());
        DropWnd.Active = false;
        // This ends when the loading overlay has gone, so that the entrance isn't played behind
        // it.
        yield return ResultScreens.ClearStage();
        m_ShowAni = StartRoutine(ShowAni());
    }

    private void ShowDrops(M2C_BattleFinish reply)
    {
        foreach (var (place, reward) in ResultScreens.RewardsOf(reply).OrderBy(reward => reward.ItemId).Take(MostDrops).Index())
        {
            var drop = DropObjPrefab.Copy<DropObj>(DropObjArea);
            if (Settings.Items.Find(reward.ItemId) is not { } item)
                continue;
            drop.SetData(item, reward.Count, IsPass: false, IsNewPass: false, IsNeedHide: true);
            // Places 0 to 4 count as left, 5 to 9 as right.
            drop.OfferTip(bLeft: place < MostDrops / 2);
            m_DropObjs.Add(drop);
        }
    }

    private void ShowNextHonor(GuildMemberData? member)
    {
        NextHonorRewardArea.Active = false;
        // Picks the lowest threshold strictly above the member's honour: with rows at 100, 200 and
        // 300 and an honour of 200, it is 300, and the tip says that 100 are missing. Past the
        // last threshold the area stays hidden.
        if (member == null || Settings.WarHonorRewards.OrderBy(row => row.Honor).FirstOrDefault(row => row.Honor > member.WarHonor) is not { } next
            || Settings.Items.Find(next.ItemId1) is not { } item)
            return;
        NextHonorRewardArea.Active = true;
        // It is shown at once, since the entrance reveals only the drops in m_DropObjs.
        m_NextHonorDropObj.SetData(item, (int)next.ItemNum1, IsPass: false, IsNewPass: false, IsNeedHide: false);
        NextHonorTip.Content = Settings.Format(NextHonorString, next.Honor - member.WarHonor);
    }

    private void ShowParty(IReadOnlyList<BHero> party, bool isRouted)
    {
        Party.Show<ResultStand, BHero>(party, (stand, unit) => stand.SetData(unit, isCheering: !isRouted));
        // Seven or fewer keep full size; ten shrink to 7 / 10 = 0.7. The inner Max keeps an empty
        // party from dividing by zero.
        var scale = Math.Min(1, MostStands / Math.Max(party.Count, 1));
        Party.Object.LocalScale = new(scale, scale, 1);
    }

    private IEnumerator ToMainScene()
    {
        var loading = Service<LoadingCanvas>();
        // When the answer can't be shown, this is reached before ClearStage, and the overlay may
        // still be up.
        if (!loading.m_LoadingShowObj.Active)
            loading.ShowLoading();
        var battles = Service<BattleManager>();
        battles.toTargetWnd = battles.BattleType switch
        {
            BattleType.GuildWar => ToTargetWnd.GuildWar,
            BattleType.MonsterPvp => ToTargetWnd.Pvp,
            _ => battles.toTargetWnd,
        };
        yield return Wait.Seconds(LeaveTime);
        // A free routine doesn't hang on this window, which is destroyed on the next line while
        // the scene may still be loading.
        Routine.StartFree(ResultScreens.LoadMainScene());
        Object.Destroy();
    }
}
