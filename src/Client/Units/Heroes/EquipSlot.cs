/*
 * Shows what a hero wears in one equipment class, or the default piece of the hero's combine
 * group. SetData looks up the settings row, the combine, the worn record and the piece in turn,
 * and a failed lookup logs an error and returns before any picture changes. A click hands over the
 * slot itself, so the receiver can read the class, the setting and the record from it.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroEquips;
using GameCore.HeroEquipsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>A place for a piece of equipment. It is never empty: everybody has something plain to wear.</summary>
public sealed class EquipSlot : GameComponent
{
    [Wired] private Image IconRarityVal = null!;
    [Wired] private Image EquipIconVal = null!;
    [Wired] private Text Step = null!;
    [Wired] private Button MyButton = null!;
    [Wired] private SceneObject Select = null!;

    public Action<EquipSlot>? OnClickEquipSlot { get; set; }

    public EquipClass m_EquipClass { get; private set; }

    public HeroEquipSetting? EquipSetting { get; private set; }

    /// <summary>The hero's own piece; nothing while it wears the plain one.</summary>
    public HeroEquipData? EquipData { get; private set; }

    public bool IsSelect
    {
        get => Select.Active;
        set => Select.Active = value;
    }

    public void SetData(BHero hero, EquipClass equipClass)
    {
        m_EquipClass = equipClass;
        if (hero.xmlHero is not { } row || !Settings.HeroCombineGroupLists.ContainsKey(row.EquipCombineGroupId))
        {
            EngineLog.Error("equip Combine lists not find");
            return;
        }

        if (row.GetCombine(equipClass, Settings) is not { } combine)
        {
            EngineLog.Error("equip combine not find");
            return;
        }

        var worn = Service<HeroEquipManager>().FindEquipByHeroId(hero.Id, equipClass);
        // With nothing worn the lookup uses id 0. Whenever it finds no setting, even for a worn
        // piece, the default steps in.
        if ((Settings.HeroEquips.Find(worn?.EquipId ?? 0) ?? combine.GetDefaultEquip(Settings)) is not { } piece)
        {
            EngineLog.Error($"equip setting is null,EquipClass = {equipClass}");
            return;
        }

        (EquipData, EquipSetting) = (worn, piece);
        IconRarityVal.Load(ItemExtensions.FrameFolder + HeroEquipExtensions.GetIconRankName(piece.Rarity));
        EquipIconVal.Load(piece.IconPath());
        // No record and step 0 both leave the text empty; step 3 gives "+3".
        Step.Content = worn is { Step: > 0 and var step } ? $"+{step}" : "";
    }

    /// <summary>
    /// The action is read at the click, so it may be assigned after creation.
    /// </summary>
    protected override void OnCreated() => MyButton.Clicked = () => OnClickEquipSlot?.Invoke(this);
}
