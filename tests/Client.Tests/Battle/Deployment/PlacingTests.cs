/*
 * Plays through placing a party by hand, by the automatic pick and from memory, along with the
 * sorting, scrolling and camera that go with it. A test enters a battle, acts through presses and
 * drags, and reads the result from Placed, the slots and the title. Heroes and monsters share six
 * cells, at most four of them for heroes here. The tests are long chains in which each step starts
 * from the party that the last one left.
 */
using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Battle.Deployment;

public sealed class PlacingTests : DeploymentTest
{
    private static string Title => Player.Read<BattleWnd>("EditPartyInfoTittle");

    [Fact]
    public void MembersArePlacedMovedAndTakenOffByHand()
    {
        // No party is remembered yet, so the board starts empty and the launch is refused.
        Enter();
        Player.Press<BattleWnd>("LaunchBtn");
        Assert.Equal("Somebody has to fight!", Player.Read<SimpleTipObj>("Val"));

        Carry(Slot(Hero1), Birth(0));
        Player.Press(Slot(Hero2));
        Assert.Equal("Who stands where?", Title);
        // A look at the menu drops the choice, so that it can be made again.
        Player.Press<BattleWnd>("MenuButton");
        Player.Pass(0.5f);
        Player.Press<BattleSettingWnd>("ReturnBtn");
        Player.Press(Slot(Hero2));
        // The first press sets the chosen hero down; the second must neither remove nor move him.
        Player.PressTwice(Birth(4));
        Settle();
        Assert.Equal([Hero1, 0, 0, 0, Hero2, 0], Placed);
        Assert.Equal(("Choose your party", "2"), (Title, Player.Read<BattleWnd>("HeroCountArea/CountText")));

        // The cell is taken by Hero2, who has to stay on the board, since the next line carries
        // his figure on to cell 5.
        Carry(Figure(Hero1), Birth(4));
        Carry(Figure(Hero2), Birth(5));
        Assert.Equal([0, 0, 0, 0, Hero1, Hero2], Placed);
        Assert.Equal(Birth(5).Object.LocalPosition + BattleUnit.UnitOffset, Unit(Hero2).Object.LocalPosition);

        // A pull this short is no removal; the hero is still on the board after it.
        Player.Drag(Figure(Hero1), new Vector2(14, 14));
        Assert.Contains(Hero1, Placed);
        // Any slot of the list takes a figure off the board, even one that belongs to somebody
        // else.
        Carry(Figure(Hero2), Slot(Hero3));
        Assert.DoesNotContain(Hero2, Placed);
        Assert.Equal((true, false), (Slot(Hero1).IsLaunch, Slot(Hero2).IsLaunch));

        // Pressing a placed figure marks its slot but chooses nobody for placing. Only the second
        // press brings up the hint, which is still there two seconds later.
        Player.Press(Figure(Hero1));
        Assert.Equal((true, null), (Slot(Hero1).IsSelect, Wnd.m_OnSelectEditPartyObj));
        Assert.False(Player.Sees<SimpleTipObj>());
        Player.Press(Figure(Hero1));
        Assert.EndsWith("drag the figure off the board.", Player.Read<SimpleTipObj>("Val"));
        Player.Pass(2);
        Assert.True(Player.Sees<SimpleTipObj>());

        // A drag on an enemy moves the board, not the enemy.
        var enemy = Board.GetEnemyBattleUnitList[0];
        Player.Drag(enemy.m_ClickBox!, new Vector2(-60, -40));
        Assert.True(enemy is { m_BHero: not null, Object.Active: true });

        Player.Press<BattleWnd>("LaunchBtn");
        // Five cells are still empty, so the launch asks first and goes ahead on OK.
        Player.Press<AlertYesNo>("OKClickBtn");
        var step = Assert.Single(Get<BattleManager>().StepCollection);
        Assert.Equal((Unit(Hero1).m_BHero!.Id, BattleCommand.PlaceHero, Unit(Hero1).m_Pos), (step.TargetUid, step.Command, new GridPos(step.To.x, step.To.y)));
        Assert.Equal([Unit(Hero1)], Board.AllPlayerUnitList);
    }

    [Fact]
    public void AFullKindOnlyReplacesItsOwnAndThePartyComesBackInTheNextBattle()
    {
        Enter();
        PickForMe();
        Assert.Equal([Hero1, Hero2, Hero3, Hero4, Monster1, Monster2], Placed);
        Assert.Equal("Your party is complete", Title);
        Assert.True(Player.Sees<BattleWnd>("HeroCountArea/MaxAni"));

        // The four hero places are full, so Hero5 can't take a monster's cell. He stays chosen,
        // the heroes' cells light up as the ones he may take, and the press on cell 1 puts him in
        // for Hero2.
        Carry(Slot(Hero5), Birth(4));
        Assert.Equal([true, true, true, true, false, false], Board.m_PlayerCells.Select(cell => cell.IsEditPartyTip));
        Player.Press(Birth(1));
        // The second of two quick presses must not switch the list back: Monster4 can be dragged
        // and the heroes' slots are out of reach.
        Player.PressTwice<BattleWnd>("ChangeBtn");
        Carry(Slot(Monster4), Birth(5));
        Assert.False(Player.CanPress(Slot(Hero2)));
        uint[] party = [Hero1, Hero5, Hero3, Hero4, Monster1, Monster4];
        Assert.Equal(party, Placed);

        // A choice is left open on purpose. The launch must not leave units faded or deaf to the
        // pointer because of it, and the double press must record six steps, not twelve.
        Player.Press(Slot(Monster3));
        Player.PressTwice<BattleWnd>("LaunchBtn");
        Assert.Equal(6, Get<BattleManager>().StepCollection.Count);
        Assert.All(Board.AllUnitList, unit => Assert.Equal((1, true), (unit.UnitAlpha, unit.m_CanvasGroup.BlocksPointer)));

        EnterHub();
        Enter();
        Assert.Equal(party, Placed);

        // Ids are parted by %. The unreadable, unknown and empty entries are passed over and a
        // repeated id counts once, leaving Hero2 and Hero3. The monsters are remembered separately
        // and follow in the next free cells without a gap.
        Preferences.Set("Main_p", $"rubbish%{Guid.NewGuid()}%%{Slot(Hero2).Hero!.Id}%{Slot(Hero2).Hero!.Id}%{Slot(Hero3).Hero!.Id}");
        EnterHub();
        Enter();
        Assert.Equal([Hero2, Hero3, Monster1, Monster4, 0, 0], Placed);
        Player.Press<BattleWnd>("LaunchBtn");
        Assert.StartsWith("There is still room", Player.Read<AlertYesNo>("Message"));
    }

