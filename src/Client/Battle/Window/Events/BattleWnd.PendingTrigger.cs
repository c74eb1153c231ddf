using System.Collections;

namespace BattleSpace;

// PENDING(events): what a confirmed attack waits for. Delete this file.
public sealed partial class BattleWnd
{
    public IEnumerator PlayBattleEventTrigger(bool bAfter)
    {
        yield break;
    }
}
