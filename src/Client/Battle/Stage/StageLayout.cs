using GameCore.MapGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>
/// What a stage puts on its battle map. A stage names a stage-info file, or holds birth points and monster limit itself
/// as a stage string. Reading never keeps anything of an earlier layout; records that cannot be read are left out.
/// </summary>
public class StageLayout
{
    public List<MapUnitBirthPos> BirthPoints { get; set; } = [];

    public List<BattleEventPos> Events { get; set; } = [];

    /// <summary>How many monsters the player may bring.</summary>
    public int MonsterMaxCount { get; set; }

    public BattleFinishCondition FinishCondition { get; set; } = BattleFinishCondition.Empty;

    /// <summary>Some of the file could not be read, so writing it back would lose that.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>The stage's file, or what its row holds in place of one. It is empty if the file is missing.</summary>
    public static StageLayout Of(StageSetting stage) => stage.StageInfo.Contains(',') ? FromStageString(stage.StageInfo)
        : FromFileText(Asset.Load<TextAsset>($"{Constants.STAGEINFOVYR_PATH}{stage.StageInfo}.txt")?.Text ?? "");

    public string ToFileText() =>
        $"{Join(BirthPoints)}#{Join(Events)}#{MonsterMaxCount}#{RecordText.Write(FinishCondition)}";

    public static StageLayout FromFileText(string text)
    {
        var parts = text.Split('#');
        var layout = new StageLayout { IsDamaged = parts.Length is < 3 or > 4 };
        layout.BirthPoints = layout.Read<MapUnitBirthPos>(parts, 0, nameof(MapUnitBirthPos));
        layout.Events = layout.Read<BattleEventPos>(parts, 1, "BattleEventPostion");
        if (int.TryParse(parts.ElementAtOrDefault(2), out var count))
            layout.MonsterMaxCount = count;
        if (parts is [_, _, _, { Length: > 0 } condition])
        {
            if (RecordText.TryRead<BattleFinishCondition>(condition, out var finish, out var error))
                layout.FinishCondition = finish;
            else
                layout.Complain($"BattleFinishCondition FromJson Failed. {error}");
        }
        return layout;
    }

    public string ToStageString() => $"{string.Join('#', BirthPoints)}/{MonsterMaxCount}";

    public static StageLayout FromStageString(string text)
    {
        var parts = text.Split('/');
        var layout = new StageLayout { BirthPoints = [.. parts[0].Split('#').Select(MapUnitBirthPos.Create).OfType<MapUnitBirthPos>()] };
        if (parts.Length > 1)
        {
            if (int.TryParse(parts[1], out var count))
                layout.MonsterMaxCount = count;
            else
                EngineLog.Error($"Parse max monster count fail. '{text}'");
        }
        return layout;
    }

    /// <summary>The events of one battle, numbered from 1. Each event that has a chance takes one draw.</summary>
    public List<BattleEventPos> DrawEvents(RandomSource random)
    {
        var events = Events.FindAll(boardEvent => boardEvent.GetAppearProb() is var prob && (prob == 0 || Probability.Prob100(random, (int)prob)));
        for (var i = 0; i < events.Count; i++)
            events[i].nIndex = i + 1;
        return events;
    }

    private static string Join<T>(List<T> records) => string.Join(';', records.Select(RecordText.Write));

    private void Complain(string text)
    {
        IsDamaged = true;
        EngineLog.Error(text);
    }

    private List<T> Read<T>(string[] parts, int index, string name)
        where T : class
    {
        var records = new List<T>();
        foreach (var piece in (parts.ElementAtOrDefault(index) ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (RecordText.TryRead<T>(piece, out var record, out var error))
                records.Add(record);
            else
                Complain($"{name} FromJson Error = {piece} ({error})");
        }
        return records;
    }
}
