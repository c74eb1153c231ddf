using Norv.Utilities;

namespace GameCore.ItemsGameCore;

/// <summary>
/// What opened boxes and used items give. Currencies, stamina and experience are given as the items that stand for them,
/// so that whoever pays a reward out has one list to go through.
/// </summary>
public static class Rewards
{
    /// <summary>The player's own experience.</summary>
    public const uint ExpItemId = 5;

    public const uint StaminaItemId = 6;

    /// <summary>What one item gives when it is used.</summary>
    public static GetItemBoxData[] Use(ItemSetting item, GameSettingContext settings, RandomSource random) => item.ItemFunction switch
    {
        ItemFunction.APRecover => [Item(StaminaItemId, item.FuncValue1)],
        ItemFunction.Money => [Item((uint)ItemDefine.ItemID.Money, item.FuncValue1)],
        ItemFunction.FreePoint => [Item((uint)ItemDefine.ItemID.Point, item.FuncValue1)],
        ItemFunction.SoulCoin => [Item((uint)ItemDefine.ItemID.SoulCoin, item.FuncValue1)],
        // A use names no choice, so both kinds of boxes are drawn from.
        ItemFunction.TreasureBox or ItemFunction.SelectBox => Draw(settings.SpecialValues.Find(item.FuncValue1), Math.Max(item.FuncValue2, 1), random),
        _ => [],
    };

    /// <summary>Everything that the row lists.</summary>
    public static GetItemBoxData[] All(SpecialValueSetting? row) => Targets(row).Select(Of).ToArray();

    /// <summary>Independent draws from the row's targets by their weights.</summary>
    public static GetItemBoxData[] Draw(SpecialValueSetting? row, uint times, RandomSource random)
    {
        var targets = Drawn(row).ToArray();
        var rewards = new List<GetItemBoxData>();
        for (var i = 0; i < times && Probability.CumulativeDistribution(random, targets, target => target.TargetProb, out _, out var target); i++)
            rewards.Add(Of(target!));
        return [.. rewards];
    }

    /// <summary>Equal items as one entry, where the first of them stood. Each hero and monster keeps its own.</summary>
    public static GetItemBoxData[] Sum(IEnumerable<GetItemBoxData> rewards)
    {
        List<GetItemBoxData> sums = [];
        foreach (var reward in rewards)
        {
            if (reward.Type != GetItemBoxData.GetItemDataType.Item)
                sums.Add(reward);
            else if (sums.Find(sum => sum.Type == reward.Type && sum.SettingId == reward.SettingId) is { } same)
                same.Amount += reward.Amount;
            else
                sums.Add(Item(reward.SettingId, reward.Amount));
        }
        return [.. sums];
    }

    public static GetItemBoxData Item(uint settingId, uint amount) => new() { SettingId = settingId, Amount = amount };

    /// <summary>What one entry of the row gives.</summary>
    public static GetItemBoxData Of(SpecialValueGroup target) => target.TargetType switch
    {
        ObjType.Hero => new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Hero, SettingId = target.TargetId, Amount = (uint)target.TargetNum },
        ObjType.Money => Item((uint)ItemDefine.ItemID.Money, (uint)target.TargetNum),
        _ => Item(target.TargetId, (uint)target.TargetNum),
    };

    private static IEnumerable<SpecialValueGroup> Drawn(SpecialValueSetting? row) => Targets(row).Where(target => target.TargetProb > 0);

    private static IEnumerable<SpecialValueGroup> Targets(SpecialValueSetting? row) =>
        row?.ValueGroups.OfType<SpecialValueGroup>()
            .Where(target => target.TargetNum > 0 && target.TargetType is ObjType.Item or ObjType.Hero or ObjType.Money) ?? [];
}
