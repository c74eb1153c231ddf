using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Finds files that rows name and nobody has made, which would be missed only when somebody comes to them.</summary>
internal sealed class MissingFiles(ContentFolder content, GameSettingContext settings)
{
    private readonly Dictionary<string, AssetFile> _files = content.Files.DistinctBy(file => file.Key).ToDictionary(file => file.Key);

    public IEnumerable<string> Find() =>
    [
        .. settings.Stages.SelectMany(stage => NamesOf(stage).Where(name => name.Name != "" && FileOf($"{name.Folder}/{name.Name}") == null)
            .Select(name => $"stage.xml #{stage.Id}: {name.Complaint}")),
        .. from row in TalksOfRows().Concat(Talks("review.xml", settings.ReviewS, chapter => chapter.GroupObjs.Select(story => story.PlayReviewId)))
           where !HasTalk(row.Talk)
           select $"{row.Place}: {NoTalk(row.Talk)}",
        .. FindUntold(),
        .. SettingNotes.FindKept(settings.Stages, "stage file", stage => [uint.TryParse(stage.StageInfo, out var file) ? file : 0], file => FileOf($"StageInfoVyr/{file}") != null),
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

    /// <summary>Stages are copied with the talks of their neighbours, which would be told again in place of their own.</summary>
    private IEnumerable<string> FindUntold()
    {
        var told = TalksOfRows().Select(row => row.Talk).ToHashSet();
        return SettingNotes.FindKept(settings.Stages, "talk",
            stage => [uint.TryParse(stage.firstOpenTalk, out var before) ? before : 0, uint.TryParse(stage.firstPassTalk, out var after) ? after : 0],
            talk => HasTalk(talk) && !told.Contains(talk));
    }

    /// <summary>Beside those of stages, and of the chronicle, which tells them again.</summary>
    private IEnumerable<(string Place, uint Talk)> TalksOfRows() =>
    [
        .. Talks("battle_event.xml", settings.BattleEvents, row => [row.BeforeDialog, row.AfterDialog]),
        .. Talks("main_flag.xml", settings.MainFlag, flag => flag.OtherEvent == OtherEventType.ShowDialog ? [flag.EventValue] : []),
        .. Talks("quest.xml", settings.Quests, quest => [quest.EndDialog]),
        .. Talks("weekly_activity_table.xml", settings.WeeklyActivitys, activity => [activity.LeadingPlotId]),
        .. Talks("hero_relationship.xml", settings.HeroRelationship, pair => [pair.ToExploreTalkId, pair.EndExploreTalkId]),
    ];

    private static IEnumerable<(string Place, uint Talk)> Talks<TRow>(string table, IEnumerable<TRow> rows, Func<TRow, IEnumerable<uint>> talks)
        where TRow : IIndexableSettingEntry<uint> =>
        from row in rows
        from talk in talks(row)
        where talk != 0
        select ($"{table} #{row.Index}", talk);

    private bool HasTalk(uint talk) => FileOf($"DialogVyr/{talk}") != null;

    private static string NoTalk(object talk) => $"there is no talk {talk} (Bundles/DialogVyr/{talk}.txt).";

    private static string NoLooks(uint id, string series) => $"{id} can't be seen without a row in Drawings/{series}.series.xml.";

    private AssetFile? FileOf(string name) => _files.GetValueOrDefault($"bundles/{name}".ToLowerInvariant());

    private IEnumerable<(string Folder, string Name, string Complaint)> NamesOf(StageSetting stage)
    {
        var (map, layout) = (stage.BattleInfo, stage.StageInfo);
        yield return ("BattleVyr", map, $"there is no map {map} (Bundles/BattleVyr/{map}.txt) to fight on.");
        yield return ($"BattleMap/map{map}", map == "" ? "" : $"map{map}", $"the map {map} has no row in Grounds/grounds.series.xml.");
        // With a comma it is no file's name, but the layout itself.
        yield return ("StageInfoVyr", layout.Contains(',') ? "" : layout, $"there is no stage file {layout} (Bundles/StageInfoVyr/{layout}.txt).");
        foreach (var talk in new[] { stage.firstOpenTalk, stage.firstPassTalk }.Distinct())
            yield return ("DialogVyr", talk, NoTalk(talk));
    }
}
