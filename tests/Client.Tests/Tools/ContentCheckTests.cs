using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine.Tests;
using GameCore.HerosGameCore;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Tools;

public sealed class ContentCheckTests : EngineTest
{
    private readonly TempFolder _files = new();
    private readonly List<ContentFolder> _sources = [];

    // Makes the game's components known even if no other test has touched them yet.
    public ContentCheckTests() => RuntimeHelpers.RunModuleConstructor(typeof(ContentCheck).Module.ModuleHandle);

    [Fact]
    public void MapsStagesAndTalksSayWhatTheyAskForInVain()
    {
        var enemy = SampleData.Settings.Stages.Find(100101)!.AlertMonsters[0];
        Take("BattleVyr/10001.txt");
        Take("BattleVyr/10102.txt", text => text[..^200]);
        Take("StageInfoVyr/100101.txt", text => text.Replace($"\"uHeroID\":{enemy},", "\"uHeroID\":77,").Replace("\"x\":8,", "\"x\":80,"));
        Take("BattleVyr/10104.txt");
        Take("StageInfoVyr/100104.txt", text => text.Replace("\"pParam\":[\"1\",\"30004050\"", "\"pParam\":[\"7\",\"30004050\"")
            .Replace("\"x\":11,\"y\":7", "\"x\":110,\"y\":7").Replace("\"x\":9,\"y\":4", "\"x\":4,\"y\":4"));
        Take("DialogVyr/1001.txt", text => text.Replace("\"uNarrationSettingId\":100101,", "\"uNarrationSettingId\":78,").Replace("\"uNextDialogId\":100102,", "\"uNextDialogId\":79,")
            .Replace("\"uDialogHeroId\":10001,", "\"uDialogHeroId\":80,").Replace("\"pBackgroundBGM\":\"vyr", "\"pBackgroundBGM\":\"vry"));
        Take("DialogVyr/1002.txt", text => text[..^30]);
        Take("DialogVyr/1003.txt", text => text.Remove(text.IndexOf(';'), 1));
        Take("DialogVyr/1004.txt", text => text.Replace("\"cSettingEffectType\":0", "\"cSettingEffectType\":256"));

        var lacks = Open().FindLacks();

        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/BattleVyr/10102.txt: the map can't be read. "));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100101.txt: Cell (") && lack.EndsWith("): there is no enemy 77."));
        Assert.Contains("Bundles/StageInfoVyr/100101.txt: Cell (80, 6) is not on the map: nobody can stand there.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: nobody comes with the number 1 for battle_event.xml #1001041.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Cell (110, 7): the event is not on the map.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Cell (4, 4): 2 units begin here, and only one has room.", lacks);
        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 1: there is no line 78.", lacks);
        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 1 leads to 79, which doesn't exist.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step ") && lack.EndsWith(": there is no hero 80."));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step ") && lack.Contains(": there is no music vry"));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1002.txt: Step ") && lack.EndsWith(": a part can't be read."));
        Assert.Equal("Bundles/DialogVyr/1003.txt: Step 1 has more than 3 parts. Is the ; behind it missing?", Assert.Single(lacks, lack => lack.Contains("/1003.txt")));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1004.txt: ") && lack.Contains("only a whole number from 0 to 255 can stand here. (cSettingEffectType)"));
        Errors.Clear();
    }

    [Fact]
    public void TextsThatCodeCannotFillOrFindAndPicturesThatNobodyMadeAreNamed()
    {
        Take("../Resources/LocalSetting/TW/string.xml");
        Take("../Resources/setting/TW/string.xml", text => text.Replace("\"Lv.{0}\"", "\"Lv.{0} of {1}\"").Replace("string id=\"110\"", "string id=\"77110\"")
            .Replace("id=\"126\" text=\"\"", "id=\"126\"").Replace("id=\"11\" text=\"OK\"", "id=\"11\" text=\"O\\nK\""));
        Take("../Resources/setting/TW/item.xml", text => text.Replace("pic_name=\"coin\"", "pic_name=\"cion\""));
        _files.Write("Resources/setting/TW/draft.xml", "<drafts><draft text=\"one\\ntwo\"");

        AddSource(SampleData.Content);
        Assert.Equal(
        [
            "Resources/setting/TW/item.xml, line 4: there is no picture IconItem/cion.",
            "Resources/setting/TW/string.xml #110: there is no such row, and the game asks for it.",
            "Resources/setting/TW/string.xml #20: \"Lv.{0} of {1}\" can't be filled. It gets one value, {0}.",
            "Resources/setting/TW/string.xml #126: there is no text. If it is empty for a reason, write text=\"\".",
            "Resources/setting/TW/string.xml, line 6, text: players would read the \\n. A new line is &#10;.",
        ], Open().FindLacks().Where(lack => lack.StartsWith("Resources/")));
    }

    [Theory]
    [InlineData("&lt;color=#CF4238&gt;Listen&lt;color&gt;.", true)]
    [InlineData("&lt;color=red&gt;Listen&lt;/color&gt;.", true)]
    [InlineData("&lt;color=#CF4238&gt;Listen.", true)]
    [InlineData("&lt;color=#CF4238&gt;Listen&lt;/color&gt; &lt;3", false)]
    public void MarksOfColoursThatPlayersWouldReadAreNamed(string words, bool isNamed)
    {
        _files.Write("Resources/setting/TW/dialog_1.xml", $"<root>\n  <dialog_1 id=\"90101\" content=\"{words}\"/>\n</root>");

        Assert.Equal(isNamed, Open().FindLacks().Contains(
            "Resources/setting/TW/dialog_1.xml, line 2, content: a colour's mark can't be read, or is not closed. Write <color=#CF4238>words</color>."));
    }

