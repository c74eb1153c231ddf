/*
 * Sets up a player's record, fights or starts a battle on a sample stage, and compares the
 * practice server's answer with the rows and with what the client then holds. ComeBackAsVeteran
 * prepares a strong party, and each test changes that record through its callback where it needs
 * to. Most battles are then played out by the automatic mode inside Finish. Where a certain deed
 * matters, Fell and Act bring about its outcome directly and let the window go on from the end of
 * a skill. Hand takes over where real taps are needed.
 */
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using Assets.Modules.Monsters;
using Assets.Modules.Quests;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.QuestsGameCore;
using GameCore.Tests.Sample;
using PracticeServer.Players;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

/// <summary>What the practice server grants and refuses around a battle, with the sample's own rows and the real window.</summary>
public sealed class StageRuleFlowTests : BattleFlowTest
{
    private const uint Rowan = 10001, Slime = 30001;

    private static GameSettingContext Rows => SampleData.Settings;

    /// <summary>
    /// Without the row this is 0, and Herd would then throw for one monster less, as Range takes no
    /// negative count.
    /// </summary>
    private static int MonsterLimit => Rows.TryGetSysVal(SysValSetting.ID.MaxMonsterCount, out int limit) ? limit : 0;

    /// <summary>
    /// First throws if Rowan is not in the party. The list must also hold the fallen, since Act
    /// looks for the leader again after its HP has reached 0.
    /// </summary>
    private static BattleUnit Leader => Board.GetPlayerBattleUnitList.First(unit => unit.HeroId == Rowan);

    [Theory]
    [InlineData(7001u, "followers first", true)]
    [InlineData(7001u, "leader first", false)]
    [InlineData(7002u, "leader first", true)]
    [InlineData(7003u, "", true)]
    [InlineData(7003u, "badly hurt", false)]
    [InlineData(7004u, "three at once", true)]
    [InlineData(7005u, "", true)]
    [InlineData(7005u, "fallen", false)]
    [InlineData(7006u, "both lamps", true)]
    public void AChallengeIsPaidIfItIsMet(uint quest, string deed, bool isMet)
    {
        ComeBackAsVeteran();
        Enter(Rows.BattleEvents.First(row => row.CompleteQuest == quest).StageID);
        Launch();
        var enemies = Board.GetEnemyBattleUnitList;

        var answer = Finish(() =>
        {
            // A deed without a case here changes nothing, and the automatic battle alone decides.
            switch (deed)
            {
                case "followers first" or "leader first":
                    // For "leader first" the comparison picks the bosses, and for "followers
                    // first" all the others.
                    Fell(enemies.Where(unit => unit.m_BHero!.IsBoss == (deed == "leader first")));
                    break;
                case "three at once":
                    // The three fall within one Act, so they count as the outcome of a single
                    // action.
                    Fell(enemies.Take(3));
                    break;
                case "badly hurt" or "fallen":
                    // With 300 HP, "badly hurt" takes 200 and leaves 100, while "fallen" takes all
                    // 300.
                    Act(() => Leader.UpdateHPImmediately(-Leader.m_BHero!.m_HP + (deed == "fallen" ? 0 : Leader.m_BHero.m_HP / 3), 1));
                    break;
                case "both lamps":
                    // Each lamp needs its own Act, because the place is looked at when an action
                    // ends. Two moves in one Act would show only the second place.
                    Act(() => Leader.SetPos(2, 2, true));
                    Act(() => Leader.SetPos(7, 7, true));
                    break;
            }
            // The deed may have ended the battle already, and then there is no board left to
            // command.
            if (BattleWnd.Instance != null && Board.ctrlState != BattleBase.CtrlState.BattleEnd)
                Wnd.onClickAutoBtn();
        });

        var challenge = answer.NewFinishBattleEventQuest.Single(met => met.QuestID == quest);
        // The server's answer and the client's own quest must agree. A quest that the client
        // doesn't hold gives null, which counts as not finished.
        Assert.Equal((isMet, isMet), (challenge.NewClear, Get<QuestManager>().GetQuestData(quest)?.Step == QuestData.Status.FINISH));
    }

