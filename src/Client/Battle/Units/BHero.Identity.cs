using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;

namespace Assets.Modules.Battle;

public partial class BHero
{
    /// <summary>Stands for a rarity where a unit has none.</summary>
    private const byte NoRare = 99;

    public virtual bool bExist => dataType switch
    {
        DataType.Enemy => xmlEnemy != null,
        DataType.Monster => xmlMonster != null,
        DataType.Hero => xmlHero != null && heroStatus != null,
        _ => false,
    };

    public virtual string pName => dataType switch
    {
        DataType.Enemy => xmlEnemy?.Name,
        // Names of one letter are left-overs of an input that was never finished.
        DataType.Monster => dbMonster?.Name is { Length: >= 2 } name ? name : xmlMonster?.Name,
        DataType.Hero => xmlHero?.Name,
        _ => null,
    } ?? "";

    public Guid Id => dataType switch
    {
        DataType.Enemy => m_FakeGuid,
        DataType.Monster => dbMonster?.Id ?? Guid.Empty,
        DataType.Hero => dbHero?.Id ?? Guid.Empty,
        _ => Guid.Empty,
    };

    /// <summary>The id of the row that the unit is made from.</summary>
    public uint uHeroID => ById(xmlHero?.Id, xmlEnemy?.Id);

    public uint uPicID => ById(xmlHero?.GetPicId, xmlEnemy?.picId);

    public uint uSDID => ById(xmlHero?.GetSdId, xmlEnemy?.picId);

    public int nStar => dataType switch
    {
        DataType.Monster => dbMonster?.Star ?? 0,
        DataType.Hero => dbHero?.Star ?? 1,
        _ => 1,
    };

    public int Level => dataType switch
    {
        DataType.Enemy => (int?)xmlEnemy?.level,
        DataType.Monster => dbMonster?.Level,
        DataType.Hero => dbHero?.Level,
        _ => null,
    } ?? 1;

    public byte Rare => dataType switch
    {
        DataType.Enemy => NoRare,
        DataType.Monster => (byte)(xmlMonster?.Rare ?? 0),
        DataType.Hero => (byte)(xmlHero?.Rare ?? 0),
        _ => 0,
    };

    /// <summary>The rarity of the monster that a capture gives.</summary>
    public byte GetEnemyMonsterRank =>
        dataType == DataType.Enemy && m_settings?.Monsters.Find(MonsterId) is { } monster ? (byte)monster.Rare : NoRare;

    /// <summary>The monster that a capture gives.</summary>
    public uint MonsterId => dataType == DataType.Enemy ? xmlEnemy?.MonsterId ?? 0 : 0;

    public DateTime CreateTime => dataType switch
    {
        DataType.Monster => dbMonster?.CreateTime,
        DataType.Hero => dbHero?.CreateTime,
        _ => null,
    } ?? DateTime.MinValue;

    public int FeedTimes => dataType == DataType.Monster ? (int)(dbMonster?.FeedTimes ?? 0) : 0;

    public float SpineOffsetY => dataType == DataType.Hero ? xmlHero?.SpineOffsetY ?? 0 : 0;

    /// <summary>The group of rules by which the computer plays the unit.</summary>
    public uint AI => dataType switch
    {
        DataType.Hero => xmlHero is { AiGroupId: not 0 and var group } ? group : BattleAiSetting.DefaultHeroAi,
        DataType.Monster => xmlMonster is { AiGroupId: not 0 and var group } ? group : BattleAiSetting.DefaultMonsterAi,
        DataType.Enemy => xmlEnemy is { AiGroupId: not 0 and var group } ? group : BattleAiSetting.DefaultEnemyAi,
        _ => 0,
    };

    /// <summary>Whether the player plays the unit by hand.</summary>
    public bool bIsCanControl => dataType switch
    {
        DataType.Enemy => xmlEnemy?.IsControl == true,
        DataType.Hero => dbHero != null,
        _ => false,
    };

    public bool Is3D => dataType == DataType.Enemy && xmlEnemy?.Is3D == true;

    public bool IsBoss => xmlEnemy?.IsBoss == true;

    public HeroEquipData[] equipS => [.. m_EquipS.Values];

    /// <summary>In the order in which their slots were filled.</summary>
    public BadgeData[] badgeS => [.. m_BadgeS.Values];

    private uint ById(uint? hero, uint? enemy) => dataType switch
    {
        DataType.Enemy => enemy,
        DataType.Monster => xmlMonster?.Id,
        DataType.Hero => hero,
        _ => null,
    } ?? 0;
}
