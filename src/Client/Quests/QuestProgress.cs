namespace Vyr.Quests;

/// <summary>How far a quest has come, as players read it.</summary>
public readonly record struct QuestProgress(int Count, int Goal)
{
    public float Share => (float)Count / Goal;

    public QuestProgress Full => this with { Count = Goal };

    public override string ToString() => $"{Count}/{Goal}";
}
