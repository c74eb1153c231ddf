/*
 * Shows one number of a unit as icon, name and value. Describe holds the whole table from a type
 * to these three; the static getters each take one part of it, and SetData puts them into the row.
 * Nothing is cached, so a row shows the unit as it was at the last SetData.
 */
using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>One number of a unit, with all that is on it counted in.</summary>
public sealed class UnitAbleObj : GameComponent
{
    /// <summary>
    /// A prefix, not a whole path: the two digits from Describe are appended, so the level's icon
    /// ends in HeroDetailIcon12.
    /// </summary>
    private const string Icons = "GUI_Common/HeroDetailIcon/HeroDetailIcon";

    [Wired] private Text AbleValue = null!;
    [Wired] private Image AbleIcon = null!;
    [Wired] private Text AbleName = null!;

    public enum AbleType : byte
    {
        Lv = 0,
        Hp = 1,
        Atk = 2,
        EquipPower = 3,
        PhysicalDef = 4,
        MagicDef = 5,
        Luck = 6,
        Move = 7,
        Jump = 8,
        RapRecover = 9,
    }

    public static Sprite? GetAbleIcon(BHero hero, AbleType type) => Asset.Load<Sprite>(Icons + Describe(hero, type).Icon);

    public static string GetAbleName(BHero hero, AbleType type) => Settings.GetString(Describe(hero, type).Name);

    public static string GetAbleValue(BHero hero, AbleType type) => Describe(hero, type).Value;

    public void SetData(BHero? hero, AbleType type)
    {
        // Without a unit the row keeps its former content and stays on or off as it was.
        if (hero == null)
        {
            EngineLog.Warning("BHero is null.");
            return;
        }

        Object.Active = true;
        AbleIcon.Show(GetAbleIcon(hero, type));
        AbleName.Content = GetAbleName(hero, type);
        AbleValue.Content = GetAbleValue(hero, type);
    }

    /// <summary>
    /// The first matching arm wins, so the physical attack must stay above the general one. With a
    /// maximum of 500 hit points, 350 gives 350/500, while 500 and 0 both give 500. A type without
    /// an arm throws, so a new one needs its line here.
    /// </summary>
    private static (string Icon, uint Name, string Value) Describe(BHero hero, AbleType type) => type switch
    {
        AbleType.Lv => ("12", 317, $"{hero.Level}"),
        // Who was never on a board has no HP yet.
        AbleType.Hp => ("08", 301, hero.m_HP == 0 || hero.m_HP == hero.TotalHPMax ? $"{hero.TotalHPMax}" : $"{hero.m_HP}/{hero.TotalHPMax}"),
        AbleType.Atk when hero.DmgType == DamageType.Physic => ("01", 302, $"{hero.TotalAtkExcludeEquip}"),
        AbleType.Atk => ("02", hero.DmgType == DamageType.Magic ? 303u : 328u, $"{hero.TotalAtkExcludeEquip}"),
        AbleType.EquipPower => ("10", hero.dataType == BHero.DataType.Hero ? 325u : 326u, $"{hero.EquipPower:G7}"),
        AbleType.PhysicalDef => ("03", 304, $"{hero.TotalPhysicalDef}"),
        AbleType.MagicDef => ("04", 305, $"{hero.TotalMagicDef}"),
        AbleType.Luck => ("05", 308, AbleEntry.WritePercent(hero.CritChance)),
        AbleType.Move => ("06", 310, $"{hero.TotalMove}"),
        AbleType.Jump => ("07", 311, $"{hero.TotalJump}"),
        AbleType.RapRecover => ("09", 1611, $"{hero.TotalRAP}"),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
