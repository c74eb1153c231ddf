/*
 * Settles a battle that was won, and holds helpers that skipped stages and war battles share with
 * it. Win checks the party and the stage, takes the stamina, rates the goals and then hands out
 * experience, loot, caught monsters and challenge rewards. The reply takes its copies of the old
 * state before anything is raised, and Complete closes it with the live objects and the money
 * gained. What the client must hear of gathers in player.Changes, while player.Note counts deeds
 * towards quests.
 */
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.QuestsGameCore;
using GameCore.SystemEffectGameCore;
using GameCore.TalkRelatedGameCore;
using GameCore.SkillGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

public partial class BattleModule
{
    /// <summary>
    /// Finish keeps whatever this returns as the battle's answer, a refusal included, so a repeated
    /// report does not get here again.
    /// </summary>
    private M2C_BattleFinish Win(C2M_BattleFinish request, RunningBattle battle, Player player)
    {
        var heros = FindHeros(request, player);
        var monsters = FindMonsters(request, player);
        if (heros == null)
            return Refuse(request, BattleFinishResult.HeroIdError);
        if (monsters == null)
            return Refuse(request, BattleFinishResult.MonsterIdError);
        if (settings.Stages.Find(request.uStageID) is not { } stage)
            return Refuse(request, BattleFinishResult.StageSettingError);
        // Comes after the other checks because it takes the stamina. Nothing below refuses the win
        // any more.
        if (!TryPay(player, stage, 1))
            return Refuse(request, BattleFinishResult.ApFault);

        var goals = new StageGoals(settings, request);
        // One entry for each goal, in the order of GetGoals. GetGoalRewards finds the rewards by
        // the same positions.
        bool[] met = [.. GetGoals(stage).Select(goals.IsMet)];
        var rate = StageRecord.GetRate(met);
        var record = GetRecord(player, stage.Id);
        var heroExp = AddEffect(player, SystemEffectType.StageGetHeroExpAdd, stage.HeroExp);
        // Built before StageRecord.Update gets the record: GetCharExp looks at its Rate, and a
        // story stage won for the first time must still show 0 there to pay in full. Heroes,
        // monsters, coins and character are copied for the same reason, as the code below changes
        // the live ones.
        var reply = new M2C_BattleFinish
        {
            Id = request.Id,
            battleType = request.battleType,
            Result = BattleFinishResult.Win,
            Rate = rate,
            OldStageData = new StageData(record),
            OldCharacterData = Copy(player.Character),
            OldCoinData = new CoinData(player.Coins),
            OldHeros = [.. heros.Select(hero => new HeroData(hero))],
            OldMonsters = [.. monsters.Select(monster => new MonsterData(monster))],
            GetCharExp = GetCharExp(stage, record),
            GetHeroExp = heroExp,
        };
        // Returns the positions of the goals that this battle pays for.
        var newGoals = StageRecord.Update(record, rate, met, player.Now);
        // Comes before Teach, which holds heroes and monsters to the player's level, so a level
        // gained here already counts for them.
        rewards.GiveExp(player, reply.GetCharExp);
        reply.GetIndependentExp = Teach(player, heros, monsters, heroExp);
        var claims = new BattleClaims(settings, StageContents.Read(stage, options.ResourceFolders), battle, request);
        // Stage items, drops of the fallen and chests are stacked before the hero bonus is added.
        // Goal rewards join only afterwards, so the hero bonus does not touch them, though the
        // money effect does.
        var found = StageLoot.Stack([.. DrawItems(stage, player), .. _loot.DrawDrops(claims.Fallen, player), .. claims.ChestItems]);
        _loot.AddHeroBonus(found, heros.Select(hero => hero.SettingId));
        var loot = AddMoneyEffect(player, [.. found, .. GetGoalRewards(stage, newGoals)]);
        Give(player, loot);
        reply.GetItemDatas = [new GetItemData { GetItems = loot }];
        reply.GetNewMonsters = Capture(claims, player);
        reply.NewFinishBattleEventQuest = PayChallenges(request, player);
        NoteClears(player, stage, 1);
        NoteFighters(player, stage, claims, heros, monsters);
        CountFinds(player, claims);
        NoteLessons(request, player.Character);
        // Only the next event's own battle moves the flag, so winning an older or a later one
        // leaves it alone.
        if (IsNextEventBattle(player, stage, out var point))
            player.Character.EventPointFlag = point;
        return Complete(reply, player, record, heros, monsters);
    }

