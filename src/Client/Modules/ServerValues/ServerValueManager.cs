/*
 * Holds the switches, sets and values sent by the server and tells the login when they have
 * arrived.
 */
using Assets.Modules.Characters;
using GameCore.ServerValuesGameCore;

namespace Assets.Modules.ServerValues;

[AutoInject]
public class ServerValueManager : ServerValueManagerBase, ILoginDataWaitable
{
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(ServerSwitchData[]? switches, ServerSetData[]? sets, ServerValueData[]? values)
    {
        base.LoadData(switches, sets, values);
        // Set last, so that ready means stored.
        LoginDataReady = true;
    }
}
