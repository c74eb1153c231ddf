/*
 * Chooses experience items that bring the hero towards the player's own level, and sends them.
 * AutoLvUp sums the experience still needed, lets ExpSupply choose from what Supplies lists, and
 * works out the level that would result. Depending on IsOffering, it either shows this in a window
 * that gets Send as its callback, or sends at once.
 */
using Assets.Modules.Heros;
using Assets.Modules.Items;
using GameCore;
using GameCore.HerosGameCore;

namespace HeroSpace;

// Levels up as far as the player's own level allows, with the items that fit best.
public sealed partial class StrengthenHeroPage
{
    /// <summary>
    /// The window is skipped only if detailed settings are on, exist, and have this alert switched
    /// off.
    /// </summary>
    private static bool IsOffering =>
        Service<PlayerSetting>() is not { CommonSetting.DetailSettingMode: true, DetailSetting: { } detail } || detail.AutoStrengthenAlert;

    private void AutoLvUp()
    {
        if (Hero?.dbHero is not { } hero)
            return;
        var target = Character.Level;
        // For a hero at level 3 with 20 experience and a target of 5, this is the sum of rows 4
        // and 5 less 20.
        var need = SumExp(hero.Level, target) - hero.Exp;
        var items = ExpSupply.Choose([.. Supplies()], need, out var total);
        m_IsAutoLvUp = true;
        if (items.Count == 0)
            return;

        // CheckHeroLevel writes level and experience by reference, so it works on a separate
        // record and the hero keeps its own until the server answers.
        var grown = new HeroData(hero);
        Settings.CheckHeroLevel(ref grown.Level, ref grown.Exp, out _, out _, target, 1, total);
        if (IsOffering)
        {
            // The third value is the experience that would be lost: with a total of 500 and a
            // capacity of 449 it is 51, and it never falls below 0.
            WindowHost.Open<AutoLvUpWnd>()
                ?.SetData(hero.Level, grown.Level, Math.Max(total - Capacity(need), 0), items, Send);
        }
        else
        {
            Send();
        }

        void Send() => Ask<M2C_StrengthenHero>(() => Service<HeroManager>().SendStrengthenHero(hero.Id, items));
    }

    /// <summary>What the hero can take in: the highest level keeps the experience that the next one will need.</summary>
    private long Capacity(long need) =>
        Settings.TryGetSysVal(SysValSetting.ID.CharacterMaxLv, out int top) && Character.Level < top ? need + NeedAfter(Character.Level) - 1 : need;

    private long SumExp(int level, int target) => Settings.Exps.Where(row => row.Id > level && row.Id <= target).Sum(row => (long)row.HeroExp);

    private IEnumerable<ExpSupply> Supplies()
    {
        var items = Service<ItemManager>();
        // Items already chosen on the page are taken off the stock, so they are not offered twice.
        return Kinds.Select(kind => new ExpSupply(kind.Id, kind.FuncValue1, items.GetItemCount(kind.Id) - (int)CountChosen(kind)));
    }
}
