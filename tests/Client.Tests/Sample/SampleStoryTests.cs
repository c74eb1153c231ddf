/*
 * Plays the sample's main story against a practice server that runs inside the test, and checks
 * how the server treats the first wish. The constructor starts the server on a temporary folder
 * and signs a new player in. The story test then goes through the main stages: FollowTheStory
 * moves the main flag as far as it can go, Win sends a battle's start and finish, and the next
 * stage must be open. Requests are answered while the client is stepped, so each one is followed
 * by a wait for its effect.
 */
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using Client.Tests.Practice;
using Engine.Tests;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.DrawCardGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using GameCore.TalkRelatedGameCore;
using GameCore.Tests.Sample;
using PracticeServer;
using static GameCore.DrawCardGameCore.M2C_DrawCard;

namespace Client.Tests.Sample;

/// <summary>The sample game on its practice server, with battles that are always won.</summary>
public sealed class SampleStoryTests : EngineTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sample").FullName;
    private readonly PracticeServerHost _server;
    private readonly PracticeClient _client;
    /// <summary>
    /// The server reads this through the Clock delegate, so a new value here is the server's time
    /// at its next look.
    /// </summary>
    private DateTime _now = new(2026, 1, 5, 12, 0, 0);

    public SampleStoryTests()
    {
        _server = PracticeServerHost.Start(new() { SettingPath = SampleData.Tables, DataFolder = _folder, Clock = () => _now });
        _client = new(SampleData.Settings);
        // SuccessNew proves that the folder was empty and the story begins with a fresh account.
        Assert.Equal(ClientLoginResult.SuccessNew, _client.SignIn(_server.Address, "ann"));
    }

    private Assets.Modules.Characters.Character Character => _client.Character;
    private MapManager Maps => _client.Get<MapManager>();
    private QuestManager Quests => _client.Get<QuestManager>();

    [Fact]
    public void TheStoryCanBePlayedToItsEnd()
    {
        // The stages are won in the order of the table, so that order has to be one in which each
        // stage opens the next.
        foreach (var stage in SampleData.Settings.Stages.Where(stage => stage.StageType == StageType.Main_Simple))
        {
            FollowTheStory();
            // A stage may lie in an area that is still closed. Then the stage named by Param1 of
            // the next event point is won first, and the flags that depend on it are followed
            // before the area's own stage is tried.
            if (stage.StageAreaId != 0 && !Maps.StageAreaIsOpen(stage.StageAreaId, Character.MainTalkFlag, Character.EventPointFlag))
            {
                Win(SampleData.Settings.Stages.Find(SampleData.Settings.EventPoints.First(point => point.Id > Character.EventPointFlag).Param1)!);
                FollowTheStory();
            }
            Assert.True(Maps.StageIsOpen(stage.Id, Character, false), $"{stage.Name} stays closed.");
            Win(stage);
            // Time passes only here, eight hours after each stage of the loop.
            _now = _now.AddHours(8);
        }
        // The loop ends with a victory, so the flags that this last victory sets free are still to
        // be followed.
        FollowTheStory();

        Assert.Equal(SampleData.Settings.MainFlag.Max(flag => flag.Id), Character.MainTalkFlag);
        Assert.InRange(Character.Level, 15, 25);
        ClaimTheRewards();
    }

    [Fact]
    public void TheFirstWishCountsOnlyWhenItIsKeptAndOnlyOnce()
    {
        // A second account with its own connection, so the wish doesn't depend on the player
        // signed in by the constructor.
        using var client = new PlainClient(_server.Address, "bob");
        // Accepting comes first on purpose: with nothing proposed yet, there is nothing to keep.
        Assert.Equal(DrawCardResultType.PREVIEW_DATA_ERROR, Wish(accept: true).Result);
        Assert.Equal(DrawCardResultType.PREVIEW, Wish(accept: false).Result);
        // The tuple is evaluated from left to right, so the proposal comes before the acceptance.
        // The cards kept must be those of this latest proposal, in the same order.
        var (proposed, kept) = (Wish(accept: false), Wish(accept: true));
        Assert.Equal(DrawCardResultType.PREVIEW_ACCEPTED, kept.Result);
        Assert.Equal(proposed.ResultDatas.Select(card => (card.HeroId, card.IsNew)), kept.ResultDatas.Select(card => (card.HeroId, card.IsNew)));
        // The wish can't be made again, so its group of the tutorial is over, even before its turn.
        Assert.Equal((byte)TutorialGroup.Draw_Card, kept.UpdateTStep);
        Assert.Equal(DrawCardResultType.SHOP_IS_LIMIT, Wish(accept: true).Result);

        M2C_DrawCard Wish(bool accept) =>
            client.Ask<M2C_DrawCard>(new C2M_DrawCard { DrawType = DrawCardType.MULTI_DRAW, DrawCardId = 3, ShopId = 64, AcceptResult = accept });
    }

    /// <summary>
    /// Sends the start and the finish of a battle without fighting it, and returns when the server
    /// has confirmed the victory.
    /// </summary>
    private void Win(StageSetting stage)
    {
        var battles = _client.Get<BattleManager>();
        M2C_BattleStart? start = null;
        M2C_BattleFinish? finish = null;
        // Listening begins before the request is sent, so the reply can't be missed.
        battles.OnBattleStart.Add(OnStart);
        battles.OnBattleFinish.Add(OnFinish);
        Maps.SendBattleStart(stage.Id, BattleType.Normal);
        PracticeClient.StepUntil(() => start != null);
        Assert.Equal((stage.Id, BattleStartResult.Success), (start!.uStageID, start.Result));
        // The battle manager is given the server's reply before the result is sent.
        battles.SetSrtting(start);
        battles.SendBattleFinish(new() { uStageID = stage.Id, pResult = "2", endTurn = 5 });
        PracticeClient.StepUntil(() => finish != null);
        Assert.Equal(BattleFinishResult.Win, finish!.Result);
        // Win runs once per stage on the same manager, so handlers left behind would pile up.
        battles.OnBattleStart.Remove(OnStart);
        battles.OnBattleFinish.Remove(OnFinish);

        void OnStart(M2C_BattleStart reply) => start = reply;
        void OnFinish(M2C_BattleFinish reply) => finish = reply;
    }

    /// <summary>Goes wherever the story asks to go.</summary>
    private void FollowTheStory()
    {
        // ToArray fixes the list before the first flag is sent, because the filter reads
        // MainTalkFlag, which the loop changes. TakeWhile stops at the first flag that has to
        // wait: with the player at 2 and flag 4 waiting for a stage, only 3 is sent, even if 5
        // could happen.
        foreach (var flag in SampleData.Settings.MainFlag.Where(flag => flag.Id > Character.MainTalkFlag).TakeWhile(HasHappened).ToArray())
        {
            Character.SendChangeStatus(ChangeDataType.SetMainFlag, "", flag.Id);
            PracticeClient.StepUntil(() => Character.MainTalkFlag == flag.Id);
        }
    }

    /// <summary>
    /// Only flags triggered by a cleared stage have to wait; any other trigger counts as done.
    /// </summary>
    private bool HasHappened(MainFlagSetting flag) =>
        flag.TriggerAction != TriggerActionType.ClearStage || Maps.StageIsPass(flag.TriggerValue);

    private void ClaimTheRewards()
    {
        // The ids are noted before the request, to be compared with those in the reply.
        uint[] complete = [.. Quests.GetAll().Where(quest => quest.CheckStatus(QuestData.Status.COMPLETE)).Select(quest => quest.QuestXid)];
        Assert.NotEmpty(complete);
        M2C_GetAllQuestReward? reply = null;
        Quests.recvGetAllQuestReward.Add(received => reply = received);
        Quests.SendGetAllQuestReward(complete);
        PracticeClient.StepUntil(() => reply != null);
        Assert.Equal(complete.Order(), reply!.QuestXids!.Order());
    }

    public override void Dispose()
    {
        // The server works in the folder, so it is stopped before the folder is deleted.
        base.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, true);
    }
}
