/*
 * Hands over the whole message, not just its data, because SkillFragManager.Recv raises it to
 * listeners.
 */
using GameCore.SkillFragsGameCore;

namespace Assets.Modules.SkillFrags.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateSkillFrag>))]
public class M2C_UpdateSkillFragHandler(SkillFragManager frags) : ProtocolHandler<M2C_UpdateSkillFrag>
{
    public override void Handle(M2C_UpdateSkillFrag protocol) => frags.Recv(protocol);
}
