/*
 * Previews a sale and collects the player's decision, but sends nothing itself. A caller opens the
 * window and then calls one of the two SetData overloads, which store the callbacks and hand the
 * row, the owned number and the upper limit to Fill. When the picker changes, ShowOutcome redraws
 * both balance lines from the figures Fill has stored. OK passes the prompt to the caller's
 * callback, which can read the chosen amount from it, and both buttons close the window
 * afterwards.
 */
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Vyr.Economy;
using Vyr.Engine;

namespace ItemSpace;

/// <summary>Asks how many of an item to sell, or whether to sell a badge, and shows what comes of it.</summary>
[Window("GUI/Warehouse/AlertSellItem")]
public sealed class AlertSellItem : Popup
{
    private const uint WornString = 2246;
    private const uint StrengthenedString = 2247;

    [Wired] private ItemObj ItemPic = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private Text ItemDesc = null!;
    [Wired] private Text Warning = null!;
    [Wired] private AmountPicker SelectNumArea = null!;
    [Wired] private BalanceLine HaveLine = null!;
    [Wired] private BalanceLine MoneyLine = null!;
    [Wired] private Button OkBtn = null!;
    [Wired] private Button CancelBtn = null!;

    private Action<AlertSellItem>? ClickOKAction;
    private Action? ClickCancelAction;
    private ItemSetting? SellItemSetting;
    private int HaveNum;
    private int ResHaveNum;

    public uint uSelectNum => SelectNumArea.Value;

    /// <summary>Runs when the prompt goes, whatever closed it.</summary>
    public Action? AlertSellItemCancelAction { get; set; }

    public ItemData? SellItem { get; private set; }

    public BadgeData? SellBadge { get; private set; }

    /// <param name="okFunc">Sends the request; the prompt closes by itself.</param>
    public void SetData(ItemData itemData, Action<AlertSellItem>? okFunc, Action? cancelFunc = null)
    {
        (SellItem, ClickCancelAction) = (itemData, cancelFunc);
        ItemPic.SetData(itemData);
        // A request names one stack, though there may be others of its kind.
        var owned = Service<ItemManager>().GetItemCount(itemData.SettingId);
        // With stacks of 30 and 20, a prompt for the second shows 50 owned but lets the picker go
        // up to 20.
        Fill(itemData.GetSetting(Settings), (int)owned, itemData.Count, okFunc);
    }

    public void SetData(BadgeData badgeData, Action<AlertSellItem>? okFunc, Action? cancelFunc = null)
    {
        (SellBadge, ClickCancelAction) = (badgeData, cancelFunc);
        ItemPic.SetData(badgeData);
        Fill(badgeData.GetItemSetting(Settings), 1, 1, okFunc);
        var wearer = Service<HeroManager>().TryGet(badgeData.HeroId, out var hero) ? hero.GetSetting(Settings)?.Name : null;
        // A badge can be worn, strengthened, both or neither. Trim removes the space that Join
        // leaves beside an empty part.
        Warning.Content = string.Join(' ',
            wearer == null ? "" : Settings.Strings.Format(WornString, wearer), badgeData.Level == 0 ? "" : Settings.GetString(StrengthenedString)).Trim();
    }

    protected override void OnCreated()
    {
        SelectNumArea.Changed = _ => ShowOutcome();
        CancelBtn.Clicked = () =>
        {
            ClickCancelAction?.Invoke();
            Close();
        };
        OkBtn.Clicked = () =>
        {
            // The callback runs before Close, because it may still read uSelectNum from the
            // picker.
            ClickOKAction?.Invoke(this);
            Close();
        };
    }

    protected override void OnDestroyed() => AlertSellItemCancelAction?.Invoke();

    private void Fill(ItemSetting? row, int owned, uint most, Action<AlertSellItem>? okFunc)
    {
        (SellItemSetting, HaveNum, ClickOKAction) = (row, owned, okFunc);
        ItemName.Content = row?.ItemName ?? "";
        ItemDesc.Content = row?.ItemDesc ?? "";
        OkBtn.IsInteractable = row != null && most > 0;
        // A single piece leaves nothing to choose. With zero the picker stays, but OK is disabled
        // above.
        SelectNumArea.Object.Active = most != 1;
        ResHaveNum = Service<CoinManager>().Money;
        // The picker starts last, since ShowOutcome needs the row, the stock and the money stored
        // above.
        SelectNumArea.Begin(most);
    }

    private void ShowOutcome()
    {
        HaveLine.Show(SellItemSetting?.IconPath() ?? "", ItemName.Content, HaveNum, HaveNum - uSelectNum);
        // The cast makes the product 64 bits wide, so a high price times a large amount doesn't
        // overflow. With 1000 in hand, a price of 50 and 3 chosen, the line goes from 1000 to
        // 1150.
        if (Settings.Items.Find((uint)ItemDefine.ItemID.Money) is { } money)
            MoneyLine.Show(money.IconPath(), money.ItemName, ResHaveNum, ResHaveNum + (long)(SellItemSetting?.Price ?? 0) * uSelectNum);
    }
}
