using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using ChatSpace;
using Client.Tests.SignIn;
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
        TopStatusBar.Instance!.OpenChatWnd();
        Step(5);
        var world = Window<ChatWorldPage>().Object;
        Say(world, "Has anybody seen my boot?");
        var chats = Get<ChatManager>();
        Player.WaitFor(() => chats.GetShowWorldChats.Values.Select(chat => chat.Sender).Distinct().Count() == 2);
        var stranger = chats.GetShowWorldChats.Values.First(chat => chat.Sender != Character.Id).Sender;

        // From the stranger's picture to the profile, and from there to a private talk.
        Step(2);
        Picture(world, stranger).Click();
        Click<ChatWnd>("InfoBtn");
        Await<OtherAccountDetailWnd>();
        Assert.Equal(chats.GetSender(stranger)!.Name, Read<OtherAccountDetailWnd>("NameValue"));
        Click<OtherAccountDetailWnd>("SecretBtn");
        Player.WaitFor(() => Scenes.FindComponent<ChatSecretPage>() != null);
        Say(Window<ChatSecretPage>().Object, "Are you the one who found it?");
        var talks = Get<SecretChatManager>();
        Player.WaitFor(() => talks.GetSecrets(Character.Id).Count == 1);

        // Blocked players fall silent, until they are forgiven.
        Click<ChatSecretPage>("AddBlackBtn");
        Player.WaitFor(() => talks.CheckIsBlack(Character.Id, stranger));
        Window<ChatWnd>().Object.Find("TabBox")!.Get<TabBox>()!.ClickTab(0);
        Assert.All(world.GetAllBelow<ChatBubble>(), bubble => Assert.Equal("ChatObjRight", bubble.Object.Name));
        Window<ChatWnd>().Object.Find("TabBox")!.Get<TabBox>()!.ClickTab(2);
        Click<ChatBlackObj>("DeleteBtn");
        Window<AlertYesNo>().OnClickOK();
        Player.WaitFor(() => !talks.CheckIsBlack(Character.Id, stranger));
    }

    private static void Say(SceneObject page, string text)
    {
        page.Find("InputChat")!.Get<InputField>()!.Text = text;
        page.Find("SendBtn")!.Get<Button>()!.Click();
    }

    private static Button Picture(SceneObject page, Guid sender) => page.GetAllBelow<ChatBubble>()
        .First(bubble => bubble.Object.Find("Talker")!.Get<Text>()!.Content == ChatPeople.Find(sender)!.Name).Object.Find("Head")!.Get<Button>()!;
}
