/*
 * Plays the chat window with the practice server's residents as partners: world channels, private
 * talks, blocking, stickers and the marks for unread messages. Tests write through Say and reach a
 * speaker's profile through Picture. What the server has taken in is checked in ChatManager and
 * SecretChatManager, and what the player sees is read from the window. Answers come later, so the
 * managers are waited for before the next press.
 */
using System.Numerics;
using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using ChatSpace;
using GameCore.CharactersGameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Client.Tests.Social;

public sealed class ChatTests : SignedInScreenTest
{
    [Fact]
    public void PlayersMeetInTheWorldAndTalkAlone()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        var world = Player.Await<ChatWorldPage>().Object;
        Say(world, "Has anybody seen my boot?");
        var chats = Get<ChatManager>();
        // Two different senders mean that somebody has answered; the one who isn't the player is
        // the stranger.
        Player.WaitFor(() => chats.GetShowWorldChats.Values.Select(chat => chat.Sender).Distinct().Count() == 2);
        var stranger = chats.GetShowWorldChats.Values.First(chat => chat.Sender != Character.Id).Sender;

        // From the stranger's picture to the profile, and from there to a private talk.
        Step(2);
        Player.Press(Picture(world, stranger));
        Player.Press<ChatWnd>("InfoBtn");
        Player.Await<OtherAccountDetailWnd>();
        Assert.Equal(chats.GetSender(stranger)!.Name, Player.Read<OtherAccountDetailWnd>("NameValue"));
        Player.Press<OtherAccountDetailWnd>("SecretBtn");
        Player.Await<ChatSecretPage>();
        Say(Player.Await<ChatSecretPage>().Object, "Are you the one who found it?");
        var talks = Get<SecretChatManager>();
        // The relation is known only after the first message has been taken in, and the steps
        // below need it.
        Player.WaitFor(() => talks.GetRelationByTargetCharacterId(stranger) != null);

        // A draft waits for its reader, and for nobody else.
        var page = Player.Await<ChatSecretPage>();
        var line = page.Object.Find("InputChat")!.Get<InputField>()!;
        // The text is typed but not sent. Opening the same talk again must keep it, and a talk
        // with somebody unknown must begin empty.
        Player.Type(Spot.In(page, "InputChat"), "Between us:");
        page.OpenSecretChatPage(stranger, "");
        Assert.Equal("Between us:", line.Text);
        page.OpenSecretChatPage(Guid.NewGuid(), "");
        Assert.Equal("", line.Text);
        // Goes back to the stranger, because the block below applies to the talk that is open.
        page.OpenSecretChatPage(stranger, "");

