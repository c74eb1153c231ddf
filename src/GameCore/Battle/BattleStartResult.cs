/*
 * Gives the outcome of a request to start a battle: Success, or the one reason why it was refused.
 * Success is 0, so a result that is never set reads as success.
 */
namespace GameCore.BattleGameCore;

public enum BattleStartResult : byte
{
    Success = 0,
    DataError = 1,
    StageSettingError = 2,
    StageAreaSettingError = 3,
    BadgeCountIsMax = 4,
    StageAreaNotOpen = 5,
    StageNotOpen = 6,
    ApFault = 7,
    BpFault = 8,
    PvpTicketFalt = 9,
    AtkCountNotEnough = 10,
    AreaTypeError = 11,
    GuildWarNotOpen = 12,
    MonsterPvpNotOpen = 13,
    DeferNotFind = 14,
    AtkerNotFind = 15,
    AtkerNotHaveDefParty = 16,
    MonsterCountMax = 17,
    PlayerNotHaveGuild = 18,
    NotHaveGuild = 19,
    GuildMemberNotFound = 20,
    WarTicketNotEnough = 21,
    GuildWarStageIsClear = 22,
}
