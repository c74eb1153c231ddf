using GameCore.MapGameCore;
using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

/// <summary>A bonus that holds for a span of time.</summary>
public class ServerSetData : ProtocolBase
{
    public uint Id;

    /// <summary>A <see cref="Type"/>.</summary>
    public byte SetType;

    /// <summary>The kinds of stage that it holds for, one bit each.</summary>
    public uint StageFlag;

    public double Value;

    // A time that is not set leaves that side open.
    public DateTime StartTime;
    public DateTime EndTime;

    public bool IsOpen(DateTime now) =>
        (StartTime.Ticks == 0 || StartTime <= now) && (EndTime.Ticks == 0 || EndTime >= now);

    /// <summary>The first eight kinds of stage have a bit each; no bonus is for the others.</summary>
    public bool IsFor(StageType stageType) =>
        stageType is >= StageType.Main_Simple and <= StageType.Chara_Frag
        && (StageFlag & (1 << ((int)stageType - 1))) != 0;

    public enum Type
    {
        StageMoneyBonus = 0,
        StageItemProbBonus = 1,
        StageCharExpBonus = 2,
        StageHeroExpBonus = 3,
        StageApBonus = 4,
        BadgeStrengthCostBonus = 5,
        BadgeStrengthOddBonus = 6,
        MonsterCaptureBonus = 7,
    }
}
