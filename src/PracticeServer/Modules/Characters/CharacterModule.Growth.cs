/*
 * Pays each level award at most once, with LvUpAwardIndex as the count of awards already dealt
 * with. While the first days last, GetLevelUpAward hands out the next award in list order, one a
 * call. Once they are over, Review mails what is still due and moves the index to the end, which
 * also stops later claims.
 */
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.ItemsGameCore;
using GameCore.ProtocolHandler;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.Characters;

// The rewards for the levels that a new player reaches in the first days.
public partial class CharacterModule
{
    public override void SignIn(Player player) => Review(player);

    /// <summary>When the days are over, what was reached and not claimed comes by mail.</summary>
    public override void Review(Player player)
    {
        var character = player.Character;
        var awards = settings.SysVal.LvUpAward.Awards;
        // With the index at the end there is nothing left to settle, so running this at every
        // sign-in sends no second mail.
        if (character.LvUpAwardIndex >= awards.Length || !IsGrowthOver(player))
            return;
        // Awards before the index were claimed already. With an index of 2 and five awards, the
        // third to fifth are looked at, and those within the character's level are mailed.
        var earned = awards.Skip(character.LvUpAwardIndex).Where(award => character.Level >= award.TargetLv)
            .Select(award => Rewards.Item(award.ItemId, (uint)award.Num)).ToArray();
        // Later levels earn nothing, so the list is closed.
        character.LvUpAwardIndex = awards.Length;
        // Set even when nothing was earned, since the index has moved.
        player.Changes.Character = true;
        if (earned.Length > 0)
            Mail.SendUnclaimed(player, "You had reached these levels in your first days.", earned);
    }

    public M2C_GetLvUpAward GetLevelUpAward(C2M_GetLvUpAward request, Player player)
    {
        var character = player.Character;
        var awards = settings.SysVal.LvUpAward;
        if (character.LvUpAwardIndex >= awards.Awards.Length)
            return Reply(M2C_GetLvUpAward.ErrorResult.AwardAllGet);
        var award = awards.Awards[character.LvUpAwardIndex];
        // A level that is too low and days that are over get the same answer, and the index stays.
        if (character.Level < award.TargetLv || IsGrowthOver(player))
            return Reply(M2C_GetLvUpAward.ErrorResult.AwardNoGet);
        character.LvUpAwardIndex++;
        player.Changes.Character = true;
        rewards.Give(player, Rewards.Item(award.ItemId, (uint)award.Num));
        return Reply(M2C_GetLvUpAward.ErrorResult.None, new RewardItem(award.ItemId, award.Num));

        // Reads the index when called, so a successful reply carries the raised one.
        M2C_GetLvUpAward Reply(M2C_GetLvUpAward.ErrorResult result, params RewardItem[] items) =>
            new() { Result = result, LvUpAwardIndex = character.LvUpAwardIndex, ShowItems = items };
    }

    /// <summary>
    /// Counted from the exact time of creation, not from midnight. The last moment still belongs to
    /// the period, because the comparison is strict.
    /// </summary>
    private bool IsGrowthOver(Player player) => player.Now > player.Character.CreateTime.AddDays(settings.SysVal.LvUpAward.TotalDay);
}
