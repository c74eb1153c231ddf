/*
 * Keeps a wait going until the UTC clock reaches Expire.
 */
namespace Norv.Routines;

/// <summary>Waits for a point in time.</summary>
public class WaitToTime : CustomYieldInstruction
{
    public readonly DateTime Expire;

    public WaitToTime(DateTime expire)
    {
        if (expire.Kind == DateTimeKind.Unspecified)
            throw new ArgumentException("Not supported for Unspecified DateTime.");
        // DateTime comparison ignores the kind, so the limit must be in UTC like the clock it is
        // compared with.
        Expire = expire.ToUniversalTime();
    }

    public override bool KeepWaiting => DateTime.UtcNow < Expire;
}
