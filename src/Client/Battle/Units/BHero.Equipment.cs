/*
 * Works out a hero's equipment bonus and the factor on the unit's attacks. LoadEquip has to come
 * before CalcPower, which starts from the bonus left in _equipment.
 */
using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;

namespace Assets.Modules.Battle;

public partial class BHero
{
    private OrderedDictionary<EquipClass, HeroEquipData> m_EquipS = [];
    private EquipBonus _equipment = EquipBonus.None;
    private float m_EquipPower;

    /// <summary>What the unit's attacks are multiplied by.</summary>
    public float EquipPower => m_EquipPower;

    private void LoadEquip(GameSettingContext settings, HeroEquipData[] equipDatas)
    {
        if (xmlHero == null)
            return;
        m_EquipS = EquipBonus.FindWorn(settings, dbHero!, xmlHero, equipDatas);
        _equipment = EquipBonus.Of(settings, xmlHero, m_EquipS);
    }

    private void CalcPower()
    {
        var power = _equipment.Power;
        // A monster's or enemy's own power replaces that of the equipment. Growth counts the whole
        // level: output 10, growth 2, level 5, flat gene 3 and gene share 0.1 give 3 + 20 * 1.1 =
        // 25.
        if (dataType == DataType.Monster && xmlMonster is { } monster)
            power = m_GenePower + (monster.OutputPower + monster.GrowOutputPower * Level) * (1 + m_GenePowerPercent);
        else if (dataType == DataType.Enemy && xmlEnemy is { } enemy)
            power = enemy.OutputPower + enemy.GrowOutputPower * Level;
        m_EquipPower = UnitWorth.GetWholePower(power);
    }
}