    [Fact]
    public void NewsAndPagesThatCannotBeShownAreNamed()
    {
        Take("../Resources/LocalSetting/TW/string.xml");
        Take("../Resources/setting/TW/string.xml", text => text.Replace("Word/Help.html", "Word/Hlep.html"));
        Take("../Resources/Word/News.json", text => text.Replace("\"gift.png\"", "\"gfit.png\""));
        AddSource(SampleData.Content);
        Assert.Equal(
        [
            "Resources/setting/TW/string.xml #125: there is no page Word/Hlep.html.",
            "Resources/Word/News.json: there is no picture Texture/Banner/gfit.png.",
        ], Open().FindLacks().Where(lack => lack.StartsWith("Resources/")));

        Take("../Resources/Word/News.json", text => text.Replace("\"Announce\"", "\"Anounce\""));
        Assert.StartsWith("Resources/Word/News.json, line 5: ", Assert.Single(Open().FindLacks(), lack => lack.StartsWith("Resources/Word/")));

        Take("../Resources/Word/News.json", text => text.Replace("\"UniqueId\": 4", "\"UniqueId\": 3"));
        Assert.Contains("Resources/Word/News.json: two banners have the UniqueId 3. Only the last is shown.", Open().FindLacks());

        Take("../Resources/Word/News.json", _ => "{\"Banners\":[null],\"Adverts\":[null]}");
        Assert.DoesNotContain(Open().FindLacks(), lack => lack.StartsWith("Resources/Word/"));
    }

    [Fact]
    public void WhatNobodyCanSeeIsNamedWhereItIsMended()
    {
        var hero = SampleData.Settings.Heros.Find(10001)!;
        var faces = hero.ExpressionGroups;
        hero.ExpressionGroups = [.. faces.Where(face => face.ExpressType != ExpressionType.Cry)];
        Take("DialogVyr/1003.txt", text => text.Replace("\"cHeroPosType\":9", "\"cHeroPosType\":6"));
        Take("DialogVyr/1004.txt", text => Regex.Replace(text, "(?<=\"cHeroExpressionType\":)\\d+", "7"));
        Take("../Resources/LocalSetting/TW/string.xml");
        Take("../Resources/setting/TW/string.xml", text => text.Replace("Give it to {1}?", "Give it to {0}?"));
        Take("../Resources/Word/News.json", text => text.Replace("2099", "2009"));
        Take("DialogVyr/1008.txt", text => text.Replace("\"uTalkSettingId\":100803", "\"uTalkSettingId\":100802"));
        Take("DialogVyr/1009.txt", text => text.Replace("\"uNextDialogId\":100903", "\"uNextDialogId\":100904"));
        Take("DialogVyr/1010.txt", text => text.Replace("\"uNextDialogId\":101004", "\"uNextDialogId\":0"));
        _files.Write("Bundles/DialogVyr/2001.txt", File.ReadAllText(Path.Combine(SampleData.Content, "Bundles/DialogVyr/1002.txt")));
        Take("DialogVyr/30011.txt", text => text.Replace("\"uDialogHeroId\":10001", "\"uDialogHeroId\":10003").Replace("\"uDialogHeroId\":10002", "\"uDialogHeroId\":10008"));
        Take("DialogVyr/30021.txt", text => text.Replace("\"uTalkSettingId\":30021", "\"uTalkSettingId\":30011"));
        Take("BattleVyr/10104.txt");
        Take("StageInfoVyr/100104.txt", text => text.Replace("\"WinParam\":[30005061,0],\"LoseParam\":[0,0]", "\"WinParam\":[0,0],\"LoseParam\":[30005061,0]")
            .Replace("\"cBirthType\":1,\"vPos\":{\"x\":8,\"y\":8}", "\"cBirthType\":0,\"vPos\":{\"x\":8,\"y\":8}"));

        var lacks = Open().FindLacks();
        hero.ExpressionGroups = faces;

        Assert.Contains("Bundles/DialogVyr/1003.txt: Step 3: 10004 and 10012 stand on one place, cHeroPosType 6.", lacks);
        Assert.Matches(@"^hero\.xml #10001: there is no expression_type Cry, and step \d+ of Bundles/DialogVyr/1004\.txt asks for it\. \(And \d+ more\.\)$",
            Assert.Single(lacks, lack => lack.Contains(" Cry")));
        Assert.Contains("Bundles/DialogVyr/30021.txt: it says the line 3001101, which is of the talk 30011, and none of its own.", lacks);
        Assert.Contains("Bundles/DialogVyr/1008.txt: the line 100802 is said twice, and 100803 never.", lacks);
        Assert.Contains("Bundles/DialogVyr/1009.txt: Players never see step 3: no way leads there.", lacks);
        Assert.Contains("Bundles/DialogVyr/1010.txt: Players never see step 4, 5: no way leads there.", lacks);
        Assert.Contains("Bundles/DialogVyr/2001.txt: Step 1 is never shown: its uDialogInfoID is 100201, and this talk's begin with 200101.", lacks);
        Assert.Contains("hero_relationship.xml #1: the talk 30011 is of others: none of these heroes is in it.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Win: no enemy 0 comes into this stage.", lacks);
        Assert.Contains("Bundles/StageInfoVyr/100104.txt: Cell (8, 8) is a hero's place, so 30004050 doesn't come. For an enemy's, press Enemy.", lacks);
        Assert.Contains("Resources/setting/TW/string.xml #1585: \"{0} wears this badge. Give it to {0}?\" has {0} twice, and no {1}.", lacks);
        Assert.Contains("Resources/Word/News.json: the banner 4 is never shown: its EndDate, 2009-12-31, is not after its StartDate, 2020-01-01.", lacks);
        Errors.Clear();
    }

