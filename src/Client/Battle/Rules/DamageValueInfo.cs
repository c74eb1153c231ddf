using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <summary>One number to be shown over a unit, and what it stands for.</summary>
public class DamageValueInfo
{
    public BonusEffect Effect;
    public float DelayTime;
    public AtkType atkType;

    /// <summary>Damage or healing; both are positive.</summary>
    public long Value;

    public int Hit;
    public bool IsMiss;
    public bool IsCrit;
    public bool IsTotal;
    public bool IsLeft;
    public bool IsFinalShow;

    /// <summary>What the elements made of the damage; 1 for none.</summary>
    public float ElementRate;

    public List<BBuff> AddBuffs = [];
    public Direction JumpDirection = Direction.UP;

    /// <summary>The damage beyond the last point of HP, as a share of all HP.</summary>
    public float OverDmg;

    /// <summary>Where the number jumps.</summary>
    public enum Direction : byte
    {
        RIGHT = 0,
        UP = 1,
        LEFT = 2,
    }
}
