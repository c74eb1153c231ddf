/*
 * Checks how the server counts, completes, pays and expires quests, seen through plain
 * connections. A test writes a few quests as XML, signs in, claims or sells something, often moves
 * files.Now, and reads the result from the messages. Two habits matter: Ask clears Pushed before
 * it sends, so what a login has brought must be read first, and a new PlainClient for the same
 * account shows what the server has kept. Some quests ask only for a PlayerRank of 1, which a new
 * player already has, so they are finished from the start.
 */
using Engine.Tests;
using GameCore.HerosGameCore;
using GameCore.CharactersGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;
using GameCore.Tests.Sample;
using PracticeServer;

namespace Client.Tests.Practice;

public sealed class QuestCountTests : EngineTest
{
    /// <summary>
    /// Quest 1 pays out, and quest 2 counts what that sets off. Its reward 20#2 makes 2 for item 20
    /// and 0 for item 21, the money makes 500, and the claim itself is one finished BranchLine
    /// quest. For the level, 150 experience at 100 a level reaches level 2. Quest 2 needs 1000, so
    /// no count completes it.
    /// </summary>
    [Theory]
    [InlineData("RewardItemQuantity", 20, 2)]
    [InlineData("RewardItemQuantity", 21, 0)]
    [InlineData("RewardMoney", 0, 500)]
    [InlineData("FinishBranchLineQuestCount", 0, 1)]
    [InlineData("TargetCharaLevel", 1, 2)]
    [InlineData("HeroFiveStar", 1, 0)]
    public void AClaimAndALevelUpAreCounted(string kind, int target, int count)
    {
        using var files = new PracticeFiles(
            ("hero.xml", "<hero id='1' name='Ann' sort_num='1'/>"),
            ("item.xml", "<item id='20' item_name='Fruit' effect_type='角色經驗' effect_value1='150'/>"),
            ("exp.xml", string.Concat(Enumerable.Range(1, 5).Select(level => $"<exp id='{level}' hero_exp='100' char_exp='100'/>"))),
            ("quest.xml",
                $"<quest id='1' open='YES' classification='BranchLine' quest_type1='HaveHeroQuantity' finish_num1='1' get_character_exp='150' get_item='20#2/{(uint)ItemDefine.ItemID.Money}#500'/>" +
                $"<quest id='2' open='YES' quest_type1='{kind}' finish_target1='{target}' finish_num1='1000'/>"));
        using var server = files.StartServer();
        using (var client = new PlainClient(server.Address, "ann"))
        {
            // The hero's id comes with the login and would be gone after the next Ask.
            var hero = client.Pushed.OfType<M2C_LoadHero>().Single().Datas!.Single();
            client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 1 });
            client.Ask<M2C_StrengthenHero>(new C2M_StrengthenHero { HeroID = hero.Id, ItemCnts = [new(20, 1)] });
        }
        // Signing in again reads the count that the server has kept, not one pushed along the way.
        using var again = new PlainClient(server.Address, "ann");
        Assert.Equal(count, again.Pushed.OfType<M2C_LoadQuest>().Single().QuestDatas.Single(quest => quest.QuestXid == 2).FinCount);
    }

    /// <summary>
    /// The quest needs 30 of item 20 and is complete at the first login. Selling one leaves 29,
    /// which must take the completion back and not only lower the number.
    /// </summary>
    [Fact]
    public void AQuestWhoseItemsWereSoldIsUnderWayAgain()
    {
        using var files = new PracticeFiles(
            ("item.xml", "<item id='20' item_name='Fruit' effect_type='角色經驗' effect_value1='150' price='30'/>"),
            ("quest.xml", "<quest id='1' open='YES' quest_type1='ConsignQuestItem' finish_target1='20' finish_num1='30'/>"));
        using var server = files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        Assert.Equal(QuestData.Status.COMPLETE, client.Pushed.OfType<M2C_LoadQuest>().Single().QuestDatas.Single().Step);

        // The argument is evaluated before Ask runs, so the item's id is still there to be read.
        // The quest's update comes ahead of the sale's answer and is therefore found in Pushed.
        client.Ask<M2C_SellItem>(new C2M_SellItem { Id = client.Pushed.OfType<M2C_LoadItem>().Single().Datas!.Single().Id, SellNum = 1 });

        var quest = client.Pushed.OfType<M2C_UpdateQuest>().Single().UpdateQuests!.Single();
        Assert.Equal((QuestData.Status.RECEIVE, 29), (quest.Step, quest.FinCount));
    }

    /// <summary>
    /// Quest 1 counts finished daily quests of group 2, and quest 2 is the only one there. Claiming
    /// quest 2 completes quest 1, so the order of the claims matters. On the next day that count
    /// must be gone, although quest 2 can be finished anew.
    /// </summary>
    [Fact]
    public void TheQuestsOfYesterdayEarnNoExtraRewardToday()
    {
        using var files = new PracticeFiles(("quest.xml",
            "<quest id='1' open='YES' classification='Daily' quest_group='1' quest_type1='FinishDailyQuest' finish_target1='2' finish_num1='1'/>" +
            "<quest id='2' open='YES' classification='Daily' quest_group='2' quest_type1='PlayerRank' finish_num1='1'/>"));
        using var server = files.StartServer();
        using (var client = new PlainClient(server.Address, "ann"))
        {
            client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 2 });
            Assert.Equal(M2C_GetQuestReward.ResultType.Success, client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 1 }).Result);
        }
        files.Now = files.Now.AddDays(1);
        using var again = new PlainClient(server.Address, "ann");
        Assert.Equal([2u], again.Pushed.OfType<M2C_LoadQuest>().Single().QuestDatas.Select(quest => quest.QuestXid));
        Assert.Equal(M2C_GetQuestReward.ResultType.NotComplete, again.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 1 }).Result);
    }

    /// <summary>
    /// The mail adds up 1 + 40 + 5 = 46 fruit, from Home, Fair and Two of the day. Road's 2 were
    /// claimed in time, Far was not finished, and Always does not end with the day, so neither its
    /// 70 nor Far's 90 may appear.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasFinishedAndNotClaimedComesByMailOnceTheDayHasTurned(bool whilePlaying)
    {
        // The reward strings below write this number out as 20, so both have to change together.
        const uint fruit = 20;
        using var files = new PracticeFiles(
            ("exp.xml", string.Concat(Enumerable.Range(1, 5).Select(level => $"<exp id='{level}' hero_exp='100' char_exp='100'/>"))),
            ("item.xml", $"<item id='{fruit}' item_name='Fruit' effect_type='角色經驗' effect_value1='150'/>"),
            ("quest.xml",
                "<quest id='1' open='YES' name='Two of the day' classification='Daily' quest_group='1' quest_type1='FinishDailyQuest' finish_target1='2' finish_num1='2' get_item='20#5'/>" +
                "<quest id='2' open='YES' name='Home' classification='Daily' quest_group='2' quest_type1='PlayerRank' finish_num1='1' get_character_exp='150' get_item='20#1'/>" +
                "<quest id='3' open='YES' name='Road' classification='Daily' quest_group='2' quest_type1='PlayerRank' finish_num1='1' get_item='20#2'/>" +
                "<quest id='4' open='YES' name='Far' classification='Daily' quest_group='2' quest_type1='PlayerRank' finish_num1='9' get_item='20#90'/>" +
                "<quest id='5' open='YES' name='Fair' classification='BranchLine' quest_type1='PlayerRank' finish_num1='1' get_item='20#40' end_time='2026-01-06'/>" +
                "<quest id='6' open='YES' name='Always' classification='Achievement' quest_type1='PlayerRank' finish_num1='1' get_item='20#70'/>" +
                "<quest id='7' open='YES' name='Helper' classification='Achievement' quest_type1='FinishBranchLineQuestCount' finish_num1='9'/>"));
        using var server = files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        // Road is one of the two that quest 1 needs. Home becomes the second only when it is
        // settled at the turn of the day, which is why Two of the day stands last in the mail.
        client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 3 });
        files.Now = files.Now.AddDays(1);
        using var again = whilePlaying ? null : new PlainClient(server.Address, "ann");
        var player = again ?? client;
        // Far cannot be claimed; the request only gives the server something to answer after
        // midnight. For a player still connected it brings the mail, while one who signed in anew
        // already had it with the login.
        player.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 4 });

        Assert.Equal(whilePlaying, player.Pushed.OfType<M2C_UpdateMail>().Any());
        var mail = Assert.Single(player.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails);
        Assert.Equal("You had finished: Home, Fair, Two of the day.", mail.Content);
        // Experience travels in the mail as an item of its own, and the fruit of the three quests
        // is merged into one gift.
        Assert.Equal([(Rewards.ExpItemId, 150u), (fruit, 46u)], mail.MailGifts.Select(gift => (gift.TargetSettingId, gift.TargetValue)));
        player.Ask<M2C_UpdateMail>(new C2M_GetMailItem { MailId = mail.Id });
        // Taking the mail gives the 150 experience, which at 100 a level makes level 2.
        Assert.Equal(2, player.Pushed.OfType<M2C_UpdateCharacter>().Last().CharacterData!.Level);
        using var later = new PlainClient(server.Address, "ann");
        // Fair was a BranchLine quest, and being paid by mail counts as finishing it.
        Assert.Equal(1, later.Pushed.OfType<M2C_LoadQuest>().Single().QuestDatas.Single(quest => quest.QuestXid == 7).FinCount);
    }

    /// <summary>
    /// The mails pile up unread, one for each day settled. With the clock one day ahead the counts
    /// run 0, 1, 1, 1, 2, as tomorrow was already reached once and settles nothing new. With 30
    /// days ahead they run 0, 1, 1, 2, 3: the days go on from the real date and do not wait for the
    /// far one.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(30, 1)]
    public void AClockThatWasAheadNeitherPaysADayTwiceNorStopsTheDays(int daysAhead, int mailsOfTomorrow)
    {
        using var files = new PracticeFiles(
            ("item.xml", "<item id='20' item_name='Fruit' effect_type='角色經驗' effect_value1='150'/>"),
            ("quest.xml", "<quest id='1' open='YES' name='Home' classification='Daily' quest_type1='PlayerRank' finish_num1='1' get_item='20#1'/>"));
        using var server = files.StartServer();
        var today = files.Now;
        Assert.Equal(0, CountMails(today));
        Assert.Equal(1, CountMails(today.AddDays(daysAhead)));
        Assert.Equal(1, CountMails(today));
        Assert.Equal(1 + mailsOfTomorrow, CountMails(today.AddDays(1)));
        Assert.Equal(2 + mailsOfTomorrow, CountMails(today.AddDays(2)));

        // The login is what settles the past day, so each call both moves the state on and reads
        // it.
        int CountMails(DateTime now)
        {
            files.Now = now;
            using var client = new PlainClient(server.Address, "ann");
            return client.Pushed.OfType<M2C_LoadMailList>().Single().Mails.Length;
        }
    }

    /// <summary>
    /// The clock starts at 12:00 and the quest asks for 18. The player stays connected throughout,
    /// so the hour and the next day must be noticed at the claim itself and not only at a login.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARewardCanBeClaimedAsSoonAsItsHourHasCome(bool all)
    {
        using var files = new PracticeFiles(("quest.xml",
            "<quest id='1' open='YES' classification='Daily' quest_type1='TimeToTarget' finish_target1='18'/>"));
        using var server = files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        Assert.False(IsPaid());
        files.Now = files.Now.Date.AddHours(18);
        Assert.True(IsPaid());
        Assert.False(IsPaid());
        // Adding a day keeps the time at 18:00, so the new day's reward is due at once.
        files.Now = files.Now.AddDays(1);
        Assert.True(IsPaid());

        // Not a mere check: a call that returns true has taken the reward, which is why the next
        // one on the same day is false.
        bool IsPaid() => all
            ? client.Ask<M2C_GetAllQuestReward>(new C2M_GetAllQuestReward { QuestXids = [1] }).Result == M2C_GetAllQuestReward.ResultType.Success
            : client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 1 }).Result == M2C_GetQuestReward.ResultType.Success;
    }

    /// <summary>
    /// The event ends on the 10th but is shown until the 12th, so an award can still be claimed on
    /// the 11th and no longer on the 12th. Quest 1 scores the one point that the award asks for.
    /// </summary>
    [Fact]
    public void TheAwardsOfAnEventWaitUntilItIsGone()
    {
        using var files = new PracticeFiles(
            ("item.xml", "<item id='20' item_name='Fruit' effect_type='角色經驗' effect_value1='150'/>"),
            ("quest.xml", "<quest id='1' open='YES' classification='Group' quest_group='3' quest_type1='PlayerRank' finish_num1='1' get_item='20#3'/>"),
            ("multi_quest_group.xml",
                "<multi_quest_group id='2' group_id='2' quest_group_id='3' is_open='true' start_time='2026-01-01' end_time='2026-01-10' break_time='2026-01-12' " +
                "tar_1_score='1' tar_1_award='20 1' tar_1_type='Item'><date_multi_quests date_start_time='2026-01-01' date_end_time='2026-01-09 23:59'>" +
                "<quest_infos quest_id='1' quest_score='1'/></date_multi_quests></multi_quest_group>"));
        using var server = files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        using var idler = new PlainClient(server.Address, "ben");
        client.Ask<M2C_SelectMultiQuestGroup>(new C2M_SelectMultiQuestGroup { SelectId = 2 });
        idler.Ask<M2C_SelectMultiQuestGroup>(new C2M_SelectMultiQuestGroup { SelectId = 2 });
        // Ann claims the quest, which earns her the point; Ben chooses the same event and claims
        // nothing, so both of his gifts are still open at its end.
        client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 1 });
        files.Now = new(2026, 1, 11);
        Assert.Equal(M2C_GetMultiQuestGroupAward.ErrorResult.Success, Claim());
        files.Now = new(2026, 1, 12);
        Assert.Equal(M2C_GetMultiQuestGroupAward.ErrorResult.NotShow, Claim());
        // She has had everything already, so the end of the event sends her nothing more.
        Assert.Empty(Gifts(client.Ask<M2C_LoadMailList>(new C2M_LoadMailList())));
        // Who has claimed nothing finds the quest's reward at the next login, and what its point has earned.
        using var back = new PlainClient(server.Address, "ben");
        // Sorted, so that the order of the mails does not matter: 1 fruit for the point and 3 for
        // the quest.
        Assert.Equal([(20u, 1u), (20u, 3u)], Gifts(back.Pushed.OfType<M2C_LoadMailList>().Single()).Order());

        static IEnumerable<(uint, uint)> Gifts(M2C_LoadMailList mails) =>
            mails.Mails.SelectMany(mail => mail.MailGifts).Select(gift => (gift.TargetSettingId, gift.TargetValue));

        M2C_GetMultiQuestGroupAward.ErrorResult Claim() =>
            client.Ask<M2C_GetMultiQuestGroupAward>(new C2M_GetMultiQuestGroupAward { MultiQuestGroupId = 2 }).Result;
    }

    /// <summary>
    /// Runs on the sample game's own settings and takes only the clock and the folder for saved
    /// data from PracticeFiles. Two days on, the third day's quest and that of the chosen side are
    /// there, but neither the fourth day's nor the other side's.
    /// </summary>
    [Fact]
    public void TheQuestsOfAnEventBeginOnTheirDayAndWithTheChoiceOfASide()
    {
        using var files = new PracticeFiles { Now = new(2027, 1, 5, 12, 0, 0) };
        using var server = PracticeServerHost.Start(new()
        {
            SettingPath = Path.Combine(SampleData.Content, "Resources", "setting", "TW"),
            DataFolder = Path.GetDirectoryName(files.SavedPlayers)!,
            Clock = () => files.Now,
        });
        Assert.Empty(Held());

        files.Now = files.Now.AddDays(2);
        using (var client = new PlainClient(server.Address, "ann"))
        {
            // Finds the side by one of its quests; Single fails if none or several groups hold
            // quest 5101.
            var side = SampleData.Settings.MultiQuestGroups.Single(group => group.DateMultiQuests!.Any(day => day.QuestInfos!.Any(quest => quest.QuestId == 5101))).Id;
            client.Ask<M2C_SelectMultiQuestGroup>(new C2M_SelectMultiQuestGroup { SelectId = side });
        }
        Assert.Equal([5021u, 5101u], Held());

        uint[] Held()
        {
            using var client = new PlainClient(server.Address, "ann");
            uint[] thirdDayFourthDayAndBothSides = [5021, 5031, 5101, 5201];
            // Intersect keeps the order of the first list, so the expected ids can be compared in
            // sequence whatever order the server sends.
            return [.. thirdDayFourthDayAndBothSides.Intersect(client.Pushed.OfType<M2C_LoadQuest>().Single().QuestDatas.Select(quest => quest.QuestXid))];
        }
    }
}
