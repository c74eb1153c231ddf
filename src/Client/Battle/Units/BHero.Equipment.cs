using GameCore;
using GameCore.HeroEquipsGameCore;
using Vyr.Units;

namespace Assets.Modules.Battle;

public partial class BHero
{
    private readonly OrderedDictionary<EquipClass, HeroEquipData> m_EquipS = [];

    private float m_EquipHPMax;
    private float m_EquipAtk;
    private float m_EquipPower;
    private float m_EquipPhysicalDef;
    private float m_EquipMagicDef;
    private float m_EquipCrit;
    private int m_EquipMove;
    private int m_EquipJump;

    /// <summary>What the unit's attacks are multiplied by.</summary>
    public float EquipPower => m_EquipPower;

    /// <summary>Where a hero wears no piece of its own, it wears the plainest of its line.</summary>
    private void LoadEquip(GameSettingContext settings, HeroEquipData[] equipDatas)
    {
        var line = GetEquipLine(settings);
        if (line.Count == 0)
            return;
        foreach (var place in EquipClasses.All)
        {
            var equip = equipDatas.FirstOrDefault(equip => equip.EquipClass == (byte)place && equip.IsEquiped) ?? MakePlainEquip(settings, line, place);
            if (equip?.HeroId == Id)
                m_EquipS[place] = equip;
        }
    }

    private HeroEquipData? MakePlainEquip(GameSettingContext settings, List<HeroEquipCombineSetting> line, EquipClass place)
    {
        var piece = line.FirstOrDefault(combine => combine.EquipClass == place)?.GetDefaultEquipFromEquipCombine(settings);
        return piece == null ? null : new HeroEquipData
        {
            CharacterId = dbHero!.CharacterId,
            HeroId = dbHero.Id,
            EquipClass = (byte)place,
            EquipId = piece.Id,
            IsEquiped = true,
        };
    }

    /// <summary>What attacks are multiplied by: a whole number, and never 0.</summary>
    private void CalcPower()
    {
        if (dataType == DataType.Monster && xmlMonster is { } monster)
            m_EquipPower = m_GenePower + (monster.OutputPower + monster.GrowOutputPower * Level) * (1 + m_GenePowerPercent);
        else if (dataType == DataType.Enemy && xmlEnemy is { } enemy)
            m_EquipPower = enemy.OutputPower + enemy.GrowOutputPower * Level;
        m_EquipPower = (int)m_EquipPower == 0 ? 1 : (int)m_EquipPower;
    }

    private void AddEquipment(GameSettingContext settings)
    {
        var line = GetEquipLine(settings);
        foreach (var (place, equip) in m_EquipS)
        {
            if (line.All(combine => combine.EquipClass != place))
                continue;
            if (settings.HeroEquips.Find(equip.EquipId) is not { } piece || equip.Step > piece.UpLimit)
                continue;
            m_EquipHPMax += piece.AddHp + piece.HpGrowth * equip.Step;
            m_EquipAtk += piece.AddAtk + piece.AtkGrowth * equip.Step;
            m_EquipPower += piece.AddPower + piece.PowerGrowth * equip.Step;
            m_EquipPhysicalDef += piece.AddPhysicalDef + piece.PhysicalDefGrowth * equip.Step;
            m_EquipMagicDef += piece.AddMagicDef + piece.MagicDefGrowth * equip.Step;
            m_EquipCrit += piece.AddLuck + piece.LuckGrowth * equip.Step;
            m_EquipMove += piece.AddMove;
            m_EquipJump += piece.AddJump;
        }
    }

    private List<HeroEquipCombineSetting> GetEquipLine(GameSettingContext settings) =>
        xmlHero != null && settings.HeroCombineGroupLists.TryGetValue(xmlHero.EquipCombineGroupId, out var line) ? line : [];
}
