/*
 * Shows a product with its price, contents and closing time, and asks the player to confirm.
 * CreateBuyIAP opens the window, stores the texts and both callbacks, and then lets Show fill in
 * the product. The window buys nothing itself: OK and cancel each run their callback, if there is
 * one, and then close it, so the purchase is up to okFunc.
 */
using System.Collections;
using System.Globalization;
using GameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Asks before a product of the catalogue is bought, and shows what is in a package.</summary>
[Window("GUI/Alert/AlertBuyIAP")]
public sealed class AlertBuyIAP : Popup
{
    private const uint CurrencyString = 2405;

    [Wired] private Button BlackBlockBtn = null!;
    [Wired] private Text AlertTitle = null!;
    [Wired] private Image IapPic = null!;
    [Wired] private Text IapName = null!;
    [Wired] private Text IapDesc = null!;
    [Wired] private CellGroup Contents = null!;
    [Wired] private SceneObject TimeLimitArea = null!;
    [Wired] private Text TimeLimitLabel = null!;
    [Wired] private Text IapCurLabel = null!;
    [Wired] private Text IapPriceLabel = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;

    private Action<AlertBuyIAP>? ClickOKAction;
    private Action? ClickCancelAction;

    /// <summary>
    /// Set by Show before the player can answer; okFunc can read it from the prompt that it is
    /// given.
    /// </summary>
    public IAPSetting BuyIapSetting { get; private set; } = null!;

    /// <summary>Ends when the question is asked.</summary>
    /// <param name="okFunc">Runs before the prompt goes, as the other one does.</param>
    public static IEnumerator CreateBuyIAP(
        SceneObject parent, string message, string okBtnString, string cancelBtnString, IAPSetting buyIAPSetting,
        Action<AlertBuyIAP>? okFunc = null, Action? cancelFunc = null) => WindowHost.OpenAsync<AlertBuyIAP>(parent, prompt =>
    {
        prompt.AlertTitle.Content = message;
        prompt.OKBtn.Caption = okBtnString;
        prompt.CancelBtn.Caption = cancelBtnString;
        prompt.ClickOKAction = okFunc;
        prompt.ClickCancelAction = cancelFunc;
        prompt.Show(buyIAPSetting);
    });

    protected override void OnCreated()
    {
        OKBtn.Clicked = OnClickOK;
        // A touch on the backdrop counts as cancelling and runs cancelFunc too.
        BlackBlockBtn.Clicked = CancelBtn.Clicked = OnClickCancel;
    }

    private void Show(IAPSetting product)
    {
        BuyIapSetting = product;
        IapPic.Load(ShopPictures.Folder + product.Pic);
        IapName.Content = product.Name;
        IapDesc.Content = product.Description;
        var contents = product.GetContents(Settings);
        // A product without contents hides the whole group instead of showing an empty frame.
        Contents.Object.Active = contents.Length > 0;
        Contents.Show<ItemObj, GetItemBoxData>(contents, (cell, reward) => cell.SetData(reward));
        // A closing time left at its default means no time limit. The label is still written
        // below, but it lies unseen in the hidden area.
        TimeLimitArea.Active = product.CloseDateTime != default;
        TimeLimitLabel.Content = product.CloseDateTime.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);
        IapCurLabel.Content = Settings.GetString(CurrencyString);
        IapPriceLabel.Content = product.Price.ToString(CultureInfo.InvariantCulture);
    }

    private void OnClickOK()
    {
        // The callback comes before Close, so that it can still use the open prompt.
        ClickOKAction?.Invoke(this);
        Close();
    }

    private void OnClickCancel()
    {
        ClickCancelAction?.Invoke();
        Close();
    }
}
