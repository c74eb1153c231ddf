/*
 * Fills one row of the private talks: partner, age of the last message and number of unread ones.
 * SetData gathers these from the relation and SecretChatManager, and WriteAge words the age.
 */
using Assets.Modules.SecretChat;
using GameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>A private talk in the list: with whom, how long ago, and how much is new.</summary>
public sealed class ChatSecretObj : GameComponent
{
    private const uint LastMessageString = 525;
    private const uint DaysString = 526;
    private const uint HoursString = 527;
    private const uint MinutesString = 528;
    private const uint NowString = 529;

    [Wired(".")] private Button Btn = null!;
    [Wired] private ChatHead Head = null!;
    [Wired] private Text Talker = null!;
    [Wired] private Text SendTime = null!;
    [Wired] private SceneObject NewMsg = null!;
    [Wired] private Text NewMsgCnt = null!;

    private readonly SecretChatManager m_SecretChatManager = Service<SecretChatManager>();

    public void SetData(SecretRelationData relation, Guid self, Action open)
    {
        var partner = ChatPeople.Find(relation.TragetCharacterId(self));
        var read = relation.ReadTime(self);
        var chats = m_SecretChatManager.GetSecretChats(relation.Id);
        var unread = m_SecretChatManager.CountUnread(relation, self);
        Head.SetData(partner);
        // A press on the picture opens the talk just as a press on the row does.
        Head.Clicked = Btn.Clicked = open;
        Talker.Content = partner?.Name ?? "";
        // Without any messages the player's own read time stands in for the last one. If that is
        // unset too, the time is left blank.
        var last = chats.Count == 0 ? read : chats.Max(chat => chat.SenderTime);
        SendTime.Content = last == default ? "" : Settings.Strings.Format(LastMessageString, WriteAge(Service<ServerTimeManager>().ServerTime - last));
        NewMsg.Active = unread > 0;
        NewMsgCnt.Content = $"{unread}";
    }

    /// <summary>
    /// Parts are cut off, so 30 hours read as 1 day and 90 minutes as 1 hour. Days and hours need
    /// more than one whole unit: exactly 24 hours stay 24 hours and exactly 60 minutes stay 60
    /// minutes, while one minute is already enough for minutes.
    /// </summary>
    private string WriteAge(TimeSpan age) =>
        age.TotalDays > 1 ? Settings.Strings.Format(DaysString, (int)age.TotalDays)
        : age.TotalHours > 1 ? Settings.Strings.Format(HoursString, (int)age.TotalHours)
        : age.TotalMinutes >= 1 ? Settings.Strings.Format(MinutesString, (int)age.TotalMinutes)
        : Settings.GetString(NowString);
}
