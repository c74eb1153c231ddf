/*
 * Lowercases and looks up the path that each settings row implies, and turns each path without a
 * file into one line of text. An index of the content's files is built once, on construction; Find
 * then walks the tables, with NamesOf giving the names for a stage and LostTalks handling the
 * tables that refer to talks. GameData logs the lines as warnings, so they don't stop the packing.
 */
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// Finds files that rows name and nobody has made, which would be missed only when somebody comes to them. What is switched off
/// may be unfinished.
/// </summary>
internal sealed class MissingFiles(ContentFolder content, GameSettingContext settings)
{
    /// <summary>
    /// Files may share a key, and ToDictionary would throw on the second, so the first one stands
    /// for all.
    /// </summary>
    private readonly Dictionary<string, AssetFile> _files = content.Files.DistinctBy(file => file.Key).ToDictionary(file => file.Key);

    /// <summary>
    /// The whole list is built at the call, not while it is read. A battle event whose stage
    /// doesn't exist is still checked; only a closed stage excuses it. Skills and enemies that
    /// share a picture give one complaint, under the first row's id. Skill pictures lie in folders
    /// by hundreds: 1234 is sought as Skill/12/1234/1234.
    /// </summary>
    public IEnumerable<string> Find() =>
    [
        .. settings.Stages.Where(stage => stage.Open).SelectMany(stage => NamesOf(stage).Where(name => name.Name != "" && FileOf($"{name.Folder}/{name.Name}") == null)
            .Select(name => $"stage.xml #{stage.Id}: {name.Complaint}")),
        .. LostTalks("battle_event.xml", settings.BattleEvents.Where(row => settings.Stages.Find(row.StageID) is not { Open: false }), row => [row.BeforeDialog, row.AfterDialog]),
        .. LostTalks("main_flag.xml", settings.MainFlag, flag => flag.OtherEvent == OtherEventType.ShowDialog ? [flag.EventValue] : []),
        .. LostTalks("quest.xml", settings.Quests.Where(quest => quest.Open == Solution.YES), quest => [quest.EndDialog]),
        .. LostTalks("review.xml", settings.ReviewS, chapter => chapter.GroupObjs.Where(story => story.Open == Solution.YES).Select(story => story.PlayReviewId)),
        .. LostTalks("weekly_activity_table.xml", settings.WeeklyActivitys.Where(activity => activity.Show), activity => [activity.LeadingPlotId]),
        .. LostTalks("hero_relationship.xml", settings.HeroRelationship, pair => [pair.ToExploreTalkId, pair.EndExploreTalkId]),
        .. settings.Skills.DistinctBy(skill => skill.SkpicID)
            .Where(skill => skill.SkpicID is not 0 and var show && FileOf($"Skill/{show / 100}/{show}/{show}") == null)
            .Select(skill => $"skill.xml #{skill.Id}: there is no timeline {skill.SkpicID} for its skpic_id."),
        .. settings.Heros.Where(hero => FileOf($"HeroHead/HeroHead_{hero.GetPicId}") == null)
            .Select(hero => $"hero.xml #{hero.Id}: {NoLooks(hero.GetPicId, "Heroes/heroes")}"),
        .. settings.Monsters.Where(monster => FileOf($"HeroHeadMonster/{monster.Id}") == null)
            .Select(monster => $"monster.xml #{monster.Id}: {NoLooks(monster.Id, "Monsters/monsters")}"),
        .. settings.Enemys.DistinctBy(enemy => enemy.picId).Where(enemy => enemy.picId != 0 && FileOf($"HeroHeadMonster/{enemy.picId}") == null)
            .Select(enemy => $"enemy.xml #{enemy.Id}, picid: {NoLooks(enemy.picId, "Monsters/monsters")}"),
    ];

    /// <summary>
    /// A talk of 0 means that the row has none. Two rows that name the same lost talk are both
    /// reported.
    /// </summary>
    private IEnumerable<string> LostTalks<TRow>(string table, IEnumerable<TRow> rows, Func<TRow, IEnumerable<uint>> talks)
        where TRow : IIndexableSettingEntry<uint> =>
        from row in rows
        from talk in talks(row)
        where talk != 0 && FileOf($"DialogVyr/{talk}") == null
        select $"{table} #{row.Index}: {NoTalk(talk)}";

    /// <summary>
    /// Takes an object because tables give talks as numbers, but stages as text.
    /// </summary>
    private static string NoTalk(object talk) => $"there is no talk {talk} (Bundles/DialogVyr/{talk}.txt).";

    private static string NoLooks(uint id, string series) => $"{id} can't be seen without a row in Drawings/{series}.series.xml.";

    /// <summary>
    /// The index is matched exactly, so the name is put in lower case here and must come without an
    /// extension.
    /// </summary>
    private AssetFile? FileOf(string name) => _files.GetValueOrDefault($"bundles/{name}".ToLowerInvariant());

    /// <summary>
    /// An empty name means nothing to look for, and Find skips it. Map "5" needs both BattleVyr/5
    /// and BattleMap/map5/map5.
    /// </summary>
    private IEnumerable<(string Folder, string Name, string Complaint)> NamesOf(StageSetting stage)
    {
        var (map, layout) = (stage.BattleInfo, stage.StageInfo);
        yield return ("BattleVyr", map, $"there is no map {map} (Bundles/BattleVyr/{map}.txt) to fight on.");
        yield return ($"BattleMap/map{map}", map == "" ? "" : $"map{map}", $"the map {map} has no row in Grounds/grounds.series.xml.");
        // With a comma it is no file's name, but the layout itself.
        yield return ("StageInfoVyr", layout.Contains(',') ? "" : layout, $"there is no stage file {layout} (Bundles/StageInfoVyr/{layout}.txt).");
        // One talk used both times is reported once.
        foreach (var talk in new[] { stage.firstOpenTalk, stage.firstPassTalk }.Distinct())
            yield return ("DialogVyr", talk, NoTalk(talk));
    }
}
