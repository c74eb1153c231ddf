namespace GameCore.BadgesGameCore;

public partial class BadgeAbleData
{
    /// <summary>
    /// What a badge gains on reaching a strengthening level: the value group, and the weights of the ability groups to draw from.
    /// A single group has no rival, so its weight is never read.
    /// </summary>
    public static Dictionary<AbleGroup, int> GetAttachAbleGroupProbs(
        GameSettingContext settings, BadgeRare rarity, int strengthValue, out ValueGroup valueGroup)
    {
        (valueGroup, SysValSetting.ID[] weights) = (rarity, strengthValue) switch
        {
            (BadgeRare.N, 3 or 6) or (BadgeRare.R, 0 or 3) or (BadgeRare.SR, 3) => (ValueGroup.Small, [default]),
            (BadgeRare.SR or BadgeRare.SSR, 0) => (ValueGroup.Medium, [default]),
            (BadgeRare.R or BadgeRare.SR or BadgeRare.SSR, 6) or (BadgeRare.SR, 9) or (BadgeRare.SSR, 3 or 12) =>
                (ValueGroup.Medium, [SysValSetting.ID.BadgeSR_Value9_GroupAProb, SysValSetting.ID.BadgeSR_Value9_GroupBProb]),
            (BadgeRare.SSR, 9) => (ValueGroup.Large, AllGroups),
            (BadgeRare.N or BadgeRare.R or BadgeRare.SR, 12) => (ValueGroup.Medium, []),
            _ => (ValueGroup.None, Array.Empty<SysValSetting.ID>()),
        };
        return weights.Select((id, index) => (Group: (AbleGroup)index, Weight: settings.TryGetSysVal(id, out int weight) ? weight : 0))
            .ToDictionary(entry => entry.Group, entry => entry.Weight);
    }

    private static readonly SysValSetting.ID[] AllGroups =
    [
        SysValSetting.ID.BadgeSSR_Value12_GroupAProb,
        SysValSetting.ID.BadgeSSR_Value12_GroupBProb,
        SysValSetting.ID.BadgeSSR_Value12_GroupCProb,
    ];
}
