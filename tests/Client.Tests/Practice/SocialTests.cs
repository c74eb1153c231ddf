/*
 * Lets players meet on one practice server and checks names, world chat, private talks and
 * blocking. The constructor signs in Ann and Bob, and most tests have one act and then look at the
 * other's replies or pushes. Time stands in _files.Now and is moved by hand where a pause between
 * messages matters. What is kept for later is checked by signing in again and reading the chats
 * pushed at login.
 */
using GameCore.CharactersGameCore;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using PracticeServer;
using static GameCore.CharactersGameCore.M2C_ChangeCharacterData;

namespace Client.Tests.Practice;

public sealed class SocialTests : IDisposable
{
    /// <summary>
    /// Has room for several talks; the last test uses plain files to get the narrow limit.
    /// </summary>
    private readonly PracticeFiles _files = new(PracticeFiles.RoomToChat);

    private readonly PracticeServerHost _server;
    private readonly PlainClient _ann;
    private readonly PlainClient _bob;

    public SocialTests()
    {
        _server = _files.StartServer();
        _ann = new(_server.Address, "ann");
        _bob = new(_server.Address, "bob");
    }

    private Guid Ann => _ann.Login.CharacterData!.Id;
    private Guid Bob => _bob.Login.CharacterData!.Id;

    [Fact]
    public void NobodyBearsTheNameOfAnother()
    {
        Assert.Equal(ResultType.Success, Rename(_ann, "Annabel"));
        Assert.Equal(ResultType.CharaName_Illegal, Rename(_bob, "ANNABEL"));
        Assert.Equal(ResultType.CharaName_Illegal, Rename(_bob, "Anna\u200Bbel"));
        Assert.Equal(ResultType.CharaName_LengthFalse, Rename(_bob, "\u200B\u200B\u200B"));
        // Ann's own name must not stand in her way when she changes its case.
        Assert.Equal(ResultType.Success, Rename(_ann, "AnnaBel"));
        Assert.Equal(ResultType.Success, Rename(_ann, "Rene\u0301"));
        Assert.Equal(ResultType.CharaName_Illegal, Rename(_bob, "Ren\u00E9"));

        static ResultType Rename(PlainClient player, string name) =>
            player.Ask<M2C_ChangeCharacterData>(new C2M_ChangeCharacterData { ChangeType = ChangeDataType.ChangeName, ChangeStr = name }).Result;
    }

    [Fact]
    public void EveryoneOnTheChannelHearsTheWorldChatAndSomebodyAnswers()
    {
        Assert.Equal(SendWorldChatErrorResult.Success, _ann.Ask<M2C_SendWorldChat>(new C2M_SendWorldChat { Message = "Hello" }).Result);
        var heard = _bob.Wait<M2C_UpdateWorldChat>();
        Assert.Equal((Ann, "Hello"), (heard.UpdateChat!.Sender, heard.UpdateChat.Content));
        // Bob's next message is the answer, which comes from somebody other than Ann.
        Assert.NotEqual(Ann, _bob.Wait<M2C_UpdateWorldChat>().UpdateChat!.Sender);
        // The clock has not moved since "Hello", so Ann has to wait.
        Assert.Equal(SendWorldChatErrorResult.TryLayter, _ann.Ask<M2C_SendWorldChat>(new C2M_SendWorldChat { Message = "Again" }).Result);
        // Two messages exist and Bob names one as known, so he gets just the other.
        Assert.Single(_bob.Ask<M2C_CheckWorldChat>(new C2M_CheckWorldChat { HaveChatKeys = [heard.UpdateChat.Key] }).UpdateChats);
    }

    [Fact]
    public void WhoHoldsTheLatestWorldChatGetsNoOlderOne()
    {
        // Each message is answered by another.
        for (var i = 0; i < 11; i++)
        {
            // A minute between the messages keeps Ann clear of the waiting time.
            _files.Now = _files.Now.AddMinutes(1);
            _ann.Ask<M2C_SendWorldChat>(new C2M_SendWorldChat { Message = "Hello" });
        }
        var latest = Check();
        // 11 messages with their answers make 22, of which the latest 20 are given. A client that
        // holds these must not be sent the two older ones as if they were new.
        Assert.Equal(20, latest.Length);
        Assert.Empty(Check([.. latest.Select(chat => chat.Key)]));

        WorldChatData[] Check(params long[] known) => _bob.Ask<M2C_CheckWorldChat>(new C2M_CheckWorldChat { HaveChatKeys = known }).UpdateChats;
    }

