/*
 * Opens a popup that lists each part of a price and runs the caller's action once the player
 * agrees. Create fills the texts, the rows and the buttons from the current Holdings, and CostsOf
 * splits the price into rows. The amounts are read once, on opening.
 */
using GameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Asks before something is paid for, and shows what is left afterwards. Only who can pay can agree.</summary>
[Window("GUI/Costs/CostAlert")]
public sealed class CostAlert : Popup
{
    private const uint SoulCoinString = 210;
    private const uint MoneyItem = 1;

    [Wired] private Text Title = null!;
    [Wired] private Text Content = null!;
    [Wired] private CellGroup Costs = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;

    /// <param name="icon">The material's picture, if it is not its item's.</param>
    public static void Create(uint title, uint content, Price price, Action okAction, string? icon = null)
    {
        if (WindowHost.Open<CostAlert>() is not { } alert)
            return;
        alert.Title.Content = Settings.GetString(title);
        // What is missing replaces the question. FindLack checks the material before the money, so
        // a player short of both reads only about the material.
        var lack = Holdings.FindLack(price);
        alert.Content.Content = Settings.GetString(lack == 0 ? content : lack);
        alert.Costs.Show<CostRow, Cost>(CostsOf(price, icon), (row, cost) => row.SetData(cost));
        alert.OKBtn.Object.Active = Holdings.Purse.CanPay(price);
        alert.OKBtn.Clicked = () => alert.Close(okAction);
    }

    protected override void OnCreated() => CancelBtn.Clicked = Close;

    private static List<Cost> CostsOf(Price price, string? icon)
    {
        var purse = Holdings.Purse;
        var have = purse.CountMaterial(price);
        // Soul coins stand in for the keepsakes that are missing.
        var taken = price.FragsOf == 0 ? price.Count : Math.Min(price.Count, have);
        List<Cost> costs = [];
        var material = Settings.Items.Find(price.ItemId);
        // A picture given by the caller wins over the item's own; with neither, the material gets
        // no row.
        if ((icon ?? material?.IconPath()) is { } picture)
            costs.Add(new(material?.ItemName ?? "", picture, have, taken));
        // With a count of 30 and 12 fragments held, 12 are taken and this row asks for 18 soul
        // coins. With 30 or more held it still appears, at a price of 0.
        if (price.FragsOf != 0)
            costs.Add(new(Settings.GetString(SoulCoinString), Cost.SoulIcon, purse.Coins.SoulCoin, price.Count - taken));
        if (price.Money > 0)
            costs.Add(new(Settings.Items.Find(MoneyItem)?.ItemName ?? "", Cost.MoneyIcon, purse.Coins.Money, price.Money));
        return costs;
    }
}
