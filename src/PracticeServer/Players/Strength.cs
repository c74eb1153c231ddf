using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;

namespace PracticeServer.Players;

/// <summary>How strong others see a player. This server builds no units: a badge counts by its rarity, not by its values.</summary>
public static class Strength
{
    public static ulong GetTotalPower(this Player player, GameSettingContext settings) =>
        (ulong)player.Heros.GetAll().Sum(hero => (long)GetPower(player, hero, settings));

    private static int GetPower(Player player, HeroData hero, GameSettingContext settings)
    {
        if (settings.Heros.Find(hero.SettingId) is not { } row || settings.HeroStatus.Find(row.AllStatusId.ElementAtOrDefault(hero.Star - 1)) is not { } status)
            return 0;
        var worn = GetEquipment(player, hero, row, settings).ToArray();
        var attack = Grow(status.BaseAtk, status.GrowAtk, piece => (piece.AddAtk, piece.AtkGrowth));
        var growth = CombatPower.GetGrowth(
            settings, hero.Star, player.Badges.GetAll().Where(badge => badge.HeroId == hero.Id && badge.Slot != 0),
            [.. row.SkillGroups.Select(hero.GetSkillData).OfType<HeroSkillData>().Select(skill => skill.SkillId)], hero.GetSkillData(row.AoyiGroupId)?.SkillId);
        return CombatPower.Of(
            settings,
            attack * Math.Max(1, (int)Worn(piece => (piece.AddPower, piece.PowerGrowth))),
            Grow(status.BaseHp, status.GrowHp, piece => (piece.AddHp, piece.HpGrowth)),
            Grow(status.BasePhysicalDef, status.GrowPhysicalDef, piece => (piece.AddPhysicalDef, piece.PhysicalDefGrowth)),
            Grow(status.BaseMagicDef, status.GrowMagicDef, piece => (piece.AddMagicDef, piece.MagicDefGrowth)),
            status.BaseLuck + Worn(piece => (piece.AddLuck, piece.LuckGrowth)),
            growth);

        float Worn(Func<HeroEquipSetting, (float Start, float Growth)> value) => worn.Sum(equip => value(equip.Piece).Start + value(equip.Piece).Growth * equip.Step);

        int Grow(float start, float perLevel, Func<HeroEquipSetting, (float, float)> value) => (int)(Worn(value) + (perLevel * (hero.Level - 1) + start));
    }

    /// <summary>Where a hero wears no piece of its own, it wears the plainest of its line.</summary>
    private static IEnumerable<(HeroEquipSetting Piece, float Step)> GetEquipment(Player player, HeroData hero, HeroSetting row, GameSettingContext settings)
    {
        foreach (var place in (settings.HeroCombineGroupLists.GetValueOrDefault(row.EquipCombineGroupId) ?? []).DistinctBy(combine => combine.EquipClass))
        {
            var own = player.HeroEquips.GetAll().FirstOrDefault(equip => equip.HeroId == hero.Id && equip.IsEquiped && equip.EquipClass == (byte)place.EquipClass);
            if ((own == null ? settings.HeroEquips.FirstOrDefault(piece => piece.EquipType == place.EquipType) : settings.HeroEquips.Find(own.EquipId)) is { } piece)
                yield return (piece, own?.Step ?? 0);
        }
    }
}
