/*
 * Plants mistakes in copies of the sample's content and checks that ContentCheck names each with
 * its file and place. Take copies one file into a temporary folder, changed on the way, or a test
 * writes its own there. Open then registers the folder as a source of Asset and makes a check over
 * it with the sample's settings. FindMistakes is asked for what keeps the game from starting,
 * FindLacks for what players would merely miss. Dispose takes the sources out again, since Asset
 * keeps them beyond a single test.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine.Tests;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Tools;

public sealed class ContentCheckTests : EngineTest
{
    private readonly TempFolder _files = new();
    /// <summary>
    /// Holds each folder given to Asset, so that Dispose can take out exactly these.
    /// </summary>
    private readonly List<ContentFolder> _sources = [];

    // Makes the game's components known even if no other test has touched them yet.
    public ContentCheckTests() => RuntimeHelpers.RunModuleConstructor(typeof(ContentCheck).Module.ModuleHandle);

    [Fact]
    public void MapsStagesAndTalksSayWhatTheyAskForInVain()
    {
        // The enemy's id is read from the settings, so the text replaced below is the one that the
        // stage file contains.
        var enemy = SampleData.Settings.Stages.Find(100101)!.AlertMonsters[0];
        Take("BattleVyr/10001.txt");
        // Without its last 200 characters the map is no longer complete and can't be read.
        Take("BattleVyr/10102.txt", text => text[..^200]);
        // Moves x from 8 to 80, which is why the message speaks of the cell (80, 6), and swaps a
        // known enemy for 77.
        Take("StageInfoVyr/100101.txt", text => text.Replace($"\"uHeroID\":{enemy},", "\"uHeroID\":77,").Replace("\"x\":8,", "\"x\":80,"));
        Take("BattleVyr/10104.txt");
        // Three changes in one stage: the number 1 that an event waits for becomes 7, an event
        // moves from (11, 7) to (110, 7), and a unit moves from (9, 4) onto (4, 4), where another
        // already begins.
        Take("StageInfoVyr/100104.txt", text => text.Replace("\"pParam\":[\"1\",\"30004050\"", "\"pParam\":[\"7\",\"30004050\"")
            .Replace("\"x\":11,\"y\":7", "\"x\":110,\"y\":7").Replace("\"x\":9,\"y\":4", "\"x\":4,\"y\":4"));
        Take("DialogVyr/1001.txt", text => text.Replace("\"uNarrationSettingId\":100101,", "\"uNarrationSettingId\":78,").Replace("\"uNextDialogId\":100102,", "\"uNextDialogId\":79,")
            .Replace("\"uDialogHeroId\":10001,", "\"uDialogHeroId\":80,"));
        Take("DialogVyr/1002.txt", text => text[..^30]);
        // Without the first semicolon, steps 1 and 2 run together, and step 1 seems to have more
        // parts than a step can have.
        Take("DialogVyr/1003.txt", text => text.Remove(text.IndexOf(';'), 1));
        // 256 is one more than a byte can hold, so reading the value fails and the message gives
        // its path.
        Take("DialogVyr/1004.txt", text => text.Replace("\"cSettingEffectType\":0", "\"cSettingEffectType\":256"));
        // The only way to step 4 is cut. Step 5 is reached through step 4, so it is named along
        // with it.
        Take("DialogVyr/1010.txt", text => text.Replace("\"uNextDialogId\":101004", "\"uNextDialogId\":0"));

        var lacks = Open().FindLacks();

        // Where only the beginning and end of a message are compared, the part between depends on
        // the sample or on the reader's own words.
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/BattleVyr/10102.txt: the map can't be read. "));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100101.txt: Cell (") && lack.EndsWith("): there is no enemy 77."));
        Assert.Contains("Bundles/StageInfoVyr/100101.txt: Cell (80, 6) is not on the map: nobody can stand there.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: nobody comes with the number 1 for battle_event.xml #1001041.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Cell (110, 7): the event is not on the map.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Cell (4, 4): 2 units begin here, and only one has room.", lacks);
        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 1: there is no line 78.", lacks);
        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 1 leads to 79, which doesn't exist.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step ") && lack.EndsWith(": there is no hero 80."));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1002.txt: Step ") && lack.EndsWith(": a part can't be read."));
        // A missing semicolon could upset much of the file, but it has to lead to this one message
        // and no others.
        Assert.Equal("Bundles/DialogVyr/1003.txt: Step 1 has more than 3 parts. Is the ; behind it missing?", Assert.Single(lacks, lack => lack.Contains("/1003.txt")));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1004.txt: ") && lack.EndsWith(" Path: $.cSettingEffectType."));
        Assert.Contains("Bundles/DialogVyr/1010.txt: Players never see step 4, 5: no way leads there.", lacks);
        Errors.Clear();
    }

    [Fact]
    public void AMapOfAnotherSizeAndPlacesThatAreTakenForOthersAreNamed()
    {
        // Only the stated width changes, not the cells: there are still 80, while 9 x 8 would be
        // 72.
        Take("BattleVyr/10102.txt", text => text.Replace("\"PointSizeX\":10,", "\"PointSizeX\":9,"));
        Take("BattleVyr/10001.txt");
        // Every place of type 0 becomes type 1, so none is left where the player's party could
        // stand.
        Take("StageInfoVyr/100101.txt", text => text.Replace("\"cBirthType\":0,", "\"cBirthType\":1,"));
        Take("BattleVyr/10104.txt");
        // Takes the enemy out of the condition for winning and puts it into the one for losing,
        // makes the place at (8, 8) a hero's, and raises a chance to 300, above the limit of 100.
        Take("StageInfoVyr/100104.txt", text => text.Replace("\"WinParam\":[30005061,0],\"LoseParam\":[0,0]", "\"WinParam\":[0,0],\"LoseParam\":[30005061,0]")
            .Replace("\"cBirthType\":1,\"vPos\":{\"x\":8,\"y\":8}", "\"cBirthType\":0,\"vPos\":{\"x\":8,\"y\":8}").Replace("\"nAppearProb\":0", "\"nAppearProb\":300"));

        var lacks = Open().FindLacks();

        Assert.Contains("Bundles/BattleVyr/10102.txt: the map has 80 cells, and should have 9 x 8.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100101.txt: there is no place for the player's party.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Win: no enemy 0 comes into this stage.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Cell (8, 8) is a hero's place, so 30004050 doesn't come. For an enemy's, press Enemy.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100104.txt: Cell (") && lack.EndsWith("300% is no chance. Write 1 to 100, or 0 for always."));
        Errors.Clear();
    }

    [Fact]
    public void TalksThatAskForLostEffectsAndFacesAreNamed()
    {
        // The lookbehind leaves the key alone, so only the number behind it is replaced, for every
        // face in the talk.
        Take("DialogVyr/1001.txt", text => Regex.Replace(text, "(?<=\"cHeroExpressionType\":)\\d+", "99"));
        Take("DialogVyr/1002.txt", text => text.Replace("\"cHeroPosType\":4", "\"cHeroPosType\":44").Replace("\"uDialogHeroId\":10001", "\"uDialogHeroId\":0"));
        // Takes a leading 0 off the attacker's id, and then it no longer matches any figure of its
        // step.
        Take("DialogVyr/1041.txt", text => text.Replace("\"pAttacker\":\"0", "\"pAttacker\":\""));
        _files.Write("Bundles/DialogVyr/2001.txt", """
            {"uDialogInfoID":200101,"uNextDialogId":200102}#{"uDialogHeroInfoId":1,"uDialogHeroId":10001,"cHeroPosType":4}%{"uDialogHeroInfoId":2,"uDialogHeroId":10002,"cHeroPosType":8};
            {"uDialogInfoID":200102}#{"uDialogHeroInfoId":1,"cHeroPosType":4}%{"uDialogHeroInfoId":2,"cHeroPosType":8}
            """);
        // The copy keeps the ids of talk 1003 under the name 2002. Ids begin with the talk's
        // number followed by 01, so 200201 is expected and 100301 is found.
        Take("DialogVyr/1003.txt");
        _files.Write("Bundles/DialogVyr/2002.txt", File.ReadAllText(Path.Combine(_files.Root, "Bundles/DialogVyr/1003.txt")));

        var lacks = Open().FindLacks();

        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step ") && lack.EndsWith(": there is no expression 99."));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step 1: there is no effect Monochrome001."));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1002.txt: Step 1: cHeroPosType can't be 44; it is one of 0 (Left6), "));
        Assert.Contains("Bundles/DialogVyr/1002.txt: Step 1: there is no hero 0.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1041.txt: Step ") && lack.EndsWith(", its pAttacker. If no timeline is to play, take out uTimeLime."));
        // The second step of 2001 names its heroes only by uDialogHeroInfoId. That is enough,
        // because the first step has said who they are. In 1002 hero 0 stands in step 1, with
        // nothing before it to refer to.
        Assert.DoesNotContain(lacks, lack => lack.StartsWith("Bundles/DialogVyr/2001.txt"));
        Assert.Contains("Bundles/DialogVyr/2002.txt: Step 1 is never shown: its uDialogInfoID is 100301, and this talk's begin with 200201.", lacks);
        Errors.Clear();
    }

    [Fact]
    public void ValuesThatNothingIsMadeFromAndDoublePicturesAreNamed()
    {
        // The value hti is a slip for hit and nothing reads it, while hit itself is used by both
        // parts.
        _files.Write("Timelines/shows.series.xml", """
            <series>
              <rows name="show" hit="1"><row id="1000198" what="a blow" hti="2"/></rows>
              <text path="Bundles/Notes/{id}.txt" each="show" from="show.part"/>
            </series>
            """);
        _files.Write("Timelines/show.part", "{hit}\n<include from=\"hit.part\" hti=\"3\"/>");
        _files.Write("Timelines/hit.part", "{hit+0.2}");
        // Two pictures of one sheet share the id dot, and both would go by the same name.
        _files.Write("Bundles/Notes/all.sheet.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\"><svg id=\"dot\"/><svg id=\"dot\"/></svg>");

        // None of this is in vain.
        _files.Write("Timelines/notes.series.xml", """
            <series>
              <!-- <row id="7" old="1"/> -->
              <rows name="note"><row id="8" far-away="2"/></rows>
              <text path="Bundles/Notes/{id}.txt" each="note"><![CDATA[<text style="{far-away}"/>]]></text>
            </series>
            """);

        // The exact list also shows what must not be named: in notes.series.xml the value old
        // stands in an XML comment, and far-away is used inside CDATA. The filter leaves out the
        // many other lacks of a folder that is nearly empty.
        Assert.Equal(
        [
            "Bundles/Notes/all.sheet.svg, dot: there are two dot in Bundles/Notes, and only one of them is shown.",
            "Timelines/show.part, line 2: nothing is made from the value hti.",
            "Timelines/shows.series.xml, line 2: nothing is made from the value hti.",
        ], Open().FindLacks().Where(lack => lack.StartsWith("Timelines/") || lack.StartsWith("Bundles/Notes/all")));
    }

    [Fact]
    public void WhatManyMissIsToldOnce()
    {
        // Spoils the name of every piece of music in the talk, so one file alone already has
        // several lacks of a kind.
        Take("DialogVyr/1001.txt", text => text.Replace("\"pBackgroundBGM\":\"vyr", "\"pBackgroundBGM\":\"vry"));
        // Ignores the text of 1002 and puts the changed 1001 in its place, so that file has to be
        // written first. The same music is then missed in two files.
        Take("DialogVyr/1002.txt", text => File.ReadAllText(Path.Combine(_files.Root, "Bundles/DialogVyr/1001.txt")));

        Assert.Matches(@"^Bundles/DialogVyr/1001\.txt: Step \d+: there is no music vry\d+\. \(And \d+ more\.\)$",
            Assert.Single(Open().FindLacks(), lack => lack.Contains(" music vry")));
    }

    [Fact]
    public void TextsNewsAndRowsNameWhatPlayersWouldMiss()
    {
        // Take starts in Bundles, so names outside it begin with a step up.
        Take("../Resources/LocalSetting/TW/string.xml");
        // The text gets one value, so only {0} can be filled and {1} can't. The second change
        // sends a link to a page that doesn't exist.
        Take("../Resources/setting/TW/string.xml", text => text.Replace("\"Lv.{0}\"", "\"Lv.{1}\"").Replace("Word/Help.html", "Word/Hlep.html"));
        Take("../Resources/setting/TW/item.xml", text => text.Replace("pic_name=\"coin\"", "pic_name=\"cion\""));
        Take("../Resources/Word/News.json", text => text.Replace("\"gift.png\"", "\"gfit.png\""));
        // The closing tag of the heading lacks its bracket, so the page can't be read as
        // well-formed from there on.
        _files.Write("Resources/Word/Notice.html", "<h2>News</h2\n<p>None.</p>");

        // With the sample's whole content as a source, whatever was not changed is found, and the
        // list below can be exact.
        AddSource(SampleData.Content);
        Assert.Equal(
        [
            "Resources/setting/TW/item.xml, line 4: there is no picture IconItem/cion.",
            "Resources/Word/News.json: there is no picture Texture/Banner/gfit.png.",
            "Resources/setting/TW/string.xml #20: \"Lv.{1}\" can't be filled. It gets one value, {0}.",
            "Resources/setting/TW/string.xml #125: there is no page Word/Hlep.html.",
            "Resources/Word/Notice.html, line 1: here or above, a tag is not closed, or closed without being open.",
        ], Open().FindLacks().Where(lack => lack.StartsWith("Resources/")));

        // Take reads the sample anew, so the wrong picture from before is gone and the misspelt
        // key is the only change to this file.
        Take("../Resources/Word/News.json", text => text.Replace("\"SubTitle\": \"in", "\"SubTitel\": \"in"));
        Assert.Contains(Open().FindLacks(), lack => lack.StartsWith("Resources/Word/News.json, line 32: ") && lack.Contains("'SubTitel'"));
    }

    [Fact]
    public void WhatTheGameFindsByItsNameIsNamedWhereItIsMissing()
    {
        // Mail has a layout without the window in it, while Shop has no layout at all; the two
        // lead to different messages.
        _files.Write("Bundles/GUI/Mail/MailWnd.xml", "<group/>");
        _files.Write("Bundles/BattleMap/map10106/map10106.xml", "<scene><object name=\"map\"/></scene>");
        // A figure whose skeleton is empty has no clips, so the faces that its hero needs can't be
        // found.
        _files.Write("Bundles/HeroSpine/10001/bones.skeleton", "");
        var (dungeon, thing) = (SampleData.Settings.Dungeons.First(), SampleData.Settings.BattleObjs.First(row => row.PicName != ""));
        // The settings are shared with other tests, so the old values are kept and put back before
        // the first assertion, which could end the test early.
        var (show, look) = (dungeon.ClearAnim, thing.PicName);
        (dungeon.ClearAnim, thing.PicName) = ("Grnad", "brarel");

        var lacks = Open().FindLacks();
        (dungeon.ClearAnim, thing.PicName) = (show, look);

        Assert.Contains("GUI/Mail/MailWnd.xml: there is no <MailWnd/> in it, and the game opens it as a window.", lacks);
        Assert.Contains("GUI/Shop/ShopWnd.xml: there is no such layout, and the game opens it as a window.", lacks);
        Assert.Contains("Bundles/BattleMap/map10106/map10106.xml, line 1: the scene has no SceneCamera.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith($"dungeon.xml #{dungeon.Id}: there is no closing show ") && lack.Contains("Grnad"));
        Assert.Contains(lacks, lack => lack.StartsWith($"battle_obj.xml #{thing.Id}: there is no picture ") && lack.Contains("brarel"));
        Assert.Contains(lacks, lack => lack.StartsWith("hero.xml #10001, ") && lack.Contains(": there is no clip eye_happy in its figure."));
        Errors.Clear();
    }

    [Fact]
    public void WhatIsSwitchedOffMayBeUnfinished()
    {
        // The same two mistakes are counted twice, first in a stage and an offer that are open to
        // players and then with both switched off. They must be named the first time only.
        var stage = SampleData.Settings.Stages.Find(100101)!;
        Take("BattleVyr/10001.txt");
        Take("StageInfoVyr/100101.txt", text => text[..^30]);
        Take("../Resources/setting/TW/iap.xml", text => text.Replace("pic=\"starglass_1\"", "pic=\"draft\""));
        Assert.Equal(2, FindUnfinished());

        stage.Open = false;
        // Starts from the sample's text again and sets the offer to NO together with the missing
        // picture.
        Take("../Resources/setting/TW/iap.xml", text => text.Replace("sale=\"YES\" order=\"1\" pic=\"starglass_1\"", "sale=\"NO\" order=\"1\" pic=\"draft\""));
        // The count is kept in a variable so that the shared stage is open again before anything
        // is asserted.
        var unfinished = FindUnfinished();
        stage.Open = true;

        Assert.Equal(0, unfinished);
        Errors.Clear();

        // Counts only the messages about the two planted mistakes, since the folder lacks much
        // else.
        int FindUnfinished() => Open().FindLacks().Count(lack => lack.EndsWith("GUI_Common/Shop/draft.") || lack == "Bundles/StageInfoVyr/100101.txt: a part can't be read.");
    }

    [Fact]
    public void NothingElseIsToldWhileTheLooksOfAllWindowsHaveAMistake()
    {
        // Puts one more digit behind the # of a colour, which makes it too long to be read.
        Take("../Resources/GUI/Styles.xml", text => text.Replace("name=\"ink\" value=\"#", "name=\"ink\" value=\"#3"));
        // This layout uses the broken colour and would have a complaint of its own. Only the cause
        // in Styles.xml may be told.
        _files.Write("Bundles/GUI/Note.xml", "<text color=\"ink\"/>");

        Assert.Equal("Resources/GUI/Styles.xml, line 8: Colour 'ink' needs a value of its own, such as #RRGGBB.", Assert.Single(Open().FindMistakes()));
    }

    [Fact]
    public void LandsAndTimelinesNameTheirMistakesWithFileAndLine()
    {
        // All files of the folder are copied because they work together. The replacement changes
        // something only where the row 10102 is written.
        foreach (var part in Directory.GetFiles(Path.Combine(SampleData.Content, "Grounds")))
            _files.Write($"Grounds/{Path.GetFileName(part)}", File.ReadAllText(part).Replace("<row id=\"10102\"", "<row id=\"10102\" floor=\"Rubbel\""));
        _files.Write("Bundles/Skill/10001/1000199/1000199.xml", "<timeline>\n  <track>\n    <UnitMov/>\n  </track>\n</timeline>");
        // The opening bracket of the row is missing, so what should be a row is plain text.
        _files.Write("Timelines/shows.series.xml", """<series><rows name="show">row id="1000198"/></rows></series>""");

        AddSource(SampleData.Content);
        var mistakes = Open().FindMistakes();

        Assert.Equal(3, mistakes.Length);
        Assert.Equal("Timelines/shows.series.xml, line 1: text outside a row.", mistakes[0]);
        // The mistake shows only when row and part are joined, so the message names both files,
        // each with its line.
        Assert.Matches(@"^Grounds/grounds\.series\.xml, line 5, row 10102 with ground\.xml\.part, line \d+: Floor: 'Rubbel' is not Turf, Rubble,", mistakes[1]);
        Assert.StartsWith("Bundles/Skill/10001/1000199/1000199.xml, line 3: ", mistakes[2]);
        Errors.Clear();
    }

    [Fact]
    public void AMistakeInAPartIsToldOnceForAllRowsThatUseIt()
    {
        // Both rows are made with the same part, so its one mistake turns up twice. The message
        // gives the first row, 1000198, and only counts the other.
        _files.Write("Timelines/shows.series.xml", """
            <series>
              <rows name="show"><row id="1000198"/><row id="1000199"/></rows>
              <text path="Bundles/Skill/10001/{id}/{id}.xml" each="show" from="show.xml.part"/>
            </series>
            """);
        _files.Write("Timelines/show.xml.part", "<timeline>\n  <track><UnitMov/></track>\n</timeline>");

        AddSource(SampleData.Content);
        Assert.Equal("Timelines/shows.series.xml, line 2, row 1000198 with show.xml.part, line 2: There is no component UnitMov. (And 1 more.)",
            Assert.Single(Open().FindMistakes()));
    }

    [Fact]
    public void WithoutItsOwnTextsAndAWayInTheGameDoesNotStart()
    {
        // With this file the folder is asked for everything that a start needs. Tests that leave
        // it out, such as those on ServerOption.json, expect no word about missing files.
        Take("../Resources/setting/TW/string.xml");
        string[] needed =
        [
            "Resources/LocalSetting/TW/string.xml", "Resources/GUI/Styles.xml", "Resources/ServerOption.json", "Resources/LoginPlatformOption.json",
            "Scene/VyrTitle.xml", "Bundles/Scenes/VyrMain.xml", "Bundles/Scenes/VyrBattle.xml",
        ];
        // The order counts as well: the list above follows the order in which the files are asked
        // for.
        Assert.Equal(needed.Select(file => $"{file}: there is no such file, and the game asks for it."), Open().FindMistakes());

        // Brings in all that was missing, so what is found afterwards comes from the text file
        // that is overwritten next.
        needed.ToList().ForEach(file => Take($"../{file}"));
        // The id is above 4294967295, the largest number that 32 bits hold, so it can't be taken
        // as an id.
        _files.Write("Resources/LocalSetting/TW/string.xml", "<root><string id=\"99999999999\" text=\"Yes\"/></root>");
        Assert.Contains(Open().FindMistakes(), mistake => mistake.StartsWith("Resources/LocalSetting/TW/string.xml: "));
    }

    /// <summary>
    /// The three cases are a word that is no known value, a number that is none either, and a
    /// misspelt key with a good value.
    /// </summary>
    [Theory]
    [InlineData("\"SettingSource\": \"four\"")]
    [InlineData("\"SettingSource\": 44")]
    [InlineData("\"SetingSource\": 4")]
    public void AnOptionThatTheGameCannotTakeStopsTheStart(string option)
    {
        _files.Write("Resources/ServerOption.json", $"{{\n  {option}\n}}");

        Assert.StartsWith("Resources/ServerOption.json, line 2: ", Assert.Single(Open().FindMistakes()));
    }

    [Fact]
    public void AnOptionThatTheGameCanBePlayedWithoutIsOnlyNamed()
    {
        _files.Write("Resources/ShopOption.json", "{\"IAPPlatform\": 77}");

        var check = Open();

        // The same kind of wrong value as in ServerOption.json, but this file doesn't stop the
        // start, so FindMistakes stays empty and only FindLacks names it.
        Assert.Empty(check.FindMistakes());
        Assert.Contains(check.FindLacks(), lack => lack.StartsWith("Resources/ShopOption.json, line 1: IAPPlatform can't be 77"));
    }

    /// <summary>
    /// The sources are taken out before their folder is deleted, so Asset is not left with one
    /// whose files are gone.
    /// </summary>
    public override void Dispose()
    {
        _sources.ForEach(Asset.RemoveSource);
        _files.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Always reads the sample and never the copy, so a second Take of a name begins with the
    /// unchanged text. The name is relative to Bundles on both sides: ../Resources/Word/News.json
    /// is read from and written to Resources/Word/News.json.
    /// </summary>
    private void Take(string name, Func<string, string>? change = null)
    {
        var text = File.ReadAllText(Path.Combine(SampleData.Content, "Bundles", name));
        _files.Write($"Bundles/{name}", change?.Invoke(text) ?? text);
    }

    /// <summary>
    /// Each call registers the folder anew and makes a new check, so a test can change files and
    /// open again to see the difference.
    /// </summary>
    private ContentCheck Open() => new(AddSource(_files.Root), SampleData.Settings);

    /// <summary>
    /// The object that is kept has to be the one given to Asset, because Dispose removes it by that
    /// reference.
    /// </summary>
    private ContentFolder AddSource(string folder)
    {
        _sources.Add(new(folder));
        Asset.AddSource(_sources[^1]);
        return _sources[^1];
    }
}
