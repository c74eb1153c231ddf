/*
 * Checks how the character handles login replies, changes of its data and the copy of its record.
 * Replies are handed to ClientModules as if they came from the server, and the tests then look at
 * the character, the server time and what the network has kept. A login passes through two stages:
 * the reply itself, and then the data of all modules that implement ILoginDataWaitable. Only when
 * both are there does LoginDataReady become true.
 */
using Assets.Modules.Characters;
using GameCore.CharactersGameCore;
using Vyr.Runtime;

namespace Client.Tests.Modules;

public sealed class CharacterTests : IDisposable
{
    private readonly ClientModules services = new();
    private readonly Character character;

    public CharacterTests() => character = services.Get<Character>();

    public void Dispose() => services.Dispose();

    [Fact]
    public void ANewAccountIsAnnouncedBeforeItsRecordIsLoaded()
    {
        var steps = new List<string>();
        character.SuccessNewAction.Add(() => steps.Add("new"));
        character.DataChanged.Add(data => steps.Add(data.Name));

        services.Receive(Reply(ClientLoginResult.SuccessNew));

        // The name in the second entry comes from the loaded data, so the list shows both the
        // order and that the record had arrived by then.
        Assert.Equal(["new", "Ann"], steps);
        Assert.True(character.FirstShowMainScreen);
        Assert.Equal(new DateTime(2026, 1, 1), services.Get<ServerTimeManager>().ServerTime);
    }

    [Fact]
    public void ARefusedLoginClosesTheConnection()
    {
        services.Receive(Reply(ClientLoginResult.RejectDuplicateLogin));

        Assert.True(services.Network.Closed);
        Assert.False(character.SelfLoginDataReady);
        // The time of the server is taken over even from a refusal.
        Assert.Equal(new DateTime(2026, 1, 1), services.Get<ServerTimeManager>().ServerTime);
    }

    [Fact]
    public void TheLoginWaitsForEveryModuleAndAgainAfterAReconnect()
    {
        var waitables = services.Get<IEnumerable<ILoginDataWaitable>>().ToArray();
        // Servers may send them later.
        Assert.DoesNotContain(waitables, waitable => waitable.GetType().Namespace == "Assets.Modules.Banners");
        services.Receive(Reply(ClientLoginResult.Success));
        // The fresh login has raised this flag. It is lowered by hand so that the check after the
        // reconnect can tell whether it was raised again.
        character.FirstShowMainScreen = false;
        foreach (var waitable in waitables)
        {
            // Checked before each module reports, so the login may not count as ready until the
            // very last one has.
            Assert.False(character.LoginDataReady);
            waitable.SetLoginDataReady(true);
        }
        Assert.True(character.LoginDataReady);

        character.MakeLoginNotReady();
        character.SendLogin(character.AccountName, character.ReconnectKey, true);
        services.Receive(Reply(ClientLoginResult.SuccessReconnect));
        // The modules reported for the earlier login, and that must not count for this one.
        Assert.False(character.LoginDataReady);
        Assert.False(character.FirstShowMainScreen);

        var login = Assert.IsType<C2M_ClientLogin>(Assert.Single(services.Network.Sent));
        // The channel 5 was assigned by the first login reply and is sent along, so that the
        // server can put the player back into it.
        Assert.Equal(("ann@test", 5u), (login.AccountName, login.BeforeWorldChatChannelId));
        Assert.NotEqual(0u, login.ProtocolHash);
    }

    [Fact]
    public void OnlyAcceptedChangesAreTaken()
    {
        var changes = 0;
        character.ReceiveSendChangeStatus.Add(_ => changes++);
        var reply = new M2C_ChangeCharacterData { CharacterData = new CharacterData { Name = "Bob", TFlag = 5 } };

        reply.Result = M2C_ChangeCharacterData.ResultType.CharaName_Illegal;
        services.Receive(reply);
        // A refused change leaves the name as it was and isn't announced to listeners, though the
        // reply carries a full record.
        Assert.Equal(("", 0), (character.Name, changes));

        reply.Result = M2C_ChangeCharacterData.ResultType.Success;
        services.Receive(reply);
        Assert.Equal(("Bob", 1), (character.Name, changes));
        // Flags are counted from 1, with flag n in bit n - 1. The value 5 is binary 101, so flags
        // 1 and 3 are set, 2 is not, and 0 is no flag at all.
        Assert.Equal([false, true, false, true], new[] { 0, 1, 2, 3 }.Select(character.HaveTFlag));
    }

    [Fact]
    public void TheRecordKeepsEveryField()
    {
        var data = new CharacterData();
        // Goes over the fields by reflection, so a field added later is checked without a change
        // here. One that Load or ToData forgets comes back with another value and fails.
        foreach (var field in typeof(CharacterData).GetFields())
            field.SetValue(data, Sample(field.FieldType));
        character.Load(data);
        var copy = character.ToData();
        Assert.All(typeof(CharacterData).GetFields(), field => Assert.Equal(field.GetValue(data), field.GetValue(copy)));
    }

    /// <summary>
    /// Gives values that differ from the defaults, as a lost field would otherwise look like a kept
    /// one. Numbers become 7 and a bool becomes true. A field type that Convert.ChangeType can't
    /// make from an int throws, and needs a branch of its own, as Guid and DateTime have.
    /// </summary>
    private static object Sample(Type type) =>
        type == typeof(string) ? "text"
        : type == typeof(Guid) || type == typeof(Guid?) ? Guid.NewGuid()
        : type == typeof(DateTime) ? new DateTime(2026, 2, 3)
        : type.IsEnum ? Enum.ToObject(type, 2)
        : Convert.ChangeType(7, type);

    private static M2C_ClientLogin Reply(ClientLoginResult result) => new()
    {
        Result = result,
        AccountName = "ann@test",
        ReconnectKey = Guid.NewGuid(),
        CharacterData = new CharacterData { Name = "Ann" },
        ServerTime = new DateTime(2026, 1, 1),
        UseWorldChatChannelId = 5,
    };
}
