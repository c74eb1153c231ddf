/*
 * Shows who gave to the player's request. Open creates the window and asks the server for the
 * givers; the answer arrives through RecvGuildAction, and SetData then fills the list from it.
 */
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>Who has given to the player's request, and how many.</summary>
[Window("GUI/Guild/HelpRequestListWnd")]
public sealed class HelpRequestListWnd : SlowPopup
{
    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject NobodyHint = null!;
    [Wired] private Button BackBtn = null!;

    private readonly GuildManager GuildManager = Service<GuildManager>();

    public static void Open() => WindowHost.Open<HelpRequestListWnd>()?.AskForGivers();

    public void SetData(GuildRequestData? request)
    {
        // An answer without a request leaves the list as it was.
        if (request == null)
            return;
        // Turned into a lookup once for all rows, since the amounts are kept apart from the
        // givers' character data.
        var counts = GuildRequestData.TransReceiveFrom(request.ReceiveFromList);
        NobodyHint.Active = request.CharacterDatas.Length == 0;
        Scroller.Show<HelpRequestObj>(request.CharacterDatas.Length, (row, i) => row.SetData(counts, request.CharacterDatas[i]));
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = BlockBtn!.Clicked = CloseOnceShown;
        Listen(GuildManager.RecvGuildAction, action =>
        {
            // The event also brings other guild actions, so only the answer about givers is let
            // through.
            if (action.m_ActType == GuildAction.ActType.GetHelpRequestCharacters_Success)
                SetData(action.GuildRequestS?.FirstOrDefault());
        });
    }

    private void AskForGivers()
    {
        // The command needs the guild's id from the player's own member record. Without one
        // nothing is asked and the list isn't filled.
        if (GuildManager.GetSelfMember(Service<Character>().Id, out _) is { } self)
            Ask<M2C_GuildAction>(() => GuildManager.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetHelpRequestCharacters, self.GID)), isQuiet: true);
    }
}
