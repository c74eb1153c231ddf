/*
 * Checks what SettingNotes.Find says about a folder of tables. Each test changes a copy of the
 * sample tables through Add or Change and then calls Find, which ends in one of two ways: it
 * returns notes on rows that load but lack or misname something, or it throws when the tables are
 * refused, and FindMistakes splits that message into one mistake a line. Expected texts quote ids,
 * line numbers and counts of the sample, so a change to the sample's rows can break them.
 */
using System.Xml.Linq;
using GameCore.MultiQuestGroupGameCore;
using GameCore.Tests.Sample;

namespace GameCore.Tests.GameData;

public sealed class SettingNotesTests : IDisposable
{
    /// <summary>What every stage needs beside its files.</summary>
    private const string Arena = "stage_type='PVP' name='Hill' icon='x' can_retreat='NO' recommend_lv='1' win_text='x' fault_text='x'";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    /// <summary>
    /// xUnit runs the constructor before each case, so each edits a fresh copy and the sample
    /// itself stays as it is.
    /// </summary>
    public SettingNotesTests()
    {
        foreach (var table in Directory.GetFiles(SampleData.Tables))
            File.Copy(table, Path.Combine(_folder.FullName, Path.GetFileName(table)));
    }

    [Fact]
    public void AFieldNobodyReadsAndAnIdNobodyHasAreNamedWithTheirRows()
    {
        var stage = SampleData.Settings.Stages.First(stage => stage.AlertMonsters.Length > 0);
        // The search text holds the whole first id, so 999 replaces it. In hero.xml the search
        // text ends at the quote, so 999 is put before the old digits, and the pattern below
        // allows for them.
        Change("stage.xml", $"alert_monster=\"{stage.AlertMonsters[0]}", "alert_monster=\"999");
        Change("hero.xml", "skill_group_id2=\"", "skill_group_id2=\"999");
        // The leading space keeps the match to the start of an attribute name.
        Change("skill.xml", " cd_time=", " cd_tim=");

        var notes = SettingNotes.Find(_folder.FullName, out _);

        // The unknown field comes first, before the missing ids, although skill.xml is the last of
        // the three by name.
        Assert.Matches(@"^skill\.xml, line \d+: the game knows no cd_tim\.$", notes[0]);
        Assert.Matches(@"^hero\.xml #\d+: there is no skill group 999\d+\.$", notes[1]);
        Assert.Equal($"stage.xml #{stage.Id}: there is no enemy 999.", notes[2]);
        Assert.Equal(3, notes.Length);
    }

