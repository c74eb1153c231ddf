using Assets.Modules.Characters;
using GameCore.ItemsGameCore;

namespace Assets.Modules.Items;

[AutoInject]
public class ItemLogManager : ItemLogManagerBase, ILoginDataWaitable
{
    public event Action? UpdateItemLogAction;

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ItemLog>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public void Recv(M2C_UpdateItemLog protocol)
    {
        UpdateItemLog(protocol.UpdateItemsLog);
        UpdateItemLogAction?.Invoke();
    }
}
