/*
 * Request with no fields of its own; the message type says it all.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class C2M_GetMonsterPvpInfo : ProtocolBase;
