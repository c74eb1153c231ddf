using Assets.Modules.Guilds;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>A guild of others, with its members, and the way to apply to it. The list of guilds and invitations in the chat lead here.</summary>
[Window("GUI/Guild/GuildApplyWnd")]
public sealed class GuildApplyWnd : SlowPopup
{
    private const uint JoinString = 4010;
    private const uint AskToJoinString = 4011;

    [Wired(".")] private GuildSign Sign = null!;
    [Wired] private GuildMemberPage MemberPage = null!;
    [Wired] private Button ApplyBtn = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private Button PreviousBtn = null!;
    [Wired] private Button NextBtn = null!;

    private readonly GuildManager GuildManager = Service<GuildManager>();
    private GuildData[] _guilds = [];
    private int _index;

    /// <summary>Gets the guild that is shown.</summary>
    public Action<GuildData>? OnClickApply { get; set; }

    /// <summary>The player wants to leave, by the button or by a click beside the window.</summary>
    public Action? OnClickClose { get; set; }

    /// <summary>Opens on one of some guilds; applying closes the window, and whoever is open behind it tells the answer.</summary>
    public static void Open(GuildData[] guilds, GuildData first)
    {
        if (WindowHost.Open<GuildApplyWnd>() is not { } window)
            return;
        window.OnClickApply = guild =>
        {
            AskAndGoOn<M2C_GuildAction>(() => window.GuildManager.SendGuildCmd(new GuildCmd(CmdType.WantJoinGuild, guild.GID)));
            window.Close();
        };
        window.OnClickClose = window.Close;
        window.SetData(guilds, first);
    }

    public void SetData(GuildData[]? guilds, GuildData? first)
    {
        if (guilds is not { Length: > 0 })
        {
            EngineLog.Error("guild datas is null");
            return;
        }

        _guilds = [.. guilds];
        PreviousBtn.Object.Active = NextBtn.Object.Active = guilds.Length > 1;
        SetData(first);
    }

    public void SetData(GuildData? guild)
    {
        if (guild == null)
        {
            EngineLog.Error("guild data is null");
            return;
        }

        _index = Array.FindIndex(_guilds, other => other.GID == guild.GID);
        Sign.SetData(guild);
        MemberPage.SetData(guild);
        ApplyBtn.Caption = Settings.GetString(guild.IsFreeJoin() ? JoinString : AskToJoinString);
        ApplyBtn.Clicked = () => OnClickApply?.Invoke(guild);
    }

    /// <summary>Asks for a guild, and shows it when it has come.</summary>
    public void SetData(Guid guildId)
    {
        if (guildId != Guid.Empty)
            GuildManager.SendGuildCmd(new GuildCmd(CmdType.GetGuildInfo, guildId));
    }

    protected override void OnCreated()
    {
        CloseBtn.Clicked = BlockBtn!.Clicked = () => OnClickClose?.Invoke();
        PreviousBtn.Clicked = () => Step(-1);
        NextBtn.Clicked = () => Step(1);
        Listen(GuildManager.RecvGuildAction, action =>
        {
            if (action is { m_ActType: GuildAction.ActType.GetGuildInfo, GuildDataS: [var guild, ..] })
                SetData(guild);
        });
    }

    private void Step(int by) => SetData(_guilds[(_index + by + _guilds.Length) % _guilds.Length]);
}