    [Fact]
    public void PointsOffTheMapBannersThatLeadNowhereAndLostVoicesAreNamed()
    {
        var (area, war) = (SampleData.Settings.StageAreas.Find(1013)!, SampleData.Settings.StageAreas.Find(51)!);
        var places = (area.PositionX, war.PositionY);
        (area.PositionX, war.PositionY) = (85, 700);
        _files.Write("Bundles/World/WorldMap01.xml", "<object><object position=\"-1.9 0 0\"><Island/></object><object position=\"-3 0 -3\"><Island Size=\"4\"/></object></object>");
        Take("../Resources/Word/News.json", text => text.Replace("\"Parameter\": 2", "\"Parameter\": 22"));
        _files.Write("Bundles/Voice/10001/100010016.score", "track flute\nc4");
        _files.Write("Bundles/Village/Lanternfall/road.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"1400\" height=\"300\"/>");

        var lacks = Open().FindLacks();
        (area.PositionX, war.PositionY) = places;

        Assert.Equal("stage_area.xml #1013: its point (85, 0.1) lies off the map, which reaches from (-4, -3.7) to (4, 3.3).",
            Assert.Single(lacks, lack => lack.StartsWith("stage_area.xml #1013")));
        Assert.Contains("Bundles/World/WorldMap01.xml: the island at (-3, -3) has the Size 4, and covers that at (-1.9, 0).", lacks);
        Assert.Contains("stage_area.xml #1012: its point (-0.1, 0.55) lies on the open sea. Bundles/World/WorldMap01.xml has no island there.", lacks);
        Assert.Equal(["103", "105"], lacks.Where(lack => lack.EndsWith("The street reaches from (-700, -360) to (700, 360).")).Select(lack => lack[23..26]));
        Assert.DoesNotContain(lacks, lack => lack.StartsWith("stage_area.xml #1002"));
        Assert.Contains("stage_area.xml #51: its point (-1650, 700) lies off the map, which reaches from (-1920, -360) to (1920, 360).", lacks);
        Assert.Contains("Resources/Word/News.json: the banner 2 leads nowhere: there is no pool in draw_card.xml with the number 22.", lacks);
        Assert.Contains("Voices/voices.series.xml: there is no line 0015 (BattleReady), and the game asks for it.", lacks);
        Assert.DoesNotContain(lacks, lack => lack.Contains("0016"));
        Errors.Clear();
    }

