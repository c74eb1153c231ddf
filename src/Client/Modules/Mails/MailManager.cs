/*
 * Keeps the player's mails, asks the server for their gifts and applies the updates it sends. The
 * send methods change no records; that happens when a message reaches LoadData or Recv.
 */
using Assets.Modules.Characters;
using GameCore.MailsGameCore;
using Vyr.Engine;

namespace Assets.Modules.Mails;

[AutoInject]
public class MailManager(Network network) : MailManagerBase, ILoginDataWaitable
{
    public Signal<M2C_UpdateMail> UpdateMailAction { get; } = new();

    /// <summary>The player has claimed gifts, which the records know already.</summary>
    public Signal GiftsClaimed { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<MailData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public void SendGetMailGift(Guid mailId) => network.SendProtocol(new C2M_GetMailItem { MailId = mailId });

    public void SendGetAllMailGift() => network.SendProtocol(new C2M_GetAllMailItem());

    public void Recv(M2C_UpdateMail protocol)
    {
        // The records change before either signal, so listeners can read the new mails.
        UpdateMail(protocol.Mails);
        UpdateMailAction.Raise(protocol);
        // A null or empty reward list means no claim was made.
        if (protocol.RewardItems is { Length: > 0 })
            GiftsClaimed.Raise();
    }
}