        // Blocked players fall silent, until they are forgiven.
        Player.Press<ChatSecretPage>("AddBlackBtn");
        Assert.Equal("What you have written to each other will be gone for good.", Player.Read<AlertYesNo>("RedMessageText"));
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => talks.CheckIsBlack(Character.Id, stranger));
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 0);
        // The player's own words stand in the bubbles named ChatObjRight. After the block no other
        // kind may be left in the world channel.
        Assert.All(world.GetAllBelow<ChatBubble>(), bubble => Assert.Equal("ChatObjRight", bubble.Object.Name));
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 2);
        Player.Press<ChatBlackObj>("DeleteBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => !talks.CheckIsBlack(Character.Id, stranger));
    }

    [Fact]
    public void APrivateMessageIsMarkedUntilItIsRead()
    {
        // A resident invites the player as soon as the story opens the guilds.
        ComeBackWith(record => record.Character.MainTalkFlag = 103);
        Assert.False(Player.Sees<TopStatusBar>("ChatAlert"));
        Character.SendChangeStatus(ChangeDataType.SetMainFlag, "", 104);
        Player.WaitFor(() => Player.Sees<TopStatusBar>("ChatAlert"));
        Player.Press<TopStatusBar>("ChatBtn");
        Player.Await<ChatWorldPage>();
        Assert.Equal("1", Player.Read(Tab(), "Count"));
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 1);
        Player.Press(Player.Await<ChatSecretObj>());
        // Opening the talk counts as reading it, and must clear both the number on the tab and the
        // mark on the top bar.
        Player.WaitFor(() => !Player.Sees(Spot.In(Tab(), "CountArea")) && !TopStatusBar.Instance!.Object.Find("ChatAlert")!.Active);

        Player.Press<ChatSecretPage>("DeleteChatBtn");
        Player.Press<AlertYesNo>("CancelClickBtn");
        // Cancelling the prompt must leave the talk in place; only the second try, with OK,
        // deletes it.
        Assert.Single(Get<SecretChatManager>().GetSecrets(Character.Id));
        Player.Press<ChatSecretPage>("DeleteChatBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Get<SecretChatManager>().GetSecrets(Character.Id).Count == 0);

        // Other windows can have tabs with the same index, so the tab is also asked whether it
        // lies within the chat window.
        static CommonTabBtn Tab() => Player.Await<CommonTabBtn>(tab => tab.m_nIndex == 1 && tab.Object.GetAbove<ChatWnd>() != null);
    }

    [Fact]
    public void ATalkWithoutKnownMessagesHasNoAge()
    {
        // The relation is put straight into the manager without a message. There is no time to
        // count from, so the field must stay empty.
        Get<SecretChatManager>().UpdateData(new SecretRelationData { Id = Guid.NewGuid(), InviteCharacterId = Character.Id, InviteRelationType = SecretRelationType.Secret });
        Player.Press<TopStatusBar>("ChatBtn");
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 1);
        Assert.Equal("", Player.Await<ChatSecretObj>().Object.Find("SendTime")!.Get<Text>()!.Content);
    }

    [Fact]
    public void EachChannelShowsWhatWasSaidThere()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        Say(Player.Await<ChatWorldPage>().Object, "Hello");
        Player.Await<ChatBubble>();
        // The greeting must vanish in channel 3 and return in channel 1, which shows that messages
        // are kept by channel.
        ChangeTo("3");
        Player.AwaitGone<ChatBubble>();
        ChangeTo("1");
        Player.Await<ChatBubble>();

        static void ChangeTo(string channel)
        {
            Player.Type<ChatWorldPage>("InputChannel", channel);
            Player.Press(Key.Enter);
            // The change counts once the character carries the new channel, not when the number
            // has been typed.
            Player.WaitFor(() => $"{Character.UseWorldChannelId}" == channel);
        }
    }

    [Fact]
    public void BlockInATalkNeverUnblocks()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        var world = Player.Await<ChatWorldPage>().Object;
        Say(world, "Hello");
        // Two messages are the player's own and the answer to it, so the last one gives the
        // stranger.
        Player.WaitFor(() => Get<ChatManager>().GetShowWorldChats.Count == 2);
        var stranger = Get<ChatManager>().GetShowWorldChats.Values.Last().Sender;
        Step(2);
        Player.Press(Picture(world, stranger));
        Player.Press<ChatWnd>("InfoBtn");
        Player.Press<OtherAccountDetailWnd>("BlackBtn");
        Player.WaitFor(() => Player.Read<OtherAccountDetailWnd>("BlackBtn") == "Unblock");
        Player.Press<OtherAccountDetailWnd>("SecretBtn");
        Say(Player.Await<ChatSecretPage>().Object, "Sorry");
        Player.Await<SimpleTipObj>(tip => Player.Read(tip, "Val") == "You have blocked this player.");
        // The player is blocked already, so pressing the button again must end in an error and not
        // lift the block.
        Player.Press<ChatSecretPage>("AddBlackBtn");
        Assert.Equal("Relation Error", Player.ReadMessage());
        Assert.True(Get<SecretChatManager>().CheckIsBlack(Character.Id, stranger));
    }

    [Fact]
    public void TheLineHoldsWhatCanBeSentAndKeepsTheCaret()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        Player.Type(Spot.In(Player.Await<ChatWorldPage>(), "InputChat"), new string('a', 86));
        Player.Press(Key.Enter);
        // Of the 86 letters typed, exactly 60 may arrive.
        Player.WaitFor(() => Get<ChatManager>().GetShowWorldChats.Values.Any(chat => chat.Content == new string('a', 60)));
        // Current is null when no field has the caret, and null is not equal to the empty text. So
        // this proves both that the line was emptied and that it can be written in at once.
        Assert.Equal("", InputField.Current?.Text);
    }

    [Fact]
    public void StickersAreSwipedInARing()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        var world = Player.Await<ChatWorldPage>();
        Player.Press(world, "ChatPicBtn");
        // The first swipe already goes to the right, so it can only find stickers if the pages
        // form a ring. The pause after each drag lets the slide come to rest.
        Player.Drag(Spot.In(world, "Swipe"), new Vector2(200, 0));
        Player.Pass(1);
        Assert.Equal(9, InSight().Length);
        Player.Drag(InSight()[0], new Vector2(380, 0));
        Player.Pass(1);
        Player.Press(InSight().Single(cell => cell.Object.Find("Pic")!.Get<Image>()!.Sprite!.Name == "well_done"));
        Player.Await<ChatBubble>(bubble => Player.Sees(Spot.In(bubble, "ChatPic")));
        // A sticker travels as an ordinary message whose content is the name of its picture.
        Assert.Equal("well_done", Get<ChatManager>().GetShowWorldChats.Values.Single(chat => chat.Sender == Character.Id).Content);

        // Cells of the neighbouring pages exist as well, so only those that can be pressed count
        // as in sight.
        static ChatPicObj[] InSight() => [.. Player.All<ChatPicObj>().Where(cell => Player.CanPress(cell))];
    }

    /// <summary>
    /// Works for the world page and for a private talk, since both have a field and a button of
    /// these names.
    /// </summary>
    private static void Say(SceneObject page, string text)
    {
        Player.Type(Spot.In(page, "InputChat"), text);
        Player.Press(page, "SendBtn");
    }

    /// <summary>
    /// A bubble shows the speaker's name and not the id, so the name is looked up first. First
    /// throws when the bubble isn't drawn yet, which is why callers wait for the message and step
    /// the game before.
    /// </summary>
    private static Button Picture(SceneObject page, Guid sender) => page.GetAllBelow<ChatBubble>()
        .First(bubble => bubble.Object.Find("Talker")!.Get<Text>()!.Content == ChatPeople.Find(sender)!.Name).Object.Find("Head")!.Get<Button>()!;
}
