/*
 * Plays through the party screen of the arena, once for a defence that is edited, stored and
 * opened again, and once for attackers restored from a saved record. Placing and dragging come
 * from the base class; Order and Turn read the strip that shows who acts when. The steps of a test
 * build on each other, since each drag starts from the order that the one before has left.
 */
using Assets.Modules.Battle;
using Assets.Modules.Pvp;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Battle.Deployment;

public sealed class ArenaPartyTests : DeploymentTest
{
    /// <summary>
    /// Each entry is the turn and the last digit of the monster's id, so "1:1 2:3" means that
    /// Monster1 acts first and Monster3 second. Every slot found must be filled.
    /// </summary>
    private static string Order => string.Join(' ', Player.All<EditActionObj>().OrderBy(slot => slot.ActionOrder).Select(slot => $"{slot.ActionOrder}:{slot.Hero!.uHeroID % 10}"));

    [Fact]
    public void TheDefenceIsStoredInItsOrderAndTheWayBackChangesNothing()
    {
        // Collects each reply to a save. The count at the end shows that one save was made in all,
        // despite the double press on the button and the later visit.
        var answers = new List<M2C_EditMonsterPvpParty>();
        Get<PvpManager>().RecvEditMonsterPvpParty.Add(answers.Add);
        Get<PlayerSetting>().DetailSetting!.AutoBattle = true;
        EditDefence(new MonsterPvpPlayerData());
        Player.Press<BattleWnd>("HideEditActionBtn");
        Assert.Equal("Choose your monsters", Player.Read<BattleWnd>("EditPartyInfoTittle"));
        Assert.False(Player.Sees<BattleWnd>("HeroCountArea"));

        PickForMe();
        // A figure dropped on the list leaves the board, whichever slot it lands on. Monster3 then
        // moves up from turn 3 to turn 2.
        Carry(Figure(Monster2), Slot(Monster4));
        Assert.Equal("1:1 2:3", Order);
        PickForMe();
        Assert.Equal("1:1 2:2 3:3", Order);
        // Monster4 takes over both the cell and the turn of Monster2, who stood there.
        Carry(Slot(Monster4), Birth(1));
        Assert.Equal("1:1 2:4 3:3", Order);
        // Pressing two turns one after the other swaps them, giving 1:3 2:4 3:1. Dragging turn 1
        // onto turn 2 then swaps those, giving 1:4 2:3 3:1.
        Player.Press(Turn(1));
        Player.Press(Turn(3));
        Carry(Turn(1), Turn(2));
        Assert.Equal("1:4 2:3 3:1", Order);
        var placed = Placed;

        Player.PressTwice<BattleWnd>("LaunchBtn");
        AwaitHub();
        Player.WaitFor(() => answers.Count > 0);
        EditDefence(answers[0].UpdatePvpPlayerData!);
        Player.Press<BattleWnd>("HideEditActionBtn");
        Assert.Equal(placed, Placed);
        Assert.Equal("1:4 2:3 3:1", Order);

        // This swap makes the order differ from the stored one, so leaving asks first. After the
        // cancel the same swap restores the stored order, and leaving then needs no answer.
        Carry(Turn(1), Turn(2));
        Player.Press<BattleWnd>("HideEditBackBtn");
        Assert.Equal("Leave without saving your defence?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("CancelClickBtn");
        Carry(Turn(1), Turn(2));
        Player.Press<BattleWnd>("HideEditBackBtn");
        AwaitHub();
        // Gives a needless second save time to be answered before the replies are counted.
        Player.Pass(2);
        Assert.Single(answers);
    }

    [Fact]
    public void TheAttackersComeBackAsTheyWereSavedAndActInThatOrder()
    {
        var monsters = Get<Assets.Modules.Monsters.MonsterManager>().GetAll().OrderBy(monster => monster.SettingId).ToList();
        // Every entry carries the data of the first monster, so only the id can tell who is meant.
        MonsterPvpPartyData Saved(Guid id, PartyType type, int x, int y, uint order) => new(Character.Id, id, (byte)type, x, y, order, monsters[0]);
        // The entry at (2, 4) has an id that the player doesn't own and is dropped. The saved
        // turns 3 and 1 of the others close up to 2 and 1, while their cells stay as saved.
        EnterWith(new M2C_BattleStart
        {
            uStageID = PvpDefine.MonsterPvpStageId,
            battleType = BattleType.MonsterPvp,
            AtkerMonsterPvpPlayer = new MonsterPvpPlayerData
            {
                PartyDatas = [Saved(monsters[0].Id, PartyType.Atk, 2, 5, 3), Saved(Guid.NewGuid(), PartyType.Atk, 2, 4, 2), Saved(monsters[1].Id, PartyType.Atk, 2, 6, 1)],
            },
            DeferMonsterPvpPlayer = new MonsterPvpPlayerData { PartyDatas = [Saved(Guid.NewGuid(), PartyType.Def, 9, 5, 1)] },
        });
        Assert.Equal([Monster1, 0, Monster2, 0, 0, 0], Placed);
        Player.Press<BattleWnd>("HideEditActionBtn");
        Assert.Equal("1:2 2:1", Order);

        // A third could come along.
        Player.Press<BattleWnd>("LaunchBtn");
        Player.Press<AlertYesNo>("OKClickBtn");

        Assert.Equal((2u, 1u), (Unit(Monster1).ActionOrder, Unit(Monster2).ActionOrder));
        Assert.Equal([(2, 5, 2u), (2, 6, 1u)], Wnd.m_PvpPartyDatas.Select(entry => (entry.PosX, entry.PosY, entry.ActionOrder)));
        Assert.Equal([BattleCommand.PlaceMonster, BattleCommand.PlaceMonster], Get<BattleManager>().StepCollection.Select(step => step.Command));
    }

    private static EditActionObj Turn(uint order) => Player.Await<EditActionObj>(slot => slot.ActionOrder == order);

    /// <summary>
    /// The record is handed over before the scene is loaded, and the method returns only when the
    /// window is ready and has come to rest, so a caller may drag at once.
    /// </summary>
    private static void EditDefence(MonsterPvpPlayerData record)
    {
        var map = Settings.Stages.Find(PvpDefine.MonsterPvpStageId)!.BattleInfo;
        Get<BattleManager>().SetEditMonsterPvpPartyData(record, PvpDefine.MonsterPvpStageId);
        Routine.StartFree(Get<LoadingCanvas>().LoadScene($"Bundles/BattleMap/map{map}/map{map}"));
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Settle();
    }
}
