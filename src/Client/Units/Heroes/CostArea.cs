/*
 * Shows a material with the owned and needed amounts, and the gold price. The caller supplies the
 * material amounts, but the player's gold is looked up here. CostRow uses the same two colours.
 */
using Assets.Modules.Coins;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>What the next step of growing costs: a material and gold, in red where they don't suffice.</summary>
public sealed class CostArea : Component
{
    internal static readonly Color Enough = Color.Parse("#33263A");
    internal static readonly Color Short = Color.Parse("#CF4238");

    private const int MostShown = 999;

    [Wired] private ItemObj MaterialIcon = null!;
    [Wired] private Text MaterialCount = null!;
    [Wired] private Text NeedMaterialCount = null!;
    [Wired] private Text CostMoney = null!;

    public void SetData(ItemSetting material, long have, long need, long money)
    {
        MaterialIcon.SetData(material);
        // Only the text is capped: 999 stays 999 and 1000 becomes 999+. The colour compares the
        // real amount, so 1000 of 1200 reads 999+ in the Short colour.
        MaterialCount.Content = have > MostShown ? $"{MostShown}+" : have.ToString();
        MaterialCount.Color = have < need ? Short : Enough;
        NeedMaterialCount.Content = $"/ {need}";
        CostMoney.Content = money.ToString("N0");
        CostMoney.Color = GData.Instance.GetRequiredService<CoinManager>().Money < money ? Short : Enough;
    }
}
