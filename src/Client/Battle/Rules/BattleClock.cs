namespace Assets.Modules.Battle;

/// <summary>The time of the rules. It moves when something happens in the battle, however long that takes to show.</summary>
public sealed class BattleClock
{
    private DateTime _last = DateTime.UnixEpoch;

    /// <summary>The moment of something that happens now: later than all before it.</summary>
    public DateTime Stamp() => _last = _last.AddMilliseconds(1);
}
