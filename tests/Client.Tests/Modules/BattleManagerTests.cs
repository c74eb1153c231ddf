/*
 * Checks how the battle manager takes a battle from the server's start message to its finish.
 * SetSrtting sets up the random sources and the step log, SendBattleFinish reports the log back,
 * and the server's finish message updates the other modules before listeners are told.
 * ClientModules supplies the modules and a network that keeps what is sent.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using Norv.Network.Protocols;
using Norv.Utilities;

namespace Client.Tests.Modules;

public sealed class BattleManagerTests : IDisposable
{
    /// <summary>
    /// The seeds all differ, so that a mix-up between two of them shows. DungeonDatas is null on
    /// purpose: the battle must turn it into an empty collection.
    /// </summary>
    private static readonly M2C_BattleStart Start = new()
    {
        uStageID = 7, battleType = BattleType.History, StepSeed = 1, BattleSeed = 2, DropSeed = 3, AppearSeed = 4, BoxSeed = 5, MonsterSeed = 6, DungeonDatas = null!,
    };

    private readonly ClientModules client = new();
    private readonly BattleManager battle;

    public BattleManagerTests() => battle = client.Get<BattleManager>();

    public void Dispose() => client.Dispose();

    [Fact]
    public void TheServersSeedsMakeTheBattle()
    {
        var wire = client.Get<IProtocolSerializer>();
        // Goes through the serializer and back, so that a seed lost on the wire would be noticed
        // too.
        battle.SetSrtting((M2C_BattleStart)wire.DeserializePrefixLength(wire.SerializePrefixLength(Start))!);
        // Generators with equal seeds give equal first numbers, so comparing one draw from each
        // shows which seed it was given.
        Assert.Equal(
            new[] { 2, 3, 4, 5, 6 }.Select(seed => new MersenneTwister(seed).Next()),
            new[] { battle.BattleRandom, battle.DropRandom, battle.EnemyAppearRandom, battle.BoxRandom, battle.MonsterRandom }.Select(random => random.Next()));

        battle.StepCollection.Add(Guid.NewGuid(), default, 1, 1, 1, 1, 2);
        battle.SendBattleFinish(new C2M_BattleFinish());
        var report = Assert.IsType<C2M_BattleFinish>(client.Network.Sent.Single());
        Assert.Equal((3, 3, 5, 6), (report.m_Dropseed, report.m_Appearseed, report.m_Boxseed, report.m_MonsterSeed));
        // A second log with the same StepSeed, 1, reads the reported steps back and must arrive at
        // the reported checksum.
        var log = new BattleStepCollection(1);
        log.FromTransmissionData(report.StepData);
        Assert.Equal(log.CheckSum, report.StepCheck);
        Assert.Empty(battle.DungeonDatas);
    }

    [Fact]
    public void TheEndOfABattleFindsEverythingUpToDate()
    {
        battle.SetSrtting(Start);
        var seen = (0, 0, 0, 0u);
        // Takes its picture inside the callback, since the point is what a listener finds at that
        // moment: level 9, one hero, one stage, and the stage id already back at 0.
        battle.OnBattleFinish.Add(_ => seen = (
            client.Get<Character>().Level, client.Get<HeroManager>().GetAll().Count(), client.Get<MapManager>().GetAll().Count(), battle.StageID));
        client.Receive(new M2C_BattleFinish
        {
            UpdateCharacterData = new CharacterData { Level = 9 }, UpdateStageData = new StageData { StageId = 7 }, UpdateHeros = [new HeroData()],
        });
        Assert.Equal((9, 1, 1, 0u), seen);
        // A finish message without any data must be accepted as well.
        client.Receive(new M2C_BattleFinish());
        Assert.Null(battle.PVPShowItems);
    }

    [Fact]
    public void WhatFollowsABattleRunsOnce()
    {
        battle.RunAfterToTargetWnd = () => { };
        // Reading the property hands the action out and clears it, so the second read finds null.
        // Keep the result if it is needed twice.
        Assert.NotNull(battle.RunAfterToTargetWnd);
        Assert.Null(battle.RunAfterToTargetWnd);
    }
}
