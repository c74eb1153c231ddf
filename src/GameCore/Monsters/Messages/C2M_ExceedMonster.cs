/*
 * Names the monster to exceed and the monster used as material.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_ExceedMonster : ProtocolBase
{
    public Guid MonsterId;
    public Guid MaterialMonsterId;
}
