/*
 * Shows the player's guild standing and the war ranking, both of which arrive as guild actions.
 * OnStart requests the player's guild, and CheckGuild then asks for its war info, once at the
 * start and again when the guild arrives. Recv passes each answer to SetData or UpdateRankObj, and
 * UpdatePage redraws from the stored standing. The ranking is requested on every enabling, and
 * pulling the list asks for more.
 */
using System.Numerics;
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using static GameCore.GuildsGameCore.GuildAction;

namespace GuildSpace;

/// <summary>The war at a glance: the ranking, the rewards, and the way to the map or, between wars, the guild's place. No button leads here at present.</summary>
[Window("GUI/GuildWar/GuildWarWnd")]
public sealed class GuildWarWnd : MapWindow
{
    private const uint TitleString = 4305;
    private const uint NoRankString = 4319;
    private const float SHOW_RANK_INTERVAL = 3;
    private const float PulledPosition = -0.3f;

    private static readonly string[] Suffixes = ["st", "nd", "rd", "th"];

    [Wired] private SceneObject SwitchBtnArea = null!;
    [Wired] private Button SwitchBtn = null!;
    [Wired] private ListView GuildRankView = null!;
    [Wired] private Button LaunchBtn = null!;
    [Wired("OwnRank")] private SceneObject RankArea = null!;
    [Wired] private Text TotalRank1 = null!;
    [Wired] private Text TotalRank2 = null!;

    private readonly GuildManager m_GuildManager = Service<GuildManager>();
    private GuildWarData? m_GuildWarData;
    /// <summary>
    /// The Clock.Time up to which further pulls are ignored.
    /// </summary>
    private double m_ShowRankTime;
    /// <summary>
    /// The highest totalRank in the latest ranking, from which the next request is sized.
    /// </summary>
    private int _lastRank;

    protected override string BarTitle => Settings.GetString(TitleString);

    private static bool IsWarRunning => Service<ServerValueManager>().IsWarRunning();

    /// <summary>
    /// Null when the player's id is found in no guild, so callers test this one value for
    /// membership.
    /// </summary>
    private GuildData? Guild => m_GuildManager.GetSelfMember(Service<Character>().Id, out var guild) == null ? null : guild;

    /// <summary>The first four places are written large, with their suffix.</summary>
    public static void SetRankText(int rank, Text text1, Text text2)
    {
        // Rank 2 gives a large "2" with Suffixes[1], "nd". Rank 7 gives a small "7" and hides
        // text2, while 0 and -1 give the small no-rank text. The suffix lookup relies on isLarge
        // to keep the index within 0 to 3.
        var isLarge = rank is >= 1 and <= 4;
        text1.Object.Active = true;
        (text1.FontSize, text1.Align) = isLarge ? (60, TextAlign.BottomRight) : (30, TextAlign.Bottom);
        text1.Object.LocalPosition = isLarge ? new Vector3(-102, 0, 0) : new Vector3(-4, 12, 0);
        text1.Content = rank is 0 or -1 ? Settings.GetString(NoRankString) : $"{rank}";
        text2.Object.Active = isLarge;
        text2.Content = isLarge ? Suffixes[rank - 1] : "";
    }

    public void SetData(GuildWarData? guildWarData)
    {
        // An answer without an entry keeps the standing that is already shown.
        if (guildWarData == null)
            return;
        m_GuildWarData = guildWarData;
        UpdatePage();
    }

    public void UpdateRankObj(GuildWarData[]? guildWarDatas)
    {
        if (guildWarDatas == null)
            return;
        // The appended 0 keeps Max from throwing on an empty ranking, and makes the next pull
        // start from rank 0.
        _lastRank = guildWarDatas.Select(entry => entry.totalRank).Append(0).Max();
        GuildRankObj.Fill(GuildRankView, guildWarDatas);
    }

    protected override void OnCreated()
    {
        SwitchBtnArea.Active = false;
        SwitchBtn.Clicked = () => m_GuildManager.SendGetWarRanks(WarExtensions.RanksAtOnce);
        LaunchBtn.Clicked = onClickLaunchBtn;
        Listen(m_GuildManager.RecvGuildAction, Recv);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The status bar is hidden while this window is enabled. OnDisabled is the counterpart
        // that brings it back.
        TopStatusBar.Instance.OrNone()?.ShowStatusBar(false);
        m_GuildManager.SendGetWarRanks(WarExtensions.RanksAtOnce);
    }

    protected override void OnDisabled()
    {
        TopStatusBar.Instance.OrNone()?.ShowStatusBar(true);
        base.OnDisabled();
    }

    protected override void OnStart()
    {
        GuildRankView.View.Scrolled += PullForMore;
        m_GuildManager.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetSelfGuild));
        CheckGuild();
    }

    private void CheckGuild()
    {
        // The guild may not be known yet at the start. Then no war info is requested here, and the
        // GetSelfGuild action leads back to this method.
        if (Guild is { } guild)
            m_GuildManager.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetGuildWarInfo, guild.GID));
        UpdatePage();
    }

    private void UpdatePage()
    {
        // A stored standing counts only while the player is in a guild. With one, the launch
        // button shows during a war and the rank between wars, never both. Without one, both are
        // hidden.
        var standing = Guild == null ? null : m_GuildWarData;
        LaunchBtn.Object.Active = standing != null && IsWarRunning;
        RankArea.Active = standing != null && !IsWarRunning;
        if (standing != null)
            SetRankText(standing.totalRank, TotalRank1, TotalRank2);
    }

    private void PullForMore()
    {
        // Only a pull beyond -0.3 asks for more, and not again until the interval has passed:
        // after a request at 10 s, the next can follow just after 13 s.
        if (GuildRankView.View.VerticalPosition >= PulledPosition || Clock.Time <= m_ShowRankTime)
            return;
        m_ShowRankTime = Clock.Time + SHOW_RANK_INTERVAL;
        // The count covers the ranks already listed plus one more batch, since UpdateRankObj
        // replaces the list instead of adding to it.
        m_GuildManager.SendGetWarRanks(_lastRank + WarExtensions.RanksAtOnce);
    }

    private void onClickLaunchBtn()
    {
        // Checked again on the click, because the war may have ended or the guild been left since
        // the button was last updated.
        if (Guild != null && IsWarRunning)
            GuildWarMapWnd.Open(fromMap: false);
    }

    private void Recv(GuildAction action)
    {
        EngineLog.Info($"Guild war hears {action.m_ActType}");
        if (action.m_ActType == ActType.GetSelfGuild)
            CheckGuild();
        else if (action.m_ActType == ActType.GetGuildWarInfo_Success)
            SetData(action.GuildWarDatas?.FirstOrDefault());
        else if (action.m_ActType == ActType.GetWarRank_Success && Object.Active)
            UpdateRankObj(action.GuildWarDatas);
    }
}
