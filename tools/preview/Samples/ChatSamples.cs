/*
 * Shows the chat window with made-up people, world messages and secret chats, and what opens from
 * it. ChatWndSample loads the managers first, then opens the window, clicks the tab given by Tab
 * and calls Show. Derived samples override Tab to start elsewhere, or Show to click on or open
 * something further. The ids of the two people are shared, so that messages, relations and
 * profiles point to the same persons.
 */
using Assets.Modules.Characters;
using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using GameCore.CharactersGameCore;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

internal class ChatWndSample : VyrMainSample
{
    /// <summary>
    /// Made anew in each run, so these ids can be compared within a run but not stored.
    /// </summary>
    private static readonly Guid Mira = Guid.NewGuid();
    private static readonly Guid Toben = Guid.NewGuid();

    protected virtual int Tab => 0;

    protected override void Go(MainScreen screen)
    {
        var self = Get<Character>().Id;
        // The same array goes into both replies, so world chat and secret chat agree on names,
        // levels and portraits.
        ChatCharacterData[] people =
        [
            new() { Id = Mira, Name = "Mira", Level = 31, SetHeroSettingId = 10011 },
            new() { Id = Toben, Name = "Toben of the Long Pier", Level = 9, SetHeroSettingId = 10002 },
        ];
        Get<ChatManager>().Receive(new M2C_CheckWorldChat
        {
            ChatCharacters = people,
            UpdateChats =
            [
                Say(1, Toben, "Has anybody seen my left boot? It was here this morning, next to the other one."),
                Say(2, Mira, "hello", CHAT_CONTENT_TYPE.PIC),
                Say(3, self, "Try the lighthouse."),
                Say(4, Mira, "WHOEVER HAS TAKEN HIS LEFT BOOT MAY BRING IT HOME TONIGHT!!"),
            ],
        });
        // Last read five hours ago, while its two messages are three and two hours old, so both
        // are newer than the last reading.
        var relation = new SecretRelationData
        {
            Id = Guid.NewGuid(), InviteCharacterId = self, BeInviteCharacterId = Mira, InviteRelationType = SecretRelationType.Secret,
            InviteUpdateTime = SamplePlayer.Now.AddHours(-3), InviteReadTime = SamplePlayer.Now.AddHours(-5),
        };
        // Read after its last update, unlike the relation above. It becomes a blocked one only for
        // tab 2; on the other tabs Toben is an ordinary secret contact.
        var block = new SecretRelationData
        {
            Id = Guid.NewGuid(), InviteCharacterId = self, BeInviteCharacterId = Toben, InviteRelationType = Tab == 2 ? SecretRelationType.Black : SecretRelationType.Secret,
            InviteUpdateTime = SamplePlayer.Now.AddDays(-2), InviteReadTime = SamplePlayer.Now,
        };
        Get<SecretChatManager>().Receive(new M2C_UpdateSecretChat
        {
            ChatCharacters = people,
            SecretRelations = [relation, block],
            SecretChats =
            [
                new() { SecretRelationId = relation.Id, SecretChatKey = 1, Sender = Mira, Content = "Supper at eight?", SenderTime = SamplePlayer.Now.AddHours(-3) },
                new() { SecretRelationId = relation.Id, SecretChatKey = 2, Sender = Mira, ContentType = CHAT_CONTENT_TYPE.GUILD_RECRUIT, SenderTime = SamplePlayer.Now.AddHours(-2) },
            ],
        });
        // Nobody answers here, and the screen must not look for a server.
        screen.RemoveEventCallback();
        TopStatusBar.Instance!.OpenChatWnd();
        // The window is found by the name of its clone, so renaming the layout breaks this lookup
        // and the one below.
        screen.StatusAreaWnd.Find("ChatWnd(Clone)")!.Find("TabBox")!.Get<TabBox>()!.ClickTab(Tab);
        // Lets frames pass after the click, because the overrides of Show search for objects in
        // the tab, and First throws if it finds none.
        Loop.Step();
        Loop.Step();
        Show(screen.StatusAreaWnd.Find("ChatWnd(Clone)")!);
    }

    /// <summary>
    /// Runs last, when the tab has been chosen and the frames have passed.
    /// </summary>
    protected virtual void Show(SceneObject window)
    {
    }

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    /// <summary>
    /// The key also sets the time, so higher keys are later: key 1 was sent 89 minutes ago, key 4
    /// 86 minutes ago.
    /// </summary>
    private static WorldChatData Say(long key, Guid sender, string text, CHAT_CONTENT_TYPE type = CHAT_CONTENT_TYPE.TEXT) =>
        new() { Key = key, Sender = sender, Content = text, ContentType = type, SenderTime = SamplePlayer.Now.AddMinutes(key - 90) };

    /// <summary>
    /// Repeats Mira's id, name, level and portrait from the list of people; change them together.
    /// </summary>
    internal static CharacterData Other => new() { Id = Mira, Name = "Mira", Level = 31, SetHeroSettingId = 10011, Description = "I bake, I fight, I nap. Mostly in that order." };
}

internal sealed class ChatStickersSample : ChatWndSample
{
    protected override void Show(SceneObject window) => window.Find("ChatPicBtn")!.Get<Button>()!.Click();
}

internal sealed class ChatPersonSample : ChatWndSample
{
    protected override void Show(SceneObject window) => window.GetAllBelow<ChatSpace.ChatHead>().First().Object.Get<Button>()!.Click();
}

internal class ChatSecretSample : ChatWndSample
{
    protected override int Tab => 1;
}

internal sealed class ChatPrivateSample : ChatSecretSample
{
    /// <summary>
    /// Relies on the tab of ChatSecretSample, whose entries it clicks.
    /// </summary>
    protected override void Show(SceneObject window) => window.GetAllBelow<ChatSpace.ChatSecretObj>().First().Object.Get<Button>()!.Click();
}

internal sealed class ChatBlackSample : ChatWndSample
{
    protected override int Tab => 2;
}

internal sealed class OtherProfileSample : ChatWndSample
{
    protected override void Show(SceneObject window) =>
        Routine.StartFree(Vyr.Social.OtherAccountDetailWnd.Create(
            window.Parent!, new M2C_GetAccountInfo { CharacterData = Other, TotalPower = 48210 }, (_, _) => { }, showSecretBtn: true));
}
