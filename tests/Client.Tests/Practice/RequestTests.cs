/*
 * Drives the client's own managers against a running practice server and checks what they hold
 * once a reply arrives. The constructor starts the server and signs in "ann"; a test then adds a
 * handler to a manager, sends a request and calls StepUntil until the handler has noted its
 * result. Server and client load the same Tables, so ids and amounts agree on both sides.
 */
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.IAPShop;
using Assets.Modules.Items;
using Assets.Modules.Mails;
using Assets.Modules.Quests;
using Assets.Modules.Vitem;
using Engine.Tests;
using GameCore.HerosGameCore;
using GameCore.MailsGameCore;
using GameCore.QuestsGameCore;
using GameCore.VitemsGameCore;
using PracticeServer;

namespace Client.Tests.Practice;

/// <summary>The client's requests, answered by the practice server.</summary>
public sealed class RequestTests : EngineTest
{
    /// <summary>
    /// Must match the item id in item.xml and in the reward of quest 1.
    /// </summary>
    private const uint Fruit = 20;

    /// <summary>
    /// The numbers are chosen to cross one level: a level needs 100 experience, while a fruit gives
    /// a hero 150 and quest 1 gives the character 150, so either goes from level 1 to 2 with 50
    /// left. Quest 2 waits for quest 1, and product 7 may be bought once.
    /// </summary>
    private static readonly (string, string)[] Tables =
    [
        ("hero.xml", "<hero id='1' name='Ann' sort_num='1'/>"),
        ("item.xml", "<item id='20' item_name='Fruit' effect_type='角色經驗' effect_value1='150' price='30'/>"),
        ("exp.xml", string.Concat(Enumerable.Range(1, 5).Select(level => $"<exp id='{level}' hero_exp='100' char_exp='100'/>"))),
        ("quest.xml",
            "<quest id='1' open='是' name='First hero' quest_type1='角色擁有數量' finish_num1='1' get_item='20#2' get_character_exp='150'/>" +
            "<quest id='2' open='是' name='Grow' quest_type1='英雄等級強化' finish_num1='1' pre_quest='1'/>"),
        ("iap.xml", "<iap group_id='7' sale='是' name='Coins' type='商城幣' parameter1='60' limit_time_type='永久' limit_amount='1'/>"),
    ];

    private readonly PracticeFiles _files = new(Tables);
    private readonly PracticeServerHost _server;
    private readonly PracticeClient _client;

    public RequestTests()
    {
        _server = _files.StartServer();
        _client = new(TestGameData.Load(Tables));
        _client.SignIn(_server.Address, "ann");
    }

    private ItemManager Items => _client.Get<ItemManager>();
    private QuestManager Quests => _client.Get<QuestManager>();

    [Fact]
    public void RewardsAndCostsAreThereWhenTheReplyArrives()
    {
        var had = Items.GetItemCount(Fruit);
        // A count can't be negative, so -1 means that no reply has come yet.
        var seen = -1;
        // The count is taken inside the handler. Read after StepUntil, it could not show that the
        // fruit was there before the reply was handled.
        Quests.recvGetQuestReward.Add(reply => seen = Items.GetItemCount(Fruit));
        Quests.SendGetQuestReward(1);
        PracticeClient.StepUntil(() => seen >= 0);
        // Quest 1 gives '20#2', two pieces of item 20.
        Assert.Equal((had + 2, 2), (seen, _client.Character.Level));

        M2C_StrengthenHero? grown = null;
        var heros = _client.Get<HeroManager>();
        heros.recvStrengthenHero.Add(reply => (grown, seen) = (reply, Items.GetItemCount(Fruit)));
        heros.SendStrengthenHero(heros.GetAll().Single().Id, [new(Fruit, 1)]);
        PracticeClient.StepUntil(() => grown != null);
        // Two fruits came and one was fed, which leaves had + 1. The feeding also completes quest
        // 2, which became open with the reward of quest 1.
        Assert.Equal((M2C_StrengthenHero.Result.SUCCESS, had + 1, 2), (grown!.result, seen, heros.GetAll().Single().Level));
        Assert.Equal(QuestData.Status.COMPLETE, Quests.GetQuestData(2)!.Step);
    }

