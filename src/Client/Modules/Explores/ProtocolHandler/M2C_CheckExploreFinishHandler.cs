/*
 * Takes the server's answer to a finish request: success goes to ExploreManager, which queues the
 * reward, and any other result becomes an alert.
 */
using GameCore.ExploresGameCore;

namespace Assets.Modules.Explores.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_CheckExploreFinish>))]
public class M2C_CheckExploreFinishHandler(ExploreManager explores) : ProtocolHandler<M2C_CheckExploreFinish>
{
    // The messages stand in the order of the results.
    private const uint FirstMessage = 2522;

    public override void Handle(M2C_CheckExploreFinish protocol)
    {
        // A result of 3 would show message 2522 + 3 = 2525.
        if (protocol.result == (byte)M2C_CheckExploreFinish.Result.SUCCESS)
            explores.Recv(protocol);
        else
            AlertMessage.Create(FirstMessage + protocol.result);
    }
}
