/*
 * Fills one row of the honor rewards from a reward setting and the member it is compared with.
 */
using GameCore.GuildsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>An amount of honor and its reward.</summary>
public sealed class PersonHonorRewardObj : GameComponent
{
    [Wired] private Text Honor = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private ItemObj Item = null!;
    [Wired] private SceneObject GetArea = null!;

    public void SetData(GuildMemberData member, WarHonorRewardSetting reward)
    {
        // An item missing from the settings gives an empty name and a hidden cell, while the honor
        // still shows.
        var item = Settings.Items.Find(reward.ItemId1);
        Honor.Content = $"{reward.Honor}";
        ItemName.Content = item?.ItemName ?? "";
        Item.Object.Active = item != null;
        if (item != null)
            Item.SetData(item, (int)reward.ItemNum1, amountTransToK: true);
        // Reaching the amount exactly counts: 100 honor meets a reward at 100.
        GetArea.Active = member.WarHonor >= reward.Honor;
    }
}
