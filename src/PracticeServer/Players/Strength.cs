using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;

namespace PracticeServer.Players;

/// <summary>How strong others see a player. It comes to what the player's own profile says, without building units.</summary>
public static class Strength
{
    public static ulong GetTotalPower(this Player player, GameSettingContext settings) =>
        (ulong)player.Heros.GetAll().Sum(hero => (long)GetPower(player, hero, settings));

    private static int GetPower(Player player, HeroData hero, GameSettingContext settings)
    {
        if (settings.Heros.Find(hero.SettingId) is not { } row || settings.HeroStatus.Find(row.AllStatusId.ElementAtOrDefault(hero.Star - 1)) is not { } status)
            return 0;
        var worn = GetEquipment(player, hero, row, settings).ToArray();
        var badges = BadgeBonus.FindWorn(settings, hero.Id, player.Badges.GetAll());
        var bonus = BadgeBonus.Of(settings, badges);
        var attack = Grow(status.BaseAtk, status.GrowAtk, bonus.Atk, bonus.AtkPercent, piece => (piece.AddAtk, piece.AtkGrowth));
        var growth = CombatPower.GetGrowth(
            settings, hero.Star, badges.Values,
            [.. row.SkillGroups.Select(hero.GetSkillData).OfType<HeroSkillData>().Select(skill => skill.SkillId)], hero.GetSkillData(row.AoyiGroupId)?.SkillId);
        return CombatPower.Of(
            settings,
            attack * Math.Max(1, (int)Worn(piece => (piece.AddPower, piece.PowerGrowth))),
            Grow(status.BaseHp, status.GrowHp, bonus.Hp, bonus.HpPercent, piece => (piece.AddHp, piece.HpGrowth)),
            Grow(status.BasePhysicalDef, status.GrowPhysicalDef, bonus.PhysicalDef, bonus.PhysicalDefPercent, piece => (piece.AddPhysicalDef, piece.PhysicalDefGrowth)),
            Grow(status.BaseMagicDef, status.GrowMagicDef, bonus.MagicDef, bonus.MagicDefPercent, piece => (piece.AddMagicDef, piece.MagicDefGrowth)),
            status.BaseLuck + bonus.Crit + Worn(piece => (piece.AddLuck, piece.LuckGrowth)),
            growth);

        float Worn(Func<HeroEquipSetting, (float Start, float Growth)> value) => worn.Sum(equip => value(equip.Piece).Start + value(equip.Piece).Growth * equip.Step);

        int Grow(float start, float perLevel, float badge, float percent, Func<HeroEquipSetting, (float, float)> value) =>
            (int)(badge + (Worn(value) + (perLevel * (hero.Level - 1) + start) * (1 + percent)));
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
