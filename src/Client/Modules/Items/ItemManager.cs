/*
 * Keeps the player's items and sends the requests to use or sell them. A request is checked
 * against the local items first and changes nothing here. Its answer comes back through a handler,
 * which calls RecvSucceed only on success; Recv takes the other item changes from the server.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace Assets.Modules.Items;

[AutoInject]
public class ItemManager(Network network, GameSettingContext settings) : ItemManagerBase(settings), ILoginDataWaitable
{
    public const uint PointItemSettingId = (uint)ItemDefine.ItemID.Point;

    public Signal UpdateItemAction { get; } = new();
    public Signal<M2C_UseItem> AfterUseItemSucceed { get; } = new();
    public Signal<M2C_SellItem> AfterSellItemSucceed { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ItemData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    /// <summary>
    /// An item whose setting can't be found gives null here and so matches no function.
    /// </summary>
    public IEnumerable<ItemData> GetItemByItemFunction(ItemFunction itemFunction) =>
        GetAll(item => item.GetSetting(Settings)?.ItemFunction == itemFunction);

    public void UseItem(Guid uid)
    {
        if (FindForRequest(uid) is { } item)
            network.SendProtocol(new C2M_UseItem { Id = item.Id });
    }

    public void SellItem(Guid uid, int num)
    {
        if (FindForRequest(uid) is not { } item)
            return;
        // With 5 held, a request for 6 or -1 is logged and dropped.
        if (num < 0 || num > item.Count)
        {
            EngineLog.Warning("num is Fail");
            return;
        }
        network.SendProtocol(new C2M_SellItem { Id = item.Id, SellNum = num });
    }

    public void Recv(M2C_UpdateItem protocol)
    {
        // Deletions go first, so an item named in both lists is still there afterwards.
        DeleteItem(protocol.DeleteItems);
        UpdateItem(protocol.UpdateItems);
        UpdateItemAction.Raise();
    }

    public void RecvSucceed(M2C_UseItem protocol)
    {
        // A missing item is only logged; the success is still announced, because listeners need
        // the rewards in the message.
        if (protocol.UpdateItem == null)
            EngineLog.Info("M2C_UseItem UpdateItem is null.");
        UpdateItem(protocol.UpdateItem);
        AfterUseItemSucceed.Raise(protocol);
    }

    public void RecvSucceed(M2C_SellItem protocol)
    {
        UpdateItem(protocol.UpdateItem);
        AfterSellItemSucceed.Raise(protocol);
    }

    /// <summary>
    /// Both requests look up their item here: an unknown id is logged and gives null, on which they
    /// send nothing.
    /// </summary>
    private ItemData? FindForRequest(Guid uid)
    {
        var item = GetItem(uid);
        if (item == null)
            EngineLog.Warning($"No item id match: {uid}");
        return item;
    }
}
