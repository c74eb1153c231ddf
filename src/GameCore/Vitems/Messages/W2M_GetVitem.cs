/*
 * Carries a redemption result with its character, mail text, item and amount.
 */
using Norv.Network.Protocols;

namespace GameCore.VitemsGameCore;

public class W2M_GetVitem : ProtocolBase
{
    public M2C_GetVitem.Result result;
    public Guid CharacterId;
    public string MailText = "";
    public uint ItemSettingId;
    public uint ItemAmount;
}
