namespace Vyr.Ui;

/// <summary>The choices of the dialog that sorts and filters lists of heroes and monsters, as they are stored.</summary>
public sealed partial class OrderSetListBtns
{
    /// <summary>What a choice is about.</summary>
    public enum ShowType : byte
    {
        None = 0,
        FilterRank = 1,
        FilterEle = 2,
        FilterLock = 3,
        HeroOrder = 4,
        MonsterOrder = 5,

        /// <summary>The direction.</summary>
        OrderSc = 6,
    }

    public enum OrderType : byte
    {
        Rare = 0,
        Element = 1,
        Level = 2,
        Power = 3,
        Exceed = 4,
        SkillNum = 5,
        GetTime = 6,
        HP = 7,
        ATK = 8,
        DEF = 9,
        MDEF = 10,
    }

    public enum OrderSc : byte
    {
        Desc = 0,
        Asc = 1,
    }

    [Flags]
    public enum FilterRankType : byte
    {
        All = 0,
        SUR = 1,
        UR = 2,
        SSR = 4,
        SR = 8,
        R = 16,
        N = 32,
    }

    [Flags]
    public enum FilterEleType : byte
    {
        All = 0,
        Earth = 1,
        Water = 2,
        Fire = 4,
        Wind = 8,
        Light = 16,
        Dark = 32,
    }

    public enum FilterLockType : byte
    {
        All = 0,
        Lock = 1,
    }
}
