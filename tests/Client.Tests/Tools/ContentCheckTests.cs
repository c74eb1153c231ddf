using System.Runtime.CompilerServices;
using Engine.Tests;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Tools;

public sealed class ContentCheckTests : EngineTest
{
    private readonly TempFolder _files = new();

    // Makes the game's components known even if no other test has touched them yet.
    public ContentCheckTests() => RuntimeHelpers.RunModuleConstructor(typeof(ContentCheck).Module.ModuleHandle);

    [Fact]
    public void MapsStagesAndTalksSayWhatTheyAskForInVain()
    {
        var enemy = SampleData.Settings.Stages.Find(100101)!.AlertMonsters[0];
        Take("BattleVyr/10001.txt");
        Take("BattleVyr/10102.txt", text => text[..^200]);
        Take("StageInfoVyr/100101.txt", text => text.Replace($"\"uHeroID\":{enemy},", "\"uHeroID\":77,").Replace("\"x\":8,", "\"x\":80,"));
        Take("DialogVyr/1001.txt", text => text.Replace("\"uNarrationSettingId\":100101,", "\"uNarrationSettingId\":78,").Replace("\"uNextDialogId\":100102,", "\"uNextDialogId\":79,"));
        Take("DialogVyr/1002.txt", text => text[..^30]);

        var lacks = Open().FindLacks();

        Assert.Contains("Bundles/BattleVyr/10102.txt: the map can't be read.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100101.txt: Cell (") && lack.EndsWith("): there is no enemy 77."));
        Assert.Contains("Bundles/StageInfoVyr/100101.txt: Cell (80, 6) is closed: nobody can stand there.", lacks);
        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 1: there is no line 78.", lacks);
        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 1 leads to 79, which doesn't exist.", lacks);
        Assert.Contains("Bundles/DialogVyr/1002.txt: a part can't be read.", lacks);
        Errors.Clear();
    }

    [Fact]
    public void LandsAndTimelinesNameTheirMistakesWithFileAndLine()
    {
        foreach (var part in Directory.GetFiles(Path.Combine(SampleData.Content, "Grounds")))
            _files.Write($"Grounds/{Path.GetFileName(part)}", File.ReadAllText(part).Replace("<row id=\"10102\"", "<row id=\"10102\" floor=\"Rubbel\""));
        _files.Write("Bundles/Skill/10001/1000199/1000199.xml", "<timeline>\n  <track>\n    <UnitMov/>\n  </track>\n</timeline>");
        _files.Write("Timelines/shows.series.xml", """<series><rows name="show">row id="1000198"/></rows></series>""");

        Asset.AddSource(new ContentFolder(SampleData.Content));
        var mistakes = Open().FindMistakes();

        Assert.Equal(3, mistakes.Length);
        Assert.Equal("Timelines/shows.series.xml, line 1: text outside a row.", mistakes[0]);
        Assert.Matches(@"^Grounds/grounds\.series\.xml, line 5, row 10102 with ground\.xml\.part, line \d+: Floor: 'Rubbel' is not Turf, Rubble,", mistakes[1]);
        Assert.StartsWith("Bundles/Skill/10001/1000199/1000199.xml, line 3: ", mistakes[2]);
        Errors.Clear();
    }

    public override void Dispose()
    {
        _files.Dispose();
        base.Dispose();
    }

    private void Take(string name, Func<string, string>? change = null)
    {
        var text = File.ReadAllText(Path.Combine(SampleData.Content, "Bundles", name));
        _files.Write($"Bundles/{name}", change?.Invoke(text) ?? text);
    }

    private ContentCheck Open()
    {
        var content = new ContentFolder(_files.Root);
        Asset.AddSource(content);
        return new(content, SampleData.Settings);
    }
}
