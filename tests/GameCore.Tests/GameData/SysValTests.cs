/*
 * Checks how numbered sysval rows become typed settings, and which message a bad row gives. Load
 * appends a test's rows to the smallest table that loads, so a failure comes from the added row. A
 * value that this table already holds is changed in its text instead.
 */
using GameCore.HerosGameCore;

namespace GameCore.Tests.GameData;

public class SysValTests
{
    private static readonly string Least = TestGameData.Least["sysval.xml"];

    [Fact]
    public void AwardsEndAtTheFirstMissingOneAndStandByLevel()
    {
        // Row 1103 is missing, so reading ends after 1102 and the level 20 award of 1104 is left
        // out. The other two come back sorted by level, 5 before 10, not by row id.
        var settings = Load(
            "<sysval id='1101' sp_val='10/5001/2'/><sysval id='1102' sp_val='5/5002/1'/><sysval id='1104' sp_val='20/5003/3'/>");
        Assert.Equal([5u, 10u], settings.SysVal.LvUpAward.Awards.Select(award => award.TargetLv));
        Assert.Equal(TimeSpan.FromSeconds(1), settings.SysVal.Chat.SendChatInterval);
    }

    [Theory]
    [InlineData("<sysval id='1101' sp_val='10/5001'/>", "衝等活動獎勵_1 參數未填寫正確 (sysval.xml #1101: '10/5001' can't be read)")]
    [InlineData("<sysval id='203' sp_val='x'/>", "[SysVal#203 { }].Id value can't convert to float.")]
    public void AnUnreadableValueIsNamed(string row, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => Load(row)).Message);

    [Theory]
    [InlineData("0", "魔獸PVP排名刷新間隔 參數 <= 0 (sysval.xml #404: at least 1)")]
    [InlineData("x", "魔獸PVP排名刷新間隔 參數未填寫正確 (sysval.xml #404: 'x' can't be read)")]
    public void TheRankingIntervalIsAtLeastOne(string value, string message)
    {
        // The replaced text must occur in the base table exactly as written here. Otherwise the
        // rows stay unchanged, nothing is thrown and the test fails.
        var rows = Least.Replace("id='404' sp_val='1'", $"id='404' sp_val='{value}'");
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => TestGameData.Load(("sysval.xml", rows))).Message);
    }

    [Fact]
    public void OptionalValuesFallBackToZero()
    {
        // 1.5 is no whole number, so the SR reward falls back to 0, while reading the same row as
        // a float still gives 1.5. UR gets no row here and also yields 0.
        var settings = Load("<sysval id='561' sp_val='7'/><sysval id='562' sp_val='1.5'/>");
        Assert.Equal(7, settings.GetSendRequestItemReward(HeroRare.SSR));
        Assert.Equal(0, settings.GetSendRequestItemReward(HeroRare.SR));
        Assert.Equal(0, settings.GetSendRequestItemReward(HeroRare.UR));
        Assert.True(settings.TryGetSysVal(SysValSetting.ID.SendRequestItemReward_SR, out float half));
        Assert.Equal(1.5f, half);
    }

    private static GameSettingContext Load(string rows) => TestGameData.Load(("sysval.xml", Least + rows));
}
