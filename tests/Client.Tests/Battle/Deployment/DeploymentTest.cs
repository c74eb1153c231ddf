/*
 * Gives the party tests a known set of members and the hand movements to place them. The
 * constructor swaps the player's record before a battle is entered; the static helpers then find
 * slots, cells and figures by id and act on the open battle window. They need that window to be
 * ready, which EnterWith waits for.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Client.Tests.Battle.Window;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace Client.Tests.Battle.Deployment;

/// <summary>A player with five heroes and four monsters. In both kinds the lower ids are the stronger.</summary>
public abstract class DeploymentTest : BattleFlowTest
{
    protected const uint Hero1 = 10001, Hero2 = 10002, Hero3 = 10003, Hero4 = 10004, Hero5 = 10005;
    protected const uint Monster1 = 30001, Monster2 = 30002, Monster3 = 30003, Monster4 = 30004;

    protected DeploymentTest() => ComeBackWith(record =>
    {
        var owner = record.Character.Id;
        // Levels run 50, 38, 26, 14, 2 for heroes and 46, 31, 16, 1 for monsters, which gives each
        // kind a clear ranking.
        record.Heros = [.. Enumerable.Range(0, 5).Select(i => new HeroData(Guid.NewGuid(), owner, Hero1 + (uint)i, 3) { Level = 50 - 12 * i })];
        record.Monsters = [.. Enumerable.Range(0, 4).Select(i => new MonsterData(Guid.NewGuid(), owner, Monster1 + (uint)i) { Level = 46 - 15 * i, Star = 1, Gene = 101 })];
        (record.HeroEquips, record.Badges) = ([], []);
    });

    /// <summary>Who stands on each birth cell; 0 for nobody.</summary>
    protected static uint[] Placed => [.. Board.m_PlayerBirthPartys.Values.Select(unit => unit?.HeroId ?? 0)];

    protected static BattleCell Birth(int index) => Board.m_PlayerCells.ElementAt(index);

    /// <summary>
    /// Looks through both lists, shown or hidden, and throws if the id is in no slot or in several.
    /// </summary>
    protected static EditPartyObj Slot(uint id) => Wnd.EditHeroObjs.Concat(Wnd.EditMonsterObjs).Single(slot => slot.HeroId == id);

    /// <summary>
    /// Works only for a member who stands on the board; a slot in the list is not enough.
    /// </summary>
    protected static BattleUnit Unit(uint id) => Board.PlayerBirthUnits.Single(unit => unit.HeroId == id);

    protected static Spot Figure(uint id) => Unit(id).m_ClickBox!;

    /// <summary>Begins a battle that the practice server would ask more for.</summary>
    protected static void EnterWith(M2C_BattleStart start)
    {
        // The message goes straight to the manager, as if it had just been received.
        Get<BattleManager>().RecvBattleStart(start);
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
    }

    protected static void Settle() => Player.Pass(0.7f);

    /// <summary>
    /// The wait before lets earlier movement end, so that the drag starts where the figure rests;
    /// the wait after lets the drop take effect before anything is read.
    /// </summary>
    protected static void Carry(Spot from, Spot to)
    {
        Settle();
        Player.Drag(from, to, 0.6f);
        Settle();
    }

    protected static void PickForMe()
    {
        Settle();
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Settle();
    }
}
