/*
 * Turns the result codes of three kinds of claim into a message for the player, with one overload
 * for each reply type. Every code leads to a message, so the caller must have found out that the
 * claim was refused before calling. A code without an arm of its own falls to NotSaved, so a new
 * result needs an arm if the player is to learn more.
 */
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>Says why a reward was not paid.</summary>
public static class ClaimRefusal
{
    private const uint NotSaved = 2526;
    private const uint NotDone = 2527;
    private const uint Claimed = 2528;
    private const uint Over = 2529;
    private const uint TooManyMonsters = 3105;

    public static void Show(M2C_GetQuestReward.ResultType result) => AlertMessage.Create(result switch
    {
        M2C_GetQuestReward.ResultType.BadgeCountMax => SharedStrings.TooManyBadges,
        M2C_GetQuestReward.ResultType.AlreadyReport => Claimed,
        M2C_GetQuestReward.ResultType.NotComplete or M2C_GetQuestReward.ResultType.NoQuestData => NotDone,
        M2C_GetQuestReward.ResultType.NotOpen => Over,
        _ => NotSaved,
    });

    /// <summary>
    /// AwardNotExist is told as not done, whereas XmlNotExist shares the message of an event that
    /// isn't shown.
    /// </summary>
    public static void Show(M2C_GetMultiQuestGroupAward.ErrorResult result) => AlertMessage.Create(result switch
    {
        M2C_GetMultiQuestGroupAward.ErrorResult.MonsterCountMax => TooManyMonsters,
        M2C_GetMultiQuestGroupAward.ErrorResult.GetExist => Claimed,
        M2C_GetMultiQuestGroupAward.ErrorResult.AwardNotExist => NotDone,
        M2C_GetMultiQuestGroupAward.ErrorResult.NotShow or M2C_GetMultiQuestGroupAward.ErrorResult.XmlNotExist => Over,
        _ => NotSaved,
    });

    public static void Show(M2C_GetLvUpAward.ErrorResult result) => AlertMessage.Create(result switch
    {
        M2C_GetLvUpAward.ErrorResult.AwardAllGet => Claimed,
        M2C_GetLvUpAward.ErrorResult.AwardNoGet => NotDone,
        _ => NotSaved,
    });
}
