using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>The player's past fights, attacks and defences alike.</summary>
public sealed class PvpResultPage : GrowingPage<MonsterPvpResult>
{
    /// <summary>A batch that repeats a known fight has been here before.</summary>
    public void UpdatePvpResult(MonsterPvpResult[]? batch)
    {
        var fights = (batch ?? []).OfType<MonsterPvpResult>().ToList();
        if (!fights.Exists(fight => Entries.Any(known => known.time == fight.time)) && (fights.Count > 0 || Entries.Count == 0))
            Append(fights.OrderByDescending(fight => fight.time));
    }

    protected override void AskForMore() => Ask<M2C_GetMonsterPvpResult>(
        () => m_PvpManager.SendGetMonsterPvpResult(Entries.Count > 0 ? Entries.Max(fight => fight.time) : Service<RunClock>().LocalTime.Date), isQuiet: true);

    protected override void Fill(SceneObject row, MonsterPvpResult entry) => row.Get<PvpResultObj>()!.SetData(entry);
}