    [Fact]
    public void WhoFightsAlongEarnsItsBonuses()
    {
        const uint Festival = 800101, Lantern = 191, GeneThatWaitsForRowan = 101;
        var necklace = Rows.HeroEquips.Find(132)!;
        var wearer = Guid.NewGuid();
        ComeBackAsVeteran(record =>
        {
            var id = record.Character.Id;
            // Takes a hero who can wear the necklace but is not Rowan, so that the two bonuses
            // fall to different heroes.
            var kind = Rows.Heros.First(hero => hero.GetCombine(necklace.EquipClass, Rows)!.EquipType == necklace.EquipType && hero.Id != Rowan).Id;
            record.Heros = [record.Heros.Single(hero => hero.SettingId == Rowan), new HeroData(wearer, id, kind, 3) { Level = 40 }];
            record.HeroEquips = [new() { Id = Guid.NewGuid(), CharacterId = id, HeroId = wearer, EquipId = necklace.Id, EquipClass = (byte)necklace.EquipClass, IsEquiped = true }];
            record.Monsters = [new MonsterData(Guid.NewGuid(), id, Slime) { Level = 40, Star = 1, Gene = GeneThatWaitsForRowan }];
            record.MonsterLogs = [new MonsterLogData(id, Slime, 40, MonsterLogData.Status.NOT_FINISH)];
        });
        Enter(Festival);
        // The monster is put on the last player cell by hand, and before Launch, so that it takes
        // part from the start.
        Board.SetPlayerUnit(Board.m_PlayerCells.Last(), new BHero(Board.m_Settings, Get<MonsterManager>().GetAll().Single(), false));
        Launch();

        var answer = Finish(Wnd.onClickAutoBtn);

        // The stage drops 8 or 12 lanterns, and Rowan finds one more.
        Assert.Contains(answer.GetItemDatas[0].GetItems, item => item is { ItemId: Lantern, Count: 9 or 13 });
        // The necklace adds a tenth: where the others earn 50, its wearer earns 55. Rowan must not
        // appear in this list.
        Assert.Equal([(wearer, answer.GetHeroExp * 11 / 10)], answer.GetIndependentExp.Select(gain => (gain.Id, gain.Exp)));
        Assert.Equal(answer.GetIndependentExp[0].Exp, (int)answer.UpdateHeros.Single(hero => hero.Id == wearer).Exp);
        Assert.True(Get<MonsterLogManager>().TryGet(Slime, out var log));
        // Of the first three counters just the third has risen, by this one battle.
        Assert.Equal([0, 0, 1], log.FinCounts.Take(3));
    }

    [Fact]
    public void ThievesDropWhatTheQuestAsksFor()
    {
        const uint Quest = 1003, Mushroom = 302;
        // The quest is under way with nothing gathered yet, so the whole number has to come from
        // this battle.
        ComeBackAsVeteran(record => record.Quests = [new QuestData(record.Character.Id, Quest, QuestData.Status.RECEIVE, default, 0)]);
        Enter(Rows.Quests.Find(Quest)!.QuestStage);
        Launch();

        var answer = Finish(() => Defeat(Board.GetEnemyBattleUnitList));

        Assert.Contains(answer.GetItemDatas[0].GetItems, item => item.ItemId == Mushroom && item.Count >= Rows.Quests.Find(Quest)!.FinishNum);
    }

    [Theory]
    [InlineData(100106u)]
    [InlineData(100205u)]
    public void ALentHeroFightsAlongToAPaidVictory(uint stage)
    {
        // Keeps the first two of the four veterans, 10001 and 10002, so that the lent hero is not
        // one of the player's own.
        ComeBackAsVeteran(record => record.Heros = record.Heros[..2]);
        Enter(stage);
        Wnd.onClickAutoSetPartyBtn();
        Player.Pass(1);
        Launch();

        Assert.Contains(Board.GetPlayerBattleUnitList, unit => unit.HeroId == Wnd.m_StageSetting.helping_hero[0] && unit.m_BHero!.bIsCanControl);
        Finish(Wnd.onClickAutoBtn);
    }

