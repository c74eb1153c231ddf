/*
 * Checks the life of a weekly event against a practice server whose clock the tests set through
 * the files' Now. An event passes two borders: at its end time its stage shuts, and at its close
 * time its rewards can no longer be claimed and what was earned goes out by mail. Each test starts
 * a server, logs a plain client in as one player, and compares the replies and pushed messages.
 */
using GameCore.BattleGameCore;
using GameCore.MailsGameCore;
using GameCore.MapGameCore;
using Quest = GameCore.MapGameCore.M2C_GetAllActivityQuestReward.ResultType;

namespace Client.Tests.Practice;

public sealed class WeeklyActivityTests : IDisposable
{
    /// <summary>
    /// Event 1 ends a day before it closes, event 2 has only a close time, and event 3 lacks the
    /// show flag. Stage and event numbers match. Rewards read as item#count, so 30#2 is two of item
    /// 30. The rewards of 90 belong to quests that must not pay out, so a wrong payment shows in
    /// the sum.
    /// </summary>
    private readonly PracticeFiles _files = new(
        ("item.xml", "<item id='30' item_name='Ore' effect_type='物品'/>"),
        ("exp.xml", "<exp id='1' ap_limit='20'/>"),
        ("stage_area.xml", "<stage_area id='1'/><stage_area id='2'/>"),
        ("stage.xml", string.Concat(Enumerable.Range(1, 2).Select(id => $"<stage id='{id}' stage_area_id='{id}' open='true' stage_type='活動'/>"))),
        ("weekly_activity_table.xml", "<weekly_activity_table id='1' show='true' stage_area_id='1' end_time='2026-01-06' close_time='2026-01-07'/>"
            + "<weekly_activity_table id='2' show='true' stage_area_id='2' close_time='2026-01-07'/>"
            + "<weekly_activity_table id='3' close_time='2026-01-07'/>"),
        ("activity_quest.xml", string.Concat(Enumerable.Range(1, 2).Select(id => $"<activity_quest id='{id}' weekly_activity_id='1' open='YES' get_item='30#2'/>"))
            + "<activity_quest id='3' weekly_activity_id='1' open='YES' item_id='30' finish_num='9999' get_item='30#90'/>"
            + "<activity_quest id='4' weekly_activity_id='1' open='YES' item_id='30' finish_num='1' get_item='30#2'/>"
            + "<activity_quest id='5' weekly_activity_id='3' open='YES' item_id='30' finish_num='1' get_item='30#90'/>"));

    /// <summary>
    /// Dates mean midnight, and the border itself counts as over: on day 6 stage 1 is shut while
    /// its rewards can still be claimed. Stage 2, without an end time, stays open until day 7, when
    /// both events close.
    /// </summary>
    [Theory]
    [InlineData(5, 1, BattleStartResult.Success, Quest.Success)]
    [InlineData(6, 1, BattleStartResult.StageNotOpen, Quest.Success)]
    [InlineData(6, 2, BattleStartResult.Success, Quest.Success)]
    [InlineData(7, 2, BattleStartResult.StageNotOpen, Quest.DataError)]
    public void BattlesEndWithTheRewardsOrBefore(int day, uint stage, BattleStartResult battle, Quest claim)
    {
        _files.Now = new(2026, 1, day);
        using var server = _files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        Assert.Equal(battle, client.Ask<M2C_BattleStart>(new C2M_BattleStart { uStageID = stage }).Result);

        var claimed = client.Ask<M2C_GetAllActivityQuestReward>(new C2M_GetAllActivityQuestReward { QuestXids = [1, 2] });
        Assert.Equal(claim, claimed.Result);
        // Quests 1 and 2 give two each, and the reply joins them into one entry of 4. A refused
        // claim must list nothing.
        Assert.Equal(claim == Quest.Success ? [(30u, 4u)] : [], claimed.GetItems.Select(item => (item.uItemID, item.Num)));
    }

    /// <summary>Three rewards are earned, one is far away, and one is of an event that was never shown.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasEarnedAndNotClaimedComesByMailOnceTheEventHasClosed(bool whilePlaying)
    {
        _files.Now = new(2026, 1, 6);
        using var server = _files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        // This claim also puts item 30 into the player's hands, which fulfils quest 4. Quests 2
        // and 4 are left unclaimed, at two each.
        client.Ask<M2C_GetActivityQuestReward>(new C2M_GetActivityQuestReward { QuestXid = 1 });
        Assert.Empty(client.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails);

        _files.Now = new(2026, 1, 7);
        // Moving the clock pushes nothing by itself. The next request after closing brings the
        // mail to a player who is online; otherwise it waits for the next login. The late claim of
        // quest 2 pays nothing, as its reward is still in the mail below.
        if (whilePlaying)
            client.Ask<M2C_GetActivityQuestReward>(new C2M_GetActivityQuestReward { QuestXid = 2 });
        Assert.Equal(whilePlaying, client.Pushed.OfType<M2C_UpdateMail>().Any());
        // The second login shows that the mail is not made again. Its 4 are the rewards of quests
        // 2 and 4.
        foreach (var _ in Enumerable.Range(0, 2))
        {
            using var again = new PlainClient(server.Address, "ann");
            var mail = Assert.Single(again.Pushed.OfType<M2C_LoadMailList>().Single().Mails);
            Assert.Equal([(30u, 4u)], mail.MailGifts.Select(gift => (gift.TargetSettingId, gift.TargetValue)));
        }
    }

    public void Dispose() => _files.Dispose();
}
