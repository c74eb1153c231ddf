/*
 * Sets eight copies of one enemy on the battle map, each in another pose. Fill adds a unit, starts
 * a routine that poses it half a second later, and at the end turns and aims the camera. Layout
 * names the battle scene because the sample isn't named after it.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>The golem in each of its states, after TURNS quarter turns. The last has acted.</summary>
internal sealed class SolidFigureSample : ISample
{
    string ISample.Layout => "Scenes/VyrBattle";

    private const uint Golem = 30109120;

    /// <summary>
    /// The place in this list also decides the unit's cell and its facing.
    /// </summary>
    private static readonly Action<BattleUnit>[] Poses =
    [
        unit => unit.SetWait(), unit => unit.SetMove(), unit => unit.SetCharge(), unit => unit.SetAtk(),
        unit => unit.SetHurt(), unit => unit.SetJump(), unit => unit.SetVectory(), Spend,
    ];

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var sample = new SampleBattle(400101);
        var battle = sample.Battle;
        for (var i = 0; i < Poses.Length; i++)
        {
            // Four units stand on each of two diagonals: 0 to 3 go from (2, 6) to (5, 3), and 4 to
            // 7 from (4, 8) to (7, 5).
            battle.AddEventEnemy(new BattleEventPos { vPos = new GridPos(2 + i % 4 + i / 4 * 2, 6 - i % 4 + i / 4 * 2), aDefaultMD = (MoveDirect)(i % 4) }, Golem);
            // The last unit in the list is the one just added.
            battle.StartRoutine(Pose(battle.AllUnitList[^1], Poses[i]));
        }

        for (var turn = VyrBattleSample.Read("TURNS", 0); turn > 0; turn--)
            battle.CamereRotation(bLeft: false);
        battle.CameraToFocusCell(new GridPos(4, 5), 5);
    }

    /// <summary>
    /// Runs in a routine that has waited already and starts a second wait, so the check for no
    /// action comes about a second after the start.
    /// </summary>
    private static void Spend(BattleUnit unit)
    {
        unit.SetCharge();
        unit.SetRAP(0);
        unit.StartRoutine(Pose(unit, spent => spent.CheckNoActionState(bNoGray: false)));
    }

    private static System.Collections.IEnumerator Pose(BattleUnit unit, Action<BattleUnit> pose)
    {
        yield return Wait.Seconds(0.5f);
        pose(unit);
    }
}
