using GameCore;
using GameCore.MapGameCore;

namespace Vyr.Social;

/// <summary>How far somebody has come: stages with three stars, and free stages that were cleared, of all that there are.</summary>
public sealed record StageProgress(string Easy, string Hard, string Cleared)
{
    /// <summary>The rating of three stars.</summary>
    private const byte BestRate = 4;

    /// <param name="unknown">Hears of records whose stage the game doesn't know.</param>
    public static StageProgress Of(IEnumerable<StageData?> records, GameSettingContext settings, Action<uint>? unknown = null)
    {
        var reached = new Dictionary<StageType, int>();
        foreach (var record in records.OfType<StageData>())
        {
            if (settings.Stages.Find(record.StageId) is not { } stage)
                unknown?.Invoke(record.StageId);
            else if (stage.StageType == StageType.Repeat ? record.Rate != 0 : record.Rate == BestRate)
                reached[stage.StageType] = reached.GetValueOrDefault(stage.StageType) + 1;
        }

        return new StageProgress(Share(StageType.Main_Simple), Share(StageType._Difficult), Share(StageType.Repeat));

        string Share(StageType type) => $"{reached.GetValueOrDefault(type)}/{settings.Stages.Count(stage => stage.StageType == type)}";
    }
}
