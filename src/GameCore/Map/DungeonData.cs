using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

/// <summary>What a unit carries from floor to floor of a dungeon.</summary>
public class DungeonData : ProtocolBase
{
    public Guid Id;
    public Guid CharacterId;

    /// <summary>The dungeon of the run.</summary>
    public uint StageGroup;

    /// <summary>The floor that the record was last written for.</summary>
    public uint StageId;

    /// <summary>The place in the party.</summary>
    public byte Index;

    /// <summary>A <see cref="UnitType"/>.</summary>
    public byte Type;

    /// <summary>The hero or monster.</summary>
    public Guid UnitId;

    /// <summary>The enemy row of a lent unit.</summary>
    public uint EnemyId;

    /// <summary>In percent of the most; above 99 the unit is down.</summary>
    public uint HpLost;
    public uint Aoyi;
    public uint Tactic;
    public DateTime UpdateTime;

    public DungeonData()
    {
    }

    /// <summary>The copy belongs to no floor yet.</summary>
    public DungeonData(DungeonData other)
    {
        Id = other.Id;
        CharacterId = other.CharacterId;
        StageGroup = other.StageGroup;
        Index = other.Index;
        Type = other.Type;
        UnitId = other.UnitId;
        EnemyId = other.EnemyId;
        HpLost = other.HpLost;
        Aoyi = other.Aoyi;
        Tactic = other.Tactic;
        UpdateTime = other.UpdateTime;
    }

    public DungeonData(
        Guid id, Guid characterId, uint stageGroup, byte type, byte index, Guid unitId, uint enemyId, uint hpLost, uint aoyi, uint tactic, DateTime updateTime)
    {
        Id = id;
        CharacterId = characterId;
        StageGroup = stageGroup;
        Type = type;
        Index = index;
        UnitId = unitId;
        EnemyId = enemyId;
        HpLost = hpLost;
        Aoyi = aoyi;
        Tactic = tactic;
        UpdateTime = updateTime;
    }

    public enum UnitType : byte
    {
        Hero = 0,
        Monster = 1,
        Enemy = 2,
    }
}