    /// <summary>The story lifts the player to its next battle. Fought again, for a missed goal, it teaches no more than a patrol.</summary>
    private int GetCharExp(StageSetting stage, StageData record) => stage.StageType == StageType.Main_Simple && record.Rate != 0
        ? Math.Min(stage.CharExp, settings.Stages.Where(other => other.StageType == StageType.Repeat).Select(patrol => patrol.CharExp).DefaultIfEmpty(stage.CharExp).Max())
        : stage.CharExp;

    /// <summary>Winning the battle of the next event on the map's ways opens what lies behind it.</summary>
    private bool IsNextEventBattle(Player player, StageSetting stage, out uint pointId)
    {
        // Takes the first row beyond the flag in the order of the settings. With the flag at 3 and
        // rows 2, 4 and 5, the next is 4. When none is left, the id comes out as 0 and the answer
        // is false.
        var next = settings.EventPoints.FirstOrDefault(point => point.Id > player.Character.EventPointFlag);
        pointId = next?.Id ?? 0;
        return next != null && (next.Param1 == stage.Id || next.Param2 == stage.Id);
    }

    /// <summary>Every report names the tutorial's next group, but a victory ends only those that are taught in a battle.</summary>
    private static void NoteLessons(C2M_BattleFinish request, CharacterData character)
    {
        // The step must be exactly one further: from step 4 a report of 5 counts, while 4 or 6
        // does not. This way a repeated report cannot push the tutorial on twice.
        if (request.TStep == character.TStep + 1 && (TutorialGroup)request.TStep
            is TutorialGroup.Battle1 or TutorialGroup.Battle2 or TutorialGroup.Battle3 or TutorialGroup.Battle4 or TutorialGroup.Battle5)
            character.TStep = request.TStep;
        // Group n has bit n - 1 in the flags. Setting it again changes nothing.
        if (request.DispersionTutorialGroup == (uint)DispersionTutorialGroup.Battle1)
            character.TFlag |= 1L << ((int)DispersionTutorialGroup.Battle1 - 1);
    }

    /// <summary>Period cards make some gains bigger.</summary>
    private static int AddEffect(Player player, SystemEffectType effect, int gain) =>
        gain + (int)(gain * player.Effects.GetPercentParameter(player.Now, effect)) + player.Effects.GetIntegerParameter(player.Now, effect);

    /// <summary>
    /// Raises the counts in the given items themselves and returns the same array, so calling it
    /// twice on one array would add the effect twice.
    /// </summary>
    private static RewardItem[] AddMoneyEffect(Player player, RewardItem[] loot)
    {
        foreach (var money in loot.Where(IsMoney))
            money.Count = AddEffect(player, SystemEffectType.StageGetMoneyAdd, money.Count);
        return loot;
    }

    private static bool IsMoney(RewardItem item) => item.ItemId == (uint)ItemDefine.ItemID.Money;

    /// <summary>
    /// Draws what the stage itself gives, apart from its enemies' drops. On daily stages the period
    /// cards add to each item except money, which AddMoneyEffect raises later.
    /// </summary>
    private RewardItem[] DrawItems(StageSetting stage, Player player)
    {
        var loot = _loot.Draw(stage);
        foreach (var item in loot.Where(item => stage.StageType == StageType.Daily && !IsMoney(item)))
            item.Count = AddEffect(player, SystemEffectType.DailyStageItemDropAdd, item.Count);
        return loot;
    }

    /// <summary>
    /// Has to come last. It puts the live objects beside the old copies, and GetMoney is the coins
    /// now less those in the old copy: 1200 after 1000 gives 200, whichever step above paid them.
    /// OldCoinData must therefore be filled in.
    /// </summary>
    private static M2C_BattleFinish Complete(M2C_BattleFinish reply, Player player, StageData record, HeroData[] heros, MonsterData[] monsters)
    {
        reply.UpdateStageData = record;
        reply.UpdateCharacterData = player.Character;
        reply.UpdateCoinData = player.Coins;
        reply.UpdateHeros = heros;
        reply.UpdateMonsters = monsters;
        reply.GetMoney = player.Coins.Money - reply.OldCoinData!.Money;
        return reply;
    }

    /// <summary>
    /// Goals without a settings row drop out and the rest move up. Rating and rewards both read
    /// this list, so their positions still agree.
    /// </summary>
    private IEnumerable<StageOpinionSetting> GetGoals(StageSetting stage) =>
        stage.Opinions.Select(settings.StageOpinions.Find).OfType<StageOpinionSetting>();

    /// <summary>
    /// The positions come from StageRecord.Update. Goals whose reward is missing or can't be read
    /// are left out by OfType.
    /// </summary>
    private IEnumerable<RewardItem> GetGoalRewards(StageSetting stage, int[] goals) =>
        GetGoals(stage).Where((_, i) => goals.Contains(i)).Select(ReadReward).OfType<OpinionRewardItem>()
            .Select(reward => new RewardItem(reward.ItemId, (int)reward.Num));

