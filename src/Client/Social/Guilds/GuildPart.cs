using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>Base of the guild's pages and cells.</summary>
public abstract class GuildPart : GameComponent
{
    protected static GuildManager GuildManager => Service<GuildManager>();

    protected static Character Character => Service<Character>();

    /// <summary>Sends what the player has asked for, once. The screen stays free, and <see cref="GuildWnd"/> shows what comes of it.</summary>
    protected void Send(GuildCmd command) => Ask<M2C_GuildAction>(() => GuildManager.SendGuildCmd(command), isQuiet: true);

    /// <summary>Fills a list anew where it stands, since news come while the player reads.</summary>
    protected static void Refill<TCell, TData>(ListView list, IReadOnlyList<TData> entries, Action<TCell, TData> fill)
        where TCell : class
    {
        var share = list.Share;
        list.Show<TCell>(entries.Count, (cell, i) => fill(cell, entries[i]));
        list.Reload(share);
    }
}