    /// <summary>
    /// Missing fields of a row are gathered in one note. Skills 91 and 93 of one group leave a gap
    /// at 92. The effect_type decides whether effect_value1 is looked up as a hero or as a badge.
    /// The draw_card row has a group but no id, so it is named by its line as well, the one where
    /// it starts. Of drop_prob1, just the part that can't be read is quoted.
    /// </summary>
    [Theory]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true'/>", "stage.xml #9: there is no battle_info, no stage_info.")]
    [InlineData("skill.xml", "<skill id='91' skill_group_id='9' name='Hop' icon='x' skill_type='PASSIVE' atk_type='Cure'/>" +
        "<skill id='93' skill_group_id='9' name='Hop' icon='x' skill_type='ACTIVE' atk_type='Cure' cast_distance='0' cost='4' element='None'/>",
        "skill.xml #93: there is no skpic_id.", "skill.xml #93: nobody gets to level 3 without a row 92.")]
    [InlineData("item.xml", "<item id='9' item_name='Keepsake' pic_folder='x' pic_name='x' item_type='Frag' rarity='N' item_desc='x' effect_type='CharacterFrag' effect_value1='997'/>", "item.xml #9: there is no hero 997 in hero.xml.")]
    [InlineData("item.xml", "<item id='9' item_name='Ember Badge' pic_folder='x' pic_name='x' item_type='Frag' rarity='N' item_desc='x' effect_type='Badge' effect_value1='995'/>", "item.xml #9: there is no badge 995.")]
    [InlineData("draw_card.xml", "<draw_card group='1'\n hero_xid='996' probability='1'/>", "draw_card.xml #1, line 1: there is no hero 996 in hero.xml.")]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true' battle_info='1' stage_info='1' drop_prob1='101*60/101#40' drop_count_prob1='1#100'/>",
        "stage.xml #9, drop_prob1: '101*60' can't be read. Write it as item#chance, such as 201#60.")]
    public void ARowThatLacksWhatItNeedsOrNamesNobodyIsNamed(string table, string row, params string[] expected)
    {
        Add(table, row);

        // ASoundRowIsNotComplainedOf passes no expected texts, which makes expected an empty
        // array, so any note fails it.
        Assert.Equal(expected, SettingNotes.Find(_folder.FullName, out _));
    }

    /// <summary>What pays nothing.</summary>
    [Theory]
    [InlineData("quest.xml", "<quest id='9' open='YES' name='Out' quest_condition_str='Win' classification='BranchLine' accept_npc='101' finish_npc='101' " +
        "quest_type1='ClearOrderStage' finish_target1='100101' finish_num1='1' get_item='0'/>")]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true' battle_info='1' stage_info='1' alert_monster='30001010' drop_prob1='101#40/111' drop_count_prob1='1#100' " +
        "drop_prob2='0' drop_count_prob2='0' default_pos='0'/>")]
    public void ASoundRowIsNotComplainedOf(string table, string row) => ARowThatLacksWhatItNeedsOrNamesNobodyIsNamed(table, row);

    /// <summary>What is switched off may be unfinished.</summary>
    [Fact]
    public void ADraftIsNotComplainedOf()
    {
        // The quest is closed, so the missing quest 998 and the unreadable get_item are passed
        // over.
        Add("quest.xml", "<quest id='9' open='NO' name='Out' pre_quest='998' get_item='x'/>");
        // Stage 9 even waits for itself, which in an open stage would be reported as a ring.
        Add("stage.xml", "<stage id='9' open='false' stage_area_id='997' pre_id='9 998' drop_prob1='x' start_time='soon'/>");
        Add("stage_area.xml", "<stage_area id='9' show='false' name='Isle' village_id='998'/>");
        // An npc_var lives inside a village row, so it goes in before the first closing tag; Add
        // can't do this, as it writes rows directly under the root. The review_group below is put
        // in the same way.
        Change("village.xml", "</village>", "<npc_var npc_id='998' show='false' name='Later' normal_dialog='998'/></village>");
        Add("iap.xml", "<iap group_id='99' sale='NO' type='GiftPackage' parameter1='998' open_time='soon'/>");
        Add("weekly_activity_table.xml", "<weekly_activity_table id='9' show='false' stage_area_id='998' open_time='soon'/>");
        Change("review.xml", "</review>", "<review_group review_id='99' open='NO' review_name='Later' review_pre_stage='998'/></review>");
        // Row 9 holds quest 5101 in a nested element, which the last assertion looks for.
        Add("multi_quest_group.xml", "<multi_quest_group id='8' is_open='false' name='Winter'/>" +
            "<multi_quest_group id='9' is_open='false' group_id='2' tar_1_type='Item'><date_multi_quests><quest_infos quest_id='5101'/></date_multi_quests></multi_quest_group>");

        Assert.Empty(SettingNotes.Find(_folder.FullName, out var settings));
        // It neither opens nor closes the quests that others share with it.
        Assert.DoesNotContain(settings.MultiQuestGroups, side => side.Id == 9 && side.Has(5101));
    }

    /// <summary>One slip of each kind, in the sample's own rows.</summary>
    [Theory]
    [InlineData("main_flag.xml", "trigger_value=\"100101\"", "trigger_value=\"10011\"", "main_flag.xml #101: there is no stage 10011.")]
    [InlineData("main_flag.xml", "trigger_value=\"1012\"", "trigger_value=\"9012\"", "main_flag.xml #104: there is no area 9012.")]
    [InlineData("main_flag.xml", "pre_mainflag=\"101\"", "pre_mainflag=\"110\"", "main_flag.xml #102: there is no part of the story 110 in main_flag.xml.")]
    [InlineData("main_flag.xml", "event_value=\"20101\"", "event_value=\"99999\"", "main_flag.xml #202: there is no text 99999 in string.xml.")]
    [InlineData("enemy.xml", "drop_quest_itemid=\"1003#302\"", "drop_quest_itemid=\"1903#392\"",
        "enemy.xml #30003080: there is no item 392.", "enemy.xml #30003080: there is no quest 1903.")]
    [InlineData("battle_ai.xml", "act_param1=\"5361\"", "act_param1=\"53610\"", "battle_ai.xml #118: there is no skill 53610.")]
    [InlineData("battle_obj.xml", "param=\"7101\"", "param=\"7110\"", "battle_obj.xml #202: there is no quest 7110.")]
    [InlineData("sysval.xml", "sp_val=\"100104\"", "sp_val=\"10014\"", "sysval.xml #311: there is no stage 10014.")]
    [InlineData("shop.xml", "<shop id=\"51\"", "<shop id=\"510\"", "shop.xml #51 (EditGuildName): there is no such row, and the game asks for it.")]
    [InlineData("weekly_activity_table.xml", "main_character_dialogue=\"31\"", "main_character_dialogue=\"91\"", "weekly_activity_table.xml #1: there is no line 100070091 in dialog_3.xml.")]
    [InlineData("quest.xml", "accept_npc=\"105\"", "accept_npc=\"999\"", "quest.xml #1000: there is no npc_id 999 in village.xml.")]
    [InlineData("event_point.xml", "param1=\"100290\"", "param1=\"10029\"", "event_point.xml #1: there is no stage 10029.")]
    [InlineData("battle_event.xml", "target_npc1=\"30010041\"", "target_npc1=\"3001004\"", "battle_event.xml #1001031: there is no unit 3001004.")]
    [InlineData("battle_event.xml", "bonus1param1=\"21\"", "bonus1param1=\"2100\"", "battle_event.xml #1001034: there is no buff 2100.")]
    [InlineData("hero_equip.xml", "add_skill=\"6011\"", "add_skill=\"60110\"", "hero_equip.xml #12: there is no skill 60110.")]
    [InlineData("sysval.xml", "sp_val=\"5/2/50\"", "sp_val=\"5/20/50\"", "sysval.xml #1101: there is no item 20.")]
    [InlineData("sysval.xml", "id=\"101\" sp_val=\"5\"", "id=\"101\" sp_val=\"0\"", "sysval.xml #101 (ApRecoveryTime): '0' is no number above 0.")]
    [InlineData("monster_pvp_accumulation_reward.xml", "basic_reward=\"10 40\"", "basic_reward=\"100 40\"",
        "monster_pvp_accumulation_reward.xml #2: there is no item 100.")]
    [InlineData("skill.xml", "dmg_then_bonus_if_val1=\"0.5\"", "dmg_then_bonus_if_val1=\"50%\"",
        "skill.xml #1000111, dmg_then_bonus_if_val1: '50%' can't be read. Write it as 0.5.")]
    [InlineData("skill.xml", "dmg_then_bonus_if_val1=\"0.5\"", "dmg_then_bonus_if_val1=\"0,5\"",
        "skill.xml #1000111, dmg_then_bonus_if_val1: '0,5' can't be read. Write it as 0.5.")]
    [InlineData("skill.xml", "dmg_then_bonus_effect_val1=\"101\"", "dmg_then_bonus_effect_val1=\"101,111\"",
        "skill.xml #1000111, dmg_then_bonus_effect_val1: '101,111' can't be read. Write it as 0.5, or 1/2 for several.")]
    [InlineData("stage.xml", "drop_prob2=\"101#60/", "drop_prob2=\"101#0,6/",
        "stage.xml #100101, drop_prob2: '101#0,6' can't be read. Write it as item#chance, such as 201#60.")]
    [InlineData("enemy.xml", "drop_quest_itemprob=\"1\"", "drop_quest_itemprob=\"0,5\"",
        "enemy.xml #30003080, drop_quest_itemprob: '0,5' can't be read. Write it as 0.5.")]
    [InlineData("village.xml", "bg=\"hills#0#40\"", "bg=\"hills#0#4,5\"", "village.xml #1, bg: 'hills#0#4,5' can't be read. Write it as picture#x#y, such as hills#0#40.")]
    [InlineData("tutorial.xml", "hero_pic=\"10001\"", "hero_pic=\"1001\"", "tutorial.xml #101: there is no hero 1001 in hero.xml.")]
    [InlineData("sysval.xml", "<sysval id=\"17\" sp_val=\"12\"/>", "", "sysval.xml #17 (CharaNameMaxLength): there is no such row, and the game asks for it.")]
    [InlineData("sysval.xml", "id=\"16\" sp_val=\"2\"", "id=\"16\" sp_val=\"\"", "sysval.xml #16 (CharaNameMinLength): '' is no whole number.")]
    [InlineData("sysval.xml", "sp_val=\"0:30\"", "sp_val=\"0:30:00\"", "sysval.xml #461 (Explore2NeedTime): '0:30:00' is no time such as 4 (hours) or 0:30.")]
    [InlineData("item.xml", "<item id=\"1\"", "<item id=\"19999\"", "stage.xml #100101: there is no item 1. (And 43 more.)",
        "item.xml #1 (Money): there is no such row, and the game asks for it.")]
    [InlineData("exp.xml", "<exp id=\"7\"", "<exp id=\"700\"", "exp.xml #8: the game reads no further than to the gap before it. There is no row 7.")]
    [InlineData("battle_ai.xml", "cond_param1=\"敵方\"", "cond_param1=\"敵\"",
        "battle_ai.xml #101, cond_param1: '敵' can't be read. Write it as 敵方, 我方, 其他 or 我方英雄.")]
    [InlineData("quest.xml", "get_item=\"2#", "get_item=\"2#1#", "quest.xml #1000, get_item: '2#1#10' can't be read. Write it as item#amount, such as 201#5.")]
    [InlineData("filter.xml", "id=\"4\"", "id=\"44\"", "filter.xml #5: the game reads no further than to the gap before it. There is no row 4.")]
    [InlineData("weekly_activity_table.xml", "open_time=\"2020-01-01\"", "open_time=\"2020-01-01\" close_time=\"2020-01-01\"",
        "weekly_activity_table.xml #1: it is never open: its close_time, 2020-01-01, is not after its open_time, 2020-01-01.")]
    [InlineData("stage.xml", "default_pos=\"3,4\"", "default_pos=\"3,4\" open_time=\"18:00\" close_time=\"8:00\"",
        "stage.xml #100001: it is never open: its close_time, 8:00, is not after its open_time, 18:00.")]
    [InlineData("main_flag.xml", "trigger_value=\"100104\"", "trigger_value=\"100203\"",
        "main_flag.xml #103: the story never gets here: it waits for stage 100203, which waits for area 1013, which waits for main_flag.xml #105.")]
    [InlineData("main_flag.xml", "pre_mainflag=\"102\"", "pre_mainflag=\"104\"", "main_flag.xml #103: the story never gets here: it waits for main_flag.xml #104.")]
    [InlineData("stage.xml", "id=\"100104\" stage_area_id=\"1011\"", "id=\"100104\" stage_area_id=\"1015\"",
        "main_flag.xml #103: the story never gets here: it waits for stage 100104, which waits for area 1015, which waits for main_flag.xml #203.")]
    [InlineData("stage.xml", "pre_id=\"100103\"", "pre_id=\"100105\"",
        "main_flag.xml #103: the story never gets here: it waits for stage 100104, which waits for stage 100105, which waits for main_flag.xml #103.",
        "stage.xml #100104: nobody can ever open it: pre_id leads in a ring (100104, 100105, 100104).")]
    [InlineData("stage.xml", "pre_id=\"100101\"", "pre_id=\"100102\"",
        "main_flag.xml #103: the story never gets here: it waits for stage 100104, which waits for stage 100103, which waits for stage 100102, which waits for stage 100102.",
        "stage.xml #100102: nobody can ever open it: pre_id leads in a ring (100102, 100102).")]
    public void ASlipInARowIsNamed(string table, string from, string to, params string[] expected)
    {
        // Just the first place where the text stands is changed, but its effect can reach further.
        // With item 1 renumbered, the first row that misses it is named and the other 43 are
        // counted. With row 7 of exp.xml gone, row 8 is named, since reading stops at the gap.
        Change(table, from, to);

        // For the story, the chain of what waits for what is told to its end. Stage 100203 lies in
        // area 1013, which waits for row 105, so row 103 can't wait for that stage. When stage
        // 100102 is made to wait for itself, two notes come: one for row 103, which depends on it
        // through 100104 and 100103, and one for the ring itself.
        Assert.Equal(expected, SettingNotes.Find(_folder.FullName, out _));
    }

    /// <summary>
    /// These faults stop the load, so Find throws and returns no notes. Special value 1 loses one
    /// tar_id, which leaves 6 against 7 tar_type; in row 213 a comma stands where the point
    /// belongs.
    /// </summary>
    [Theory]
    [InlineData("special_value.xml", "<tar_id>131</tar_id>", "", "special_value.xml #1: Name is Not Same Long. (row 1 needs as many of each: it has 7 tar_type, 6 tar_id, ")]
    [InlineData("monster.xml", "name=\"Gale Pup\"", "", "monster.xml #30004: Name is empty.")]
    [InlineData("sysval.xml", "<sysval id=\"401\" sp_val=\"1\"/>", "", "(sysval.xml #401: '' can't be read)")]
    [InlineData("sysval.xml", "id=\"213\" sp_val=\"0.03\"", "id=\"213\" sp_val=\"0,03\"", "sysval.xml #213: ")]
    public void ARefusalNamesTheRow(string table, string from, string to, string expected)
    {
        Change(table, from, to);

        // Any exception type will do here, and only a part of the text is compared.
        Assert.Contains(expected, Assert.ThrowsAny<Exception>(() => SettingNotes.Find(_folder.FullName, out _)).Message);
    }

    [Fact]
    public void AHeroWhoNeverSpeaksIsNamed()
    {
        // Row ids begin with the hero's id, as in 100010002, so giving each of them another start
        // leaves hero 10001 without a line.
        Change("dialog_2.xml", "id=\"10001", "id=\"77701", isEach: true);

        // The moved rows may bring notes of their own; only those about speaking are counted.
        var note = Assert.Single(SettingNotes.Find(_folder.FullName, out _), note => note.Contains("speaks"));

        Assert.Equal("hero.xml #10001: Rowan never speaks. Write rows 100010002 (the greeting) and 100010007 to 100010013 (answers to a touch) in dialog_2.xml.", note);
    }

    [Fact]
    public void ARowThatHasLostItsFirstSignIsNamedAndNotMissedElsewhere()
    {
        // Without its sign the row is plain text in the file, not an element.
        Change("monster.xml", "<monster ", "monster ");

        // Counts the lines before the damaged one; adding 1 makes the number start from one.
        var line = File.ReadLines(Path.Combine(_folder.FullName, "monster.xml")).TakeWhile(row => !row.TrimStart().StartsWith("monster ")).Count() + 1;
        // The whole list is compared, so a row that names the lost monster must not be reported as
        // well.
        Assert.Equal([$"monster.xml, line {line}: text outside a row."], FindMistakes());
    }

    [Fact]
    public void ADoubledIdHidesNoOtherMistake()
    {
        var stage = SampleData.Settings.Stages.First();
        // The extra row with the same id is put before the first one.
        Change("stage.xml", "<stage ", $"<stage id=\"{stage.Id}\"/><stage ");
        Change("hero.xml", "status_id_1=\"", "status_id_1=\"99");
        Change("hero.xml", "skill_group_id2=\"", "skill_group_id2=\"999");

        var mistakes = FindMistakes();

        // The doubled id comes first, then the broken status reference. The missing skill group,
        // otherwise a returned note, is in the same message.
        Assert.Equal($"stage.xml: More than one row has the id {stage.Id}.", mistakes[0]);
        Assert.Matches(@"^hero\.xml #\d+: .*hero_status\.xml has no 99", mistakes[1]);
        Assert.Contains(mistakes, mistake => mistake.Contains("there is no skill group 999"));
    }

    [Fact]
    public void AllThatCannotBeReadIsNamedAtOnceWithTheWordsThatCan()
    {
        var enemies = SampleData.Settings.Enemys.Take(2).Select(enemy => enemy.Id).ToArray();
        // Seven tables are damaged, each in its own way: two values of one enemy, a doubled id, a
        // missing end of the document, an item left open, a doubled attribute, a letter before a
        // number and a missing file.
        Change("enemy.xml", "element=\"Dark\"", "element=\"Drak\"");
        Change("enemy.xml", "level=\"1\"", "level=\"one\"");
        Change("dialog_2.xml", "<dialog_2 ", $"<dialog_2 id=\"{SampleData.Settings.Dialog.First().Id}\"/><dialog_2 ");
        Change("monster.xml", "</root>", "");
        Change("item.xml", "/>", ">");
        Change("shop.xml", "price=", "price=\"1\" price=");
        Change("special_value.xml", "<tar_id>", "<tar_id>x");
        File.Delete(Path.Combine(_folder.FullName, "sysval.xml"));

        var mistakes = FindMistakes();

        // The enemy row has two mistakes, so seven files give eight. They are listed by file name,
        // whatever the order of the changes above.
        Assert.Equal(8, mistakes.Length);
        Assert.Equal($"dialog_2.xml: More than one row has the id {SampleData.Settings.Dialog.First().Id}.", mistakes[0]);
        Assert.Matches($@"^enemy\.xml #{enemies[0]}, element: 'Drak' is none of .*Fire, .*Dark.*\. Line 3, ", mistakes[1]);
        Assert.Matches($@"^enemy\.xml #{enemies[0]}, level: .*'one'", mistakes[2]);
        Assert.Equal("item.xml: <item> is still open at </root>. Line 4, position 3.", mistakes[3]);
        Assert.StartsWith("monster.xml: Unexpected end of the document. Line ", mistakes[4]);
        Assert.StartsWith("shop.xml: 'price' is a duplicate attribute name. Line 5, ", mistakes[5]);
        Assert.Matches(@"^special_value\.xml #\d+, tar_id: .*'x", mistakes[6]);
        Assert.StartsWith("sysval.xml: Could not find file", mistakes[7]);
    }

    /// <summary>As 0, the price would need a limit.</summary>
    [Fact]
    public void WhatFollowsFromAnUnreadValueIsNotNamed()
    {
        // The o is a letter, so the price can't be read. Single then fails if the price, left at
        // 0, brings a second mistake.
        Change("shop.xml", "price=\"300\"", "price=\"3o0\"");

        Assert.StartsWith("shop.xml #51, price: ", Assert.Single(FindMistakes()));
    }

    [Fact]
    public void OfMistakesBetweenTheTablesTheFirstTenAreNamed()
    {
        var monster = SampleData.Settings.Enemys.First(enemy => enemy.MonsterId != 0).MonsterId;
        // Enemies without a monster have 0 here and are not counted.
        var wrong = SampleData.Settings.Enemys.Where(enemy => enemy.MonsterId != 0).ToArray();
        // With 99 before each number, each of these enemies names a monster that isn't there.
        Change("enemy.xml", "monster_id=\"", "monster_id=\"99", isEach: true);

        var mistakes = FindMistakes();

        Assert.StartsWith($"enemy.xml #{wrong[0].Id}: 敵方編號", mistakes[0]);
        Assert.EndsWith($"(monster.xml has no 99{monster} for its monster_id)", mistakes[0]);
        // Ten mistakes and a last line with the count of the others make 11.
        Assert.Equal((11, $"And {wrong.Length - 10} more."), (mistakes.Length, mistakes[^1]));
    }

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>
    /// Throws asks for exactly this type, so another exception fails the test. The lines keep their
    /// order, on which the callers rely.
    /// </summary>
    private string[] FindMistakes() => Assert.Throws<SettingDataException>(() => SettingNotes.Find(_folder.FullName, out _)).Message.Split('\n');

    /// <summary>The new rows take the place of those with their ids.</summary>
    private void Add(string table, string rows)
    {
        var path = Path.Combine(_folder.FullName, table);
        File.WriteAllText(path, $"<root>{rows}{string.Concat(XDocument.Load(path).Root!.Elements().Where(old => !rows.Contains($" id='{old.Attribute("id")?.Value}'")))}</root>");
    }

    private void Change(string table, string from, string to, bool isEach = false)
    {
        var path = Path.Combine(_folder.FullName, table);
        var text = File.ReadAllText(path);
        var place = text.IndexOf(from, StringComparison.Ordinal);
        // A text that isn't in the table gives -1, and the slice throws, so a case can't go on
        // without its change. With isEach such a text leaves the table as it was.
        File.WriteAllText(path, isEach ? text.Replace(from, to) : text[..place] + to + text[(place + from.Length)..]);
    }
}
