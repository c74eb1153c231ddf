/*
 * Loads the explorations into ExploreManager, dropping rewards still queued unless the character
 * has reconnected.
 */
using Assets.Modules.Characters;
using GameCore.ExploresGameCore;

namespace Assets.Modules.Explores.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadExploreList>))]
public class M2C_LoadExploreListHandler(ExploreManager explores, Character character) : ProtocolHandler<M2C_LoadExploreList>
{
    public override void Handle(M2C_LoadExploreList protocol)
    {
        // After a reconnect the queue stays, so rewards not yet shown aren't lost.
        if (!character.HasReconnected)
            explores.ForgetRewards();
        explores.LoadData(protocol.ExploreDatas);
    }
}
