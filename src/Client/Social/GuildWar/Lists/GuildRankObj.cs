/*
 * Displays one guild's row in a war ranking. Fill sorts the entries and hands each to SetData,
 * which stores it and then lets SetRankAndHonor choose between medal, number and no-rank mark. The
 * row keeps its entry, so SetRankAndHonor can be called again with another rank, but it does
 * nothing before SetData has stored one.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A guild in the ranking of the war, wherever that is shown.</summary>
public sealed class GuildRankObj : GuildPart
{
    private const int Medals = 4;

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image RankIcon = null!;
    [Wired] private Text Rank = null!;
    [Wired] private Text GuildName = null!;
    [Wired] private SceneObject Mark = null!;
    [Wired] private Text MemberCount = null!;
    [Wired] private SceneObject HonorArea = null!;
    [Wired] private Text Honor = null!;
    [Wired] private SceneObject NoRank = null!;

    private GuildWarData? m_GuildWarData;

    public int rank { get; private set; }

    public Action<GuildWarData>? OnClickRankObj { get; set; }

    /// <summary>Lists the entries by their honor, and leaves out those that name no guild.</summary>
    public static void Fill(ListView list, IEnumerable<GuildWarData> entries)
    {
        // Made an array first, because rows are filled by index. Equal honor keeps the incoming
        // order.
        GuildWarData[] ranked = [.. entries.Where(entry => entry.guildData != null).OrderByDescending(entry => entry.TotalHonor)];
        list.Refresh<GuildRankObj>(ranked.Length, (row, i) => row.SetData(ranked[i]));
    }

    public void SetData(GuildWarData? data) => SetData(data, data?.totalRank ?? 0);

    /// <param name="rank">Decides between medal, number and no place at all.</param>
    public void SetData(GuildWarData? data, int rank)
    {
        // An entry without a guild leaves the row, its stored data and its click handler
        // unchanged.
        if (data?.guildData is not { } guild)
            return;
        (m_GuildWarData, this.rank) = (data, rank);
        // OnClickRankObj is read at the click, so it may be set after the row is filled.
        Btn.Clicked = () => OnClickRankObj?.Invoke(data);
        SetRankAndHonor(rank);
        Mark.Active = data.totalRank == 1;
        GuildName.Content = guild.Name;
        MemberCount.Content = $"{guild.MemberCnt}/{guild.MaxMemberCnt}";
    }

    public void SetRankAndHonor(int rank)
    {
        if (m_GuildWarData is not { } data)
            return;
        // Rank 3 loads Medal03 and hides the number, rank 7 shows the number without a medal, and
        // 0 or -1 swaps the honor area for the no-rank mark.
        var (isRanked, hasMedal) = (rank is not (0 or -1), rank is >= 1 and <= Medals);
        RankIcon.Load(hasMedal ? $"GUI_Common/Medal/Medal0{rank}" : null, isResized: true);
        Rank.Object.Active = isRanked && !hasMedal;
        Rank.Content = $"{data.totalRank}";
        (HonorArea.Active, NoRank.Active) = (isRanked, !isRanked);
        Honor.Content = $"{data.TotalHonor}";
    }
}
