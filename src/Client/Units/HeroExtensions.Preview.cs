using Assets.Modules.Battle;
using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;

namespace Vyr.Units;

/// <remarks>The hero as it could become.</remarks>
public static partial class HeroExtensions
{
    private const int MostStars = 5;

    /// <summary>The best piece that fits a place of a hero's line.</summary>
    public static HeroEquipSetting? GetLastInEquipCombine(this HeroEquipCombineSetting combine, GameSettingContext settings) =>
        settings.HeroEquips.LastOrDefault(equip => equip.EquipType == combine.EquipType);

    /// <summary>The hero on the day on which it joins the player.</summary>
    public static BHero GetAsJoining(this HeroSetting hero, GameSettingContext settings) =>
        new(settings, new HeroData(Guid.Empty, Guid.Empty, hero.Id, HeroGrowth.GetFirstStar(hero.Rare)) { Level = 1 }, null, null);

    /// <summary>The hero at its highest level and star, in the best equipment, without badges.</summary>
    public static BHero? GetMaxStatusHero(this HeroSetting? hero, GameSettingContext settings)
    {
        if (hero == null)
            return null;
        var level = settings.TryGetSysVal(SysValSetting.ID.CharacterMaxLv, out int maxLevel) ? maxLevel : 0;
        var record = new HeroData(Guid.Empty, Guid.Empty, hero.Id, MostStars) { Level = level };
        var line = settings.HeroCombineGroupLists.GetValueOrDefault(hero.EquipCombineGroupId) ?? [];
        return new BHero(settings, record, [.. line.Select(MakeBest).OfType<HeroEquipData>()], null);

        HeroEquipData? MakeBest(HeroEquipCombineSetting combine) => combine.GetLastInEquipCombine(settings) is not { } piece ? null : new HeroEquipData
        {
            EquipId = piece.Id,
            Step = piece.UpLimit,
            EquipClass = (byte)combine.EquipClass,
            IsEquiped = true,
        };
    }
}
