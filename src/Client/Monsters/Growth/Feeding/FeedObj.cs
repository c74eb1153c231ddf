/*
 * Fills one cell of the treat list with pictures, the owned amount and the first gain. FeedPage
 * sets ClickAction, which the button reads only when clicked, and shades the cell through SetMask.
 * A stack without a setting hides the cell.
 */
using Assets.Modules.Battle;
using Assets.Modules.Items;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A kind of treat: how many there are, and what one of them gives.</summary>
public sealed class FeedObj : GameComponent
{
    [Wired(".")] private Button ClickButton = null!;
    [Wired] private Image Background = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text Amount = null!;
    [Wired] private Text Name = null!;
    [Wired] private Image AbleIcon = null!;
    [Wired] private Text Gain = null!;
    [Wired] private SceneObject Mask = null!;

    public Action<ItemData, ItemSetting>? ClickAction { get; set; }

    public void SetData(ItemData stack, BHero monster)
    {
        if (stack.GetSetting(Settings) is not { } food)
        {
            EngineLog.Error("item setting is null");
            Object.Active = false;
            return;
        }

        ClickButton.Clicked = () => ClickAction?.Invoke(stack, food);
        Background.Load(food.RarityPicPath());
        Icon.Load(food.IconPath());
        Amount.Content = $"{Service<ItemManager>().GetItemCount(food.Id)}";
        Name.Content = food.ItemName;
        var gains = MonsterAbles.GetGains(food);
        AbleIcon.Load(gains.Count > 0 ? MonsterAbles.Get(monster, gains[0].Able).GetIcon(monster.DmgType) : null);
        // There is room for one gain: 5 alone gives "+5", 5 with others behind it "+5 …", and no
        // gain an empty text. G7 keeps seven significant digits.
        Gain.Content = gains.Count > 0 ? $"+{gains[0].Gain:G7}{(gains.Count > 1 ? " …" : "")}" : "";
    }

    public void SetMask(bool isFull) => Mask.Active = isFull;
}
