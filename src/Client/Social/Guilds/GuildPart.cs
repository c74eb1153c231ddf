using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;

namespace GuildSpace;

/// <summary>Base of the guild's pages and cells.</summary>
public abstract class GuildPart : GameComponent
{
    private const uint ThanksString = 4112;

    protected static GuildManager GuildManager => Service<GuildManager>();

    protected static Character Character => Service<Character>();

    /// <summary>Sends what the player has asked for, once. <see cref="GuildWnd"/> shows what comes of it.</summary>
    protected void Send(GuildCmd command) => Ask<M2C_GuildAction>(() => GuildManager.SendGuildCmd(command), patience: 1);

    /// <summary>Hears the answers to asking for fragments and to giving them, and tells a giver what the gift has earned.</summary>
    protected void ListenToRequests(Action<GuildData?> changed) => Listen(GuildManager.RecvGuildAction, action =>
    {
        if (action is not { m_ActType: ActType.SendRequest_Success or ActType.SendRequestItem_Success, GuildDataS: { } guilds })
            return;
        if (action is { m_ActType: ActType.SendRequestItem_Success, GetItems: [var thanks, ..] } && Settings.Items.Find(thanks.SettingId) is { } item)
            AlertMessage.Create(Settings.Strings.Format(ThanksString, item.ItemName, thanks.Count));
        changed(guilds.FirstOrDefault());
    });
}
