/*
 * Packs XML tables into setting.dat and checks that the result follows the tables, that an
 * unreadable table leaves no old data behind, that missing maps, talks and the like are reported,
 * and that the practice server hands out the packed files unchanged. The constructor fills a
 * temporary content folder with minimal tables. Pack then replaces the string table, runs the
 * packer and reads the text back from the packed file.
 */
using System.Text.RegularExpressions;
using Client.Tests.Practice;
using Engine.Tests;
using Norv.Loggers;
using Norv.Utilities;
using PracticeServer;
using Vyr.Engine;
using Vyr.Packer;

namespace Client.Tests.Startup;

/// <summary>The game data that are packed ahead are always those of the tables.</summary>
public sealed class PackedGameDataTests : EngineTest
{
    private const string Table = "Resources/setting/TW/string.xml";

    private readonly TempFolder _content = new();
    private readonly TempFolder _packed = new();

    public PackedGameDataTests()
    {
        // The loader itself names the files it wants, so no list of them has to be kept here; a
        // table without an entry in Least gets an empty root.
        foreach (var step in TestGameData.New().LoadFromXmlFilesWithoutCallFinished())
            _content.Write($"Resources/setting/TW/{step.FileName}", $"<root>{TestGameData.Least.GetValueOrDefault(step.FileName)}</root>");
    }

    private string GameData => Path.Combine(_packed.Root, "setting.dat");

    [Fact]
    public void AChangedTableCountsAndABrokenOneLeavesNothingOld()
    {
        Assert.Equal("old", Pack("<string id='1' text='old'/>"));
        Assert.Equal("changed", Pack("<string id='1' text='changed'/>"));

        // The unclosed row makes the table unreadable, and null shows that the setting.dat of the
        // last packing is gone.
        Assert.Null(Pack("<string id='1' text='broken"));
        Assert.Contains(Errors, error => error.Contains("string.xml"));
        Errors.Clear();
        Assert.Equal("mended", Pack("<string id='1' text='mended'/>"));
    }

    [Fact]
    public void WhatAStageNamesAndNobodyMadeIsToldWhilePacking()
    {
        List<string> told = [];
        // Keep picks out the messages in which map, file, talk or timeline is followed by a
        // number. The event is static, so the handler is detached again after packing.
        EngineLog.Written += Keep;
        // Stage 1 points to a map, a stage file and a talk that don't exist. Stage 2 gets its map
        // files below, and its stage_info brings no report. Stage 3 is not open, so its gaps go
        // unreported.
        _content.Write("Resources/setting/TW/stage.xml", """
            <root>
              <stage id="1" name="Hill" open="true" battle_info="19001" stage_info="100109" first_open_talk="2001"/>
              <stage id="2" name="Hall" open="true" battle_info="19002" stage_info="0-2,5-0/1"/>
              <stage id="3" name="Draft" open="false" battle_info="19003" stage_info="100110" first_open_talk="2002"/>
            </root>
            """);
        _content.Write("Resources/setting/TW/skill.xml", """
            <root><skill id="11" skill_group_id="1" name="Hop" icon="hop" skill_type="ACTIVE" skpic_id="1000199"/></root>
            """);
        _content.Write("Resources/setting/TW/main_flag.xml", """
            <root><main_flag id="102" trigger_action="ClearStage" trigger_value="1" other_event="ShowDialog" event_value="1005"/></root>
            """);
        _content.Write("Bundles/BattleVyr/19002.txt", "");
        _content.Write("Bundles/BattleMap/map19002/map19002.xml", "<scene/>");
        Pack("");
        EngineLog.Written -= Keep;

        string[] expected =
        [
            "stage.xml #1: there is no map 19001 (", "stage.xml #1: the map 19001 has no row", "stage.xml #1: there is no stage file 100109",
            "stage.xml #1: there is no talk 2001", "main_flag.xml #102: there is no talk 1005", "skill.xml #11: there is no timeline 1000199",
        ];
        // Zip stops at the shorter list, so the counts have to be compared as well.
        Assert.Equal(expected.Length, told.Count);
        Assert.All(told.Zip(expected), pair => Assert.StartsWith(pair.Second, pair.First));

        // The least tables lack nearly all that the game needs.
        void Keep(LogLevel level, string text) => told.AddRange(Regex.IsMatch(text, @" (map|file|talk|timeline) \d") ? [text] : []);
    }

    [Fact]
    public async Task TheServerNamesTheVersionThatLiesBesideTheFile()
    {
        Pack("<string id='1' text='old'/>");
        using var server = PracticeServerHost.Start(new() { SettingPath = GameData, DataFolder = _packed.Root });
        using var http = new HttpClient();
        Assert.Equal(File.ReadAllText(Path.Combine(_packed.Root, "settingVer.txt")), await http.GetStringAsync(new Uri(server.Address, "settingVer.txt")));
        Assert.Equal(File.ReadAllBytes(GameData), await http.GetByteArrayAsync(new Uri(server.Address, "setting.dat")));
    }

    public override void Dispose()
    {
        _content.Dispose();
        _packed.Dispose();
        base.Dispose();
    }

    /// <summary>Gives the text that players get, if there are game data.</summary>
    private string? Pack(string rows)
    {
        // Only the string table is replaced by a call; the other tables stay as the constructor or
        // the test wrote them.
        _content.Write(Table, $"<root>{rows}</root>");
        ContentPacker.Pack(_content.Root, _packed.Root, AppInfo.Platform);
        if (!File.Exists(GameData))
            return null;
        // A fresh object holds nothing from the tables, so the text can only come from the packed
        // file.
        var settings = TestGameData.New();
        settings.LoadFromSerializeStream(new MemoryStream(File.ReadAllBytes(GameData)));
        return settings.Strings.Find(1)?.text;
    }
}
