/*
 * Loads battle_ai rows through TestGameData and checks which are refused, with what message, and
 * which typed conditions and acts the others become. The last test covers WhereReorder, which
 * filters and orders items by a comparison.
 */
using GameCore.BattleGameCore;

namespace GameCore.Tests.Battle;

public class BattleAiSettingTests
{
    [Theory]
    [InlineData("cond_type='目標HP' cond_param1='&gt;='", "")]
    [InlineData("cond_type='目標HP' cond_param1='more'", "BattleAi Group#5 cond not valid. { CondType = TargetHP, _CondParam1 = more, _CondParam2 = , _CondParam3 =  }")]
    [InlineData("cond_type='自己RAP' cond_param1='&lt;' cond_param2='-1'", "cond not valid")]
    [InlineData("cond_type='目標屬性' cond_param1='火'", "")]
    [InlineData("cond_type='目標屬性' cond_param1='Fire'", "cond not valid")]
    [InlineData("cond_type='目標立場' cond_param1='anyone'", "")]
    [InlineData("act_type='接近目標'", "")]
    [InlineData("act_type='接近目標' act_param1='near'", "BattleAi Group#5 act not valid. { ActType = CloseToTarget, _ActParam1 = near,")]
    [InlineData("act_type='技能攻擊' act_param1='any'", "")]
    public void OnlyRulesThatCanBeReadAreLoaded(string columns, string error)
    {
        // The second row, of group 0, has a condition without parameters and must not stop the
        // loading in the cases that expect no error.
        Action load = () => TestGameData.Load(("battle_ai.xml", $"<battle_ai group='5' {columns}/><battle_ai group='0' cond_type='目標HP'/>"));
        // With no error expected the load runs unguarded, so that an exception fails the test with
        // its own message.
        if (error.Length == 0)
            load();
        else
            Assert.Contains(error, Messages(Record.Exception(load)));
    }

    [Fact]
    public void ParametersBecomeTypedValues()
    {
        var settings = TestGameData.Load(("battle_ai.xml",
            "<battle_ai group='5' cond_type='目標距離' cond_param1='敵方' cond_param2='&lt;=' cond_param3='4' act_type='技能治療' " +
            "act_param1='1230' act_param2='自動選擇' act_param3='最大作用人數' act_param4='最大屬性優勢'/>" +
            "<battle_ai group='5' cond_type='亂數' cond_param1='&lt;' cond_param2='300' act_type='普攻'/>"));
        var rules = settings.BattleAis.Find(5)!.ToArray();

        var cond = Assert.IsType<AiCondDistanceComp>(rules[0].AiCond);
        Assert.Equal((TargetSide.Enemy, CompSymbol.LE, 4u), (cond.Side, cond.Symbol, cond.Value));
        // The third and fourth act parameters become the first two select rules. The fifth is
        // missing, so the third rule is None.
        var act = Assert.IsType<AiActSkill>(rules[0].AiAct);
        Assert.Equal((1230u, SkillNotFoundRule.AutoSelect), (act.SkillID, act.NotFoundRule));
        Assert.Equal((SkillSelectRule.MoreRange, SkillSelectRule.ElementSuperior, SkillSelectRule.None), (act.SelectRule1, act.SelectRule2, act.SelectRule3));
        Assert.Equal("[battle_ai#5, Cond: Random, Act: Attack]", rules[1].ToString());
    }

    /// <summary>
    /// Items are compared with 4. For GE, 6 and 5 pass strictly and come first in their old order,
    /// then the two 4s. For LE it is 3, then the 4s.
    /// </summary>
    [Theory]
    [InlineData(CompSymbol.G, "6 5")]
    [InlineData(CompSymbol.GE, "6 5 4 4")]
    [InlineData(CompSymbol.E, "4 4")]
    [InlineData(CompSymbol.LE, "3 4 4")]
    [InlineData(CompSymbol.L, "3")]
    public void EqualItemsStandBehindThoseThatCompareStrictly(CompSymbol symbol, string kept) =>
        Assert.Equal(kept, string.Join(' ', new[] { 4, 6, 3, 5, 4 }.WhereReorder(item => item, symbol, _ => 4)));

    /// <summary>
    /// Joins the messages of the whole chain of inner exceptions, as the wanted text may stand at
    /// any depth; the end of the chain adds nothing.
    /// </summary>
    private static string Messages(Exception? error) => error == null ? "" : error.Message + Messages(error.InnerException);
}
