using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class MailData : ProtocolBase
{
    public Guid Id;
    public Guid CharacterId;
    public string SystemName = "";
    public string Title = "";
    public string Content = "";
    public bool IsRead;

    /// <summary>The gifts have been claimed.</summary>
    public bool IsGet;

    public bool IsDelete;
    public DateTime CreateTime;
    public MailGiftData[] MailGifts = [];
}
