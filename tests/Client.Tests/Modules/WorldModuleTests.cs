/*
 * Checks stages, dungeons, quests, tips and quest groups against a small set of game settings
 * written for these cases. The constructor takes the character from the ClientModules fixture and
 * sets the server time; each test then sends replies and reads the managers or counts their
 * events. The modules depend on one another: finished quests open stages, and the heroes owned
 * decide whether a quest is worth a tip. Refused replies are not treated alike, so several tests
 * state which of them still store records or raise events.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using Assets.Modules.Tips;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;
using Vyr.Runtime;

namespace Client.Tests.Modules;

public sealed class WorldModuleTests : IDisposable
{
    /// <summary>
    /// Each setting differs from its neighbour in the one condition under test. Areas 2 and 3 need
    /// the same flag but have different types, stages 1 and 4 have level limits of 99 and 100, and
    /// stages 2 and 3 wait for a known and an unknown quest. Quest 8 asks for two heroes and quest
    /// 9 for level 50.
    /// </summary>
    private readonly ClientModules client = new(
        ("stage_area.xml", "<stage_area id='1'/><stage_area id='2' mainflag_id='5'/><stage_area id='3' mainflag_id='5' area_type='競技場'/>"),
        ("stage.xml",
            "<stage id='1' stage_area_id='1' open='true' limit_lv='99'/><stage id='2' stage_area_id='1' chapter='1' open='true' pre_quest_id='7'/>" +
            "<stage id='3' stage_area_id='1' chapter='1' open='true' pre_quest_id='99'/><stage id='4' stage_area_id='1' open='true' limit_lv='100'/>"),
        ("quest.xml",
            "<quest id='7' classification='支線任務'/><quest id='8' classification='成就任務' quest_type1='角色擁有數量' finish_num1='2'/>" +
            "<quest id='9' pre_level='50'/>"));

    private readonly Character character;

    public WorldModuleTests()
    {
        character = client.Get<Character>();
        client.Get<ServerTimeManager>().ServerTime = new DateTime(2026, 1, 5);
    }

    public void Dispose() => client.Dispose();

    [Fact]
    public void StagesAndActivityQuestsAreOneLoad()
    {
        var module = client.GetAll<ILoginDataWaitable>().OfType<Assets.Modules.Maps.LoginDataWaitable>().Single();
        // The module is ready only when both loads have arrived, and the reset must reach the
        // MapManager, which holds the state.
        client.Receive(new M2C_LoadStage());
        Assert.False(module.LoginDataReady);
        client.Receive(new M2C_LoadActivityQuest());
        Assert.True(module.LoginDataReady);
        module.SetLoginDataReady(false);
        Assert.False(client.Get<MapManager>().LoginDataReady);
    }

    [Fact]
    public void OpenAreasAndStages()
    {
        var maps = client.Get<MapManager>();
        // Area 2 is closed because its flag 5 is not reached. Area 3 needs the same flag but is
        // open, because its type exempts it.
        Assert.Equal([1u, 3u], maps.GetOpenStageAreas(0, 0).Select(area => area.Id));
        Assert.Equal([1u], maps.GetOpenStages(1, character, true).Select(stage => stage.Id));
        // With the last argument false even stage 1 is left out, and an unknown area gives an
        // empty result instead of an error.
        Assert.Empty(maps.GetOpenStages(1, character, false));
        Assert.Empty(maps.GetOpenStages(9, character, true));

        // The quest is stored although the result says it already exists. Accepting is not enough
        // to open stage 2; quest 7 has to be complete. Stage 3 stays closed because it waits for
        // quest 99.
        client.Receive(new M2C_AcceptQuest { result = M2C_AcceptQuest.Result.QuestIsExist, UpdateQuest = new QuestData { QuestXid = 7 } });
        Assert.Empty(maps.GetOpenStages(1, 1, character, true));
        client.Get<QuestManager>().GetQuestData(7)!.SetStep(QuestData.Status.COMPLETE);
        Assert.Equal([2u], maps.GetOpenStages(1, 1, character, true).Select(stage => stage.Id));
    }

    [Fact]
    public void EnteringADungeonUpdatesTheCharacterFirst()
    {
        var counts = new List<int>();
        // The callback reads the count during the event, so the first 2 shows that the character
        // was updated beforehand. The refused entry still raises the event but brings no character
        // data, so the count stays 2.
        client.Get<MapManager>().recvIntoDungeon.Add(_ => counts.Add(character.DungeonCount));
        client.Receive(new M2C_IntoDungeon { UpdateCharacterData = new CharacterData { DungeonCount = 2 } });
        client.Receive(new M2C_IntoDungeon { Result = (byte)M2C_IntoDungeon.ResultType.NoTime });
        Assert.Equal([2, 2], counts);
    }

    [Fact]
    public void TipsTellWhatIsNew()
    {
        var tips = client.Get<TipManager>();
        // With one hero, quest 8 is unfinished at 1 of 2. Quest 9 asks for level 50 and quest 99
        // has no setting, so only quest 7 gives a tip.
        client.Get<HeroManager>().UpdateHero(new HeroData { Id = Guid.NewGuid() });
        var update = new M2C_UpdateQuest
        {
            UpdateQuests = [new QuestData { QuestXid = 7 }, new QuestData { QuestXid = 8 }, new QuestData { QuestXid = 9 }, new QuestData { QuestXid = 99 }],
        };
        client.Receive(update);
        Assert.Equal([7u], tips.ShowQuests);

        // The second hero completes quest 8. The same update is sent again, and quest 7 must not
        // be listed twice.
        client.Get<HeroManager>().UpdateHero(new HeroData { Id = Guid.NewGuid() });
        client.Receive(update);
        Assert.Equal([7u, 8u], tips.ShowQuests);
        // Delaying hides the tips without dropping them; both quests are still listed below.
        tips.DelayShow = true;
        Assert.False(tips.NeedShowTip);

        // A reconnect continues the session and keeps the pending tips, while a fresh login clears
        // them. The login result must therefore be set before the quest load arrives.
        character.LoginResult = ClientLoginResult.SuccessReconnect;
        client.Receive(new M2C_LoadQuest());
        Assert.Equal(2, tips.ShowQuests.Count);
        character.LoginResult = ClientLoginResult.Success;
        client.Receive(new M2C_LoadQuest());
        Assert.Empty(tips.ShowQuests);
    }

    [Fact]
    public void ARefusedClaimOfAllRewardsChangesNothing()
    {
        var raised = 0;
        var quests = client.Get<QuestManager>();
        quests.recvGetAllQuestReward.Add(_ => raised++);
        // The refused reply carries a finished quest and coins, none of which may be applied.
        // Received again as a success, the same object stores both and raises the event once.
        var reply = new M2C_GetAllQuestReward
        {
            Result = M2C_GetAllQuestReward.ResultType.BadgeCountMax,
            UpdateQuests = [new QuestData { QuestXid = 7, Step = QuestData.Status.COMPLETE }],
            CoinData = new CoinData { Money = 5 },
        };
        client.Receive(reply);
        Assert.Equal((0, 0), (raised, quests.GetQuestConformCount()));

        reply.Result = M2C_GetAllQuestReward.ResultType.Success;
        client.Receive(reply);
        Assert.Equal((1, 1, 5), (raised, quests.GetQuestConformCount(), client.Get<CoinManager>().Money));
    }

    [Fact]
    public void RecordsOfARefusedChoiceAreKept()
    {
        // Here a refusal still stores its records, unlike the refused claim of all rewards. The
        // award reply that follows has no records and must not remove the stored one.
        client.Receive(new M2C_SelectMultiQuestGroup
        {
            Result = M2C_SelectMultiQuestGroup.ErrorResult.BeSelect, UpdateDatas = [new MultiQuestGroupData { SettingId = 3 }],
        });
        client.Receive(new M2C_GetMultiQuestGroupAward());
        Assert.True(client.Get<MultiQuestGroupManager>().ContainsKey(3));
    }

    [Fact]
    public void ARefusedActivityRewardIsStillToBeClaimed()
    {
        var results = new List<M2C_GetActivityQuestReward.ResultType>();
        var activityQuests = client.Get<ActivityQuestManager>();
        activityQuests.recvGetActivityQuestReward.Add(reply => results.Add(reply.Result));
        // The event is raised for both replies, so a screen hears of the refusal, but the quest is
        // stored only on success. It is looked up by 4, the second constructor argument.
        var reply = new M2C_GetActivityQuestReward { Result = M2C_GetActivityQuestReward.ResultType.NoFinQuest, UpdateQuest = new ActivityQuestData(Guid.Empty, 4) };
        client.Receive(reply);
        Assert.False(activityQuests.TryGet(4, out _));
        reply.Result = M2C_GetActivityQuestReward.ResultType.Success;
        client.Receive(reply);
        Assert.True(activityQuests.TryGet(4, out _));
        Assert.Equal(2, results.Count);
    }
}