    /// <summary>A slip in the game data costs its goal's reward, not the victory.</summary>
    private static OpinionRewardItem? ReadReward(StageOpinionSetting goal)
    {
        try
        {
            return goal.GetRewardItem();
        }
        catch (InvalidDataException)
        {
            Logger.Instance.Error("The reward of the stage goal {0} can't be read.", goal.Id);
            return null;
        }
    }

    /// <summary>
    /// Takes the stamina of all the runs together or nothing at all. BP is only looked at first,
    /// and AP is taken by the second half of the condition, which is not reached when BP is short.
    /// Three runs at 10 AP ask for 30 at once.
    /// </summary>
    private static bool TryPay(Player player, StageSetting stage, int times)
    {
        if (player.Fatigue.GetNowBP(player.Now) < stage.CostBp * times || !player.Fatigue.TryCostAP(player.Now, player.MaxAP, stage.CostAp * times))
            return false;
        // The amount was checked above for the same moment, so the result is not looked at.
        player.Fatigue.TryCostBP(player.Now, stage.CostBp * times);
        player.Changes.Fatigue = true;
        player.Note(QuestType.DepleteAP, stage.CostAp * times);
        return true;
    }

    /// <summary>
    /// Returns the live record. On a first win it makes one and stores it at once, so that later
    /// changes to it belong to the player's stages.
    /// </summary>
    private static StageData GetRecord(Player player, uint stageId)
    {
        if (player.Stages.GetStage(stageId) is { } record)
            return record;
        record = new StageData { CharacterId = player.Id, StageId = stageId, CreateTime = player.Now };
        player.Stages.UpdateStage(record);
        return record;
    }

    private void Give(Player player, IEnumerable<RewardItem> items) =>
        rewards.Give(player, items.Select(item => Rewards.Item(item.ItemId, (uint)item.Count)));

    /// <summary>Null when the battle names a hero whom the player does not have.</summary>
    private static HeroData[]? FindHeros(C2M_BattleFinish request, Player player)
    {
        var units = request.BattleHeroDatas.Where(unit => unit.dataType == (byte)BattleHeroData.DataType.PlayerHero).ToArray();
        // Unknown heroes are dropped by OfType and repeated ones by Distinct, so either makes the
        // list shorter than the units. Units 7, 7 and 9 leave two heroes for three units, and the
        // answer is null. A battle that names no heroes gives an empty array, not null.
        HeroData[] heros = [.. units.Select(unit => player.Heros.TryGet(unit.HeroId, out var hero) ? hero : null).OfType<HeroData>().Distinct()];
        return heros.Length == units.Length ? heros : null;
    }

    /// <summary>
    /// Works as FindHeros does: null when a monster is named twice or is not the player's, an empty
    /// array when none took part.
    /// </summary>
    private static MonsterData[]? FindMonsters(C2M_BattleFinish request, Player player)
    {
        var units = request.BattleHeroDatas.Where(unit => unit.dataType == (byte)BattleHeroData.DataType.PlayerMonster).ToArray();
        MonsterData[] monsters = [.. units.Select(unit => player.Monsters.TryGet(unit.MonsterId, out var monster) ? monster : null).OfType<MonsterData>().Distinct()];
        return monsters.Length == units.Length ? monsters : null;
    }

    /// <returns>The heroes who learn more than the others.</returns>
    private GetIndependentExp[] Teach(Player player, HeroData[] heros, MonsterData[] monsters, int exp)
    {
        // The bonus is a share of the experience: 100 with a bonus of 0.25 gives 125, with
        // fractions cut off. ToDictionary throws on a repeated id, which FindHeros has ruled out.
        var gains = heros.ToDictionary(hero => hero.Id, hero => exp + (int)(exp * GetExpBonus(player, hero)));
        // Counts for the whole party, also for heroes too high in level to learn.
        foreach (var hero in heros)
            hero.VictoriousBattle++;
        // Who has caught up with the player learns nothing, and keeps what items have given beyond that.
        foreach (var hero in heros.Where(hero => hero.Level < player.Character.Level))
        {
            // Level and experience are passed by reference and change in the hero itself; the
            // player's level is handed in as the bound.
            settings.CheckHeroLevel(ref hero.Level, ref hero.Exp, out var levelUp, out _, player.Character.Level, 1, gains[hero.Id]);
            if (levelUp)
                hero.LevelUpTime = player.Now;
        }
        // Monsters get the plain experience, as equipment bonuses are worked out for heroes only.
        foreach (var monster in monsters.Where(monster => monster.Level < player.Character.Level))
        {
            settings.CheckMonsterLevel(ref monster.Level, ref monster.Exp, out var levelUp, out _, player.Character.Level, 1, exp);
            if (levelUp)
                monster.LevelUpTime = player.Now;
        }
        // Names a hero even if its level kept it from learning, since the gain is compared with
        // the plain experience and not with what was taken in.
        return [.. gains.Where(gain => gain.Value != exp).Select(gain => new GetIndependentExp(gain.Key, gain.Value))];
    }

