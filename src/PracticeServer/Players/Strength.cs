/*
 * Adds up the combat power of all heroes a player owns, straight from saved data and game data.
 * For each hero, GetPower gathers the worn equipment and badges, works out the stats from them,
 * and passes these to CombatPower together with the growth from stars, badges and skills.
 */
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
        // Stars count from 1 and the list from 0, so three stars take index 2. A hero without a
        // row or status adds 0 instead of failing the sum.
        if (settings.Heros.Find(hero.SettingId) is not { } row || settings.HeroStatus.Find(row.AllStatusId.ElementAtOrDefault(hero.Star - 1)) is not { } status)
            return 0;
        var worn = EquipBonus.FindWorn(settings, hero, row, [.. player.HeroEquips.GetAll().Where(equip => equip.HeroId == hero.Id)]);
        var equipment = EquipBonus.Of(settings, row, worn);
        var badges = BadgeBonus.FindWorn(settings, hero.Id, player.Badges.GetAll());
        var worth = UnitWorth.OfHero(status, hero.Level, equipment, BadgeBonus.Of(settings, badges)).KeepFloors();
        var growth = CombatPower.GetGrowth(
            settings, hero.Star, badges.Values,
            [.. row.SkillGroups.Select(hero.GetSkillData).OfType<HeroSkillData>().Select(skill => skill.SkillId)], hero.GetSkillData(row.AoyiGroupId)?.SkillId);
        // The cast binds to Atk alone, before the multiplication.
        return CombatPower.Of(
            settings, (int)worth.Atk * UnitWorth.GetWholePower(equipment.Power), (int)worth.Hp, (int)worth.PhysicalDef, (int)worth.MagicDef, worth.Crit, growth);
    }
}
