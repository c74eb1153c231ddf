/*
 * Carries stage records in the form that MapManagerBase.UpdateStage takes in.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_UpdateStage : ProtocolBase
{
    public StageData[] datas = [];
}
