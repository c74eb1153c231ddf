using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace ItemSpace;

/// <summary>A row of item cells, as recycling lists show them.</summary>
public sealed class ItemObjRow : Component
{
    [Wired] private ItemObj[] Item = null!;

    public void SetData(List<ItemData> items, Action<ItemObj>? clickAction, bool Dotip = false)
    {
        for (var i = 0; i < Item.Length; i++)
        {
            Item[i].Empty();
            Item[i].SetData(items.ElementAtOrDefault(i), Dotip);
            Item[i].m_ClickAction = clickAction;
        }
    }
}
