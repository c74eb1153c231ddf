using GameCore.Tests.Sample;

namespace GameCore.Tests.GameData;

public sealed class SettingNotesTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    [Fact]
    public void AFieldNobodyReadsAndAnIdNobodyHasAreNamedWithTheirRows()
    {
        foreach (var table in Directory.GetFiles(SampleData.Tables))
            File.Copy(table, Path.Combine(_folder.FullName, Path.GetFileName(table)));
        var stage = SampleData.Settings.Stages.First(stage => stage.AlertMonsters.Length > 0);
        Change("stage.xml", $"alert_monster=\"{stage.AlertMonsters[0]}", "alert_monster=\"999");
        Change("hero.xml", "skill_group_id2=\"", "skill_group_id2=\"999");
        Change("skill.xml", " atk_scale=", " atk_scal=");

        var notes = SettingNotes.Find(_folder.FullName, out _);

        Assert.Matches(@"^skill\.xml, line \d+: the game knows no atk_scal\.$", notes[0]);
        Assert.Matches(@"^hero\.xml #\d+: there is no skill group 999\d+\.$", notes[1]);
        Assert.Equal($"stage.xml #{stage.Id}: there is no enemy 999.", notes[2]);
        Assert.Equal(3, notes.Length);
    }

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>Only the first of them.</summary>
    private void Change(string table, string from, string to)
    {
        var path = Path.Combine(_folder.FullName, table);
        var text = File.ReadAllText(path);
        var place = text.IndexOf(from, StringComparison.Ordinal);
        File.WriteAllText(path, text[..place] + to + text[(place + from.Length)..]);
    }
}
