using GameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Battle;

/// <summary>
/// One unit, wherever it comes from: a hero or monster of a player, or an enemy of a stage. It is made anew when its record
/// changes; a battle only changes its gauges, buffs and the rest of its skills.
/// </summary>
public partial class BHero
{
    private readonly GameSettingContext? m_settings;

    /// <summary>What an enemy goes by, which has no record.</summary>
    private readonly Guid m_FakeGuid;

    /// <summary>What a unit without records stands for.</summary>
    public readonly uint fakeID;

    // Gauges. In a battle they change through the unit on the board, which keeps them within their bounds.
    public int m_HP;
    public int m_RAP;
    public int m_AoyiPower;

    /// <summary>The opponent's monster in a battle between players.</summary>
    private readonly bool m_PVPEnemy;

    /// <summary>A hero; without a record one that <see cref="bExist"/> denies.</summary>
    public BHero(GameSettingContext settings, HeroData? dbHero, HeroEquipData[]? equipDatas, BadgeData[]? badgeDatas)
        : this(DataType.Hero)
    {
        this.dbHero = dbHero ?? this.dbHero;
        m_settings = settings;
        Init(settings);
        LoadEquip(settings, equipDatas ?? []);
        LoadBadge(settings, badgeDatas ?? []);
        CalcStatus(settings);
        CalcSkill(settings, equipDatas ?? []);
    }

    public BHero(GameSettingContext settings, MonsterData? dbMonster, bool bPVP)
        : this(DataType.Monster)
    {
        this.dbMonster = dbMonster;
        m_PVPEnemy = bPVP;
        m_settings = settings;
        Init(settings);
        CalcStatus(settings);
        CalcSkill(settings, []);
    }

    public BHero(GameSettingContext settings, EnemySetting? enemyData)
        : this(DataType.Enemy)
    {
        xmlEnemy = enemyData;
        m_FakeGuid = Guid.NewGuid();
        m_settings = settings;
        Init(settings);
        CalcStatus(settings);
        CalcSkill(settings, []);
    }

    /// <summary>A unit as a recorded battle tells of it.</summary>
    public BHero(GameSettingContext settings, BattleLogHeroData logHeroData)
    {
        // Its row gives it a figure and a name. The enemies of the arena are monsters.
        var (id, isOwn) = (logHeroData.SettingId, logHeroData.dataType <= BattleLogHeroData.DataType.PlayerMonster);
        dataType = isOwn ? (DataType)logHeroData.dataType
            : settings.Enemys.Find(id) == null && settings.Monsters.Find(id) != null ? DataType.Monster : DataType.Enemy;
        xmlHero = dataType == DataType.Hero ? settings.Heros.Find(id) : null;
        xmlMonster = dataType == DataType.Monster ? settings.Monsters.Find(id) : null;
        xmlEnemy = dataType == DataType.Enemy ? settings.Enemys.Find(id) : null;
        m_settings = settings;
        Init(settings);
        TakeStatus(logHeroData);
        foreach (var (index, skill) in logHeroData.GetUseSKill().Index())
            UpdateSkill(new BSkill(BSKType.AtkSkill, skill, index, settings), true);
    }

    /// <summary>A figure to be looked at, with nothing but a picture and an element.</summary>
    public BHero(uint id, HeroElement element)
    {
        fakeID = id;
        m_FakeGuid = Guid.NewGuid();
        Element = element;
    }

    private BHero(DataType type)
    {
        dataType = type;
        dbHero = new HeroData();
    }

    public DataType dataType { get; set; }

    public HeroData? dbHero { get; set; }

    public HeroSetting? xmlHero { get; set; }

    /// <summary>The hero's numbers at its present star.</summary>
    public HeroStatusSetting? heroStatus { get; set; }

    public MonsterData? dbMonster { get; set; }

    public MonsterSetting? xmlMonster { get; set; }

    public EnemySetting? xmlEnemy { get; set; }

    public HeroElement Element { get; set; }

    /// <summary>How the unit's attacks hurt.</summary>
    public DamageType DmgType { get; private set; }

    public ForceType UnitMoveType { get; set; }

    public bool Captured { get; set; }

    public override string ToString() => $"{GetType()} {pName} {m_RAP}";

    private void Init(GameSettingContext settings)
    {
        switch (dataType)
        {
            case DataType.Enemy when xmlEnemy is { } enemy:
                (Element, DmgType, UnitMoveType) = (enemy.Element, enemy.DmgType, enemy.Forcetype);
                break;
            case DataType.Monster when (dbMonster?.GetSetting(settings) ?? xmlMonster) is { } monster:
                xmlMonster = monster;
                (Element, DmgType, UnitMoveType) = ((HeroElement)monster.Element, monster.DmgType, monster.Forcetype);
                break;
            case DataType.Hero when (dbHero?.GetSetting(settings) ?? xmlHero) is { } hero:
                xmlHero = hero;
                heroStatus = settings.HeroStatus.Find(hero.AllStatusId.ElementAtOrDefault(nStar - 1));
                (Element, DmgType, UnitMoveType) = (hero.Element, hero.DmgType, hero.Forcetype);
                break;
        }
    }

    public enum DataType : byte
    {
        Hero = 0,
        Monster = 1,
        Enemy = 2,
    }
}
