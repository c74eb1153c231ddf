/*
 * Asks for the mail list; the request itself needs no data.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class C2M_LoadMailList : ProtocolBase;
