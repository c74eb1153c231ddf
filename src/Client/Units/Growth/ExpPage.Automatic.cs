using Assets.Modules.Items;
using GameCore;

namespace HeroSpace;

// Levels up as far as the player's own level allows, with the items that fit best.
public abstract partial class ExpPage
{
    /// <summary>The items were chosen by the button and sent at once; the bar moves when the answer is there.</summary>
    public bool m_IsAutoLvUp { get; private set; }

    private static bool IsOffering => Service<PlayerSetting>().DetailsInForce.AutoStrengthenAlert;

    private void EndAutoLvUp() => m_IsAutoLvUp = false;

    private void AutoLvUp()
    {
        if (Hero is not { } hero)
            return;
        var target = Character.Level;
        var need = SumExp(hero.Level, target) - Exp;
        var items = ExpSupply.Choose([.. Supplies()], need, out var total);
        m_IsAutoLvUp = true;
        if (items.Count == 0)
            return;

        var (level, exp) = (hero.Level, Exp);
        LevelUp.Feed(Settings, GetNeed, ref level, ref exp, target, total);
        if (IsOffering)
        {
            WindowHost.Open<AutoLvUpWnd>()
                ?.SetData(hero.Level, level, Math.Max(total - Capacity(need), 0), items, Send);
        }
        else
        {
            Send();
        }

        void Send() => SendItems(hero.Id, items);
    }

    /// <summary>What the unit can take in: the highest level keeps the experience that the next one will need.</summary>
    private long Capacity(long need) =>
        Settings.TryGetSysVal(SysValSetting.ID.CharacterMaxLv, out int top) && Character.Level < top ? need + NeedAfter(Character.Level) - 1 : need;

    private long SumExp(int level, int target) => Settings.Exps.Where(row => row.Id > level && row.Id <= target).Sum(row => (long)GetNeed(row));

    private IEnumerable<ExpSupply> Supplies()
    {
        var items = Service<ItemManager>();
        return Kinds.Select(kind => new ExpSupply(kind.Id, kind.FuncValue1, items.GetItemCount(kind.Id) - (int)CountChosen(kind)));
    }
}
