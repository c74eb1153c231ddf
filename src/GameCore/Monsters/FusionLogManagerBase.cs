/*
 * Holds the fusion logs in one list: LoadData replaces its content, UpdateFusionLog merges logs
 * into it, and TryGet searches it by the exact order of the two material ids.
 */
namespace GameCore.MonstersGameCore;

/// <summary>What the player got from each pair of materials. The order of a pair matters.</summary>
public class FusionLogManagerBase
{
    public List<FusionLogData> FusionLogs { get; } = [];

    public virtual void LoadData(IEnumerable<FusionLogData>? logs)
    {
        FusionLogs.Clear();
        FusionLogs.AddRange(logs ?? []);
    }

    public void UpdateFusionLog(IEnumerable<FusionLogData?>? logs)
    {
        foreach (var log in logs ?? [])
        {
            if (log == null)
                continue;
            // Replaces the first log of the same ordered pair, so a log for (1, 2) leaves one for
            // (2, 1) alone.
            if (TryGet(log.MaterialId1, log.MaterialId2) is { } old)
                FusionLogs.Remove(old);
            FusionLogs.Add(log);
        }
    }

    public FusionLogData? TryGet(uint material1, uint material2) =>
        FusionLogs.Find(log => log.MaterialId1 == material1 && log.MaterialId2 == material2);
}
