/*
 * Keeps the item log: LoadData fills it for the login, and Recv adds later changes.
 */
using Assets.Modules.Characters;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace Assets.Modules.Items;

[AutoInject]
public class ItemLogManager : ItemLogManagerBase, ILoginDataWaitable
{
    public Signal UpdateItemLogAction { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ItemLog>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public void Recv(M2C_UpdateItemLog protocol)
    {
        // Applied before the signal, which carries no data, so listeners must read the log from
        // here.
        UpdateItemLog(protocol.UpdateItemsLog);
        UpdateItemLogAction.Raise();
    }
}
