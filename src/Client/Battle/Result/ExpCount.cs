using GameCore;

namespace BattleSpace;

/// <summary>Counts experience up through the levels, from what somebody had before a battle to what they have after it.</summary>
/// <param name="costOf">What it takes to reach a level from the one below; 0 where there is no such level.</param>
public sealed class ExpCount(Func<int, long> costOf, int oldLevel, long oldExp, int newLevel, long newExp)
{
    private double _exp = oldExp;

    public int Level { get; private set; } = oldLevel;

    /// <summary>All that was gained, over every level.</summary>
    public long Gain { get; } = Enumerable.Range(oldLevel + 1, Math.Max(newLevel - oldLevel, 0)).Sum(costOf) + newExp - oldExp;

    /// <summary>The last level has a full bar.</summary>
    public float Fill => Next == 0 ? 1 : Math.Clamp((float)(_exp / Next), 0, 1);

    /// <summary>What is missing to the next level.</summary>
    public long Needed => Math.Max(Next - (long)_exp, 0);

    private long Next => costOf(Level + 1);

    /// <param name="column">Which of the costs of a level count.</param>
    public static Func<int, long> Costs(GameSettingContext settings, Func<ExpSetting, long> column) =>
        level => settings.Exps.Find((uint)level) is { } row ? column(row) : 0;

    /// <summary>Counts a share of the gain; true if that has brought a level, of which one comes at a time.</summary>
    public bool Advance(float share)
    {
        _exp += (double)share * Gain;
        var rises = Level < newLevel && _exp >= Next;
        if (rises)
            (_exp, Level) = (_exp - Next, Level + 1);
        if (Level >= newLevel)
            _exp = Math.Min(_exp, newExp);
        return rises;
    }

    /// <summary>Goes to the end; true if that has brought levels.</summary>
    public bool Finish()
    {
        var rises = Level < newLevel;
        (Level, _exp) = (newLevel, newExp);
        return rises;
    }
}
