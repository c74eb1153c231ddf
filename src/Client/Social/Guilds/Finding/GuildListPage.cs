/*
 * Sends list requests, by name or for any guild, and fills the list when the answer arrives as a
 * guild action. The rows thus change only with an answer, not with the request.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>The guilds of the server's last answer, and the search for others.</summary>
public sealed class GuildListPage : GuildPart
{
    [Wired] private ListView Scroller = null!;
    [Wired] private InputField InputSearch = null!;
    [Wired] private Button SearchBtn = null!;
    [Wired] private Button ResetBtn = null!;

    /// <param name="name">Nothing for any guild.</param>
    public void SendGetGuildList(string? name = null)
    {
        InputSearch.Text = name ?? "";
        Send(new(CmdType.GetGuildList) { StringVal = name ?? "" });
    }

    protected override void OnCreated()
    {
        ResetBtn.Clicked = () => SendGetGuildList();
        SearchBtn.Clicked = Search;
        InputSearch.Submitted = _ => Search();
        Listen(GuildManager.RecvGuildAction, RecvGuildAction);
    }

    private void Search()
    {
        // An empty field sends nothing; the unfiltered list comes from the reset button, which
        // sends an empty name.
        if (InputSearch.Text != "")
            Send(new(CmdType.GetGuildList) { StringVal = InputSearch.Text });
    }

    private void RecvGuildAction(GuildAction action)
    {
        // An answer with an empty array passes and clears the list.
        if (action is not { m_ActType: GuildAction.ActType.GetGuildList, GuildDataS: { } guilds })
            return;
        Scroller.Show<GuildListObj>(guilds.Length, (cell, i) =>
        {
            cell.SetData(guilds[i]);
            // The whole answer goes along, so that the window can step to the neighbouring guilds.
            cell.OnClickApplyBtn = guild => GuildApplyWnd.Open(guilds, guild);
        });
    }
}
