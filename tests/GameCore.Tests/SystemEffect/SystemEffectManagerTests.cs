/*
 * Checks that a bought period card brings the system effects of its group for as long as it runs.
 * The shop manager holds the purchase with its expiry time, and the effect manager reads it from
 * there together with the tables.
 */
using GameCore.IAPGameCore;
using GameCore.SystemEffectGameCore;

namespace GameCore.Tests.SystemEffect;

public class SystemEffectManagerTests
{
    private static readonly DateTime Now = new(2026, 1, 1);

    /// <summary>
    /// Both products point to effect group 5 through parameter4, but only product 1 is a period
    /// card. One tick before expiry it still grants 30 money; at the very moment of expiry it
    /// grants nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 1, true, 30)]
    [InlineData(1, 0, false, 0)]
    [InlineData(2, 1, false, 0)]
    public void PeriodCardsGrantTheirGroupUntilTheyExpire(uint product, int ticksLeft, bool limit, int money)
    {
        var settings = TestGameData.Load(
            ("iap.xml", "<iap group_id='1' type='週期卡' parameter4='5'/><iap group_id='2' type='禮包' parameter4='5'/>"),
            ("system_effect.xml",
                "<system_effect group_id='5' effect='SystemEffectLimitNum'/>" +
                "<system_effect group_id='5' effect='StageGetMoneyAdd' integer_parameter='30'/>"));
        var shop = new IAPShopManagerBase(settings);
        shop.UpdateData(new IAPShopData { IAPId = product, ExpireTime = Now.AddTicks(ticksLeft) });
        var effects = new SystemEffectManagerBase(settings, shop);

        Assert.Equal(limit, effects.HaveSystemEffectLimitNum(Now));
        Assert.Equal(money, effects.GetIntegerParameter(Now, SystemEffectType.StageGetMoneyAdd));
    }
}
