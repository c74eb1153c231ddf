using GameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>A player's tier, and how far they have come in it.</summary>
public sealed class TierView : GameComponent
{
    [Wired] private Image HierarchyIcon = null!;
    [Wired] private Text Hierarchy = null!;
    [Wired] private Slider HonorBar = null!;
    [Wired] private Text NeedHonor = null!;

    public void Show(MonsterPvpPlayerData record, MonsterPvpHierarchyRewardSetting tier)
    {
        var need = Settings.CalculationNeedHonor(record);
        HierarchyIcon.Load(tier.IconPath());
        Hierarchy.Content = tier.Name;
        HonorBar.Value = tier.Threshold == 0 ? 1 : (float)need / tier.Threshold;
        // From the highest tier there is nowhere to go.
        NeedHonor.Content = record is { Hierarchy: GameCore.PvpGameCore.Hierarchy.Legend, SubHierarchy: SubHierarchy.I } ? "0" : $"{need}";
    }
}
