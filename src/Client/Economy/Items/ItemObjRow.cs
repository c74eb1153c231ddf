using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace ItemSpace;

/// <summary>A row of item cells, as recycling lists show them.</summary>
public sealed class ItemObjRow : Component
{
    [Wired] private ItemObj[] Item = null!;

    public void SetData(List<ItemData> items, Action<ItemObj>? clickAction, bool Dotip = false) =>
        Fill(items, clickAction, (cell, item) => cell.SetData(item, Dotip));

    public void SetData(List<GetItemBoxData> rewards, Action<ItemObj>? clickAction) =>
        Fill(rewards, clickAction, (cell, reward) => cell.SetData(reward));

    private void Fill<T>(List<T> things, Action<ItemObj>? clickAction, Action<ItemObj, T> show)
    {
        for (var i = 0; i < Item.Length; i++)
        {
            Item[i].Empty();
            Item[i].SetUnload();
            if (i < things.Count)
                show(Item[i], things[i]);
            Item[i].m_ClickAction = clickAction;
        }
    }
}
