using System.Xml.Linq;
using GameCore.Tests.Sample;

namespace GameCore.Tests.GameData;

public sealed class SettingNotesTests : IDisposable
{
    /// <summary>What every stage needs beside its files.</summary>
    private const string Arena = "stage_type='PVP' name='Hill' icon='x' can_retreat='NO' recommend_lv='1' win_text='x' fault_text='x'";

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
        Change("skill.xml", " cd_time=", " cd_tim=");

        var notes = SettingNotes.Find(_folder.FullName, out _);

        Assert.Matches(@"^skill\.xml, line \d+: the game knows no cd_tim\.$", notes[0]);
        Assert.Matches(@"^hero\.xml #\d+: there is no skill group 999\d+\.$", notes[1]);
        Assert.Equal($"stage.xml #{stage.Id}: there is no enemy 999.", notes[2]);
        Assert.Equal(3, notes.Length);
    }

    [Theory]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true'/>", "stage.xml #9: there is no battle_info, no stage_info.")]
    [InlineData("stage.xml", $"<stage id='9' {Arena} battle_info='1' stage_info='1'/>", "stage.xml #9: there is no open.")]
    [InlineData("hero.xml", "<hero id='10001' name='Ada' full_name='Ada' atkskillid='1011' base_move='3' status_id_1='100011' status_id_2='100011'><expression_group/></hero>",
        "hero.xml #10001: there is no base_jump, no status_id_3, no status_id_4, no status_id_5.",
        "hero.xml #10001: there is no sort_num, no element, no dmg_type, no job, no rare, no description, no first_draw_talk, no equip_combine_group_id, " +
        "no skill_group_id1, no skill_group_id2, no aoyi_group_id.", "hero.xml #10001: the status_id 100011 is there twice.")]
    [InlineData("skill.xml", "<skill id='91' skill_group_id='9' name='Hop' icon='x' skill_type='PASSIVE' atk_type='Cure'/>" +
        "<skill id='93' skill_group_id='9' name='Hop' icon='x' skill_type='ACTIVE' atk_type='Cure' cast_distance='0' cost='4' element='None'/>",
        "skill.xml #93: there is no skpic_id.", "skill.xml #93: nobody gets to level 3 without a row 92.")]
    [InlineData("monster.xml", "<monster id='9' name='Newt'/>",
        "monster.xml #9: there is no sort_num, no rare, no element, no forcetype, no dmg_type, no atkskill, no random_skill1, no base_hp, no grow_hp, no base_atk, " +
        "no grow_atk, no output_power, no grow_output_power, no base_physical_def, no grow_physical_def, no base_magic_def, no grow_magic_def, no rap, " +
        "no max_rap, no base_luck, no base_move, no base_jump, no desc.", "monster.xml #9: there is no gene.")]
    [InlineData("enemy.xml", "<enemy id='9' ai_group_id='999' drop='998' dropnum='1'/>",
        "enemy.xml #9: there is no group 999 in battle_ai.xml.", "enemy.xml #9: there is no item 998.",
        "enemy.xml #9: there is no name, no element, no forcetype, no dmg_type, no picid, no level, no hp, no atk, no output_power, no grow_output_power, no physical_def, " +
        "no magic_def, no move, no jump, no atkskill, no rap, no max_rap.", "enemy.xml #9: there is no enemy_description.", "enemy.xml #9: there is no dropprob.")]
    [InlineData("item.xml", "<item id='9' item_name='Keepsake' pic_folder='x' pic_name='x' item_type='Frag' rarity='N' item_desc='x' effect_type='CharacterFrag' effect_value1='997'/>", "item.xml #9: there is no hero 997 in hero.xml.")]
    [InlineData("item.xml", "<item id='9' item_name='Ember Badge' pic_folder='x' pic_name='x' item_type='Frag' rarity='N' item_desc='x' effect_type='Badge' effect_value1='995'/>", "item.xml #9: there is no badge 995.")]
    [InlineData("stage_area.xml", "<stage_area id='9' name='Hill' area_type='GuildWar'/>",
        "stage_area.xml #9: there is no stage with the stage_area_id 9.", "stage_area.xml #9: there is no point_pic, no position_x, no position_y.")]
    [InlineData("draw_card.xml", "<draw_card group='1'\n hero_xid='996' probability='1'/>", "draw_card.xml #1, line 1: there is no hero 996 in hero.xml.")]
    [InlineData("shop.xml", "<shop id='9' effect_type='SystemUse' price='-25' open_time='soon'/>",
        "shop.xml #9, open_time: 'soon' is no date. Write it as 2026-01-31.", "shop.xml #9: nobody can pay a price of -25.")]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true' battle_info='1' stage_info='1' drop_prob1='101*60/101#40' drop_count_prob1='1#100'/>",
        "stage.xml #9, drop_prob1: '101*60' can't be read. Write it as item#chance, such as 201#60.")]
    public void ARowThatLacksWhatItNeedsOrNamesNobodyIsNamed(string table, string row, params string[] expected)
    {
        var path = Path.Combine(_folder.FullName, table);
        // The new row takes the place of those with its id.
        File.WriteAllText(path, $"<root>{row}{string.Concat(XDocument.Load(path).Root!.Elements().Where(old => !row.Contains($"id='{old.Attribute("id")?.Value}'")))}</root>");

        Assert.Equal(expected, SettingNotes.Find(_folder.FullName, out _));
    }

    /// <summary>What pays nothing, or waits for rows that are still to come.</summary>
    [Theory]
    [InlineData("stage_opinion.xml", "<stage_opinion id='9' act_type='AllEnemyDead'/>")]
    [InlineData("village_dialog.xml", "<village_dialog id='9' name='Pip' talk='Later!' next_dialog='1 9'/>")]
    [InlineData("battle_ai.xml", "<battle_ai group='9' act_type='Attack'/><battle_ai group='9' act_type='Stand'/>")]
    [InlineData("quest.xml", "<quest id='9' open='YES' name='Out' quest_condition_str='Win' classification='BranchLine' accept_npc='101' finish_npc='101' " +
        "quest_type1='ClearOrderStage' finish_target1='100101' finish_num1='1' get_item='0'/>")]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true' battle_info='1' stage_info='1' drop_prob1='101#40' drop_count_prob1='1#100'/>")]
    [InlineData("stage.xml", $"<stage id='9' {Arena} open='true' battle_info='1' stage_info='1' alert_monster='30001010' drop_prob1='101#40/111' drop_count_prob1='1#100' " +
        "drop_prob2='0' drop_count_prob2='0' default_pos='0'/>")]
    [InlineData("monster_fusion.xml", "<monster_fusion id='1' material1='30001' material2='30002' result1='30010 300' result2='0'/>")]
    public void ASoundRowIsNotComplainedOf(string table, string row) => ARowThatLacksWhatItNeedsOrNamesNobodyIsNamed(table, row);

    /// <summary>One slip of each kind, in the sample's own rows.</summary>
    [Theory]
    [InlineData("main_flag.xml", "trigger_value=\"100101\"", "trigger_value=\"10011\"", "main_flag.xml #101: there is no stage 10011.")]
    [InlineData("main_flag.xml", "trigger_value=\"1012\"", "trigger_value=\"9012\"", "main_flag.xml #104: there is no area 9012.")]
    [InlineData("main_flag.xml", "pre_mainflag=\"101\"", "pre_mainflag=\"110\"", "main_flag.xml #102: there is no part of the story 110 in main_flag.xml.")]
    [InlineData("main_flag.xml", "event_value=\"20101\"", "event_value=\"99999\"", "main_flag.xml #202: there is no text 99999 in string.xml.")]
    [InlineData("sysval.xml", "<sysval id=\"17\" sp_val=\"12\"/>", "", "sysval.xml #17 (CharaNameMaxLength): there is no such row, and the game asks for it.")]
    [InlineData("sysval.xml", "id=\"16\" sp_val=\"2\"", "id=\"16\" sp_val=\"\"", "sysval.xml #16 (CharaNameMinLength): '' is no whole number.")]
    [InlineData("sysval.xml", "sp_val=\"0:30\"", "sp_val=\"0:30:00\"", "sysval.xml #461 (Explore2NeedTime): '0:30:00' is no time such as 4 (hours) or 0:30.")]
    [InlineData("enemy.xml", "drop_quest_itemid=\"1003#302\"", "drop_quest_itemid=\"1903#392\"",
        "enemy.xml #30003080: there is no item 392.", "enemy.xml #30003080: there is no quest 1903.")]
    [InlineData("battle_ai.xml", "act_param1=\"5361\"", "act_param1=\"53610\"", "battle_ai.xml #118: there is no skill 53610.")]
    [InlineData("battle_obj.xml", "param=\"7101\"", "param=\"7110\"", "battle_obj.xml #202: there is no quest 7110.")]
    [InlineData("item.xml", "<item id=\"1\"", "<item id=\"19999\"", "stage.xml #100101: there is no item 1. (And 43 more.)",
        "item.xml #1 (Money): there is no such row, and the game asks for it.")]
    [InlineData("sysval.xml", "sp_val=\"100104\"", "sp_val=\"10014\"", "sysval.xml #311: there is no stage 10014.")]
    [InlineData("exp.xml", "<exp id=\"7\"", "<exp id=\"700\"", "exp.xml #700: nobody gets to level 700 without a row 699.", "exp.xml #8: nobody gets to level 8 without a row 7.")]
    [InlineData("exp.xml", "<exp id=\"60\"", "<exp id=\"0\"", "sysval.xml #32: there is no level 60 in exp.xml.")]
    [InlineData("shop.xml", "<shop id=\"51\"", "<shop id=\"510\"", "shop.xml #51 (EditGuildName): there is no such row, and the game asks for it.")]
    [InlineData("weekly_activity_table.xml", "main_character_dialogue=\"31\"", "main_character_dialogue=\"91\"", "weekly_activity_table.xml #1: there is no line 100070091 in dialog_3.xml.")]
    [InlineData("quest.xml", "accept_npc=\"105\"", "accept_npc=\"999\"", "quest.xml #1000: there is no npc_id 999 in village.xml.")]
    [InlineData("event_point.xml", "param1=\"100290\"", "param1=\"10029\"", "event_point.xml #1: there is no stage 10029.")]
    [InlineData("battle_event.xml", "target_npc1=\"30010041\"", "target_npc1=\"3001004\"", "battle_event.xml #1001031: there is no unit 3001004.")]
    [InlineData("battle_event.xml", "bonus1param1=\"21\"", "bonus1param1=\"2100\"", "battle_event.xml #1001031: there is no buff 2100.")]
    [InlineData("battle_ai.xml", "cond_param1=\"敵方\"", "cond_param1=\"敵\"",
        "battle_ai.xml #101, cond_param1: '敵' can't be read. Write it as 敵方, 我方, 其他 or 我方英雄.")]
    [InlineData("hero_equip.xml", "add_skill=\"6011\"", "add_skill=\"60110\"", "hero_equip.xml #12: there is no skill 60110.")]
    [InlineData("hero_equip.xml", "item_id=\"60013\"", "", "item.xml #60013: there is no piece 13 in hero_equip.xml.", "hero_equip.xml #13: there is no item_id.")]
    [InlineData("monster_fusion.xml", "result1=\"30010 300\"", "result1=\"30010\"",
        "monster_fusion.xml #1, result1: a number is missing. Write it as 30010 300.")]
    [InlineData("hero_equip_combine.xml", "<hero_equip_combine id=\"11\" group=\"1\" equip_class=\"Weapon\" equip_type=\"Sword\"/>", "",
        "hero_equip_combine.xml #12: there is no Weapon in group 1.")]
    [InlineData("badge_main_able.xml", "value1=\"9.5\"", "", "badge_main_able.xml #2, value1: 0 is less than 5, the value of the level before.")]
    [InlineData("exp.xml", "ap_limit=\"45\"", "ap_limit=\"4\"", "exp.xml #5, ap_limit: 4 is less than 44, the value of the level before.")]
    [InlineData("sysval.xml", "sp_val=\"5/2/50\"", "sp_val=\"5/20/50\"", "sysval.xml #1101: there is no item 20.")]
    [InlineData("shop.xml", "price=\"20\"", "", "shop.xml #101: there is no price.")]
    [InlineData("shop.xml", "price=\"0\"", "", "shop.xml #64: there is no price.")]
    [InlineData("war_rank_reward.xml", "start_rank=\"4\"", "start_rank=\"5\"", "war_rank_reward.xml #3: no row has a prize for rank 4.")]
    [InlineData("war_rank_reward.xml", "start_rank=\"11\"", "start_rank=\"41\"", "war_rank_reward.xml #4: no row has a prize for ranks 11 to 40.")]
    [InlineData("war_honor_reward.xml", "honor=\"1500\"", "honor=\"500\"", "war_honor_reward.xml #3: #2 has the honor 500 already.")]
    [InlineData("draw_card.xml", "hero_xid=\"10012\"", "hero_xid=\"10006\"", "draw_card.xml #1, line 6: hero 10006 is in this pool already.")]
    [InlineData("skill.xml", "atk_scale=\"2.108\"", "atk_scale=\"2108\"", "skill.xml #1000123, atk_scale: 2108 is far off the rows like it, where the next is 2.516.")]
    [InlineData("activity_login_gift.xml", "\"Day_7\"", "\"Day_14\"", "special_value.xml #2: it has 7 rewards for 14 days of login.")]
    [InlineData("village.xml", "stalls#-560#-40", "stalls#-560-40", "village.xml #1, medium_shot: 'stalls#-560-40' can't be read. Write it as stalls#-560#-40.")]
    [InlineData("tutorial.xml", "frame_width=\"172\"", "frame_width=\"0\"", "tutorial.xml #118: nobody can click a frame of 0 x 72, and nothing else leads on.")]
    [InlineData("skill.xml", "cost=\"4\"", "cost=\"40\"", "skill.xml #1011: nobody can strike for a cost of 40. The highest max_rap is 12.")]
    [InlineData("skill.xml", "skill_group_id=\"102\"", "skill_group_id=\"101\"", "skill.xml #1021: skill group 101 has a level 1 already, #1011.")]
    [InlineData("sysval.xml", "id=\"101\" sp_val=\"5\"", "id=\"101\" sp_val=\"0\"", "sysval.xml #101 (ApRecoveryTime): '0' is no number above 0.")]
    [InlineData("quest.xml", "get_item=\"2#", "get_item=\"2#1#", "quest.xml #1000, get_item: '2#1#10' can't be read. Write it as item#amount, such as 201#5.")]
    [InlineData("filter.xml", "text=\"damn\"", "text=\" \"", "filter.xml #1: without a word, it would mask every blank.")]
    [InlineData("filter.xml", "id=\"4\"", "id=\"44\"", "filter.xml #5: the game reads no further than to the gap before it. There is no row 4.")]
    [InlineData("dungeon.xml", "floornum=\"3\"", "floornum=\"2\"",
        "dungeon.xml #1: floor 2 is there twice. If it has several stages, write clear_cond=\"SelectOne\" for them.")]
    [InlineData("village.xml", "hero_group_id=\"20004\"", "", "village.xml #1, npc_id 101: there is no hero_group_id.")]
    [InlineData("shop.xml", "effect_type=\"APRecover\" value1=\"60\"", "effect_type=\"APRecover\"", "shop.xml #53: there is no value1.")]
    [InlineData("activity_quest.xml", "<activity_quest id=\"2\"", "<activity_quest", "activity_quest.xml #0, after #1: there is no id.")]
    [InlineData("activity_login_gift.xml", "#FFFAF0", "#FFFAFO", "activity_login_gift.xml #1, title_text_color_code: '#FFFAFO' can't be read. Write it as #FFFAF0.")]
    [InlineData("weekly_activity_table.xml", "10007/10001", "10007,10001",
        "weekly_activity_table.xml #1, recommended_role: '10007,10001' can't be read. Write it as 10001/10002.")]
    [InlineData("monster_pvp_accumulation_reward.xml", "basic_reward=\"10 40\"", "basic_reward=\"100 40\"",
        "monster_pvp_accumulation_reward.xml #2: there is no item 100.")]
    [InlineData("quest.xml", "id=\"1001\"", "id=\"1001\" pre_quest=\"1002\"",
        "quest.xml #1001: it waits for itself, by way of 1002.", "quest.xml #1002: it waits for itself, by way of 1001.")]
    [InlineData("hero_equip.xml", "id=\"11\"", "id=\"11\" pre_equip=\"12\"",
        "hero_equip.xml #11: it waits for itself, by way of 12.", "hero_equip.xml #12: it waits for itself, by way of 11.")]
    [InlineData("village_dialog.xml", "id=\"92\"", "id=\"92\" next_dialog=\"91\"",
        "village_dialog.xml #91: the talk never ends: next_dialog leads back here, by way of 92.",
        "village_dialog.xml #92: the talk never ends: next_dialog leads back here, by way of 91.")]
    [InlineData("multi_quest_group.xml", "quest_id=\"5002\"", "quest_id=\"5001\"",
        "multi_quest_group.xml #1: quest 5001 is listed 2 times.", "multi_quest_group.xml #1: nobody gets the award for 8 points. All its quests give 7.")]
    [InlineData("monster.xml", "\"3011 1 0.8\"", "\"3011 9 0.8\"", "monster.xml #30001: skill 3011 has no level 9.")]
    [InlineData("stage.xml", "default_pos=\"3,4\"", "default_pos=\"3.4\" cost_ap=\"-6\" drop_prob1=\"101#60/201\" drop_count_prob1=\"1#60/2\"",
        "stage.xml #100001, drop_count_prob1: '2' can't be read. Write it as amount#chance, such as 2#40.",
        "stage.xml #100001: nobody finds item 201 without a chance, such as 201#60.",
        "stage.xml #100001, default_pos: '3.4' can't be read. Write it as 3,4.", "stage.xml #100001, cost_ap: nobody can pay -6.")]
    [InlineData("tutorial.xml", "hero_pic=\"10001\"", "hero_pic=\"1001\"", "tutorial.xml #101: there is no hero 1001 in hero.xml.")]
    [InlineData("tutorial.xml", "frame_position_y=\"280\"", "frame_position_y=\"2800\"",
        "tutorial.xml #115: its frame lies off the screen, which reaches from -640 -360 to 640 360.")]
    [InlineData("skill.xml", "dmg_then_bonus_if_val1=\"0.5\"", "dmg_then_bonus_if_val1=\"50%\"",
        "skill.xml #1000111, dmg_then_bonus_if_val1: '50%' can't be read. Write it as 0.5.")]
    [InlineData("stage_opinion.xml", "act_val1=\"6\"", "", "stage_opinion.xml #2: there is no act_val1.")]
    [InlineData("battle_ai.xml", "<battle_ai group=\"101\"", "<battle_ai", "battle_ai.xml #0: there is no group.")]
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
    [InlineData("hero.xml", "expression_type=\"Laugh\"", "expression_type=\"Smile\"", "hero.xml #10001: the expression_type Smile is there twice.")]
    [InlineData("hero_relationship.xml", "<relationship_hero>10002", "<relationship_hero>10001", "hero_relationship.xml #1: the hero 10001 is there twice.")]
    [InlineData("dungeon.xml", "stageid=\"600102\"", "stageid=\"600101\"", "dungeon.xml #1: the stageid 600101 is there twice.")]
    [InlineData("iap.xml", "sample.point.330", "sample.point.60", "iap.xml #2: #1 has the product_id sample.point.60 already.")]
    [InlineData("quest.xml", "accept_dialog=\"122\"", "accept_dialog=\"112\"", "quest.xml #1003: the row before it has the line 112 in village_dialog.xml too, and no row has 122.")]
    [InlineData("village.xml", "normal_dialog=\"41 42\"", "normal_dialog=\"31\"", "village.xml #1, npc_id 105: line 31 in village_dialog.xml is what Linnet says.")]
    [InlineData("shop.xml", "<shop id=\"102\"", "<shop id=\"199\" list_sort=\"8\" pic_name=\"ticket\" name=\"Sweep Tickets\" backend_type=\"Consumption\" " +
        "product_type=\"Consumption\" price=\"50\" effect_type=\"GiveItem\" value1=\"3\" value2=\"10\" normal_sale=\"YES\"/><shop id=\"102\"",
        "shop.xml #102: it says the same as #199.")]
    [InlineData("hero_equip.xml", "material=\"201 2\"", "material=\"201 201 2\"", "hero_equip.xml #11, material: there is a number too many. Write it as 201 2.")]
    [InlineData("monster.xml", "rap=\"6\" max_rap=\"10\"", "rap=\"10\" max_rap=\"6\"", "monster.xml #30001: its rap, 10, is more than its max_rap, 6.")]
    [InlineData("hero.xml", "status_id_1=\"100011\" status_id_2=\"100012\"", "status_id_1=\"100012\" status_id_2=\"100011\"",
        "hero.xml #10001: with the star of 100011 it is weaker than with that of 100012, in base_hp or base_atk.")]
    [InlineData("badge_title_combine.xml", "prefix_id=\"11\" suffix_id=\"25\"", "prefix_id=\"25\" suffix_id=\"11\"",
        "badge_title_combine.xml #1: nobody can have this title, for badge_title.xml has its prefix_id or suffix_id as the other half.")]
    [InlineData("buff.xml", "buff_scale=\"-0.2\"", "buff_scale=\"0.2\"", "buff.xml #121: its comment is \"Attack -20%\", and it would add that much. Is a minus missing?")]
    [InlineData("shop.xml", "value1=\"121\" value2=\"1\"", "value1=\"1\" value2=\"121\"",
        "shop.xml #101: it gives 121 of item 1, and has the picture of item 121. value1 is the item, value2 the amount.")]
    [InlineData("shop.xml", "value2=\"1\"", "value2=\"11\"", "shop.xml #61, value2: nobody can draw 11 heroes at once. Write 1 or 10.")]
    [InlineData("dialog_2.xml", "id=\"100010009\"", "id=\"100010090\"", "hero.xml #10001: Rowan is silent at times: there is no row 100010009 in dialog_2.xml.")]
    [InlineData("war_rank_reward.xml", "start_rank=\"11\"", "start_rank=\"4\"", "war_rank_reward.xml #4: #3 has a prize for some of its ranks, 4 to 50, already.")]
    [InlineData("stage_area.xml", "link_id2=\"1015\"", "link_id2=\"1014\"", "stage_area.xml #1014: no way leads from here to #1015, which leads here. Name it in a link_id.")]
    [InlineData("weekly_activity_table.xml", "open_time=\"2020-01-01\"", "open_time=\"2020-01-01\" close_time=\"2020-01-01\"",
        "weekly_activity_table.xml #1: it is never open: its close_time, 2020-01-01, is not after its open_time, 2020-01-01.")]
    [InlineData("multi_quest_group.xml", "\"Small jobs\" date_start_time=\"2020-01-01\" date_end_time=\"2099-12-31\"",
        "\"Small jobs\" date_start_time=\"2020-01-01\" date_end_time=\"2009-12-31\"",
        "multi_quest_group.xml #2, date_multi_quest_id 1: it is never open: its date_end_time, 2009-12-31, is not after its date_start_time, 2020-01-01.")]
    [InlineData("stage.xml", "default_pos=\"3,4\"", "default_pos=\"3,4\" open_time=\"18:00\" close_time=\"8:00\"",
        "stage.xml #100001: it is never open: its close_time, 8:00, is not after its open_time, 18:00.")]
    [InlineData("hero_status.xml", "grow_hp=\"57.3\"", "grow_hp=\"573\"",
        "hero_status.xml #100014, grow_hp: 573 is far off the rows like it, where the next is 61.")]
    [InlineData("hero_status.xml", "grow_atk=\"8.2\"", "grow_atk=\"0.82\"",
        "hero_status.xml #100014, grow_atk: 0.82 is far off the rows like it, where the next is 6.62.")]
    [InlineData("exp.xml", "char_exp=\"22\"", "char_exp=\"222\"", "exp.xml #4, char_exp: 28 is less than 222, the value of the level before.")]
    [InlineData("enemy.xml", "picid=\"30001\" level=\"1\"", "picid=\"30001\" level=\"10\"", "enemy.xml #30001010: its level is 10, and its id says 1.")]
    [InlineData("hero.xml", "status_id_4=\"100014\"", "status_id_4=\"100013\"", "hero.xml #10001: the status_id 100013 is there twice.")]
    [InlineData("hero.xml", "name=\"Marin\"", "name=\"Rowan\"", "hero.xml #10002: #10001 has the name Rowan already.")]
    [InlineData("village.xml", "</village>", "</village><village id='2' name='Saltbell' folder='x' sky='x' road='x'><npc_var npc_id='101' show='true' " +
        "name='Brine' hero_group_id='102' pos='0 0' normal_dialog='1'/></village>",
        "village.xml #2: there is no area with the village_id 2.", "village.xml #2: Brine has the npc_id 101 of Marigold.")]
    [InlineData("weekly_activity_table.xml", "open_time=\"2020-01-01\"", "open_time=\"2020-01-01\" end_time=\"10.01.2027\"",
        "weekly_activity_table.xml #1, end_time: '10.01.2027' is read as 1 October 2027. Write it as 2026-01-31.")]
    [InlineData("stage.xml", "win_text=\"Defeat&#160;all&#160;enemies\"", "win_text=\"Defeat all enemies\"",
        "stage.xml #100001, win_text: 'all' would be a condition of its own. Write the blanks within one as &#160;.")]
    [InlineData("stage.xml", "roundlimit=\"20\"", "roundlimit=\"2\"", "stage.xml #100001: its roundlimit is 2, and players read '20\u00A0rounds\u00A0have\u00A0passed'.")]
    [InlineData("stage.xml", "cost_ap=\"6\"", "cost_ap=\"60\"", "stage.xml #100101, cost_ap: 60 is more than the ap_limit of players at its level, 41.")]
    [InlineData("quest.xml", "finish_num1=\"1000\"", "finish_num1=\"10000\"", "quest.xml #3024: its finish_num1 is 10000, and players read 'Defeat 1000 enemies'.")]
    [InlineData("tutorial.xml", "delay_time=\"1.2\"", "delay_time=\"12\"",
        "tutorial.xml #118: players would wait for 12 seconds. Is a point missing in its delay_time?")]
    [InlineData("quest.xml", "id=\"5002\" quest_group=\"5\" open=\"YES\"", "id=\"5002\" quest_group=\"5\" open=\"NO\"",
        "multi_quest_group.xml #1: it asks for quest 5002, which is closed to all without open=\"YES\".",
        "multi_quest_group.xml #1: nobody gets the award for 8 points. All its quests give 7.")]
    [InlineData("quest.xml", "finish_target1=\"2\" finish_num1=\"7\"", "finish_target1=\"2\" finish_num1=\"9\"",
        "quest.xml #2003: nobody can finish 9 quests of group 2. Only 8 are open.")]
    [InlineData("village.xml", "npc_id=\"102\" show=\"true\"", "npc_id=\"102\" show=\"false\"",
        "quest.xml #1001: nobody meets Master Oswin, npc_id 102, without show=\"true\" in village.xml.")]
    [InlineData("enemy.xml", "dropprob=\"0.25\"", "dropprob=\"25\"", "enemy.xml #30001010, dropprob: 25 is too much. Here 1 is 100%.")]
    [InlineData("skill.xml", "dmg_then_bonus_if_val1=\"0.5\"", "dmg_then_bonus_if_val1=\"5\"",
        "skill.xml #1000111, dmg_then_bonus_if_val1: 5 is too much. Here 1 is 100%.")]
    [InlineData("battle_ai.xml", "cond_param2=\"350\"", "cond_param2=\"3500\"", "battle_ai.xml #103, cond_param2: 3500 is too much. Here 1000 is 100%.")]
    [InlineData("battle_ai.xml", "<battle_ai group=\"190\" act_type=\"Stand\"/>", "<battle_ai group=\"190\" act_type=\"Stand\"/><battle_ai group=\"190\" act_type=\"Attack\"/>",
        "battle_ai.xml #190: its row 1, Stand, always holds, and what stands after it never comes.")]
    [InlineData("badge.xml", "rare=\"SSR\"", "rare=\"SR\"", "badge.xml #50014: it is SR, and its item, 50014, is SSR.")]
    public void ASlipInARowIsNamed(string table, string from, string to, params string[] expected)
    {
        Change(table, from, to);

        Assert.Equal(expected, SettingNotes.Find(_folder.FullName, out _));
    }

    /// <summary>What is unusual, and may well be meant.</summary>
    [Theory]
    [InlineData("hero.xml", "skill_group_id1=\"100121\"", "skill_group_id1=\"100111\"")]
    [InlineData("multi_quest_group.xml", "date_end_time=\"2099-12-31\"", "date_end_time=\"2020-01-01\"")]
    [InlineData("hero.xml", "name=\"Marin\" full_name=\"Marin Tidewell\"", "name=\"Rowan\" full_name=\"Rowan, Keeper of the Feast\"")]
    [InlineData("monster.xml", "base_hp=\"749\" grow_hp=\"71\"", "base_hp=\"4000\" grow_hp=\"380\"")]
    [InlineData("exp.xml", "char_exp=\"80\"", "char_exp=\"120\"")]
    [InlineData("quest.xml", "Defeat 1000 enemies", "打倒1千個敵人")]
    [InlineData("stage.xml", "20&#160;rounds&#160;have", "２０&#160;rounds&#160;have")]
    [InlineData("weekly_activity_table.xml", "open_time=\"2020-01-01\"", "open_time=\"2020-01-01\" end_time=\"10/1/2027\"")]
    [InlineData("buff.xml", "buff_type=\"ANTI_DEBUFF\" buff_add=\"0.5\"", "buff_type=\"ANTI_DEBUFF\" buff_add=\"1.5\"")]
    [InlineData("battle_ai.xml", "cond_param1=\"&lt;=\" cond_param2=\"350\"", "cond_param1=\"&lt;\" cond_param2=\"1001\"")]
    public void ASoundChangeIsNotComplainedOf(string table, string from, string to) => ASlipInARowIsNamed(table, from, to);

    [Fact]
    public void WhatIsHeldBackMayBeClosedInPart()
    {
        Change("multi_quest_group.xml", "is_open=\"true\"", "is_open=\"false\"", isEach: true);
        foreach (var quest in (string[])["id=\"5101\" quest_group=\"6\"", "id=\"1001\"", "id=\"3001\""])
            Change("quest.xml", $"{quest} open=\"YES\"", $"{quest} open=\"NO\"");
        Change("stage.xml", "id=\"600102\" can_retreat=\"YES\" open=\"true\"", "id=\"600102\" can_retreat=\"YES\" open=\"false\"");
        Change("stage_area.xml", "id=\"1015\" show=\"true\"", "id=\"1015\" show=\"false\"");
        Change("village.xml", "npc_id=\"103\" show=\"true\"", "npc_id=\"103\" show=\"false\"");

        Assert.Empty(SettingNotes.Find(_folder.FullName, out _));
    }

    [Theory]
    [InlineData("special_value.xml", "<tar_id>131</tar_id>", "special_value.xml #1: row 1 needs as many of each: it has 7 tar_type, 6 tar_id, ")]
    [InlineData("monster.xml", "name=\"Gale Pup\"", "monster.xml #30004: Name is empty.")]
    [InlineData("sysval.xml", "<sysval id=\"401\" sp_val=\"1\"/>", "(sysval.xml #401: '' can't be read)")]
    public void ARefusalNamesTheRow(string table, string lost, string expected)
    {
        Change(table, lost, "");

        Assert.Contains(expected, Assert.ThrowsAny<Exception>(() => SettingNotes.Find(_folder.FullName, out _)).Message);
    }

    [Fact]
    public void AHeroWhoNeverSpeaksIsNamed()
    {
        Change("dialog_2.xml", "id=\"10001", "id=\"77701", isEach: true);

        var note = Assert.Single(SettingNotes.Find(_folder.FullName, out _), note => note.Contains("speaks"));

        Assert.Equal("hero.xml #10001: Rowan never speaks. Write rows 100010002 (the greeting) and 100010007 to 100010013 (answers to a touch) in dialog_2.xml.", note);
    }

    [Fact]
    public void ARowThatHasLostItsFirstSignIsNamedAndNotMissedElsewhere()
    {
        Change("monster.xml", "<monster ", "monster ");

        var line = File.ReadLines(Path.Combine(_folder.FullName, "monster.xml")).TakeWhile(row => !row.TrimStart().StartsWith("monster ")).Count() + 1;
        Assert.Equal([$"monster.xml, line {line}: text outside a row."], FindMistakes());
    }

    [Fact]
    public void ADoubledIdHidesNoOtherMistake()
    {
        var stage = SampleData.Settings.Stages.First();
        Change("stage.xml", "<stage ", $"<stage id=\"{stage.Id}\"/><stage ");
        Change("hero.xml", "status_id_1=\"", "status_id_1=\"99");
        Change("hero.xml", "skill_group_id2=\"", "skill_group_id2=\"999");

        var mistakes = FindMistakes();

        Assert.Equal($"stage.xml: More than one row has the id {stage.Id}.", mistakes[0]);
        Assert.Matches(@"^hero\.xml #\d+: .*hero_status\.xml has no 99", mistakes[1]);
        Assert.Contains(mistakes, mistake => mistake.Contains("there is no skill group 999"));
    }

    [Fact]
    public void AllThatCannotBeReadIsNamedAtOnceWithTheWordsThatCan()
    {
        var enemies = SampleData.Settings.Enemys.Take(2).Select(enemy => enemy.Id).ToArray();
        Change("enemy.xml", "element=\"Dark\"", "element=\"Drak\"");
        Change("enemy.xml", "level=\"1\"", "level=\"one\"");
        Change("dialog_2.xml", "<dialog_2 ", $"<dialog_2 id=\"{SampleData.Settings.Dialog.First().Id}\"/><dialog_2 ");
        Change("monster.xml", "</root>", "");
        Change("item.xml", "/>", ">");
        Change("shop.xml", "price=", "price=\"1\" price=");
        Change("special_value.xml", "<tar_id>", "<tar_id>x");
        Change("village.xml", "pos=\"-480 -40\"", "pos=\"-480,-40\"");
        Change("tutorial.xml", "hero_pic=\"", "hero_pic=\"-");
        File.Delete(Path.Combine(_folder.FullName, "sysval.xml"));

        var mistakes = FindMistakes();

        Assert.Equal(10, mistakes.Length);
        Assert.Equal($"dialog_2.xml: More than one row has the id {SampleData.Settings.Dialog.First().Id}.", mistakes[0]);
        Assert.Matches($@"^enemy\.xml #{enemies[0]}, element: 'Drak' is none of .*Fire, .*Dark.*\. Line 3, ", mistakes[1]);
        Assert.Matches($@"^enemy\.xml #{enemies[0]}, level: .*'one'", mistakes[2]);
        Assert.Equal("item.xml: <item> is still open at </root>. Line 4, position 3.", mistakes[3]);
        Assert.StartsWith("monster.xml: Unexpected end of the document. Line ", mistakes[4]);
        Assert.StartsWith("shop.xml: 'price' is a duplicate attribute name. Line 5, ", mistakes[5]);
        Assert.Matches(@"^special_value\.xml #\d+, tar_id: .*'x", mistakes[6]);
        Assert.StartsWith("sysval.xml: Could not find file", mistakes[7]);
        Assert.Contains(mistakes, mistake => mistake.Contains(", hero_pic: '-10001' can't be less than 0."));
        Assert.Contains(mistakes, mistake => mistake.Contains(", pos: '-480,-40' can't be read. Write it with blanks: -480 -40."));
    }

    /// <summary>As 0, the price would need a limit.</summary>
    [Fact]
    public void WhatFollowsFromAnUnreadValueIsNotNamed()
    {
        Change("shop.xml", "price=\"300\"", "price=\"3o0\"");

        Assert.StartsWith("shop.xml #51, price: ", Assert.Single(FindMistakes()));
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
