using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

/// <summary>A gift attached to a mail.</summary>
public class MailGiftData : ProtocolBase
{
    public enum GiftType : byte
    {
        Hero = 0,
        Item = 1,
    }

    public Guid MailId;

    /// <summary>A <see cref="GiftType"/>.</summary>
    public byte giftType;

    public uint TargetSettingId;
    public uint TargetValue;
}
