/*
 * Checks stamina points that are kept as the time at which they will be full, not as a number: one
 * AP takes 6 minutes and one BP takes 10. Points beyond those that time restores are held apart in
 * ExtraAP.
 */
using GameCore.FatigueGameCore;

namespace GameCore.Tests.Economy;

public class StaminaTests
{
    private const int MaxAP = 50;
    private static readonly DateTime Now = new(2024, 3, 6, 10, 0, 0);

    private readonly FatigueManagerBase fatigue = new(TestGameData.Load(("exp.xml", "<exp id='7' ap_limit='50'/>")));

    /// <summary>
    /// A point not yet complete is still missing: with 719 or 720 seconds left two are missing and
    /// 48 remain, with 721 three. Extra points count toward full, as 48 and 2 show.
    /// </summary>
    [Theory]
    [InlineData(-60, 30, 80)]
    [InlineData(720, 0, 48)]
    [InlineData(719, 0, 48)]
    [InlineData(721, 0, 47)]
    [InlineData(1_000_000, 0, 0)]
    [InlineData(720, 2, 50)]
    public void APointCountsOnceItsPeriodHasPassed(int secondsToFull, int extra, int ap)
    {
        fatigue.Data = new FatigueData { APTime = Now.AddSeconds(secondsToFull), ExtraAP = extra };
        Assert.Equal(ap, fatigue.GetNowAP(Now, MaxAP));
        Assert.Equal(ap >= MaxAP, fatigue.APIsFull(Now, 7));
    }

    [Fact]
    public void BPTakesTenMinutes()
    {
        // 25 minutes reach into a third period, so 3 of 10 are missing.
        fatigue.Data = new FatigueData { BPTime = Now.AddMinutes(25) };
        Assert.Equal(7, fatigue.GetNowBP(Now));
        Assert.False(fatigue.TryCostBP(Now, 8));
        Assert.True(fatigue.TryCostBP(Now, 7));
        Assert.Equal(0, fatigue.GetNowBP(Now));
    }

    /// <summary>All points take 300 minutes, and all BP 100.</summary>
    [Theory]
    [InlineData(60, 40, 4)]
    [InlineData(300, 0, 10)]
    [InlineData(301, 50, 10)]
    [InlineData(14_400, 50, 10)]
    public void MorePointsThanThereAreCannotBeMissing(int minutesToFull, int ap, int bp)
    {
        fatigue.Data = new FatigueData { APTime = Now.AddMinutes(minutesToFull), BPTime = Now.AddMinutes(minutesToFull), ExtraAP = 2 };
        // Points become full when the wait is longer than all of them take: 300 minutes are
        // possible for AP and leave 0, but too long for BP, which become 10.
        fatigue.LimitRecovery(Now, MaxAP);
        Assert.Equal((ap + 2, bp), (fatigue.GetNowAP(Now, MaxAP), fatigue.GetNowBP(Now)));
    }

    [Fact]
    public void CostsAndRecoveriesKeepTheTimeAlreadyWaited()
    {
        fatigue.Data = new FatigueData { ExtraAP = 5 };
        // 50 and the extra 5 make 55, so 56 is refused, and 15 leaves 40.
        Assert.False(fatigue.TryCostAP(Now, MaxAP, 56));
        Assert.False(fatigue.TryCostAP(Now, MaxAP, -1));
        Assert.True(fatigue.TryCostAP(Now, MaxAP, 15));
        Assert.Equal(40, fatigue.GetNowAP(Now, MaxAP));

        var later = Now.AddMinutes(5);
        Assert.True(fatigue.TryCostAP(later, MaxAP, 10));
        Assert.Equal(30, fatigue.GetNowAP(later, MaxAP));
        // The five minutes waited before the second cost are not lost, so the next point comes
        // after one more.
        Assert.Equal(31, fatigue.GetNowAP(Now.AddMinutes(6), MaxAP));

        fatigue.RecoverAP(later, 5);
        Assert.Equal(35, fatigue.GetNowAP(later, MaxAP));
        fatigue.RecoverAP(later, 25);
        Assert.Equal(60, fatigue.GetNowAP(later, MaxAP));
        // Recovered points may pass the maximum, and then time adds none.
        Assert.Equal(60, fatigue.GetNowAP(later.AddDays(1), MaxAP));
    }

    [Fact]
    public void UnknownLevelsHaveTheLeastMaximum() => Assert.Equal(20, fatigue.GetMaxAP(8));
}
