namespace GameCore.HeroEquipsGameCore;

public class HeroEquipManagerBase : GuidDataManagerBase<HeroEquipData>
{
    protected override Guid GetGuidKey(HeroEquipData data) => data.Id;

    public void UpdateEquip(HeroEquipData? equip) => Set(equip);

    public void UpdateEquip(HeroEquipData[]? equips) => Set(equips);

    public void DeleteEquip(HeroEquipData? equip) => Remove(equip);

    public void DeleteEquip(HeroEquipData[]? equips) => Remove(equips);

    /// <summary>What the hero wears.</summary>
    public HeroEquipData[] FindEquipByHeroId(Guid heroId) =>
        heroId == Guid.Empty ? [] : [.. GetAll(equip => equip.HeroId == heroId && equip.IsEquiped)];

    /// <summary>What the hero wears in the slot.</summary>
    public HeroEquipData? FindEquipByHeroId(Guid heroId, EquipClass equipClass) =>
        FindAllEquipByHeroId(heroId, equipClass)?.FirstOrDefault(equip => equip.IsEquiped);

    /// <summary>The hero's pieces for the slot, worn or not; no array for no hero.</summary>
    public HeroEquipData[]? FindAllEquipByHeroId(Guid heroId, EquipClass equipClass) =>
        heroId == Guid.Empty ? null : [.. GetAll(equip => equip.HeroId == heroId && equip.EquipClass == (byte)equipClass)];
}
