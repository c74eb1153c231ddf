/*
 * Takes a battle from its start to its answer, with player.Battle as the state between the calls.
 * Start checks the request, and Begin stores a RunningBattle with its seeds. Finish holds the
 * report against that battle, picks the handler by result and battle type and keeps what it
 * returns in battle.Answer, so a repeated report gets the same answer and is not paid twice.
 * StartAnew drops a battle that was left open. Arena and war battles branch off to their own start
 * and end.
 */
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Norv.Utilities;
using PracticeServer.Modules.Dungeons;
using PracticeServer.Modules.Guilds;
using PracticeServer.Modules.GuildWars;
using PracticeServer.Modules.Mails;
using PracticeServer.Modules.Pvp;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

/// <summary>Lets battles begin, checks how they ended and pays for them. Stamina is taken only from winners.</summary>
public partial class BattleModule(
    GameSettingContext settings, RandomSource random, RewardGiver rewards, DungeonBook dungeons, Arena arena, PlayerBook players,
    ArenaPrizes arenaPrizes, ArenaSeasons arenaSeasons, GuildBook guilds, WarBook war, PracticeServerOptions options) : Module
{
    /// <summary>
    /// Stands for one more monster when CheckStart asks for room. It is shared by all players, so
    /// it must not be changed.
    /// </summary>
    private static readonly GetItemBoxData OneMonster = new() { Type = GetItemBoxData.GetItemDataType.Monster, Amount = 1 };

    private readonly StageLoot _loot = new(settings, random);

    public M2C_BattleStart Start(C2M_BattleStart request, Player player)
    {
        // Must run before the new battle replaces the old one, or the ticket of an unfought war
        // battle would be lost.
        ForgetUnfoughtWar(player);
        if (request.battleType == BattleType.MonsterPvp)
            return StartArena(request, player);
        if (request.battleType == BattleType.GuildWar)
            return StartWar(request, player);
        var reply = new M2C_BattleStart { uStageID = request.uStageID, battleType = request.battleType };
        reply.Result = CheckStart(player, request.uStageID, request.battleType);
        if (reply.Result != BattleStartResult.Success)
            return reply;
        reply.cBestRate = (BattleRate)(player.Stages.GetStage(request.uStageID)?.Rate ?? 0);
        // CheckStart has just found the floor in an open run, and the ! rests on that.
        if (request.battleType == BattleType.Dungeon)
            (reply.uDungeonId, reply.DungeonDatas) = (dungeons.FindOpen(player)!.Id, DungeonBook.GetWounds(player, request.uStageID));
        return Begin(reply, player, default);
    }

    /// <summary>Who ends the game while placing the party has not fought. Later, an arena fight is lost, and the ticket of the war is spent.</summary>
    public override void StartAnew(Player player)
    {
        ForgetUnfoughtWar(player);
        if (player.Battle is not { IsOpen: true } battle)
            return;
        // Cleared before the loss is dealt with. The local battle still holds what the code below
        // needs.
        player.Battle = null;
        if (battle.Type == BattleType.GuildWar)
            TellOfLoss(player, $"It cost a ticket of the guild war, and what you did at \"{settings.Stages.Find(battle.StageId)?.Name}\" earns no honour.");
        else if (battle is { HasBegun: true, Type: BattleType.MonsterPvp } && players.Find(battle.DefenderId) is { } defender)
            LoseUnfinishedArena(player, defender);
    }

    /// <summary>Clients ask again until an answer arrives.</summary>
    public M2C_BattleFinish Finish(C2M_BattleFinish request, Player player)
    {
        // The report must match the running battle in type and stage. Arena fights are matched by
        // type alone.
        if (player.Battle is not { } battle || battle.Type != request.battleType || (battle.StageId != request.uStageID && battle.Type != BattleType.MonsterPvp))
            return Refuse(request, BattleFinishResult.BattleDataNotFound);
        if (battle.Answer != null)
            return battle.Answer;
        UnseenGains.Tell(player);
        // This refusal is not kept as the battle's answer, so the next report is checked anew.
        if (!IsGenuine(request, battle))
            return Refuse(request, BattleFinishResult.VerifiesError);
        if (battle.Type == BattleType.MonsterPvp)
            return battle.Answer = FinishArena(request, battle, player);
        // Wounds are noted before the result is looked at, so they carry over after a loss or a
        // retreat too.
        if (battle.Type == BattleType.Dungeon && dungeons.FindOpen(player) is { } dungeon)
            DungeonBook.NoteWounds(player, dungeon, request);
        // A result of "2" is a win and "1" a loss; anything else counts as leaving. Only leaving
        // can return a ticket of the war, so a lost war battle goes to Lose like others.
        battle.Answer = request.pResult switch
        {
            "2" => battle.Type == BattleType.GuildWar ? WinWar(request, battle, player) : Win(request, battle, player),
            "1" => Lose(request, player),
            _ when battle.Type == BattleType.GuildWar => LeaveWar(request, battle, player),
            _ => Refuse(request, BattleFinishResult.Retreat),
        };
        // Asks the answer and not the report, since a reported win may have been refused.
        if (battle.Answer.Result == BattleFinishResult.Win)
            UnseenGains.Note(player, $"You have won \"{settings.Stages.Find(battle.StageId)?.Name}\". {NameSpoils(battle.Answer)}", isAskedFor: true);
        return battle.Answer;
    }

    private static void TellOfLoss(Player player, string text) => Mail.Send(player, "A fight was cut off", text);

    private string NameSpoils(M2C_BattleFinish answer) => string.Join(", ",
    [
        .. NameItems(answer.GetItemDatas.SelectMany(run => run.GetItems)),
        .. answer.GetNewMonsters.Select(monster => settings.Monsters.Find(monster)?.Name),
    ]);

    /// <summary>
    /// Stacks first, so an item found in several runs is named once with its sum.
    /// </summary>
    private IEnumerable<string> NameItems(IEnumerable<RewardItem> items) =>
        StageLoot.Stack(items).Select(item => $"{settings.Items.Find(item.ItemId)?.ItemName}\u00A0×{item.Count}");

    /// <summary>Whoever was taken into the battle has fought in it all the same.</summary>
    private M2C_BattleFinish Lose(C2M_BattleFinish request, Player player)
    {
        // An unknown hero or monster leaves the party uncounted, but the loss is answered all the
        // same.
        if (FindHeros(request, player) is { } heros && FindMonsters(request, player) is { } monsters)
            NoteParty(player, heros, monsters);
        return Conclude(request, BattleFinishResult.Lose, player);
    }

    /// <summary>
    /// The common last step of a start, called once the checks are passed. The client gets six
    /// seeds, and the battle keeps the three that are read again when it ends: steps, boxes and
    /// monsters.
    /// </summary>
    private M2C_BattleStart Begin(M2C_BattleStart reply, Player player, Guid defender)
    {
        (reply.StepSeed, reply.BattleSeed, reply.DropSeed) = (random.Next(), random.Next(), random.Next());
        (reply.AppearSeed, reply.BoxSeed, reply.MonsterSeed) = (random.Next(), random.Next(), random.Next());
        player.Battle = new RunningBattle
        {
            StageId = reply.uStageID, Type = reply.battleType, DefenderId = defender,
            StepSeed = reply.StepSeed, BoxSeed = reply.BoxSeed, MonsterSeed = reply.MonsterSeed,
        };
        return reply;
    }

    /// <summary>
    /// Only looks and takes nothing, so it may be asked at will; TryPay takes the stamina after a
    /// win. The first failed check names the reason. Arena fights are not among the types accepted
    /// here.
    /// </summary>
    private BattleStartResult CheckStart(Player player, uint stageId, BattleType type)
    {
        if (type is not (BattleType.Normal or BattleType.History or BattleType.Dungeon or BattleType.GuildWar))
            return BattleStartResult.DataError;
        if (settings.Stages.Find(stageId) is not { } stage)
            return BattleStartResult.StageSettingError;
        if (war.IsWarStage(stage) && type != BattleType.GuildWar)
            return BattleStartResult.AreaTypeError;
        // A dungeon floor is open through the player's run, not through the rules for ordinary
        // stages, and its area is not asked for below either.
        var isOpen = type == BattleType.Dungeon ? dungeons.IsFloorOfOpenRun(player, stageId) : IsOpen(player, stage);
        // A PreQuestId of 0 asks for no quest. Otherwise a quest without data counts as not done.
        if (!isOpen || (stage.PreQuestId != 0 && player.Quests.GetQuestData(stage.PreQuestId)?.Step is not (QuestData.Status.COMPLETE or QuestData.Status.FINISH)))
            return BattleStartResult.StageNotOpen;
        if (type != BattleType.Dungeon && IsInClosedArea(player, stage))
            return BattleStartResult.StageAreaNotOpen;
        // A stage never won has no record; the comparison with null is then false and the battle
        // may begin.
        if (stage.LaunchTimeLimit > 0 && player.Stages.GetStage(stageId)?.ClearCnt >= stage.LaunchTimeLimit)
            return BattleStartResult.AtkCountNotEnough;
        if (rewards.FindRoom(player, OneMonster) == Room.TooManyMonsters)
            return BattleStartResult.MonsterCountMax;
        if (player.Badges.BadgeIsFull(1))
            return BattleStartResult.BadgeCountIsMax;
        if (player.Fatigue.GetNowAP(player.Now, player.MaxAP) < stage.CostAp)
            return BattleStartResult.ApFault;
        // Having exactly the cost is enough: 5 BP pay for a stage that costs 5.
        return player.Fatigue.GetNowBP(player.Now) < stage.CostBp ? BattleStartResult.BpFault : BattleStartResult.Success;
    }

    /// <summary>
    /// All three must hold: the stage's own conditions, the items its activity asks for, and an
    /// activity that is running if its area belongs to one. Skip asks this too.
    /// </summary>
    private bool IsOpen(Player player, StageSetting stage) =>
        player.Stages.StageIsOpen(stage.Id, player.Now, player.Character.Level, player.Character.MainTalkFlag)
        && player.ItemLogs.CheckActivityStageIsOpen(stage.ActivityItemId, stage.ActivityItemCount)
        && !IsOfClosedActivity(player, stage);

    /// <summary>An activity that comes back may share its area with the one before.</summary>
    private bool IsOfClosedActivity(Player player, StageSetting stage)
    {
        // Area 0 matches no activity, so such a stage gives an empty list and is not closed by
        // this rule.
        var activities = settings.WeeklyActivitys.Where(activity => stage.StageAreaId != 0 && activity.StageAreaId == stage.StageAreaId).ToArray();
        // One running activity is enough. Of two that share the area, the one that has ended does
        // not close it.
        return activities.Length > 0 && !activities.Any(activity => activity.StageIsOpen(player.Now) && activity.ActivityIsOpen(player.Now));
    }

    /// <summary>The battle of an event on the map's ways is fought before its area opens.</summary>
    private bool IsInClosedArea(Player player, StageSetting stage) =>
        settings.StageAreas.Find(stage.StageAreaId) != null
        && !player.Stages.StageAreaIsOpen(stage.StageAreaId, player.Character.MainTalkFlag, player.Character.EventPointFlag)
        && !IsNextEventBattle(player, stage, out _);

    /// <summary>
    /// Reads the reported steps into a log made with the seed that Begin stored, and compares its
    /// checksum with the reported one.
    /// </summary>
    private static bool IsGenuine(C2M_BattleFinish request, RunningBattle battle)
    {
        var log = new BattleStepCollection(battle.StepSeed);
        try
        {
            // Missing step data is read as an empty log, so it is still judged by its checksum.
            log.FromTransmissionData(request.StepData ?? []);
        }
        catch (Exception error) when (error is IOException or FormatException or InvalidDataException)
        {
            return false;
        }
        return log.CheckSum == request.StepCheck;
    }

    /// <summary>An end that leaves the stage's record as it is. The screens that follow learn from the record where the battle was.</summary>
    private static M2C_BattleFinish Conclude(C2M_BattleFinish request, BattleFinishResult result, Player player)
    {
        var reply = Refuse(request, result);
        // A stage without a record gets an empty one for the reply only; it is not added to the
        // player's stages.
        reply.UpdateStageData = player.Stages.GetStage(request.uStageID) ?? new() { CharacterId = player.Id, StageId = request.uStageID };
        return reply;
    }

    /// <summary>
    /// Carries the id and type of the request, so the client can match the answer to its report.
    /// Conclude builds on it for losses and war wins.
    /// </summary>
    private static M2C_BattleFinish Refuse(C2M_BattleFinish request, BattleFinishResult result) =>
        new() { Id = request.Id, battleType = request.battleType, Result = result };
}
