/*
 * Answers what a client asks about a player's monsters, from growth, skills and genes to fusion,
 * naming and release. Each handler hands the request, with the player's stores and often the
 * settings and purse, to a static helper, and returns the helper's reply. Where a success counts
 * elsewhere too, the handler looks at the reply's result first, and only then notes quest progress
 * or registers the monster in the logs. A refusal therefore leaves quests and logs here untouched.
 */
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using Norv.Utilities;
using GameCore.QuestsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Monsters;

public class MonsterModule(GameSettingContext settings, RandomSource random, RewardGiver rewards, PracticeServerOptions options) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadMonster
        {
            Datas = [.. player.Monsters.GetAll()],
            FusionLogDatas = [.. player.FusionLogs.FusionLogs],
            MonsterLogDatas = [.. player.MonsterLogs.GetAll()],
        },
    ];

    /// <summary>It has no reply: the monster is pushed, no higher than the player's own level.</summary>
    public void Give(C2M_GetMonster request, Player player)
    {
        var wanted = new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Monster, Amount = 1 };
        // The request is dropped without a word unless CheatMode is on and there is room for one
        // more monster. The level is held between 1 and the player's own: at player level 30, a
        // wish for 80 gives 30 and a wish for 0 gives 1.
        if (options.CheatMode && rewards.FindRoom(player, wanted) == Room.Enough)
            rewards.GiveMonster(player, request.MonsterSettingId, Math.Clamp(request.Level, 1, player.Character.Level));
    }

    public M2C_StrengthenMonster Strengthen(C2M_StrengthenMonster request, Player player)
    {
        var reply = MonsterGrowth.Strengthen(request, player.Monsters, player.Character.Level, settings, player.Purse);
        if (reply.result != M2C_StrengthenMonster.Result.SUCCESS)
            return reply;
        // Noted only after the early return above, so a refused attempt doesn't count for the
        // quest. From here on the reply is relied on to carry its MonsterData.
        player.Note(QuestType.MonsterLvUpCount);
        player.Changes.MonsterLogs.Add(player.MonsterLogs.Register(reply.MonsterData!));
        return reply;
    }

    public M2C_ExceedMonster Exceed(C2M_ExceedMonster request, Player player) =>
        MonsterGrowth.Exceed(request, player.Monsters, player.ExploringMonsters, player.Now);

    public M2C_FeedMonster Feed(C2M_FeedMonster request, Player player)
    {
        var reply = MonsterGrowth.Feed(request, player.Monsters, settings, player.Purse);
        if (reply.Result != M2C_FeedMonster.ResultType.Success)
            return reply;
        // The quest moves on by the amount fed, not by one for each request: one request with an
        // Amount of 5 passes 5.
        player.Note(QuestType.FeedMonster, (int)request.Amount);
        // Feeding can touch several log entries, so they are merged as a set, where strengthening
        // adds a single one.
        player.Changes.MonsterLogs.UnionWith(player.MonsterLogs.RegisterFeeding(reply.UpdateMonster!, request.Amount, player.Monsters.GetAll(), settings));
        return reply;
    }

    public M2C_MonsterLearnSkill LearnSkill(C2M_MonsterLearnSkill request, Player player) =>
        MonsterSkills.Learn(request, player.Monsters, settings, player.Purse);

    public M2C_StrengthenMonsterSkill StrengthenSkill(C2M_StrengthenMonsterSkill request, Player player) =>
        MonsterSkills.Strengthen(request, player.Monsters, settings, player.Purse);

    public M2C_MonsterForgetSkill ForgetSkill(C2M_MonsterForgetSkill request, Player player) =>
        MonsterSkills.Forget(request, player.Monsters, settings, player.Purse);

    public M2C_MonsterFusion Fuse(C2M_MonsterFusion request, Player player) =>
        MonsterFusion.Fuse(request, player.Monsters, player.MonsterLogs, player.FusionLogs, player.ExploringMonsters, settings, random, player.Purse);

    public M2C_MonsterFusionSelectSkill SelectSkill(C2M_MonsterFusionSelectSkill request, Player player) =>
        MonsterFusion.SelectSkill(request, player.Monsters, settings, player.Now);

    public M2C_StrengthenGene StrengthenGene(C2M_StrengthenGene request, Player player)
    {
        // Whether a gene may be opened depends on far more of the player than the monsters, so the
        // check goes in as a callback that has the player bound to it.
        var reply = MonsterGenes.Strengthen(
            request, player.Monsters, (monster, condition, index) => IsOpen(player, monster, condition, index), settings, player.Purse);
        // OrgIsLock in the reply decides which of the two quests is served: opening a locked gene
        // counts as an unlock, anything else as a strengthening, never as both.
        if (reply.result == M2C_StrengthenGene.Result.Success)
            player.Note(reply.OrgIsLock ? QuestType.MonsterGeneUnlcokCount : QuestType.MonsterGeneStrengthenCount);
        return reply;
    }

    public M2C_DrawMonsterGene DrawGene(C2M_DrawMonsterGene request, Player player)
    {
        var reply = MonsterGenes.Draw(request, player.Monsters, settings, random, player.Purse);
        if (reply.result == M2C_DrawMonsterGene.Result.Success)
            player.Note(QuestType.MagicedMonster);
        return reply;
    }

    public M2C_ConfirmChangeGene ConfirmGene(C2M_ConfirmChangeGene request, Player player) =>
        MonsterGenes.Confirm(request, player.Monsters, player.Now);

    public M2C_MonsterRename Rename(C2M_MonsterRename request, Player player) => MonsterCare.Rename(request, player.Monsters, settings);

    public M2C_MonsterLock ToggleLock(C2M_MonsterLock request, Player player) => MonsterCare.ToggleLock(request, player.Monsters);

    public M2C_MonsterSeeing See(C2M_MonsterSeeing request, Player player) => MonsterCare.See(request, player.Monsters);

    public M2C_ReleaseMonster Release(C2M_ReleaseMonster request, Player player) =>
        MonsterCare.Release(request, player.Monsters, player.ExploringMonsters, settings, player.Purse);

    /// <summary>
    /// Fetches the count for the condition, then lets CheckFinComplete judge it against the
    /// player's level, coins, heroes, stages, items and logs. The count is passed by reference but
    /// is local, so whatever the check writes into it is dropped.
    /// </summary>
    private static bool IsOpen(Player player, MonsterData monster, MonsterGeneSetting.OpenCondition condition, int index)
    {
        var count = player.MonsterLogs.GetFinCount(monster, condition, index);
        return player.MonsterLogs.CheckFinComplete(
            ref count, monster, condition, player.Character.Level, player.Coins,
            player.Heros.GetAll(), player.Stages.GetAll(), player.Items.GetAll(), player.MonsterLogs.GetAll());
    }
}
