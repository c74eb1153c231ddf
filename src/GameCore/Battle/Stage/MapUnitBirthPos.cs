namespace Assets.Modules.Battle;

/// <summary>Where a unit appears, and which: one of up to three, by their weights.</summary>
public class MapUnitBirthPos
{
    public BirthType cBirthType;
    public GridPos vPos;

    /// <summary>A row of enemies, except where the player places a unit.</summary>
    public uint uHeroID;

    public MoveDirect aDefaultMD = MoveDirect.RIGHT;

    /// <summary>Percent; 0 means always.</summary>
    public int nAppearProb;

    public AngleType aDefaultAT;

    /// <summary>Degrees, for <see cref="AngleType.Custom3D"/>.</summary>
    public int nAngleTypeParam;

    public int nHero1Prob;
    public uint uHero2ID;
    public int nHero2Prob;
    public uint uHero3ID;
    public int nHero3Prob;

    public MapUnitBirthPos()
    {
    }

    public MapUnitBirthPos(BirthType birthType, GridPos pos, uint heroId, int appearProb)
    {
        cBirthType = birthType;
        vPos = pos;
        uHeroID = heroId;
        nAppearProb = appearProb;
    }

    /// <summary>Anything but three heroes with three weights leaves a new record.</summary>
    public MapUnitBirthPos(BirthType birthType, GridPos pos, uint[] heroIds, int[] probs, int appearProb)
    {
        if (heroIds is not [var hero1, var hero2, var hero3] || probs is not [var prob1, var prob2, var prob3])
            return;
        cBirthType = birthType;
        vPos = pos;
        (uHeroID, uHero2ID, uHero3ID) = (hero1, hero2, hero3);
        (nHero1Prob, nHero2Prob, nHero3Prob) = (prob1, prob2, prob3);
        nAppearProb = appearProb;
    }

    /// <summary>The short form; it has no room for alternatives and 3D angles.</summary>
    public override string ToString() => $"{(byte)cBirthType}-{vPos.x},{vPos.y}-{uHeroID}-{(byte)aDefaultMD}-{nAppearProb}";

    /// <summary>Reads the short form, whose facing and chance may be missing.</summary>
    public static MapUnitBirthPos? Create(string text)
    {
        var parts = text.Split('-');
        if (parts.Length < 3 || !byte.TryParse(parts[0], out var birthType) || !uint.TryParse(parts[2], out var heroId)
            || parts[1].Split(',') is not [var xText, var yText] || !int.TryParse(xText, out var x) || !int.TryParse(yText, out var y))
        {
            return null;
        }
        var facing = (byte)MoveDirect.RIGHT;
        var appearProb = 0;
        if ((parts.Length > 3 && !byte.TryParse(parts[3], out facing)) || (parts.Length == 5 && !int.TryParse(parts[4], out appearProb)))
            return null;
        return new MapUnitBirthPos((BirthType)birthType, new GridPos(x, y), heroId, appearProb) { aDefaultMD = (MoveDirect)facing };
    }

    /// <summary>Who appears at a birth point.</summary>
    public enum BirthType : byte
    {
        /// <summary>The player places a unit there.</summary>
        Player = 0,

        Enemy = 1,
        Boss = 2,

        /// <summary>The third side.</summary>
        Other = 3,
    }

    /// <summary>How a unit with a 3D figure is turned at first.</summary>
    public enum AngleType : byte
    {
        /// <summary>Along its facing.</summary>
        Default = 0,

        Random = 1,
        Custom3D = 2,
    }
}
