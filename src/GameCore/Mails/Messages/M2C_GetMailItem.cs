using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

/// <summary>Refuses a claim; a claim that succeeds is answered with <see cref="M2C_UpdateMail"/>.</summary>
public class M2C_GetMailItem : ProtocolBase
{
    public enum ResultType : byte
    {
        BadgeCountMax = 0,
        SaveGetItemFaulted = 1,
    }

    public ResultType Result;
}
