using GameCore;
using Norv.Utilities;

namespace Assets.Modules.Battle;

/// <summary>
/// All that the rules know of the world outside the board. They ask no window, no service and no clock of the machine,
/// so that the same seeds and commands give the same battle.
/// </summary>
public sealed class BattleContext(GameSettingContext settings, BattleManager manager)
{
    public GameSettingContext Settings { get; } = settings;

    /// <summary>The kind of battle, its stage, its seeded streams and its log.</summary>
    public BattleManager Manager { get; } = manager;

    public BattleClock Clock { get; } = new();

    /// <summary>The lesson that runs now, 0 for none. Lessons begin and end in the middle of a battle.</summary>
    public Func<uint> TutorialGroup { get; init; } = () => 0;

    /// <summary>What the server adds to the chance of a capture in this battle; 1 is certainty.</summary>
    public double CaptureBonus { get; init; }

    /// <summary>For what is only seen or heard. No rule draws from it, and nothing that is shown draws from another.</summary>
    public RandomSource LooksRandom { get; } = new MersenneTwister();
}
