/*
 * Shows one guild with its member count, and hands that guild to OnClickApplyBtn when its button
 * is clicked.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A guild in the list.</summary>
public sealed class GuildListObj : Component
{
    [Wired(".")] private GuildSign Sign = null!;
    [Wired] private Text MemberCnt = null!;
    [Wired] private Button ApplyBtn = null!;

    public Action<GuildData>? OnClickApplyBtn { get; set; }

    public void SetData(GuildData? guild)
    {
        if (guild == null)
        {
            EngineLog.Warning("guild data is null");
            return;
        }

        Sign.SetData(guild);
        MemberCnt.Content = $"{guild.MemberCnt}/{guild.MaxMemberCnt}";
        // Captures this guild, and replaces the handler of whatever guild the cell showed before.
        ApplyBtn.Clicked = () => OnClickApplyBtn?.Invoke(guild);
    }
}
