/*
 * Holds the player's skill frag data, filled by a load message and changed by update messages.
 */
using Assets.Modules.Characters;
using GameCore.SkillFragsGameCore;
using Vyr.Engine;

namespace Assets.Modules.SkillFrags;

[AutoInject]
public class SkillFragManager : SkillFragManagerBase, ILoginDataWaitable
{
    public Signal<M2C_UpdateSkillFrag> recvUpdateSkillFrag { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<SkillFragData>? frags)
    {
        base.LoadData(frags);
        // Set only once the base has returned, so an exception there leaves the flag as it was.
        LoginDataReady = true;
    }

    public void Recv(M2C_UpdateSkillFrag message)
    {
        // The store changes before the signal, so a listener that reads the manager finds the new
        // values.
        UpdateSkillFrag(message.datas);
        recvUpdateSkillFrag.Raise(message);
    }
}