    [Fact]
    public void ARewardIsPaidOnce()
    {
        var results = new List<M2C_GetQuestReward.ResultType>();
        Quests.recvGetQuestReward.Add(reply => results.Add(reply.Result));
        // Both requests go out before a reply is handled, as with a double click, so the second
        // must be refused by the server.
        Quests.SendGetQuestReward(1);
        Quests.SendGetQuestReward(1);
        PracticeClient.StepUntil(() => results.Count == 2);
        Assert.Equal([M2C_GetQuestReward.ResultType.Success, M2C_GetQuestReward.ResultType.AlreadyReport], results);

        var mails = _client.Get<MailManager>();
        var updates = new List<M2C_UpdateMail>();
        mails.UpdateMailAction.Add(updates.Add);
        // The code is written in full-width small letters and must still be taken as WELCOME. Its
        // gift comes by mail.
        _client.Network.SendProtocol(new C2M_GetVitem { CardNo = "ｗｅｌｃｏｍｅ" });
        PracticeClient.StepUntil(() => updates.Count == 1);
        var money = _client.Get<CoinManager>().Money;
        var mail = updates[0].Mails.Single().Id;
        mails.SendGetMailGift(mail);
        mails.SendGetMailGift(mail);
        // One update brought the mail and each of the two claims brings another, which makes
        // three. Waiting for the third makes sure that the second claim was dealt with before the
        // money is compared.
        PracticeClient.StepUntil(() => updates.Count == 3);
        Assert.Equal(money + 10_000, _client.Get<CoinManager>().Money);
        Assert.True(updates[2].Mails.Single().IsGet);
    }

    [Fact]
    public void ProductsAreTakenByCodeAsOftenAsTheyAreOffered()
    {
        var coins = _client.Get<CoinManager>();
        var had = coins.Point;
        var bought = new List<int>();
        var refused = false;
        // Noting the points at each success checks two things in one list: it has one entry, so
        // there was one sale, and the entry is had + 60, so the points were there when the success
        // was reported.
        _client.Get<IAPShopManager>().BuyShopSuccessAction.Add(() => bought.Add(coins.Point));
        _client.Get<VitemManager>().recvGetVitem.Add(reply => refused |= reply.result == M2C_GetVitem.Result.Used);
        // The 7 in "buy7" is the group_id in iap.xml. Its limit_amount of 1 lets the first request
        // through and has the second answered with Used.
        _client.Network.SendProtocol(new C2M_GetVitem { CardNo = "buy7" });
        _client.Network.SendProtocol(new C2M_GetVitem { CardNo = "buy7" });
        PracticeClient.StepUntil(() => refused);
        Assert.Equal([had + 60], bought);
    }

    [Fact]
    public void WhatTheRulesRefuseChangesNothing()
    {
        M2C_StrengthenHero? refused = null;
        var heros = _client.Get<HeroManager>();
        heros.recvStrengthenHero.Add(reply => refused = reply);
        var had = Items.GetItemCount(Fruit);
        // The same feeding succeeds in the test above, after the quest has taken the character to
        // level 2. Here the character has not grown, so the hero is at its limit and the fruit
        // must stay.
        heros.SendStrengthenHero(heros.GetAll().Single().Id, [new(Fruit, 1)]);
        PracticeClient.StepUntil(() => refused != null);
        Assert.Equal((M2C_StrengthenHero.Result.HERO_MAX_LV, had), (refused!.result, Items.GetItemCount(Fruit)));
    }

    [Fact]
    public void NothingIsConfirmedThatCannotBeSaved()
    {
        // A folder stands where the new file has to go.
        File.Move(_files.SavedPlayers, _files.SavedPlayers + ".kept");
        Directory.CreateDirectory(_files.SavedPlayers);
        // The sale can't be written down, so the server has to end the connection instead of
        // confirming it.
        Items.SellItem(Items.GetItem(Fruit).First().Id, 1);
        PracticeClient.StepUntil(() => !_client.Network.Connected);
        Assert.False(_server.CanSave);
        Directory.Delete(_files.SavedPlayers);
        File.Move(_files.SavedPlayers + ".kept", _files.SavedPlayers);

        // The client's count after the lost connection is without the sale. Signing in again must
        // bring the same number from the server, which can save again now that the file is back.
        var had = Items.GetItemCount(Fruit);
        _client.SignIn(_server.Address, "ann");
        Assert.Equal((had, true), (Items.GetItemCount(Fruit), _server.CanSave));
    }

    public override void Dispose()
    {
        base.Dispose();
        // The server ends before the files it works on are disposed.
        _server.Dispose();
        _files.Dispose();
    }
}
