/*
 * Fills one cell of the monster book and opens the detail page on a click. The isKnown flag
 * decides between the name and a placeholder, and whether the lock shows.
 */
using GameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>One kind in the book of monsters.</summary>
public sealed class IllustratedBookMonsterObj : GameComponent
{
    /// <summary>
    /// Public because the detail window shows the same placeholder.
    /// </summary>
    public const uint UnknownString = 2710;

    [Wired] private Button OnClickButton = null!;
    [Wired] private Image MonsterIconVal = null!;
    [Wired] private Image Frame = null!;
    [Wired] private Image Rare = null!;
    [Wired] private Image Element = null!;
    [Wired] private Text MonsterName = null!;
    [Wired] private SceneObject LockBlock = null!;

    public MonsterSetting? MonsterSetting { get; private set; }

    public void SetData(MonsterSetting kind, bool isKnown)
    {
        MonsterSetting = kind;
        // Icon, frame, rarity and element load for unknown kinds too; only the name is withheld.
        MonsterIconVal.Load(kind.IconPath());
        Frame.Load(ItemExtensions.FrameFolder + kind.FrameName());
        Rare.Load(ItemExtensions.FrameFolder + kind.RarePicName());
        Element.Load(ItemExtensions.FrameFolder + kind.ElementPicName());
        MonsterName.Content = isKnown ? kind.Name : Settings.GetString(UnknownString);
        LockBlock.Active = !isKnown;
        // Assigned on every call, so a cell filled again for another kind opens that one. The
        // handler keeps isKnown as it was when the cell was filled.
        OnClickButton.Clicked = () => WindowHost.Open<IllustratedBookMonsterDetailWnd>()?.SetData(kind, isKnown);
    }
}
