/*
 * Lists every rank reward in the settings, one row each and in the order they are stored. The
 * opener must call SetData, since nothing is filled on creation.
 */
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>What members get for their guild's final place.</summary>
[Window("GUI/GuildWar/WarRankRewardWnd")]
public sealed class WarRankRewardWnd : WarListWnd
{
    private const uint TitleString = 4307;

    [Wired("Title")] private Text Tittle = null!;

    public void SetData()
    {
        Tittle.Content = Settings.GetString(TitleString);
        WarRankRewardSetting[] rewards = [.. Settings.WarRankRewards];
        ScrollView.Show<WarRankRewardObj>(rewards.Length, (row, i) => row.SetData(rewards[i]));
    }
}
