/*
 * Saves the ids of a party's heroes and monsters as two preference texts, under a key made of the
 * stage's prefix and the kind, and splits them again on reading.
 */
using Assets.Modules.Battle;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The last party of each kind of stage, kept on this machine for all who play on it.</summary>
public static class PartyMemory
{
    private const string Heroes = "p", Monsters = "m";
    private const char Separator = '%';

    public static string[] GetPlayerPrefDataPlayer(StageSetting? stage) => Read(stage, Heroes);

    public static string[] GetPlayerPrefDataMonster(StageSetting? stage) => Read(stage, Monsters);

    /// <summary>Helpers belong to their stage, and are not remembered.</summary>
    public static void Store(StageSetting stage, IReadOnlyList<BHero> party)
    {
        if (PrefixOf(stage) is not { } prefix)
            return;
        Preferences.Set(prefix + Heroes, IdsOf(BHero.DataType.Hero));
        Preferences.Set(prefix + Monsters, IdsOf(BHero.DataType.Monster));

        // Keeps the order of the party: heroes 5 and 9 become "5%9".
        string IdsOf(BHero.DataType kind) => string.Join(Separator, party.Where(member => member.dataType == kind).Select(member => member.Id));
    }

    /// <summary>
    /// A stage without a prefix gives an empty array, but an empty text splits into one empty
    /// entry, so callers must expect a part that is no id.
    /// </summary>
    private static string[] Read(StageSetting? stage, string kind) => PrefixOf(stage) is { } prefix ? Preferences.GetText(prefix + kind).Split(Separator) : [];

    /// <summary>
    /// Stages with the same prefix share one memory. Daily stages are kept apart by area: area 3
    /// stores its heroes under "Daily3_p". Null means that nothing is stored or read.
    /// </summary>
    private static string? PrefixOf(StageSetting? stage) => stage?.StageType switch
    {
        StageType.Main_Simple or StageType.Quest_Stage => "Main_",
        StageType._Difficult => "Diff_",
        StageType.Event => "Event_",
        StageType.Repeat => "Repeat_",
        StageType.Daily => $"Daily{stage.StageAreaId}_",
        _ => null,
    };
}
