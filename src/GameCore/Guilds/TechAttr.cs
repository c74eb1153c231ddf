/*
 * Describes one bonus from guild technology: which value it changes, by how much and until when.
 * The kind is kept as a raw byte in attrType, whose numbers AttrType names.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>What a guild's technology gives.</summary>
public class TechAttr : ProtocolBase
{
    /// <summary>An <see cref="AttrType"/>.</summary>
    public byte attrType;

    /// <summary>
    /// How to read it depends on attrType: the names tell amounts to add (ADD) from factors
    /// (SCALE), and some of them lower a value (DECREASE).
    /// </summary>
    public float Effect;

    /// <summary>Ticks.</summary>
    public long FinishTime;

    /// <summary>
    /// The hero bonuses form four blocks of eight, for earth from 9, water from 17, fire from 25
    /// and air from 33, each in the same order. The same bonus of the next element is thus 8
    /// higher: attack is 10, 18, 26 and 34. Keep the numbers as they are, since attrType holds the
    /// bare byte, and add new kinds at the end.
    /// </summary>
    public enum AttrType : byte
    {
        /// <summary>
        /// The value of a record whose attrType was never set.
        /// </summary>
        NONE = 0,
        PLAYER_MAX_AP_ADD = 1,
        PLAYER_MAX_RESOURCE_ADD = 2,
        PLAYER_RESOURCE_RECOVERY_ADD = 3,
        STAGE_PLAYER_EXP_SCALE = 4,
        STAGE_HERO_EXP_SCALE = 5,
        STAGE_MONEY_SCALE = 6,
        CASTLE_HONOR_SCALE = 7,
        ADV_TIME_DECREASE_MINUTE = 8,
        EARTH_HERO_MAX_HP_SCALE = 9,
        EARTH_HERO_ATK_SCALE = 10,
        EARTH_HERO_DEF_SCALE = 11,
        EARTH_HERO_SPD_SCALE = 12,
        EARTH_HERO_HIT_SCALE = 13,
        EARTH_HERO_DODGE_SCALE = 14,
        EARTH_HERO_SKILL_PROB_ADD = 15,
        EARTH_HERO_SKILL_EFFECT_SCALE = 16,
        WATER_HERO_MAX_HP_SCALE = 17,
        WATER_HERO_ATK_SCALE = 18,
        WATER_HERO_DEF_SCALE = 19,
        WATER_HERO_SPD_SCALE = 20,
        WATER_HERO_HIT_SCALE = 21,
        WATER_HERO_DODGE_SCALE = 22,
        WATER_HERO_SKILL_PROB_ADD = 23,
        WATER_HERO_SKILL_EFFECT_SCALE = 24,
        FIRE_HERO_MAX_HP_SCALE = 25,
        FIRE_HERO_ATK_SCALE = 26,
        FIRE_HERO_DEF_SCALE = 27,
        FIRE_HERO_SPD_SCALE = 28,
        FIRE_HERO_HIT_SCALE = 29,
        FIRE_HERO_DODGE_SCALE = 30,
        FIRE_HERO_SKILL_PROB_ADD = 31,
        FIRE_HERO_SKILL_EFFECT_SCALE = 32,
        AIR_HERO_MAX_HP_SCALE = 33,
        AIR_HERO_ATK_SCALE = 34,
        AIR_HERO_DEF_SCALE = 35,
        AIR_HERO_SPD_SCALE = 36,
        AIR_HERO_HIT_SCALE = 37,
        AIR_HERO_DODGE_SCALE = 38,
        AIR_HERO_SKILL_PROB_ADD = 39,
        AIR_HERO_SKILL_EFFECT_SCALE = 40,
        ALCHEMY_MONEY_DECREASE_SCALE = 41,
        ALCHEMY_EXP_SACLE = 42,
        HERO_REIN_COST_DECREASE_SCALE = 43,
    }
}
