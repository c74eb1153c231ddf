using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace ItemSpace;

/// <summary>A row of item cells, as recycling lists show them.</summary>
public sealed class ItemObjRow : Component
{
    [Wired] private ItemObj[] Item = null!;

    public void SetData(List<ItemData> items, Action<ItemObj>? clickAction, bool Dotip = false) =>
        Fill(clickAction, (cell, i) => cell.SetData(items.ElementAtOrDefault(i), Dotip));

    public void SetData(List<GetItemBoxData> rewards, Action<ItemObj>? clickAction) =>
        Fill(clickAction, (cell, i) =>
        {
            cell.SetUnload();
            cell.SetData(rewards.ElementAtOrDefault(i));
        });

    private void Fill(Action<ItemObj>? clickAction, Action<ItemObj, int> show)
    {
        for (var i = 0; i < Item.Length; i++)
        {
            Item[i].Empty();
            show(Item[i], i);
            Item[i].m_ClickAction = clickAction;
        }
    }
}
