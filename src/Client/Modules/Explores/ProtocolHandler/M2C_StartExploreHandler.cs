/*
 * Takes the server's answer to a start request: ExploreManager stores a started exploration and
 * tells its listeners, while any other result becomes an alert.
 */
using GameCore.ExploresGameCore;

namespace Assets.Modules.Explores.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StartExplore>))]
public class M2C_StartExploreHandler(ExploreManager explores) : ProtocolHandler<M2C_StartExplore>
{
    // The messages stand in the order of the results.
    private const uint FirstMessage = 2514;

    public override void Handle(M2C_StartExplore protocol)
    {
        // A result of 2 would show message 2514 + 2 = 2516.
        if (protocol.result == (byte)M2C_StartExplore.Result.SUCCESS)
            explores.Recv(protocol);
        else
            AlertMessage.Create(FirstMessage + protocol.result);
    }
}
