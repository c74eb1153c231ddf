/*
 * Shows a material with the owned and needed amounts, and keeps the outcome in ItemSetting and
 * IsEnough for its owner. A press hands the object itself to OnClickPlusBtn.
 */
using Assets.Modules.Items;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>The material of a step: how much of it the player has, and how much it takes.</summary>
public sealed class EquipMaterialObj : GameComponent
{
    [Wired(".")] private Button Btn = null!;
    [Wired] private Image MaterialIcon = null!;
    [Wired] private Text ItemCount = null!;
    [Wired] private Text NeedCount = null!;

    public Action<EquipMaterialObj>? OnClickPlusBtn { get; set; }

    public ItemSetting? ItemSetting { get; private set; }

    public bool IsEnough { get; private set; }

    public void SetData(uint itemId, uint needCount)
    {
        // Clearing first means that an unknown id leaves a blank view with IsEnough false, not the
        // values of the last material.
        Empty();
        if ((ItemSetting = Settings.Items.Find(itemId)) == null)
        {
            EngineLog.Error("item setting is null");
            return;
        }

        var owned = Service<ItemManager>().GetItemCount(itemId);
        // Having exactly the needed amount is enough: 7 of 7 passes, 6 of 7 does not.
        IsEnough = owned >= needCount;
        MaterialIcon.Load(ItemSetting.IconPath());
        ItemCount.Content = CostView.WriteCount(owned);
        ItemCount.Color = CostView.ColorOf(IsEnough);
        NeedCount.Content = $"/ {needCount}";
    }

    public void Empty()
    {
        (ItemSetting, IsEnough) = (null, false);
        MaterialIcon.Load(null);
        // The colour of the count is left alone; it doesn't show on an empty text, and SetData
        // sets it with the next count.
        ItemCount.Content = NeedCount.Content = "";
    }

    protected override void OnCreated() => Btn.Clicked = () => OnClickPlusBtn?.Invoke(this);
}
