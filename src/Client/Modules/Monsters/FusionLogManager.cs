/*
 * Keeps the fusion logs through its base class and adds the flag that the login wait needs.
 */
using Assets.Modules.Characters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Monsters;

[AutoInject]
public class FusionLogManager : FusionLogManagerBase, ILoginDataWaitable
{
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<FusionLogData>? logs)
    {
        base.LoadData(logs);
        // Comes after the base load, so the flag never precedes the logs.
        LoginDataReady = true;
    }
}
