/*
 * Tells kinds of battle apart; an unset value means Normal.
 */
namespace GameCore.BattleGameCore;

public enum BattleType : byte
{
    Normal = 0,
    GuildWar = 1,
    MonsterPvp = 2,
    EditMonsterPvpDefParty = 3,
    History = 4,
    Dungeon = 5,
}
