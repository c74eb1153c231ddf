/*
 * Carries an action type together with a text, empty by default.
 */
using Norv.Network.Protocols;

namespace GameCore.BackendApiGameCore;

public class M2C_BackendApi : ProtocolBase
{
    public BackendApiActionType ActionType;
    public string pMessage = "";
}
