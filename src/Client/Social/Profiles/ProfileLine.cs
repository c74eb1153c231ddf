using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Social;

/// <summary>A line of a profile: a name, perhaps with a sign, and what there is to say.</summary>
public sealed class ProfileLine : Component
{
    [Wired] private Image Icon = null!;
    [Wired] private Text Caption = null!;
    [Wired] private Text Value = null!;

    public string Content
    {
        set => Value.Content = value;
    }

    /// <summary>Names the line after a currency; nothing is shown for one that the game doesn't have.</summary>
    /// <param name="kind">Tells two kinds of the same currency apart.</param>
    public void SetItem(ItemSetting? item, string kind = "")
    {
        Object.Active = item != null;
        if (item == null)
            return;
        Caption.Content = kind.Length == 0 ? item.ItemName : $"{item.ItemName}({kind})";
        Icon.Load(item.IconPath());
    }
}
