using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;

namespace GameCore;

/// <summary>
/// Goes through the story as somebody does who wins each stage as soon as it opens, and whom no level, quest, event point or
/// hour holds up. Rows that are missing hold up nobody either, since other notes tell of them, nor do those that are switched off.
/// </summary>
internal sealed class StoryWalk
{
    private readonly GameSettingContext _tables;
    private readonly HashSet<uint> _won;
    private uint _reached;

    private StoryWalk(GameSettingContext tables) =>
        (_tables, _won) = (tables, [.. tables.Stages.Where(stage => !stage.Open).Select(stage => stage.Id)]);

    /// <param name="tables">Their indexes need not be built.</param>
    /// <returns>The first step that nobody reaches, and the stages that wait for themselves.</returns>
    public static IEnumerable<string> FindDeadEnds(GameSettingContext tables)
    {
        var walk = new StoryWalk(tables);
        return [.. walk.FindLostStep(), .. walk.FindRings()];
    }

    private IEnumerable<string> FindLostStep()
    {
        WinAllOpen();
        foreach (var step in _tables.MainFlag.OrderBy(step => step.Id))
        {
            var holds = HoldsOf(step).ToArray();
            if (holds.Length > 0)
            {
                yield return $"{SettingDataException.PlaceOf(step)}: the story never gets here: it waits for {string.Join(", which waits for ", holds)}.";
                yield break;
            }

            _reached = step.Id;
            WinAllOpen();
        }
    }

    private IEnumerable<string> FindRings() =>
        from stage in _tables.Stages
        where !_won.Contains(stage.Id)
        let ring = RingOf(stage)
        where ring.Count > 0 && ring.Min() == stage.Id
        select $"{SettingDataException.PlaceOf(stage)}: nobody can ever open it: pre_id leads in a ring ({string.Join(", ", ring)}, {stage.Id}).";

    private void WinAllOpen()
    {
        int before;
        do
        {
            before = _won.Count;
            foreach (var stage in _tables.Stages)
            {
                if (!_won.Contains(stage.Id) && !HoldsOf(stage).Any())
                    _won.Add(stage.Id);
            }
        }
        while (_won.Count > before);
    }

    /// <summary>What the step waits for, what that waits for, and so on.</summary>
    private IEnumerable<string> HoldsOf(MainFlagSetting step)
    {
        if (step.PreMainFlagIDs.FirstOrDefault(IsAhead) is var earlier and not 0)
            return [NameOfStep(earlier)];
        var conditions = step.PreCondition == PreConditionType.ClearStage ? step.ConditionValues : [];
        uint[] stages = step.TriggerAction == TriggerActionType.ClearStage ? [.. conditions, step.TriggerValue] : conditions;
        return FirstNotWon(stages) is { } stage ? [NameOf(stage), .. HoldsOf(stage)] : [];
    }

    private IEnumerable<string> HoldsOf(StageSetting stage)
    {
        var seen = new HashSet<uint> { stage.Id };
        while (true)
        {
            if (IsAhead(stage.PreMainflagId))
            {
                yield return NameOfStep(stage.PreMainflagId);
                yield break;
            }

            if (_tables.StageAreas.Find(stage.StageAreaId) is { } area && IsAhead(area.MainFlagID))
            {
                yield return $"area {area.Id}";
                yield return NameOfStep(area.MainFlagID);
                yield break;
            }

            if (FirstNotWon(stage.PreId) is not { } earlier)
                yield break;
            yield return NameOf(earlier);
            if (!seen.Add(earlier.Id))
                yield break;
            stage = earlier;
        }
    }

    /// <summary>Empty if the stage only waits for others.</summary>
    private List<uint> RingOf(StageSetting stage)
    {
        var ring = new List<uint>();
        var next = stage;
        for (; next != null && !ring.Contains(next.Id); next = FirstNotWon(next.PreId))
            ring.Add(next.Id);
        return next == stage ? ring : [];
    }

    private StageSetting? FirstNotWon(IEnumerable<uint> stages) =>
        stages.Where(id => !_won.Contains(id)).Select(id => _tables.Stages.Find(id)).FirstOrDefault(stage => stage != null);

    private bool IsAhead(uint step) => step > _reached && _tables.MainFlag.Find(step) != null;

    private static string NameOf(StageSetting stage) => $"stage {stage.Id}";

    private static string NameOfStep(uint step) => $"main_flag.xml #{step}";
}
