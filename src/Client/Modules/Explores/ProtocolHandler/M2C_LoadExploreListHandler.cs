using GameCore.ExploresGameCore;

namespace Assets.Modules.Explores.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadExploreList>))]
public class M2C_LoadExploreListHandler(ExploreManager explores) : ProtocolHandler<M2C_LoadExploreList>
{
    public override void Handle(M2C_LoadExploreList protocol) => explores.LoadData(protocol.ExploreDatas);
}
