namespace GameCore.MultiQuestGroupGameCore;

/// <summary>When a quest counts for events, and for which.</summary>
public class MultiQuestGroupCheck
{
    public DateTime StartTime { get; internal set; } = DateTime.MaxValue;
    public DateTime EndTime { get; internal set; } = DateTime.MinValue;
    public List<uint> MultiQuestIds { get; } = [];
}
