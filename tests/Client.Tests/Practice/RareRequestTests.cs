/*
 * Sends requests straight to a practice server through a bare client and checks the replies and
 * pushes, so the server's own checks are tested without any window in between. The tests share one
 * set of small game data in _files, and each starts its own server on it.
 */
using GameCore.CharactersGameCore;
using GameCore.GuildsGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using GameCore.ShopGameCore;

namespace Client.Tests.Practice;

/// <summary>What no window sends must not be a way around the rules.</summary>
public sealed class RareRequestTests : IDisposable
{
    /// <summary>
    /// By sysval 521 a new player starts with 50 money. The two renames at 7 each take 14 of it.
    /// </summary>
    private readonly PracticeFiles _files = new(
        ("hero.xml", "<hero id='1' name='Ann' sort_num='1'/>"),
        ("monster.xml", "<monster id='1' name='Wolf'/>"),
        ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='521' sp_val='50'/>"),
        ("shop.xml", "<shop id='51' normal_sale='YES' effect_type='EditGuildName' currency_type='Money' price='7'/>"));

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void MonstersAreGivenOnlyWhereCheatsAreAllowed(bool cheats, int given)
    {
        // Clearing drops what the login pushed. The echo is sent last, and waiting for its reply
        // gives a pushed monster time to arrive. Without it the case without cheats could pass too
        // early.
        using var server = _files.StartServer(cheats: cheats);
        using var client = new PlainClient(server.Address, "ann");
        client.Pushed.Clear();
        client.Send(new C2M_GetMonster { MonsterSettingId = 1, Level = 99 });
        client.Send(new C2M_Echo());
        client.Wait<M2C_Echo>();
        // Level 99 is asked for, yet a given monster must have level 1. With given = 0 the
        // expected list is empty.
        Assert.Equal(Enumerable.Repeat(1, given), client.Pushed.OfType<M2C_UpdateMonster>().SelectMany(push => push.Datas ?? []).Select(monster => monster.Level));
    }

    [Fact]
    public void ANewNameIsForLeadersAndCostsWhatItDoesInTheShop()
    {
        using var server = _files.StartServer();
        using var leader = new PlainClient(server.Address, "ann");
        using var stranger = new PlainClient(server.Address, "bob");
        var guild = leader.Command(new(GuildCmd.CmdType.CreateGuild) { StringVal = "Owls" }).GID;

        // Bob sends the id of Ann's guild, but he belongs to none, so knowing the id is not
        // enough.
        Assert.Equal(M2C_BuyShopProduct.Result.NotHaveGuild, Rename(stranger, "Larks").BuyResult);
        // The money is read from the reply to the first rename, so whatever founding the guild
        // took does not disturb the difference of 7.
        var money = Rename(leader, "Larks").UpdateCoin!.Money;
        Assert.Equal(money - 7, Rename(leader, "Wrens").UpdateCoin!.Money);
        Assert.Equal(W2M_CheckEditGuildName.Result.Success, leader.Wait<M2C_EditGuildName>().result);

        M2C_BuyShopProduct Rename(PlainClient client, string name) => client.Ask<M2C_BuyShopProduct>(new C2M_EditGuildName { GID = guild, GuildName = name });
    }

    [Fact]
    public void AskingForTheArenasCostTakesNoTicket()
    {
        using var server = _files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        var answer = client.Ask<M2C_PvpGoBattleCost>(new C2M_PvpGoBattleCost());
        Assert.Equal(((byte)M2C_PvpGoBattleCost.Result.Success, PvpDefine.MaxPvpTicketCnt), (answer.result, answer.MonsterPvpPlayer!.TicketCnt));
    }

    public void Dispose() => _files.Dispose();
}
