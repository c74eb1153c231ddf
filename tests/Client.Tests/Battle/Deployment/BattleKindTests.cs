/*
 * Checks how the kind of battle and the stage's row narrow the choice of party members. Each test
 * prepares its limits first, in the start message, the guild record, the stored preferences or the
 * stage row, because they have to be there when the battle is entered. It then picks a party and
 * compares the cells, the slots and the recorded steps.
 */
using Assets.Modules.Battle;
using Assets.Modules.Guilds;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Battle.Deployment;

/// <summary>Who may come along, by the stage and the kind of battle.</summary>
public sealed class BattleKindTests : DeploymentTest
{
    [Fact]
    public void WoundsFromTheDungeonCountOnceHoweverOftenAMemberIsPlaced()
    {
        // Losses are percentages. Hero2 has lost all and is missing from the list; Hero1 comes
        // with 30 percent gone and 20 Aoyi power on top.
        EnterWith(new M2C_BattleStart
        {
            uStageID = 600101,
            battleType = BattleType.Dungeon,
            DungeonDatas = [new DungeonData { UnitId = IdOf(Hero1), HpLost = 30, Aoyi = 20 }, new DungeonData { UnitId = IdOf(Hero2), HpLost = 100 }],
        });
        Assert.Equal([Hero1, Hero3, Hero4, Hero5], Wnd.SortHeros.Select(hero => hero.uHeroID));
        Assert.Empty(Wnd.EditMonsterObjs);
        Assert.False(Player.Sees<BattleWnd>("ChangeBtn"));

        // Hero1 is set down again and again here. With 1000 HP he must end at 700, not at the 400
        // or 490 that a second deduction would leave.
        PickForMe();
        PickForMe();
        Carry(Figure(Hero1), Birth(4));

        var (wounded, whole) = (Unit(Hero1).m_BHero!, Unit(Hero3).m_BHero!);
        Assert.Equal(Birth(4).m_Pos, Unit(Hero1).m_Pos);
        // Nobody is left for the other two places.
        Player.Press<BattleWnd>("LaunchBtn");
        Assert.Equal(4, Get<BattleManager>().StepCollection.Count);
        Assert.Equal((wounded.TotalHPMax - wounded.TotalHPMax * 3 / 10, wounded.TotalAoyiPower + 20, whole.TotalHPMax), (wounded.m_HP, wounded.m_AoyiPower, whole.m_HP));
    }

    [Fact]
    public void AGuildWarTakesNobodyTwice()
    {
        var spent = Get<MonsterManager>().GetAll().Single(monster => monster.SettingId == Monster1);
        // Members already used are listed by id, and the list is understood with or without a
        // slash at its end.
        var self = new GuildMemberData { CharacterId = Character.Id, memberType = MemberType.Leader, WarLaunchedHero = $"{IdOf(Hero1)}/", WarLaunchedMonster = $"{spent.Id}" };
        Get<GuildManager>().UpdateGuild([new GuildData { GID = Guid.NewGuid(), GuildMembers = [self] }]);
        // Hero1 is remembered for the first cell but is spent, so Hero3 moves up into it.
        Preferences.Set("Main_p", $"{IdOf(Hero1)}%{IdOf(Hero3)}");
        EnterWith(new M2C_BattleStart { uStageID = FirstStage, battleType = BattleType.GuildWar });
        Assert.Equal([Hero3, 0, 0, 0, 0, 0], Placed);
        // The strongest hero would lead the list, but being spent he comes after the other four.
        Assert.Equal((Hero1, true), (Wnd.EditHeroObjs[4].HeroId, Wnd.EditHeroObjs[4].IsCannotLaunch));

        // Neither a drag nor a press may bring him in: the cell stays empty and nobody is chosen.
        Carry(Slot(Hero1), Birth(1));
        Player.Press(Slot(Hero1));
        Assert.Equal((0u, null), (Placed[1], Wnd.m_OnSelectEditPartyObj));
        PickForMe();
        Assert.Equal([Hero2, Hero3, Hero4, Hero5, Monster2, Monster3], Placed);
    }

    [Fact]
    public void AStageForbidsAHeroEvenFromMemoryAndLendsAHelper()
    {
        var stage = Settings.Stages.Find(FirstStage)!;
        var helper = Settings.Enemys.First().Id;
        (stage.Lock_Hero, stage.helping_hero) = ($"{Hero1}", [1, helper]);
        stage.OnLoadFinished();
        Preferences.Set("Main_p", $"{IdOf(Hero1)}");
        Enter();
        Assert.Empty(Board.PlayerBirthUnits);

        Player.Press(Slot(Hero1));
        Assert.Equal($"{Slot(Hero1).Hero!.pName} sits this one out.", Player.Read<SimpleTipObj>("Val"));
        PickForMe();
        // The helper takes one of the two places for monsters, which leaves room for Monster1
        // only.
        Assert.Equal([Hero2, Hero3, Hero4, Hero5, helper, Monster1], Placed);
        Assert.True(Wnd.EditMonsterObjs[0] is { m_IsHelping: true, IsLaunch: true });

        Player.Press<BattleWnd>("LaunchBtn");
        // The helper is not remembered with the party; only the player's own monster is stored.
        Assert.Equal($"{Unit(Monster1).m_BHero!.Id}", Preferences.GetText("Main_m"));
    }

    /// <summary>
    /// Throws unless the player owns exactly one hero of this kind.
    /// </summary>
    private static Guid IdOf(uint heroId) => Get<HeroManager>().GetAll().Single(hero => hero.SettingId == heroId).Id;
}
