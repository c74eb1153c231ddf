/*
 * Fills a popup for one kind of monster from its settings, in a known or an unknown form. SetData
 * first writes what both forms share, then swaps the two areas and stops early for an unknown
 * kind. IllustratedBookMonsterObj opens the window and calls SetData straight away with the flag
 * its cell was filled with.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A page of the book of monsters. Of a kind that the player has never had it shows the outline, and where to look.</summary>
[Window("GUI/Monster/IllustratedBookMonsterDetailWnd")]
public sealed class IllustratedBookMonsterDetailWnd : Popup
{
    [Wired("Title")] private Text Name = null!;
    [Wired("CloseBtn")] private Button CloseButton = null!;
    [Wired] private Image Element = null!;
    [Wired] private Image Rare = null!;
    [Wired] private ImageHeroAni MonsterAni = null!;
    [Wired] private SceneObject KnownArea = null!;
    [Wired] private SceneObject UnknownArea = null!;
    [Wired] private Text Description = null!;
    [Wired] private Image AttackTypeIcon = null!;
    [Wired] private Text AttackType = null!;
    [Wired] private SkillInfoObj SkillInfoObj = null!;
    [Wired] private SceneObject EventLimitedObj = null!;
    [Wired] private SceneObject ShopPurchaseObj = null!;
    [Wired] private SceneObject FusionGainObj = null!;
    [Wired] private SceneObject BattleCaptureObj = null!;

    public void SetData(MonsterSetting kind, bool isKnown)
    {
        Element.Load(ItemExtensions.FrameFolder + kind.ElementPicName());
        Rare.Load(ItemExtensions.FrameFolder + kind.RarePicName());
        // A black tint leaves only the silhouette; white shows the figure in its own colours.
        MonsterAni.Tint = isKnown ? Color.White : Color.Black;
        MonsterAni.SetData(kind);
        // The four hints are set for known kinds as well, and several may show at once, since each
        // follows its own setting.
        EventLimitedObj.Active = kind.EventLimited == Solution.YES;
        ShopPurchaseObj.Active = kind.ShopPurchase == Solution.YES;
        FusionGainObj.Active = kind.FusionGain == Solution.YES;
        BattleCaptureObj.Active = kind.BattleCapture == Solution.YES;
        // Uses the same placeholder as the cell in the list, so both name an unknown kind alike.
        Name.Content = isKnown ? kind.Name : Settings.GetString(IllustratedBookMonsterObj.UnknownString);
        KnownArea.Active = isKnown;
        UnknownArea.Active = !isKnown;
        // The description and skill of an unknown kind are never written to the window. Those
        // fields keep whatever an earlier call put there.
        if (!isKnown)
            return;
        Description.Content = kind.Desc;
        UnitHeader.ShowDamageType(kind.DmgType, AttackTypeIcon, AttackType);
        // There is no owned monster here, so element and damage type come from the kind itself.
        SkillInfoObj.SetData(Settings.Skills.Find(kind.AtkSkill), BSKType.AtkSkill, (HeroElement)kind.Element, kind.DmgType, null);
    }

    protected override void OnCreated() => CloseButton.Clicked = Close;
}