    [Fact]
    public void WhoJoinsTheEnemyIsAnnounced()
    {
        ComeBackAsVeteran();
        Enter(100106);
        Launch();
        var place = Wnd.m_AllBattleEventList.First(place => place.IsReinforcement());
        // Marks the event as ready by hand, so that the test needn't fight until its own condition
        // is met.
        place.isReadyToTrigger = true;
        Wnd.WaitPlayBattleEvent();
        Player.WaitFor(() => Player.Sees<BattleWnd>("SkillTipVal"));
        Assert.Equal($"{Rows.Enemys.Find(place.GetParamHeroID())!.Name} joins your enemies!", Player.Read<BattleWnd>("SkillTipVal"));
    }

    [Fact]
    public void SirPinchShutsHisShellAfterTheFirstBlowAndNotBefore()
    {
        const uint Pinch = 30010041, Shell = 21;
        ComeBackAsVeteran();
        Enter(100103);
        Launch();
        var pinch = Board.GetEnemyBattleUnitList.Single(unit => unit.HeroId == Pinch);
        // Bring chooses the chosen unit anew at its end, so the leader has to be the chosen one
        // before it is called.
        Hand.Choose(Leader);
        Hand.Bring(pinch, Leader, 3);
        Hand.Tap(pinch);
        Player.Press<BattleWnd>("BottomTipAlertOK");
        Player.Await<TimeLineEditor>();
        // The timeline shows that the blow is being played. The shell must still be open now, and
        // shut once the player is asked again.
        Assert.False(IsShut());
        Hand.AwaitHand();
        Assert.True(IsShut());

        // Reads the buffs afresh at each call, so the same question can be put before and after
        // the blow.
        bool IsShut() => pinch.m_BHero!.GetAliveBuffS().Any(buff => buff.XID == Shell);
    }

