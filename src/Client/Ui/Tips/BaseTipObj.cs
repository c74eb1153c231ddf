/*
 * Keeps one tip in a static field and refills it for each item. CreateItemTip loads the layout and
 * copies it under the parent's canvas if no living tip exists, then fills, places and hands over
 * the tip. A click on BlackBtn destroys it, and OnDestroyed empties the field, so the next call
 * builds a new one.
 */
using System.Collections;
using System.Numerics;
using GameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Describes an item beside the cell that is pressed. One for all cells.</summary>
public sealed class BaseTipObj : GameComponent
{
    private const string Layout = "Assets/Bundles/GUI/Tip/BaseTipObj";
    private const uint FragmentString = 2206;

    private static readonly Vector2 RightPlace = new(350, 100);
    private static BaseTipObj? _Ins;

    [Wired] private Text Name = null!;
    [Wired] private Text Description = null!;
    [Wired] private Image Pic = null!;
    [Wired] private Image Block = null!;
    [Wired] private SceneObject FragBlock = null!;
    [Wired] private FragMask FragMask = null!;
    [Wired] private Box TipArea = null!;
    [Wired] private Button BlackBtn = null!;

    /// <summary>Shows the tip for an item; the routine hands it over, so that the caller can take it away again.</summary>
    public static IEnumerator CreateItemTip(SceneObject parent, ItemSetting itemData, bool bLeft, Action<BaseTipObj>? onLoad)
    {
        if (!_Ins.Alive())
        {
            var load = Asset.LoadAsync<Template>(Layout);
            yield return load;
            // The parent may have gone during the load; then no tip is made and onLoad is not
            // called.
            if (load.Result == null || !parent.Alive())
                yield break;
            _Ins = load.Result.Copy<BaseTipObj>(parent.GetAbove<Canvas>()?.Object);
        }

        _Ins.SetItemTip(itemData);
        // With bLeft the tip stands at (350, 100), otherwise mirrored at (-350, 100).
        _Ins.TipArea.AnchoredPosition = bLeft ? RightPlace : RightPlace with { X = -RightPlace.X };
        onLoad?.Invoke(_Ins);
    }

    protected override void OnCreated() => BlackBtn.Clicked = Object.Destroy;

    protected override void OnDestroyed()
    {
        // A tip that is no longer the one in the field must not clear its successor.
        if (_Ins == this)
            _Ins = null;
    }

    private void SetItemTip(ItemSetting item)
    {
        var isFragment = item.ItemType == ItemType.Frag;
        FragBlock.Active = isFragment;
        // A skill's fragment belongs to no hero.
        FragMask.IsOn = isFragment && item.ItemFunction != ItemFunction.SkillFrag;
        Block.Object.Active = !isFragment;
        if (!isFragment)
            Block.Load(item.RarityPicPath(), isResized: false);
        Name.Content = item.ItemName;
        // Needs IsOn as set above: a hero's fragment names the hero whose id equals the item's,
        // everything else shows its own description.
        Description.Content = FragMask.IsOn
            ? Settings.Format(FragmentString, Settings.Heros.Find(item.Id)?.Name)
            : item.ItemDesc;
        Pic.Load(item.IconPath());
    }
}
