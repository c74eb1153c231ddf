using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Finds files that stages name and nobody has made, which would be missed only when somebody plays the stage.</summary>
internal static class StageFiles
{
    public static IEnumerable<string> FindMissing(ContentFolder content, GameSettingContext settings)
    {
        var files = content.Files.Select(file => file.Key).ToHashSet();
        return settings.Stages.SelectMany(stage => NamesOf(stage)
            .Where(name => name.Name != "" && !files.Contains($"bundles/{name.Folder}/{name.Name}".ToLowerInvariant()))
            .Select(name => $"stage.xml #{stage.Id}: {name.Complaint}"));
    }

    private static IEnumerable<(string Folder, string Name, string Complaint)> NamesOf(StageSetting stage)
    {
        var (map, layout) = (stage.BattleInfo, stage.StageInfo);
        yield return ("BattleVyr", map, $"there is no map {map} (Bundles/BattleVyr/{map}.txt) to fight on.");
        yield return ($"BattleMap/map{map}", map == "" ? "" : $"map{map}", $"the map {map} has no row in Grounds/grounds.series.xml.");
        // With a comma it is no file's name, but the layout itself.
        yield return ("StageInfoVyr", layout.Contains(',') ? "" : layout, $"there is no stage file {layout} (Bundles/StageInfoVyr/{layout}.txt).");
        foreach (var talk in new[] { stage.firstOpenTalk, stage.firstPassTalk })
            yield return ("DialogVyr", talk, $"there is no talk {talk} (Bundles/DialogVyr/{talk}.txt).");
    }
}