    [Fact]
    public void TheOptionsReadyAParty()
    {
        var options = Get<PlayerSetting>();
        // With these options set before entering, the party stands ready without a press on the
        // button.
        options.CommonSetting!.DetailSettingMode = true;
        options.DetailSetting!.AutoSetTeam = true;
        Enter();
        Assert.Equal([Hero1, Hero2, Hero3, Hero4, Monster1, Monster2], Placed);
    }

    [Fact]
    public void TheBoardCanNotBeLostAndTheEyeFindsTheParty()
    {
        Enter();
        // Together these pulls ask for 3000 by 1800, yet a cell must still lie under the point
        // where they began.
        for (var pull = 0; pull < 12; pull++)
            Player.Drag(Spot.At(0, 0), new Vector2(250, -150), 0.1f);
        Player.Press<BattleWnd>("CameraRightButton");
        Settle();
        Assert.NotNull(Pointer.HitAt(default)?.GetAbove<BattleCell>());

        Player.Press<BattleWnd>("CameraZoomButton");
        Settle();
        Assert.True(Board.IsInTheOpen(Board.m_PlayerCells));
    }

    [Fact]
    public void TheOrderOfTheListsSteersTheAutomaticPartyAndIsKept()
    {
        Enter();
        Settle();
        // Each press moves on to the next way of sorting, and the third ends at Power, which the
        // direction button below then turns round.
        foreach (var next in (string[])["Element", "Stars", "Power"])
        {
            Player.Press<BattleWnd>("SortBtn");
            Assert.Equal(next, Player.Read<BattleWnd>("SortBtn"));
        }
        Player.Press<BattleWnd>("PowerUpDownBtn");
        // With the direction reversed the weakest comes first, but the empty slots stay at the
        // end.
        Assert.Equal([Hero5, Hero4, Hero3, Hero2, Hero1, 0, 0, 0], Wnd.EditHeroObjs.Select(slot => slot.HeroId));

        var element = Slot(Hero5).Hero!.Element;
        Player.Press(Slot(Hero1));
        Player.Press(Player.Await<ElementFilterBtn>(button => button.Element == element));
        // Changing the filter drops the choice made just before it.
        Assert.Null(Wnd.m_OnSelectEditPartyObj);
        Assert.Equal([Hero5], Wnd.SortHeros.Select(hero => hero.uHeroID));
        PickForMe();
        // Hero5 alone passes the filter and goes first. The remaining places are filled strongest
        // first, although the list itself runs upwards.
        Assert.Equal([Hero5, Hero1, Hero2, Hero3], Placed[..4]);
        var kept = Get<PlayerSetting>().CommonSetting!;
        Assert.Equal((1, 0, element), (kept.EditPartyHeroSortType, kept.EditPartyHeroSortUp, (HeroElement)kept.EditPartyElementFilter));
    }

    [Theory]
    [InlineData(-200, 10)]
    [InlineData(-45, 35)]
    public void APullWithinTheListScrollsItAndChoosesNobody(int right, int up)
    {
        // A hero of every kind and a narrow screen make the list longer than its view, so that it
        // can scroll at all. The second case, 45 across and 35 up, is still more sideways than
        // upward and has to scroll too.
        ComeBackWith(record => record.Heros = [.. Settings.Heros.Select(row => new HeroData(Guid.NewGuid(), record.Character.Id, row.Id, 3) { Level = 1 })]);
        Screen.Resize(960, 720);
        Enter();
        Settle();
        var list = Wnd.EditHeroObjs[0].Object.GetAbove<ScrollView>()!;

        Player.Drag(Wnd.EditHeroObjs[5], new Vector2(right, up), 0.1f);
        Settle();

        Assert.True(list.Offset.X > 0);
        Assert.Null(Wnd.m_OnSelectEditPartyObj);
    }

    [Fact]
    public void ASidewaysPullCarriesNobodyEvenWhereNothingScrolls()
    {
        Enter();
        Settle();
        // With five heroes there is nothing to scroll, and the pull goes twice as far across as
        // up, so it still doesn't count as carrying.
        Player.Drag(Slot(Hero1), new Vector2(300, 150), 0.6f);
        Settle();
        Assert.Null(Wnd.m_OnSelectEditPartyObj);
        Assert.Empty(Board.PlayerBirthUnits);

        Carry(Slot(Hero1), Birth(0));
        // Unlike a second press on a figure, a second press on the slot of a placed hero brings up
        // no hint.
        Player.Press(Slot(Hero1));
        Assert.True(Slot(Hero1).IsSelect);
        // Chosen already, it has nothing more to say.
        Player.Press(Slot(Hero1));
        Assert.False(Player.Sees<SimpleTipObj>());
    }
}