    [Fact]
    public void WhoHasNobodyLeftToCommandMayWatchOrLeave()
    {
        ComeBackAsVeteran();
        Enter(100205);
        Launch();
        foreach (var hero in Board.AllPlayerControlUnit)
            hero.UpdateHPImmediately(-hero.m_BHero!.m_HP, 1);
        // The battle must not be lost yet: an ally whom the player can't command still stands.
        Assert.Contains(Board.GetPlayerBattleUnitList, unit => unit.IsAlive);
        // The HP were changed outside any action, so the window has to pass through the end of one
        // to notice that nobody is left to command.
        Wnd.ChangeState(BattleBase.CtrlState.SkillTimeLineEnd);

        Assert.EndsWith(Rows.GetString(5089), Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        // Once is enough, but who has seen enough may say so in any turn.
        Player.AwaitGone<AlertYesNo>();
        Player.Press<BattleWnd>("WatcherLeaveBtn");
        Assert.EndsWith(Rows.GetString(5089), Player.Read<AlertYesNo>("Message"));
        // In this question OK goes on watching, and Cancel is the answer that leads back to the
        // hub.
        Player.Press<AlertYesNo>("CancelClickBtn");
        AwaitHub();
    }

    [Fact]
    public void AllThatAreCaughtAreKeptBeyondTheMonsterLimit()
    {
        // One below the limit is the largest herd with which a battle may still start, as a full
        // one is refused.
        ComeBackAsVeteran(record => Herd(record, MonsterLimit - 1));
        Enter(100207);
        Launch();
        var enemies = Board.GetEnemyBattleUnitList;

        var answer = Finish(Wnd.onClickAutoBtn);

        Assert.Equal(enemies.Count(unit => unit.Captured), answer.GetNewMonsters.Length);
        // With a limit of 100 and 3 caught, 99 + 3 = 102 are kept.
        Assert.Equal(MonsterLimit - 1 + answer.GetNewMonsters.Length, Get<MonsterManager>().GetAll().Count());
    }

    [Theory]
    [InlineData("the ambush is still to come", 100204u, 3103u)]
    [InlineData("no room for monsters", FirstStage, 3105u)]
    public void AStartIsRefusedWithItsReason(string why, uint stage, uint message)
    {
        // The callback runs after the veteran's own values are set, so the 0 here replaces the
        // highest event point.
        ComeBackAsVeteran(record =>
        {
            if (why == "no room for monsters")
                Herd(record, MonsterLimit);
            else
                record.Character.EventPointFlag = 0;
        });
        // Begins as Success, so that a reply that never comes fails the last check.
        var result = BattleStartResult.Success;
        new Vyr.Engine.SceneObject("Listener").Add<Engine.Tests.Probe>().Listen(Get<BattleManager>().OnBattleStart, reply => result = reply.Result);

        Get<MapManager>().SendBattleStart(stage, BattleType.Normal);

        Assert.Equal(Rows.GetString(message), Player.ReadMessage());
        Assert.Equal(stage == FirstStage ? BattleStartResult.MonsterCountMax : BattleStartResult.StageAreaNotOpen, result);
    }

    /// <summary>
    /// Replaces the record's monsters instead of adding to them, so the count is exact.
    /// </summary>
    private static void Herd(PlayerRecord record, int count) =>
        record.Monsters = [.. Enumerable.Range(0, count).Select(_ => new MonsterData(Guid.NewGuid(), record.Character.Id, Slime) { Level = 1, Star = 1, Gene = 101 })];

    private static void Fell(IEnumerable<BattleUnit> units) => Act(() =>
    {
        foreach (var unit in units)
        {
            // HP and KilledGuid are both set before Act ends the action, so what follows finds the
            // enemy fallen and the leader named as the one who felled it.
            unit.UpdateHPImmediately(-unit.m_BHero!.m_HP, Board.m_nRound);
            unit.KilledGuid = Leader.m_UniqueId;
        }
    });

    /// <summary>Ends an action of the leader with that outcome, and waits for what follows from it.</summary>
    private static void Act(Action outcome)
    {
        outcome();
        Board.m_NowFocusUnit = Leader;
        // Enters the state that follows a played skill, from which the window works out deaths,
        // events and the end of the battle.
        Wnd.ChangeState(BattleBase.CtrlState.SkillTimeLineEnd);
        // Instance is asked first, because Board is reached through the window, which may have
        // closed with the battle. Otherwise the state must be one of the three and the animations
        // at rest.
        Play(() => BattleWnd.Instance == null || (Board.ctrlState is BattleBase.CtrlState.None or BattleBase.CtrlState.ViewMove or BattleBase.CtrlState.BattleEnd && !Wnd.m_bIsAniming));
    }

    /// <summary>The story is over, and nothing in it can harm the party.</summary>
    private void ComeBackAsVeteran(Action<PlayerRecord>? change = null) => ComeBackWith(record =>
    {
        var character = record.Character;
        (character.Level, character.MainTalkFlag, character.EventPointFlag) = (60, Rows.MainFlag.Max(flag => flag.Id), Rows.EventPoints.Max(point => point.Id));
        // Counts all main stages as cleared with the best rate, so that stages which need earlier
        // ones are open.
        record.Stages = [.. Rows.Stages.Where(stage => stage.StageType == StageType.Main_Simple)
            .Select(stage => new StageData { CharacterId = character.Id, StageId = stage.Id, Rate = (byte)BattleRate.S, ClearCnt = 1 })];
        // The four kinds are 10001 to 10004, with Rowan first.
        record.Heros = [.. Enumerable.Range((int)Rowan, 4).Select(kind => new HeroData(Guid.NewGuid(), character.Id, (uint)kind, 3) { Level = 60 })];
        // Comes last, so that a test can overrule anything set above.
        change?.Invoke(record);
    });
}
