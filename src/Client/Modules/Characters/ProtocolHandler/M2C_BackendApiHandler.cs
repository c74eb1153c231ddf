using GameCore.BackendApiGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

/// <summary>Takes notices of the back office, which the records pushed beside them make plain.</summary>
[AutoInject(typeof(ProtocolHandler<M2C_BackendApi>))]
public class M2C_BackendApiHandler : ProtocolHandler<M2C_BackendApi>
{
    public override void Handle(M2C_BackendApi protocol)
    {
    }
}
