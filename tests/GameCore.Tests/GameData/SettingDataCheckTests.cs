/*
 * Checks the rules that hold within and between the tables: the tests load one table and look at
 * the SettingDataException that stops the load. Its message starts with the file and, where a row
 * is to blame, its id, and then gives the reason. The given table takes the place of the least
 * rows, so an empty one stands for missing rows.
 */
namespace GameCore.Tests.GameData;

public class SettingDataCheckTests
{
    /// <summary>
    /// The effect goes in as {0} and its value as {1}, so the cases differ in nothing else.
    /// </summary>
    private const string Attack = "<skill id='11' skill_type='主動' target='敵方' atk_type='傷害' dmg_then_bonus_effect1='{0}' dmg_then_bonus_effect_val1='{1}'/>";

    /// <summary>
    /// Messages are compared whole. In buff.xml the 3.9 is looked up as group 3, and in
    /// battle_ai.xml the And is the last row of its group although a row of group 2 follows.
    /// </summary>
    [Theory]
    [InlineData("hero.xml", "<hero id='3' status_id_1='4'/>", "hero.xml #3: 英雄#3 填寫的 英雄數值#4 不存在. (hero_status.xml has no 4)")]
    [InlineData("hero.xml", "<hero id='3' atkskillid='4'/>", "hero.xml #3: 英雄#3 填寫的 普攻 技能#4 不存在. (skill.xml has no 4 for its atkskillid)")]
    [InlineData("buff.xml", "<buff id='1' group='2'/><buff id='2' buff_type='免疫狀態' buff_add='3.9'/>", "buff.xml #2: buff#2 類型為 '免疫' 但是指定的 buff 群組 '3' 不存在. (no buff has the group 3)")]
    [InlineData("badge.xml", "<badge id='5' item_id='6'/>", "badge.xml #5: 徽章#5 的物品資料不存在 (there is no item 6)")]
    [InlineData("hero_status.xml", "<hero_status id='1' talent_skill_id='2'/>", "hero_status.xml #1: talent #1's skill data not exist,skill id = 2")]
    [InlineData("monster_fusion.xml", "<monster_fusion id='1' material1='2'/>", "monster_fusion.xml #1: MonsterFusion Id = 1 Material setting not found")]
    [InlineData("stage.xml", "<stage id='1' open='true' stage_area_id='2'/>", "stage.xml #1: [stage#1 ] stage area setting not found. (stage_area.xml has no 2 for its stage_area_id)")]
    [InlineData("battle_ai.xml", "<battle_ai group='1' act_type='而且'/><battle_ai group='2'/>", "battle_ai.xml #1: Ai 的最後一條動作不能為 '而且': [battle_ai#1, Cond: None, Act: And] (an And needs a row after it)")]
    [InlineData("enemy.xml", "<enemy id='1' monster_id='2'/>", "enemy.xml #1: 敵方編號#1 所填寫的 魔物編號#2 沒有在魔物資料當中 (monster.xml has no 2 for its monster_id)")]
    [InlineData("badge_main_able.xml", "", "badge_main_able.xml: 徽章主要能力值類型#Hp 沒有資料 (no row has this type)")]
    [InlineData("skill.xml", "<skill id='11' skill_type='特性' cast_distance='1'/>", "skill.xml #11: Passive skill #11's range error")]
    [InlineData("monster_pvp_honor_calc.xml", "", "monster_pvp_honor_calc.xml: 魔獸PVP積分計算未定義 #Iron's (no row counts its points)")]
    [InlineData("monster_pvp_hierarchy_reward.xml", "", "monster_pvp_hierarchy_reward.xml: 魔獸PVP積分獎勵未定義 #Iron's #V (no row rewards it)")]
    public void TheFirstMistakeNamesFileRowAndReason(string file, string rows, string message) =>
        Assert.Equal(message, Assert.Throws<SettingDataException>(() => TestGameData.Load((file, rows))).Message);

    /// <summary>
    /// A list of groups may have an empty place but not a word in it; a count may be empty but not
    /// negative.
    /// </summary>
    [Theory]
    [InlineData("消除狀態群組", "1//2", true)]
    [InlineData("消除狀態群組", "1/x/2", false)]
    [InlineData("消除正面狀態個數", "", true)]
    [InlineData("消除正面狀態個數", "-1", false)]
    public void SkillEffectValuesAreWholeNumbers(string effect, string value, bool accepted)
    {
        var error = Record.Exception(() => TestGameData.Load(("skill.xml", string.Format(Attack, effect, value))));
        Assert.Equal(accepted, error == null);
    }

    [Fact]
    public void QuestGroupsNameTheAwardByItsPlaceAmongTheAwards()
    {
        // The dates are in order, so that the award is what fails. Item 5 has no row, since
        // item.xml is empty here.
        const string group =
            "<multi_quest_group id='9' is_open='true' start_time='2026-01-01' end_time='2026-01-02' break_time='2026-01-03' " +
            "tar_2_type='道具' tar_2_award='5 1'/>";
        var error = Assert.Throws<SettingDataException>(() => TestGameData.Load(("multi_quest_group.xml", group)));
        // The award sits in the tar_2 fields, but it is the first award the row has, so the
        // message calls it 1.
        Assert.Equal("multi_quest_group.xml #9: 任務多日#9 目標1獎勵道具不存在 (award 1: there is no item 5)", error.Message);
    }
}
