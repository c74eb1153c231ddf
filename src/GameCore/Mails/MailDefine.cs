namespace GameCore.MailsGameCore;

public static class MailDefine
{
    /// <summary>Days a mail stays in the mail box.</summary>
    public const uint MAIL_DAY_REMAIN = 30;
}
