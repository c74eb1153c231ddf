using Assets.Modules.Characters;
using GameCore;
using GameCore.IAPGameCore;
using Vyr.Engine;

namespace Assets.Modules.IAPShop;

[AutoInject]
public class IAPShopManager(GameSettingContext setting) : IAPShopManagerBase(setting), ILoginDataWaitable
{
    private const uint NoStoreString = 2428;

    private readonly GameSettingContext _settings = setting;

    /// <summary>Raised when a product has been bought.</summary>
    public Signal BuyShopSuccessAction { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<IAPShopData>? datas)
    {
        // The login brings the counters once. They come again only when the server has credited a product.
        var bought = LoginDataReady;
        base.LoadData(datas);
        LoginDataReady = true;
        if (bought)
            BuyShopSuccessAction.Raise();
    }

    /// <summary>No store is connected to this program, so nothing is charged and nothing changes.</summary>
    public void BuyShop(IAPSetting product) => AlertMessage.Create(_settings.Strings.Format(NoStoreString, product.Name, product.GroupId, product.Description));
}
