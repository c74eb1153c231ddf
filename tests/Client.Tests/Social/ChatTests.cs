using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using ChatSpace;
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
        Player.WaitFor(() => talks.GetSecrets(Character.Id).Count == 1);

        // Blocked players fall silent, until they are forgiven.
        Player.Press<ChatSecretPage>("AddBlackBtn");
        Player.WaitFor(() => talks.CheckIsBlack(Character.Id, stranger));
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 0);
        Assert.All(world.GetAllBelow<ChatBubble>(), bubble => Assert.Equal("ChatObjRight", bubble.Object.Name));
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 2);
        Player.Press<ChatBlackObj>("DeleteBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => !talks.CheckIsBlack(Character.Id, stranger));
    }

    private static void Say(SceneObject page, string text)
    {
        Player.Type(Spot.In(page, "InputChat"), text);
        Player.Press(page, "SendBtn");
    }

    private static Button Picture(SceneObject page, Guid sender) => page.GetAllBelow<ChatBubble>()
        .First(bubble => bubble.Object.Find("Talker")!.Get<Text>()!.Content == ChatPeople.Find(sender)!.Name).Object.Find("Head")!.Get<Button>()!;
}