    /// <summary>The share that the skills of a hero's equipment add to its experience.</summary>
    private float GetExpBonus(Player player, HeroData hero) => (
        from piece in player.HeroEquips.FindEquipByHeroId(hero.Id)
        where piece.IsEquiped
        from effect in settings.Skills.Find((uint)(settings.HeroEquips.Find(piece.EquipId)?.AddSkill ?? 0))?.BonusThenDmgDataS ?? []
        from buff in effect.ReadIds().Select(settings.Buffs.Find)
        where buff is { Buff_type: BuffType.CLEAREXP_ADD }
        select buff.BuffScale).Sum();

    /// <summary>Room is asked for before a battle, so whoever was let in keeps all that were caught.</summary>
    private uint[] Capture(BattleClaims claims, Player player)
    {
        claims.CapturedMonsters.ForEach(monster => rewards.GiveMonster(player, monster));
        return [.. claims.CapturedMonsters];
    }

    /// <summary>
    /// Counts one deed under several quest types, so that quests for any stage, for this stage, for
    /// its area and for its kind all advance. A skip passes its number of runs as times.
    /// </summary>
    private static void NoteClears(Player player, StageSetting stage, int times)
    {
        player.Note(QuestType.ClearStageMulit, times);
        player.Note(QuestType.ClearOrderStageMulit, times, stage.Id);
        player.Note(QuestType.ClearStageArea, times, stage.StageAreaId);
        // Kinds of stage without a quest type of their own, such as dungeon floors, are passed
        // over here.
        if (GetClearType(stage.StageType) is { } type)
            player.Note(type, times);
        if (stage.StageType is StageType.Main_Simple or StageType.Quest_Stage)
            player.Note(QuestType.ClearEasyStageOrQuestStage, times);
    }

    private void NoteFighters(Player player, StageSetting stage, BattleClaims claims, HeroData[] heros, MonsterData[] monsters)
    {
        foreach (var enemy in claims.Fallen)
        {
            // Quest rows name an enemy by its row or by its picture.
            player.Note(QuestType.DefeatEnemy, 1, enemy.Id, enemy.Id, enemy.picId);
            player.Note(QuestType.DefeatTargetAreaEnemy, 1, stage.StageAreaId, enemy.Id, enemy.picId);
        }
        NoteParty(player, heros, monsters);
    }

    /// <summary>
    /// Also used for lost battles, since taking part is what counts here.
    /// </summary>
    private void NoteParty(Player player, HeroData[] heros, MonsterData[] monsters)
    {
        foreach (var hero in heros)
        {
            player.Note(QuestType.TargetCharaLaunch, 1, hero.SettingId);
            // A pair needs a second hero. With heroes A, B and C, the note for A carries B and C,
            // and the others get theirs in turn.
            if (heros.Length > 1)
                player.Note(QuestType.TargetCharaPairLaunch, 1, hero.SettingId, [.. heros.Where(other => other != hero).Select(other => other.SettingId)]);
        }
        // RegisterBattle's result goes into a set, so log entries already waiting to be sent are
        // not doubled.
        player.Changes.MonsterLogs.UnionWith(
            player.MonsterLogs.RegisterBattle(monsters, heros.Select(hero => hero.SettingId), player.Monsters.GetAll(), settings));
    }

    /// <summary>
    /// Null means that the kind has no quest type of its own; NoteClears then skips that note.
    /// </summary>
    private static QuestType? GetClearType(StageType type) => type switch
    {
        StageType.Main_Simple => QuestType.ClearEasyStage,
        StageType._Difficult => QuestType.ClearHardStage,
        StageType.Repeat => QuestType.ClearFreeStage,
        StageType.Daily => QuestType.ClearDailyStage,
        StageType.History => QuestType.ClearHistoryStage,
        _ => null,
    };

    /// <summary>The record itself goes on changing.</summary>
    private static CharacterData Copy(CharacterData character) => Norv.Utilities.PlainJson.Read<CharacterData>(Norv.Utilities.PlainJson.Write(character))!;
}
