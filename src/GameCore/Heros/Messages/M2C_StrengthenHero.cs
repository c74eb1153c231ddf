/*
 * Carries the outcome of strengthening a hero, with the hero and an old level. The byte cResult
 * holds the outcome; the result property only casts to and from it.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class M2C_StrengthenHero : ProtocolBase
{
    public byte cResult;
    public HeroData? heroData;
    public int nOldLv;

    public Result result
    {
        get => (Result)cResult;
        set => cResult = (byte)value;
    }

    public enum Result : byte
    {
        /// <summary>
        /// As the default value, it makes a message whose result was not set read as a failure.
        /// </summary>
        ERROR = 0,
        NO_HERO = 1,
        NO_HERO_DATA = 2,
        HERO_MAX_LV = 3,
        NO_ITEM = 4,
        ITEM_COUNT_ERROR = 5,
        NO_ITEM_DATA = 6,
        ITEM_FUNCTION_ERROR = 7,
        COST_ITEM_FAULT = 8,
        SUCCESS = 9,
    }
}