    [Fact]
    public void WhoIsBlockedIsNotHeard()
    {
        _ann.Ask<M2C_AddSecretChat>(new C2M_AddSecretChat { IsCharacterMode = true, TargetCharacterId = Bob, Message = "Psst" });
        Assert.Equal("Psst", _bob.Wait<M2C_UpdateSecretChat>().SecretChats.Single().Content);
        Assert.Equal((byte)M2C_AddSecretBlack.Result.Success, _bob.Ask<M2C_AddSecretBlack>(new C2M_AddSecretBlack { TargetCharacterId = Ann }).result);

        // Ann gets the ordinary result, so she can't tell that she is blocked.
        Assert.Equal(0, _ann.Ask<M2C_AddSecretChat>(new C2M_AddSecretChat { IsCharacterMode = true, TargetCharacterId = Bob, Message = "Hey" }).result);
        // This round trip gives a wrongly delivered message time to reach Bob before his pushes
        // are checked.
        _bob.Ask<M2C_CheckWorldChat>(new C2M_CheckWorldChat());
        Assert.Empty(_bob.Pushed);
        // The one who blocked is told so when he writes himself.
        Assert.Equal((byte)M2C_AddSecretChat.Result.IsBlack, _bob.Ask<M2C_AddSecretChat>(new C2M_AddSecretChat { IsCharacterMode = true, TargetCharacterId = Ann, Message = "?" }).result);
    }

    [Fact]
    public void ADeletedTalkStaysDeletedWhenThePartnerWritesAgain()
    {
        var relation = Tell("Old").SecretRelations.Single().Id;
        _bob.Ask<M2C_DeleteSecretRelation>(new C2M_DeleteSecretRelation { RelationId = relation });
        // The new message has to be later than the deletion, which hides what came before it on
        // Bob's side alone.
        _files.Now = _files.Now.AddMinutes(1);
        Tell("New");

        Assert.Equal(["New"], ChatsAtLogin("bob"));
        Assert.Equal(["Old", "New"], ChatsAtLogin("ann"));

        M2C_AddSecretChat Tell(string text) =>
            _ann.Ask<M2C_AddSecretChat>(new C2M_AddSecretChat { IsCharacterMode = true, TargetCharacterId = Bob, Message = text });

        // Signs in once more and reads the texts of this one talk; others, such as a guild's
        // invitation, are left out by the relation's id.
        IEnumerable<string> ChatsAtLogin(string account)
        {
            using var client = new PlainClient(_server.Address, account);
            return client.Pushed.OfType<M2C_LoadSecretChat>().Single().SecretChats.Where(chat => chat.SecretRelationId == relation).Select(chat => chat.Content);
        }
    }

    [Fact]
    public void AChatNeedsAPlaceOnBothSides()
    {
        // One place each, which the invitation into a guild takes.
        using var files = new PracticeFiles();
        using var server = files.StartServer();
        using var ann = new PlainClient(server.Address, "ann");
        using var bob = new PlainClient(server.Address, "bob");
        var (toAnn, toBob) = (FindInvitation(ann), FindInvitation(bob));
        // Both sides are full at first, and the sender's own lack of room is reported first. Once
        // Ann has deleted her invitation, Bob's is what stands in the way.
        Assert.Equal(M2C_AddSecretChat.Result.SecretChatCountOver, Send());
        ann.Ask<M2C_DeleteSecretRelation>(toAnn);
        Assert.Equal(M2C_AddSecretChat.Result.TargetSecretChatCountOver, Send());
        bob.Ask<M2C_DeleteSecretRelation>(toBob);
        Assert.Equal(M2C_AddSecretChat.Result.None, Send());
        // A second message goes into the talk that is already there and needs no further place.
        Assert.Equal(M2C_AddSecretChat.Result.None, Send());

        M2C_AddSecretChat.Result Send() => (M2C_AddSecretChat.Result)ann.Ask<M2C_AddSecretChat>(
            new C2M_AddSecretChat { IsCharacterMode = true, TargetCharacterId = bob.Id, Message = "!" }).result;

        // Builds the request that deletes the player's invitation, which must be the one talk
        // pushed at login.
        static C2M_DeleteSecretRelation FindInvitation(PlainClient client) =>
            new() { RelationId = client.Pushed.OfType<M2C_LoadSecretChat>().Single().SecretRelations.Single().Id };
    }

    public void Dispose()
    {
        // The clients leave first, then the server ends, and the files go last.
        _ann.Dispose();
        _bob.Dispose();
        _server.Dispose();
        _files.Dispose();
    }
}
