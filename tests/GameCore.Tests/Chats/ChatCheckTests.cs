/*
 * Checks the rules for world and private messages: length, channel, content type and mute. The
 * settings, a sender from Character and the fixed time Now go into ProtocolCheack, whose result is
 * compared.
 */
using System.Reflection;
using GameCore.CharactersGameCore;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;

namespace GameCore.Tests.Chats;

public class ChatCheckTests
{
    private static readonly DateTime Now = new(2026, 1, 1);

    /// <summary>
    /// The two values are set to 5 and 3 so that both sides of a limit can be tried: 5 and 6
    /// characters, channels 3 and 4. Replace changes nothing if the text it looks for is not there,
    /// so the strings must match the base data exactly.
    /// </summary>
    private readonly GameSettingContext settings = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"].Replace("id='1001' sp_val='1'", "id='1001' sp_val='5'").Replace("id='1003' sp_val='1'", "id='1003' sp_val='3'")));

    /// <summary>
    /// A mute of 1 minute ends after Now and silences the sender; one of -1 is already over. Zero
    /// leaves the default time, which means no mute.
    /// </summary>
    [Theory]
    [InlineData(3, "12345", CHAT_CONTENT_TYPE.TEXT, 0, SendWorldChatErrorResult.Success)]
    [InlineData(3, "123456", CHAT_CONTENT_TYPE.TEXT, 0, SendWorldChatErrorResult.ChatLength)]
    [InlineData(0, "12345", CHAT_CONTENT_TYPE.TEXT, 0, SendWorldChatErrorResult.Error)]
    [InlineData(4, "12345", CHAT_CONTENT_TYPE.TEXT, 0, SendWorldChatErrorResult.Error)]
    [InlineData(1, "", CHAT_CONTENT_TYPE.TEXT, 0, SendWorldChatErrorResult.Error)]
    [InlineData(1, "join", CHAT_CONTENT_TYPE.GUILD_RECRUIT, 0, SendWorldChatErrorResult.Error)]
    [InlineData(1, "hi", CHAT_CONTENT_TYPE.PIC, 1, SendWorldChatErrorResult.SLient)]
    [InlineData(1, "hi", CHAT_CONTENT_TYPE.PIC, -1, SendWorldChatErrorResult.Success)]
    public void WorldMessagesAreChecked(uint channel, string text, CHAT_CONTENT_TYPE type, int mutedMinutes, SendWorldChatErrorResult result) =>
        Assert.Equal(result, settings.ProtocolCheack(
            new C2M_SendWorldChat { WorldChannelId = channel, Message = text, ContentType = type }, Character(mutedMinutes), Now));

    [Theory]
    [InlineData("", 0, M2C_AddSecretChat.Result.None)]
    [InlineData("123456", 0, M2C_AddSecretChat.Result.ChatLength)]
    [InlineData("hi", 1, M2C_AddSecretChat.Result.SLient)]
    public void PrivateMessagesAreChecked(string text, int mutedMinutes, M2C_AddSecretChat.Result result) =>
        Assert.Equal(result, settings.ProtocolCheack(new C2M_AddSecretChat { Message = text }, Character(mutedMinutes), Now));

    private static ICharacterBase Character(int mutedMinutes)
    {
        // The proxy is a generated class that implements the interface and derives from
        // MutedUntil, which is why the cast works and why that class must not be sealed.
        var character = DispatchProxy.Create<ICharacterBase, MutedUntil>();
        ((MutedUntil)character).Time = mutedMinutes == 0 ? default : Now.AddMinutes(mutedMinutes);
        return character;
    }

    /// <summary>A character of which only the mute matters.</summary>
    public class MutedUntil : DispatchProxy
    {
        public DateTime Time;

        /// <summary>
        /// Whatever member is called, the answer is Time. A check that reads a member of another
        /// type would fail with an invalid cast.
        /// </summary>
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => Time;
    }
}
