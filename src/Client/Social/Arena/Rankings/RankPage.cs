/*
 * Grows a list of players batch by batch: AskForMore requests the next batch, UpdateRank appends
 * it, and Fill draws an entry through RankObj.
 */
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>All players by their places, from the first on.</summary>
public sealed class RankPage : GrowingPage<MonsterPvpPlayerData>
{
    [Wired] private Button MyRankBtn = null!;

    public static void ClickOnMyRank() => WindowHost.Open<TargetRankWnd>();

    public void UpdateRank(MonsterPvpPlayerData[]? players)
    {
        if (players is { Length: > 0 })
            Append(players.OfType<MonsterPvpPlayerData>());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        MyRankBtn.Clicked = ClickOnMyRank;
    }

    /// <summary>
    /// The request carries the highest rank loaded so far, or 1 while the list is empty. With ranks
    /// 1 to 20 loaded it sends 20.
    /// </summary>
    protected override void AskForMore() => Ask<M2C_GetMonsterPvpRanking>(
        () => m_PvpManager.SendGetMonsterPvpRanking(Entries.Select(player => player.Rank).DefaultIfEmpty(1).Max()), isQuiet: true);

    protected override void Fill(SceneObject row, MonsterPvpPlayerData entry) => row.Get<RankObj>()!.SetData(entry);
}
