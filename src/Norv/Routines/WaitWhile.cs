/*
 * Waits while the predicate returns true, the reverse of WaitUntil; every read of KeepWaiting runs
 * it.
 */
namespace Norv.Routines;

public class WaitWhile : CustomYieldInstruction
{
    private readonly Func<bool> Predicate;

    public WaitWhile(Func<bool> predicate)
    {
        ArgumentNullException.ThrowIfNull(predicate);
        Predicate = predicate;
    }

    public override bool KeepWaiting => Predicate();
}
