using GameCore.Tests.Sample;

namespace GameCore.Tests.GameData;

public sealed class SettingNotesTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public SettingNotesTests()
    {
        foreach (var table in Directory.GetFiles(SampleData.Tables))
            File.Copy(table, Path.Combine(_folder.FullName, Path.GetFileName(table)));
    }

    [Fact]
    public void AFieldNobodyReadsAndAnIdNobodyHasAreNamedWithTheirRows()
    {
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

    [Fact]
    public void AllThatCannotBeReadIsNamedAtOnceWithTheWordsThatCan()
    {
        var enemies = SampleData.Settings.Enemys.Take(2).Select(enemy => enemy.Id).ToArray();
        Change("enemy.xml", "element=\"Dark\"", "element=\"Drak\"");
        Change("enemy.xml", "level=\"1\"", "level=\"one\"");
        Change("dialog_2.xml", "<dialog_2 ", $"<dialog_2 id=\"{SampleData.Settings.Dialog.First().Id}\"/><dialog_2 ");
        Change("monster.xml", "</root>", "");
        Change("special_value.xml", "<tar_id>", "<tar_id>x");
        File.Delete(Path.Combine(_folder.FullName, "sysval.xml"));

        var mistakes = FindMistakes();

        Assert.Equal(6, mistakes.Length);
        Assert.Equal($"dialog_2.xml: More than one row has the id {SampleData.Settings.Dialog.First().Id}.", mistakes[0]);
        Assert.Matches($@"^enemy\.xml #{enemies[0]}, element: 'Drak' is none of .*Fire, .*Dark.*\. Line 3, ", mistakes[1]);
        Assert.Matches($@"^enemy\.xml #{enemies[0]}, level: .*'one'", mistakes[2]);
        Assert.StartsWith("monster.xml: Unexpected end of the document. Line ", mistakes[3]);
        Assert.Matches(@"^special_value\.xml #\d+, tar_id: .*'x", mistakes[4]);
        Assert.StartsWith("sysval.xml: Could not find file", mistakes[5]);
    }

    [Fact]
    public void OfMistakesBetweenTheTablesTheFirstTenAreNamed()
    {
        var monster = SampleData.Settings.Enemys.First(enemy => enemy.MonsterId != 0).MonsterId;
        var wrong = SampleData.Settings.Enemys.Where(enemy => enemy.MonsterId != 0).ToArray();
        Change("enemy.xml", "monster_id=\"", "monster_id=\"99", isEach: true);

        var mistakes = FindMistakes();

        Assert.StartsWith($"enemy.xml #{wrong[0].Id}: 敵方編號", mistakes[0]);
        Assert.EndsWith($"(monster.xml has no 99{monster} for its monster_id)", mistakes[0]);
        Assert.Equal((11, $"And {wrong.Length - 10} more."), (mistakes.Length, mistakes[^1]));
    }

    public void Dispose() => _folder.Delete(recursive: true);

    private string[] FindMistakes() => Assert.Throws<SettingDataException>(() => SettingNotes.Find(_folder.FullName, out _)).Message.Split('\n');

    private void Change(string table, string from, string to, bool isEach = false)
    {
        var path = Path.Combine(_folder.FullName, table);
        var text = File.ReadAllText(path);
        var place = text.IndexOf(from, StringComparison.Ordinal);
        File.WriteAllText(path, isEach ? text.Replace(from, to) : text[..place] + to + text[(place + from.Length)..]);
    }
}
