/*
 * Waits while the predicate returns false; it runs anew at every read of KeepWaiting.
 */
namespace Norv.Routines;

public class WaitUntil : CustomYieldInstruction
{
    private readonly Func<bool> Predicate;

    public WaitUntil(Func<bool> predicate)
    {
        ArgumentNullException.ThrowIfNull(predicate);
        Predicate = predicate;
    }

    public override bool KeepWaiting => !Predicate();
}
