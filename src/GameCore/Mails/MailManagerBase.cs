/*
 * Keeps a player's mails in the inherited store under their Id. Deleting removes the entry itself
 * and does not look at the mail's IsDelete flag.
 */
namespace GameCore.MailsGameCore;

/// <summary>A player's mails.</summary>
public class MailManagerBase : GuidDataManagerBase<MailData>
{
    protected override Guid GetGuidKey(MailData data) => data.Id;

    public void UpdateMail(MailData? mail) => Set(mail);

    public void UpdateMail(IEnumerable<MailData?>? mails) => Set(mails);

    public void DeleteMail(MailData? mail) => Remove(mail);

    public void DeleteMail(IEnumerable<MailData?>? mails) => Remove(mails);
}
