/*
 * Passes the loaded entries to SkillFragManager.LoadData, which stores them through its base and
 * marks the login data ready.
 */
using GameCore.SkillFragsGameCore;

namespace Assets.Modules.SkillFrags.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadSkillFrag>))]
public class M2C_LoadSkillFragHandler(SkillFragManager frags) : ProtocolHandler<M2C_LoadSkillFrag>
{
    public override void Handle(M2C_LoadSkillFrag protocol) => frags.LoadData(protocol.Datas);
}
