/*
 * Carries the player's stage records, in an array that starts empty.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_LoadStage : ProtocolBase
{
    public StageData[] Datas = [];
}
