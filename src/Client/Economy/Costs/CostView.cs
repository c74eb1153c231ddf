using GameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.World;

namespace Vyr.Economy;

/// <summary>What the next step of growing costs: a material and gold, in red where they don't suffice. The material leads to where it is found.</summary>
public sealed class CostView : GameComponent
{
    private const int MostShown = 999;
    private const float BargainOutline = 2;

    [Wired] private ItemObj MaterialIcon = null!;
    [Wired] private SceneObject WayMark = null!;
    [Wired] private SceneObject MaterialLine = null!;
    [Wired] private SceneObject MoneyLine = null!;
    [Wired] private Text MaterialCount = null!;
    [Wired] private Text NeedMaterialCount = null!;
    [Wired] private Text CostMoney = null!;

    /// <summary>Runs when the player is back from looking for the material, and may have more of it.</summary>
    public Action? Returned { get; set; }

    public static Color ColorOf(bool isEnough) => StyleSheet.Current.ColorOf(isEnough ? "ink" : "bad");

    /// <summary>How many the player has, where there is room for few digits.</summary>
    public static string WriteCount(long count) => count > MostShown ? $"{MostShown}+" : $"{count}";

    /// <summary>Hides itself where there is no price.</summary>
    /// <param name="offersWay">False for materials that no stage is known for.</param>
    /// <param name="isReduced">Whether it takes less gold than on other days; where that is told, the gold's colour says nothing else.</param>
    public void Show(Price? quoted, bool offersWay = true, bool? isReduced = null)
    {
        Object.Active = quoted != null;
        if (quoted is not { } price)
            return;
        var (purse, material) = (Holdings.Purse, Settings.Items.Find(price.ItemId));
        var have = purse.CountMaterial(price);
        MaterialIcon.Object.Active = MaterialLine.Active = material != null && price.Count > 0;
        MoneyLine.Active = price.Money > 0;
        WayMark.Active = offersWay;
        MaterialIcon.SetData(material);
        MaterialIcon.m_ClickAction = offersWay ? _ => GetWayWnd.Open(material, price.Count, () => this.OrNone()?.Returned?.Invoke()) : null;
        MaterialCount.Content = WriteCount(have);
        MaterialCount.Color = ColorOf(have >= price.Count);
        NeedMaterialCount.Content = $"/ {price.Count}";
        CostMoney.Content = price.Money.ToString("N0");
        CostMoney.Color = ColorOf(isReduced != null || purse.HasMoney(price.Money));
        if (isReduced == true)
            CostMoney.SetHexColor(BaseValue.BounsColorCode);
        // So bright a colour can't be read on paper without one.
        CostMoney.OutlineWidth = isReduced == true ? BargainOutline : 0;
    }
}
