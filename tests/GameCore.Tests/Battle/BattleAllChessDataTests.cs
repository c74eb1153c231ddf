/*
 * Checks the text form of a recorded battle: a full one must survive reading and writing
 * unchanged, and a damaged one must load without an exception.
 */
using GameCore.BattleGameCore;

namespace GameCore.Tests.Battle;

public class BattleAllChessDataTests
{
    private const string Id = "11111111-2222-3333-4444-555555555555";

    [Theory]
    [InlineData($"1.0.0;101;{Id}/2/5/3/40/6/1,2/11,12/1/2#{Id}/0/5/3/40/6///-1/2;{Id}/1/0/0/0/0///0/0;0-{Id}-(1,2)->(3,-4) - 5#1-{Id}-(0,0)->(0,0) - 0")]
    public void ARecordedBattleComesBackAsItWasWritten(string text) => Assert.Equal(text, new BattleAllChessData(text).ToString());

    [Theory]
    // Four parts; no stage; a unit that ends early; a level that is no number.
    [InlineData("1.0.0;101;;", "", 0, 0)]
    [InlineData("1.0.0;x;;;", "1.0.0", 0, 0)]
    [InlineData($"1.0.0;101;{Id}/2/5/3/40/6/1/11/1;;", "1.0.0", 1, 0)]
    [InlineData($"1.0.0;101;{Id}/2/5/x/40/6/1/11/1/2;;", "1.0.0", 1, 5)]
    public void WhatCannotBeReadStaysBlank(string text, string version, int heroes, uint row)
    {
        // A damaged unit still counts as a hero. If it ends early nothing of it is filled in; with
        // x as level, the 5 before it is kept and what follows stays 0.
        var battle = new BattleAllChessData(text);
        Assert.Equal((version, heroes), (battle.pVersion, battle.heroDatas.Length));
        Assert.All(battle.heroDatas, hero => Assert.Equal((row, 0, 0), (hero.SettingId, hero.Level, hero.nHP)));
    }
}
