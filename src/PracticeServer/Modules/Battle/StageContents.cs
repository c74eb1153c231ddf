using Assets.Modules.Battle;
using GameCore.MapGameCore;
using Norv.Utilities;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace PracticeServer.Modules.Battle;

/// <summary>The most that a stage's layout can put on the board. One that can't be read has nothing to find.</summary>
public sealed class StageContents(MapUnitBirthPos[] births, BattleEventPos[] events)
{
    /// <summary>In packed content, and in the content's own folders.</summary>
    private static readonly string[] Folders = ["StageInfoVyr", "../Bundles/StageInfoVyr"];

    /// <summary>For each place where an enemy starts, those who may stand there.</summary>
    public uint[][] Births { get; } =
        [.. births.Where(birth => birth.cBirthType != BirthType.Player).Select(birth => new[] { birth.uHeroID, birth.uHero2ID, birth.uHero3ID })];

    /// <summary>Of those, the first choice for each place on the enemy's side, in the order in which a battle numbers them.</summary>
    public uint[] Enemies { get; } = [.. births.Where(birth => birth.cBirthType == BirthType.Enemy).Select(birth => birth.uHeroID)];

    public uint[] Reinforcements { get; } =
        [.. events.Where(place => place.cEventType == BattleEventPos.EventType.Enemy_Reinforce).Select(place => place.GetParamHeroID())];

    /// <summary>What lies on the cells. The content of a chest is a special value; that of a find may be its quest.</summary>
    public (uint ObjId, uint Content, uint Quest)[] Objects { get; } =
        [.. events.Where(place => !place.IsReinforcement()).Select(place => (place.GetParamBattleObjID(), place.GetParamContentsID(), place.uCompleteQuest))];

    public static StageContents Read(StageSetting stage, IEnumerable<string> resourceFolders)
    {
        // With a comma it is no file's name, but the layout itself. Only enemies appear from it.
        if (stage.StageInfo.Contains(','))
            return new([.. stage.StageInfo.Split('/')[0].Split('#').Select(Create).OfType<MapUnitBirthPos>().Where(birth => birth.cBirthType == BirthType.Enemy)], []);
        var name = Path.GetFileName($"{stage.StageInfo}.txt");
        var file = resourceFolders.SelectMany(folder => Folders.Select(below => Path.Combine(folder, below, name))).FirstOrDefault(File.Exists);
        var parts = file == null ? [] : File.ReadAllText(file).Split('#');
        return new(ReadRecords<MapUnitBirthPos>(parts, 0), ReadRecords<BattleEventPos>(parts, 1));
    }

    /// <summary>Like the client, this leaves out what it cannot read.</summary>
    private static T[] ReadRecords<T>(string[] parts, int index)
        where T : class =>
        [.. (parts.ElementAtOrDefault(index) ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(piece => RecordText.TryRead<T>(piece, out var record, out _) ? record : null).OfType<T>()];
}
