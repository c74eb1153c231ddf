using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>How a unit left the battle.</summary>
public class BattleHeroData : ProtocolBase
{
    /// <summary>The record of a hero or of a unit that the stage lent.</summary>
    public Guid HeroId;

    /// <summary>The row of a hero or a monster.</summary>
    public uint SettingId;

    public int Level;

    /// <summary>A <see cref="DataType"/>.</summary>
    public byte dataType;

    public int Hp;
    public int MaxHp;
    public bool Captured;
    public int DeadRound;

    /// <summary>The row of an enemy or of a unit that the stage lent.</summary>
    public uint EnemyId;

    /// <summary>The record of a monster.</summary>
    public Guid MonsterId;

    /// <summary>The Aoyi power left.</summary>
    public uint Aoyi;

    /// <summary>The tactic in force.</summary>
    public uint Tactic;

    /// <summary>An enemy's place in the battle's list.</summary>
    public byte Index;

    public BattleHeroData()
    {
    }

    /// <summary>Leaves out the round of death.</summary>
    protected BattleHeroData(BattleHeroData other)
    {
        HeroId = other.HeroId;
        SettingId = other.SettingId;
        Level = other.Level;
        dataType = other.dataType;
        Hp = other.Hp;
        MaxHp = other.MaxHp;
        Captured = other.Captured;
        EnemyId = other.EnemyId;
        MonsterId = other.MonsterId;
        Aoyi = other.Aoyi;
        Tactic = other.Tactic;
        Index = other.Index;
    }

    public enum DataType : byte
    {
        PlayerHero = 0,
        PlayerMonster = 1,
        Enemy = 2,
    }
}
