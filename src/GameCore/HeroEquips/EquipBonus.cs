/*
 * Works out what a hero's equipment adds to its stats. FindWorn first settles which piece fills
 * each slot, and Of then looks up the setting of each piece and sums its values through Add. Both
 * go through the slots in a fixed order, which keeps the float sums the same from run to run.
 */
using GameCore.HerosGameCore;

namespace GameCore.HeroEquipsGameCore;

/// <summary>What the equipment of one hero adds together. The order of the sums counts, since they are floats.</summary>
public sealed class EquipBonus
{
    private EquipBonus()
    {
    }

    /// <summary>
    /// Zero throughout. It can be shared, because the setters are private and Add runs only on the
    /// new object that Of makes.
    /// </summary>
    public static EquipBonus None { get; } = new();

    public float Hp { get; private set; }

    public float Atk { get; private set; }

    public float Power { get; private set; }

    public float PhysicalDef { get; private set; }

    public float MagicDef { get; private set; }

    public float Crit { get; private set; }

    public int Move { get; private set; }

    public int Jump { get; private set; }

    /// <summary>Where a hero wears no piece of its own, it wears the plainest of its line.</summary>
    public static OrderedDictionary<EquipClass, HeroEquipData> FindWorn(GameSettingContext settings, HeroData hero, HeroSetting row, IReadOnlyList<HeroEquipData> equips)
    {
        // Keeps the order of insertion, here that of EquipClasses.All, and Of adds the pieces up
        // in that order.
        OrderedDictionary<EquipClass, HeroEquipData> worn = [];
        // A hero whose combine group is unknown wears nothing, not even plain pieces.
        if (!settings.HeroCombineGroupLists.ContainsKey(row.EquipCombineGroupId))
            return worn;
        foreach (var place in EquipClasses.All)
        {
            var equip = equips.FirstOrDefault(equip => equip.EquipClass == (byte)place && equip.IsEquiped) ?? MakePlain(place);
            // Also false when the slot has neither a worn nor a plain piece, as a null id equals
            // no hero's.
            if (equip?.HeroId == hero.Id)
                worn[place] = equip;
        }
        return worn;

        // Null when the slot has no combine line or the line has no default piece. The record is
        // made up for the sum and is not added to the equips passed in.
        HeroEquipData? MakePlain(EquipClass place) => row.GetCombine(place, settings)?.GetDefaultEquip(settings) is not { } piece ? null : new HeroEquipData
        {
            CharacterId = hero.CharacterId, HeroId = hero.Id, EquipClass = (byte)place, EquipId = piece.Id, IsEquiped = true,
        };
    }

    public static EquipBonus Of(GameSettingContext settings, HeroSetting row, IReadOnlyDictionary<EquipClass, HeroEquipData> worn)
    {
        var bonus = new EquipBonus();
        foreach (var (place, equip) in worn)
        {
            // A piece counts only if the hero has a line for the slot, the piece has a setting and
            // its step is not above UpLimit; a step equal to the limit still counts. Others are
            // passed over without an error.
            if (row.GetCombine(place, settings) != null && settings.HeroEquips.Find(equip.EquipId) is { } piece && equip.Step <= piece.UpLimit)
                bonus.Add(piece, equip.Step);
        }
        return bonus;
    }

    private void Add(HeroEquipSetting piece, int step)
    {
        // The base value plus the growth for each step: 100 with a growth of 10 gives 130 at step
        // 3, and just the base at step 0.
        Hp += piece.AddHp + piece.HpGrowth * step;
        Atk += piece.AddAtk + piece.AtkGrowth * step;
        Power += piece.AddPower + piece.PowerGrowth * step;
        PhysicalDef += piece.AddPhysicalDef + piece.PhysicalDefGrowth * step;
        MagicDef += piece.AddMagicDef + piece.MagicDefGrowth * step;
        Crit += piece.AddLuck + piece.LuckGrowth * step;
        // Move and jump don't grow with the step.
        Move += piece.AddMove;
        Jump += piece.AddJump;
    }
}