    [Fact]
    public void NamesThatNobodyReadsOpenTagsAndLostFilesOfTheGamesOwnAreNamed()
    {
        Take("BattleVyr/10001.txt");
        Take("StageInfoVyr/100101.txt", text => text.Replace("\"nHero1Prob\":100", "\"nHeroProb\":100"));
        Take("../Resources/Word/News.json", text => text.Replace("\"SubTitle\": \"in", "\"SubTitel\": \"in").Replace("pockets.\\n\\n", "pockets./n/n"));
        Take("../Resources/Word/Help.html", text => text.Replace("Where is what?</h2>", "Where is what?"));
        _files.Write("Resources/Word/agreement.txt", "Be kind.");
        _files.Write("Resources/Word/Notice.html", "<h2>News</h2\n<p>None.</p>");
        _files.Write("Bundles/GUI/Shop/OldShopWnd.txt", "");

        var lacks = Open().FindLacks();

        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100101.txt: ") && lack.Contains("the game knows no nHeroProb."));
        Assert.Contains(lacks, lack => lack.StartsWith("Resources/Word/News.json, line 32: the game knows no SubTitel."));
        Assert.Contains("Resources/Word/News.json, line 9: players would read the /n. A new line is \\n.", lacks);
        Assert.Contains("Resources/Word/Help.html, line 14: here or above, a tag is not closed, or closed without being open.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Resources/Word/Notice.html, line 1: here or above, a tag is not closed"));
        Assert.Contains("Resources/Word/Agreement.txt: there is no such file, and the game asks for it. Resources/Word/agreement.txt is another one, for capitals count.", lacks);
        Assert.Contains("Bundles/GUI/Shop/ShopWnd: there is no such file, and the game asks for it.", lacks);
        Errors.Clear();
    }

    [Fact]
    public void WhatAnimationsDrawingsAndRowsSayInVainIsNamed()
    {
        Take("GUI/Quest/QuestCompleteAnim.anim", text => text.Replace("OnAnimEnd", "OnAnimeEnd").Replace("MissionComplete_End", "MissionComplete_Ned")
            .Replace("then MissionComplete_Wait", "then MissionComplete_Wait\n  then MissionComplete_Begin"));
        Take("../Resources/GUI/Title/Logo.svg", text => text.Replace("href=\"#feathers\"", "href=\"#feahters\""));
        _files.Write("Timelines/shows.series.xml", """
            <series>
              <rows name="show" hit="1"><row id="1000198" what="a blow" hti="2"/></rows>
              <text path="Bundles/Notes/{id}.txt" each="show" from="show.part"/>
            </series>
            """);
        _files.Write("Timelines/show.part", "{hit}\n<include from=\"hit.part\" hti=\"3\"/>");
        _files.Write("Timelines/hit.part", "{hit+0.2}");
        _files.Write("Bundles/Notes/spot.svg", """<svg width="8" height="8"><circle r="2" class="ink" transform="scale(1o)"/></svg>""");
        _files.Write("Bundles/Skill/10001/1000199/1000199.xml", "<timeline>\n  <track><ParticleFade ParticleKey=\"spark\"/></track>\n</timeline>");

        _files.Write("Bundles/Notes/all.sheet.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\"><svg id=\"dot\"/><svg id=\"dot\"/></svg>");
        _files.Write("Scene/Story.xml", """
            <scene><timeline><track>
              <SubtitleData Start="1" Duration="5.2" talk="One"/>
              <SubtitleData Start="6.2" Duration="35" talk="Two"/>
              <SubtitleData Start="12" Duration="4" talk="Three"/>
              <SubtitleData Start="15" Duration="35" Blend="1 0" talk="Four"/>
            </track></timeline></scene>
            """);

        // None of this is in vain.
        _files.Write("Bundles/HeroSD/30109/prefabs/Golem.anim", "state wf 1\n  . alpha 0:1\nstate smash 1\n  . alpha 0:1\nstate jb_loop 1\n  . alpha 0:1");
        _files.Write("Bundles/Skill/10001/1000198/1000198.xml", "<timeline><track><UnitAction ActionName=\"smash\"/></track></timeline>");
        _files.Write("Timelines/notes.series.xml", """
            <series>
              <!-- <row id="7" old="1"/> -->
              <rows name="note"><row id="8" far-away="2"/></rows>
              <text path="Bundles/Notes/{id}.txt" each="note"><![CDATA[<text style="{far-away}"/>]]></text>
            </series>
            """);
        _files.Write("Bundles/Notes/turned.svg", """
            <svg width="8" height="8">
              <circle r="2" class="" transform="matrix(0.98480775,-0.17364818,0.17364818,0.98480775,12.345678,2E1)"/>
              <image width="1" height="1" href="data:image/png;base64,iVBORw0KGgo="/>
            </svg>
            """);

        Assert.Equal(
        [
            "Bundles/Skill/10001/1000199/1000199.xml, line 2: there is no ParticleCreate with the ParticleKey spark.",
            "Scene/Story.xml, line 3: this subtitle stays until 41.2, and the next one of its track begins at 12.",
            "Scene/Story.xml, line 5: a subtitle is typed over its whole Duration, and 35 seconds are too long for that. Is a point missing?",
            "Bundles/Notes/all.sheet.svg, dot: there are two dot in Bundles/Notes, and only one of them is shown.",
            "Bundles/Notes/spot.svg, line 1: there is no style for the class ink here.",
            "Resources/GUI/Title/Logo.svg, line 9: there is no element with the id feahters here.",
            "Bundles/Notes/spot.svg, line 1: transform: 'scale(1o)' can't be read.",
            "Timelines/show.part, line 2: nothing is made from the value hti.",
            "Timelines/shows.series.xml, line 2: nothing is made from the value hti.",
            "Bundles/GUI/Quest/QuestCompleteAnim.anim, line 12: nothing in the game hears OnAnimeEnd.",
            "Bundles/GUI/Quest/QuestCompleteAnim.anim, line 19: nothing plays the state MissionComplete_Ned.",
            "Bundles/GUI/Quest/QuestCompleteAnim.anim, line 2: in the state MissionComplete_Begin, \"then MissionComplete_Begin\" never counts, for \"then MissionComplete_Wait\" comes before it and always holds.",
        ], Open().FindLacks().Where(lack => lack.Contains(".anim, ") || lack.Contains(".svg, ") || lack.StartsWith("Timelines/") || lack.StartsWith("Bundles/Skill/")
            || lack.StartsWith("Bundles/Notes/all") || lack.Contains("subtitle")));
    }

    [Fact]
    public void NumbersThatHaveLostTheirPointOrBlankAreNamed()
    {
        _files.Write("Drawings/balls.parts.svg", """<svg xmlns="http://www.w3.org/2000/svg"><circle id="ball" r="{wide}"/></svg>""");
        _files.Write("Drawings/balls.series.xml", """
            <series>
              <rows name="ball" wide="1"><row id="7" wide=".9"/><row id="8" wide="1.2"/><row id="9" wide="11.5"/></rows>
              <drawing path="Bundles/Balls/{id}" each="ball" part="ball" size="80" view="-1 -1 2 2"/>
              <drawing path="Bundles/Cards/{id}" each="ball" part="ball" size="80 800" view="-1 -1 2 2"/>
              <drawing path="Bundles/Signs/{id}" each="ball" part="ball" size="80 80" view="-1 -1 22"/>
            </series>
            """);
        _files.Write("Bundles/Skill/10001/1000199/1000199.xml", "<timeline><template name=\"dot\"><object><Particles Duration=\"30\"/></object></template>\n  <track><ParticleCreate ParticleKey=\"dot\" Particle=\"dot\"/></track>\n  <track><PlaySound Start=\"4\" Duration=\"6\"/><CameraZoom Start=\"4\" ZoomRate=\"15\"/></track>\n</timeline>");

        Assert.Equal(
        [
            "Bundles/Skill/10001/1000199/1000199.xml, line 3: a zoom of 15 makes the board tiny. Is a point missing?",
            "Bundles/Skill/10001/1000199/1000199.xml, line 3: for more than 5 seconds nothing begins or ends before this, and the battle waits. Is a point missing?",
            "Drawings/balls.series.xml, line 4: size=\"80 800\" and view=\"-1 -1 2 2\" have other proportions, so the drawing doesn't fill its picture.",
            "Drawings/balls.series.xml, line 5: view=\"-1 -1 22\" should be four numbers.",
            "Drawings/balls.series.xml, line 2: wide=\"11.5\" is far more than in all other rows, which reach 1.2. Is a point lost or misplaced?",
        ], Open().FindLacks().Where(lack => lack.Contains("balls.series.xml, line") && !lack.Contains("viewBox") || lack.Contains("1000199")));
    }

    [Theory]
    [InlineData("  at 0.3 OnAnimFinish", "", "line 18: the state MissionComplete_End never calls OnAnimFinish, for which the game waits. It needs a line such as \"at 0.3 OnAnimFinish\".")]
    [InlineData("state MissionComplete_End 0.3", "", "line 1: there is no state MissionComplete_End, in which the game waits for OnAnimFinish.")]
    [InlineData("at 0.3 OnAnimFinish", "at 3 OnAnimFinish", "line 20: OnAnimFinish comes at 3, and the state MissionComplete_End ends at 0.3.")]
    [InlineData("0.8:0 1:1", "0.8:0 11:1", "line 10: the last key comes at 11, and the state MissionComplete_Begin ends at 1.")]
    [InlineData("  Rays alpha 0:0 0.25:1", "  Rays alpha 0:0 0.25:1\n  Rays alpha 0:0 0.25:1", "line 4: the state MissionComplete_Begin has two lines for Rays alpha, and only the last counts.")]
    [InlineData("state MissionComplete_End 0.3", "state MissionComplete_End 30", "line 18: the state MissionComplete_End lasts 30 seconds, and nothing happens after 0.3.")]
    [InlineData("0.8:0 1:1", "0.8:0 1:0,5", "line 10: alpha takes a number from 0 to 1, and not 0,5. Is there a comma for a point, or none?")]
    [InlineData("state MissionComplete_End 0.3", "state MissionComplete_End 03", "line 18: 03 begins with 0. Is a point missing?")]
    public void WhatAnAnimationDoesTooLateTwiceOrNeverIsNamed(string line, string slip, string mistake)
    {
        Take("GUI/Quest/QuestCompleteAnim.anim", text => text.Replace(line, slip));
        Take("GUI/Quest/QuestCompleteAnim.xml");

        AddSource(SampleData.Content);

        Assert.StartsWith($"Bundles/GUI/Quest/QuestCompleteAnim.anim, {mistake}", Assert.Single(Open().FindLacks(), lack => lack.Contains(".anim, ")));
    }

    [Fact]
    public void AMapOfAnotherSizeOrBesideItsLandAStageWithoutThePartyAndLostFacesAreNamed()
    {
        Take("BattleVyr/10001.txt", text => new Regex("(?<=\"m_PointHeight\":)0").Replace(text, "10", 1, text.Length / 2));
        Take("BattleVyr/10104.txt", text => text.Replace("\"CellOffsetX\":0,", "\"CellOffsetX\":1,"));
        _files.Write("Bundles/BattleMap/ground10104/ground10104.xml", "<object/>");
        Take("BattleVyr/10106.txt", text => text.Replace("\"CellOffsetX\":0,", "\"CellOffsetX\":1,"));
        _files.Write("Bundles/BattleMap/map10106/map10106.xml", "<scene><object name=\"map\"/></scene>");
        Take("BattleVyr/10102.txt", text => text.Replace("\"PointSizeX\":10,", "\"PointSizeX\":9,"));
        Take("StageInfoVyr/100101.txt", text => text.Replace("\"cBirthType\":0,", "\"cBirthType\":1,"));
        _files.Write("Bundles/HeroSpine/10001/bones.skeleton", "");

        var lacks = Open().FindLacks();

        Assert.Contains("Bundles/BattleVyr/10102.txt: the map has 80 cells, and should have 9 x 8.", lacks);
        Assert.EndsWith(" has the height 10, far from all beside it. Is a point missing, or a digit too many?", Assert.Single(lacks, lack => lack.StartsWith("Bundles/BattleVyr/10001")));
        Assert.Equal("Bundles/BattleVyr/10104.txt: the grid is far from its land: set CellOffsetX, CellOffsetY and CellOffsetZ to 0.", Assert.Single(lacks, lack => lack.Contains("far from its land")));
        Assert.Contains("Bundles/StageInfoVyr/100101.txt: there is no place for the player's party.", lacks);
        Assert.Matches(@"^hero\.xml #10001, \w+: the figure has no eye_happy\. Its clips are in Bundles/HeroSpine/10001/bones\.skeleton, line 1\. \(And \d+ more\.\)$",
            Assert.Single(lacks, lack => lack.Contains("has no eye_happy")));
        Errors.Clear();
    }

    [Fact]
    public void SidesThatCannotMeetAndEventsOfUnitsWhoNeverComeAreNamed()
    {
        Take("BattleVyr/10001.txt", text => CloseColumn(text, 5, 10));
        Take("StageInfoVyr/100101.txt");
        // Parted too, but who lives through eight rounds has won.
        Take("BattleVyr/10104.txt", text => CloseColumn(text, 6, 11));
        Take("StageInfoVyr/100104.txt", text => text.Replace("\"WinCondition\":[3,0]", "\"WinCondition\":[4,0]").Replace("\"WinParam\":[30005061,", "\"WinParam\":[9,"));
        // Parted as well, but one of the enemies strikes from afar. The event is about a hero whom the stage lends.
        Take("BattleVyr/10106.txt", text => CloseColumn(text, 5, 11));
        Take("StageInfoVyr/100106.txt");
        var (copied, lent) = (SampleData.Settings.BattleEvents.Find(1001031)!, SampleData.Settings.BattleEvents.Find(1001061)!);
        var (stage, causer) = (copied.StageID, lent.TrigNPC1);
        (copied.StageID, lent.TrigNPC1) = (100104, 10004072);

        var lacks = Open().FindLacks();
        (copied.StageID, lent.TrigNPC1) = (stage, causer);

        Assert.Equal(
        [
            "Bundles/StageInfoVyr/100101.txt: nobody can walk from the party's places to any enemy. What is closed or too steep in Bundles/BattleVyr/10001.txt parts them.",
            "Bundles/StageInfoVyr/100104.txt: no enemy 30010041 comes into this stage for battle_event.xml #1001031.",
        ], lacks.Where(lack => lack.StartsWith("Bundles/StageInfoVyr/10010") && !lack.Contains(": there is no talk ")));

        // The cells stand row by row.
        static string CloseColumn(string map, int column, int width)
        {
            var cell = 0;
            return Regex.Replace(map, "\"m_PointType\":\\d", type => cell++ % width == column - 1 ? "\"m_PointType\":0" : type.Value);
        }
    }

    [Fact]
    public void WhatManyMissIsToldOnce()
    {
        Take("DialogVyr/1001.txt", text => text.Replace("\"pBackgroundBGM\":\"vyr", "\"pBackgroundBGM\":\"vry"));
        Take("DialogVyr/1002.txt", text => File.ReadAllText(Path.Combine(_files.Root, "Bundles/DialogVyr/1001.txt")));

        Assert.Matches(@"^Bundles/DialogVyr/1001\.txt: Step \d+: there is no music vry\d+\. \(And \d+ more\.\)$",
            Assert.Single(Open().FindLacks(), lack => lack.Contains(" music vry")));
    }

    [Fact]
    public void NothingElseIsToldWhileTheLooksOfAllWindowsHaveAMistake()
    {
        Take("../Resources/GUI/Styles.xml", text => text.Replace("name=\"ink\" value=\"#", "name=\"ink\" value=\"#3"));
        _files.Write("Bundles/GUI/Note.xml", "<text color=\"ink\"/>");

        Assert.Equal("Resources/GUI/Styles.xml, line 8: Colour 'ink' needs a value of its own, such as #RRGGBB.", Assert.Single(Open().FindMistakes()));
    }

    [Fact]
    public void LandsAndTimelinesNameTheirMistakesWithFileAndLine()
    {
        foreach (var part in Directory.GetFiles(Path.Combine(SampleData.Content, "Grounds")))
            _files.Write($"Grounds/{Path.GetFileName(part)}", File.ReadAllText(part).Replace("<row id=\"10102\"", "<row id=\"10102\" floor=\"Rubbel\""));
        _files.Write("Bundles/Skill/10001/1000199/1000199.xml", "<timeline>\n  <track>\n    <UnitMov/>\n  </track>\n</timeline>");
        _files.Write("Timelines/shows.series.xml", """<series><rows name="show">row id="1000198"/></rows></series>""");

        AddSource(SampleData.Content);
        var mistakes = Open().FindMistakes();

        Assert.Equal(3, mistakes.Length);
        Assert.Equal("Timelines/shows.series.xml, line 1: text outside a row.", mistakes[0]);
        Assert.Matches(@"^Grounds/grounds\.series\.xml, line 5, row 10102 with ground\.xml\.part, line \d+: Floor: 'Rubbel' is not Turf, Rubble,", mistakes[1]);
        Assert.StartsWith("Bundles/Skill/10001/1000199/1000199.xml, line 3: ", mistakes[2]);
        Errors.Clear();
    }

    [Fact]
    public void TalksThatNeverEndOrAskForLostEffectsAndFacesAreNamed()
    {
        Take("DialogVyr/1001.txt", text => Regex.Replace(text.Replace("\"uNextDialogId\":100103,", "\"uNextDialogId\":100101,"), "(?<=\"cHeroExpressionType\":)\\d+", "99"));
        Take("DialogVyr/1002.txt", text => text.Replace("\"cHeroPosType\":4", "\"cHeroPosType\":44").Replace("\"uDialogHeroId\":10001", "\"uDialogHeroId\":0"));
        Take("DialogVyr/1041.txt", text => text.Replace("\"pAttacker\":\"0", "\"pAttacker\":\""));
        _files.Write("Bundles/DialogVyr/2001.txt", """
            {"uDialogInfoID":200101,"uNextDialogId":200102}#{"uDialogHeroInfoId":1,"uDialogHeroId":10001,"cHeroPosType":4}%{"uDialogHeroInfoId":2,"uDialogHeroId":10002,"cHeroPosType":8};
            {"uDialogInfoID":200102}#{"uDialogHeroInfoId":1,"cHeroPosType":4}%{"uDialogHeroInfoId":2,"cHeroPosType":8}
            """);
        Take("BattleVyr/10001.txt");
        Take("StageInfoVyr/100101.txt", text => text.Replace("\"WinCondition\":[1,", "\"WinCondition\":[11,"));
        Take("BattleVyr/10102.txt");
        Take("StageInfoVyr/100102.txt", text => text.Replace("\"nAppearProb\":0", "\"nAppearProb\":300"));

        var lacks = Open().FindLacks();

        Assert.Contains("Bundles/DialogVyr/1001.txt: Step 2 leads back to step 1, and no way leads out: the talk never ends.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step ") && lack.EndsWith(": there is no expression 99."));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1001.txt: Step 1: there is no effect Monochrome001."));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1002.txt: Step 1: cHeroPosType can't be 44; it is one of 0 (Left6), "));
        Assert.Contains("Bundles/DialogVyr/1002.txt: Step 1: there is no hero 0.", lacks);
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/DialogVyr/1041.txt: Step ") && lack.EndsWith(", its pAttacker. If no timeline is to play, take out uTimeLime."));
        Assert.DoesNotContain(lacks, lack => lack.StartsWith("Bundles/DialogVyr/2001.txt"));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100101.txt: WinCondition can't be 11; it is one of 0 (None), "));
        Assert.Contains(lacks, lack => lack.StartsWith("Bundles/StageInfoVyr/100102.txt: Cell (") && lack.EndsWith("300% is no chance. Write 1 to 100, or 0 for always."));
        Errors.Clear();
    }

    [Fact]
    public void AnElementThatTakesTheNameOfAnotherIsNamed()
    {
        Take("GUI/Mail/MailWnd.xml", text => text.Replace("<use layout=\"GUI/Common/Window\"", "<button name=\"CloseBtn\" style=\"veil\"/>\n  <use layout=\"GUI/Common/Window\""));

        AddSource(SampleData.Content);

        Assert.Contains("Bundles/GUI/Mail/MailWnd.xml, line 4: The name 'CloseBtn' is there twice. ReturnBtn is this one now, and not that of Resources/GUI/Common/Window.xml, line 5.", Open().FindLacks());
    }

    [Theory]
    [InlineData("""<TweenAlpha from="0" to="0"/><TweenAlpha from="0" to="1" delay="1"/>""", """<TweenAlpha from="0" to="0" Enabled="false"/>""", "to=\"0\"")]
    [InlineData("""<TweenScale from="0.002 0.002 1" to="0.003 0.003 1" Enabled="false"/>""", """<TweenScale from="0 0 1" to="0 0 1" tweenGroup="1"/>""", "to=\"0 0 1\"")]
    [InlineData("""<TweenPosition from="-1500 0 0" to="4000 0 0" style="Loop"/>""", """<TweenPosition from="-1000 0 0" to="-1000 0 0" Enabled="false"/>""", "to=\"-1000 0 0\"")]
    public void MovementsThatNeverShowAnythingAreNamed(string sound, string slip, string place)
    {
        _files.Write("Bundles/GUI/Fade.xml", $"<group size=\"400 300\">\n{sound}\n<text>Sold</text></group>");
        _files.Write("Bundles/GUI/Unseen.xml", $"<group size=\"400 300\">\n{slip}\n<text>Sold</text></group>");

        Assert.Equal($"Bundles/GUI/Unseen.xml, line 2: {place}: nobody sees 'group' then, for from hides it too.", Assert.Single(Open().FindLacks(), lack => lack.Contains("nobody sees")));
    }

    [Theory]
    [InlineData("""<TweenAlpha from="0" to="1" duration="0.2"/>""", """<TweenAlpha from="1" to="0" duration="0.2"/>""", "to=\"0\"")]
    [InlineData("""<TweenAlpha from="1" to="0" Enabled="false"/>""", """<TweenAlpha from="1" to="0"/>""", "to=\"0\"")]
    [InlineData("""<TweenAlpha from="1" to="0" delay="3"/>""", """<TweenAlpha from="1" to="0" delay="0.3" duration="0.3"/>""", "to=\"0\"")]
    [InlineData("""<TweenScale from="0.9" to="1"/>""", """<TweenScale from="0.9" to="10"/>""", "to=\"10\"")]
    [InlineData("""<TweenPosition from="-1000 0 0" to="0 0 0"/>""", """<TweenPosition from="0 0 0" to="-1000 0 0"/>""", "to=\"-1000 0 0\"")]
    public void MovementsThatTakeButtonsAwayAtOnceAreNamed(string sound, string slip, string place)
    {
        _files.Write("Bundles/GUI/Fade.xml", $"<group size=\"400 300\">\n{sound}\n<button name=\"Buy\" size=\"80 60\"/></group>");
        _files.Write("Bundles/GUI/FadeAway.xml", $"<group size=\"400 300\">\n{slip}\n<button name=\"Buy\" size=\"80 60\"/></group>");

        Assert.Equal($"Bundles/GUI/FadeAway.xml, line 2: {place}: nobody can press 'Buy' after that. from and to may be swapped.", Assert.Single(Open().FindLacks(), lack => lack.Contains("nobody can press")));
    }

    [Fact]
    public void WindowsAndScenesWithoutTheComponentThatRunsThemAreNamed()
    {
        Take("GUI/Mail/MailWnd.xml", text => text.Replace("<MailWnd ReturnBtn=\"CloseBtn\"/>", ""));
        Take("../Scene/VyrTitle.xml", text => Regex.Replace(text, "<TitleScreen.*/>", ""));

        AddSource(SampleData.Content);
        var check = Open();

        Assert.StartsWith("Scene/VyrTitle.xml, line 1: there is no <TitleScreen/> in it", Assert.Single(check.FindMistakes()));
        Assert.Contains(check.FindLacks(), lack => lack.StartsWith("Bundles/GUI/Mail/MailWnd.xml, line 1: There is no <MailWnd/> in it."));
    }

    [Fact]
    public void TemplatesWithoutWhatTheGameLooksForInTheirCopiesAreNamed()
    {
        Take("GUI/Shop/ShopWnd.xml", text => text.Replace("Cell=\"GUI/Shop/ShopObj\"", "Cell=\"GUI/Common/ItemObj\"")
            .Replace("ShopTabBtnPrefab=\"GUI/Common/CommonPicTabBtn\"", "ShopTabBtnPrefab=\"GUI/Common/CommonTabBtn\""));
        Take("GUI/Shop/DiamondShopWnd.xml", text => text.Replace("Cell=\"GUI/Shop/ShopObj\"", ""));

        AddSource(SampleData.Content);

        Assert.Equal(
        [
            "Bundles/GUI/Shop/DiamondShopWnd.xml, line 10: There is no Cell here. DiamondShopWnd needs one with a ShopObj.",
            "Bundles/GUI/Shop/ShopWnd.xml, line 2: ShopTabBtnPrefab: there is no CommonPicTabBtn in GUI/Common/CommonTabBtn. ShopWnd looks for that in every copy.",
            "Bundles/GUI/Shop/ShopWnd.xml, line 23: Cell: there is no ShopObj in GUI/Common/ItemObj. ShopWnd looks for that in every copy.",
        ], Open().FindLacks().Where(lack => lack.Contains("/Shop/")));
    }

    [Fact]
    public void LayoutsThatOnlyShareANameAreNotComplainedOf()
    {
        Take("GUI/Monster/SelectItemWnd.xml", text => text.Replace("<text name=\"Hint\"", "<use layout=\"GUI/Common/ItemCell\"/><text name=\"Hint\""));
        Take("GUI/DrawCard/DrawCardWnd.xml", text => text.Replace("<DrawCardWnd ", "<DrawCardWnd Coin=\"\" "));
        // It has nothing to do with the world's clouds.
        _files.Write("Bundles/Skill/Parts/Cloud.xml", "<object><object/></object>");

        AddSource(SampleData.Content);
        var check = Open();

        Assert.Empty(check.FindMistakes());
        Assert.DoesNotContain(check.FindLacks(), lack => lack.Contains("Cloud") || lack.Contains(" is there twice. "));
    }

    [Fact]
    public void AMistakeInAPartIsToldOnceForAllRowsThatUseIt()
    {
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
        Take("../Resources/setting/TW/string.xml");
        string[] needed =
        [
            "Resources/LocalSetting/TW/string.xml", "Resources/GUI/Styles.xml", "Resources/ServerOption.json", "Resources/LoginPlatformOption.json",
            "Scene/VyrTitle.xml", "Bundles/Scenes/VyrMain.xml", "Bundles/Scenes/VyrBattle.xml",
        ];
        Assert.Equal(needed.Select(file => $"{file}: there is no such file, and the game asks for it."), Open().FindMistakes());

        needed.ToList().ForEach(file => Take($"../{file}"));
        _files.Write("Resources/LocalSetting/TW/string.xml", "<root><string id=\"99999999999\" text=\"Yes\"/></root>");
        Assert.Contains(Open().FindMistakes(), mistake => mistake.StartsWith("Resources/LocalSetting/TW/string.xml: "));
    }

    [Theory]
    [InlineData("\"SettingSource\": \"four\"")]
    [InlineData("\"SettingSource\": 44")]
    [InlineData("\"SetingSource\": 4")]
    public void AnOptionThatTheGameCannotTakeStopsTheStart(string option)
    {
        _files.Write("Resources/ServerOption.json", $"{{\n  {option}\n}}");

        Assert.StartsWith("Resources/ServerOption.json, line 2: ", Assert.Single(Open().FindMistakes()));
    }

    [Theory]
    [InlineData("LoginPlatformOption", "\"GuestOpen\": false", ": nobody can sign in. Set GuestOpen to true.")]
    [InlineData("LoginPlatformOption", "\"GuestOpen\": \"true\"", ", line 1: only true or false, without quotes, can stand here. (GuestOpen)")]
    [InlineData("LoginPlatformOption", "\"GuestOpen\": true \"DirectOpen\": true", ", line 1: there is no comma before \". Or a quote stands too early.")]
    [InlineData("LoginPlatformOption", "\"GuestOpen\": true,", ", line 1: there is a comma behind the last entry.")]
    [InlineData("ServerOption", "\"AssetLoaderSource\": \"FromPathSetting\"", ", line 1: this is none of 0 (AssetDatabase), 1 (AssetBundleUrl), 2 (FromPathSetting). (AssetLoaderSource)")]
    [InlineData("ServerOption", "\"SettingSource\": 4", ": the game can't start without its bundles. Set AssetLoaderSource to 2.")]
    public void WhatKeepsTheGameFromStartingIsToldInPlainWords(string option, string text, string mistake)
    {
        _files.Write($"Resources/{option}.json", $"{{{text}}}");

        Assert.Equal($"Resources/{option}.json{mistake}", Assert.Single(Open().FindMistakes()));
    }

    [Fact]
    public void AnOptionThatTheGameCanBePlayedWithoutIsOnlyNamed()
    {
        _files.Write("Resources/ShopOption.json", "{\"IAPPlatform\": 77}");

        var check = Open();

        Assert.Empty(check.FindMistakes());
        Assert.Contains(check.FindLacks(), lack => lack.StartsWith("Resources/ShopOption.json, line 1: IAPPlatform can't be 77"));
    }

    public override void Dispose()
    {
        _sources.ForEach(Asset.RemoveSource);
        _files.Dispose();
        base.Dispose();
    }

    private void Take(string name, Func<string, string>? change = null)
    {
        var text = File.ReadAllText(Path.Combine(SampleData.Content, "Bundles", name));
        _files.Write($"Bundles/{name}", change?.Invoke(text) ?? text);
    }

    private ContentCheck Open() => new(AddSource(_files.Root), SampleData.Settings);

    private ContentFolder AddSource(string folder)
    {
        _sources.Add(new(folder));
        Asset.AddSource(_sources[^1]);
        return _sources[^1];
    }
}
