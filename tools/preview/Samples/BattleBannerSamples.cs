/*
 * Puts fixed numbers and texts straight into the components of the battle's banners, without
 * starting a game first.
 */
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

internal class PlayerTurnSample : ISample
{
    public void Fill(SceneObject window) => window.Get<TurnAnim>()!.SetNum(12);
}

/// <summary>
/// Filled just like the player's banner; the class exists for its name, which leads to another
/// layout.
/// </summary>
internal sealed class EnemyTurnSample : PlayerTurnSample;

internal sealed class ComboHitSample : ISample
{
    public void Fill(SceneObject window)
    {
        window.LocalPosition = new(440, -120, 0);
        window.Get<CanvasGroup>()!.Alpha = 1;
        window.Get<ComboHitAnim>()!.SetNum(12);
    }
}

internal sealed class VictoryConditionsSample : ISample
{
    public void Fill(SceneObject window) =>
        window.Get<VictoryConditions>()!.SetData("To win", ["Defeat the Moss Golem", "Reach the old lighthouse within 12 rounds"]);
}
