/*
 * Lists the accepted members of a guild in the order chosen with MemberOrder, along with the
 * member count and, where the layout has them, the notice, the war button and the tickets. SetData
 * stores the guild and everything is drawn from it by UpdatePage, which also runs after a new
 * order or a change of the player's name. The chosen order is written back to the player's
 * settings.
 */
using Assets.Modules.Setting;
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using static GuildSpace.MemberOrder;

namespace GuildSpace;

/// <summary>The members of a guild, the own or another. The own guild's page also has the notice and the door to the war.</summary>
public sealed class GuildMemberPage : GuildPart
{
    private const uint WaitingString = 4026;

    [Wired] private ListView Scroller = null!;
    [Wired] private MemberOrder Order = null!;
    [Wired] private Text MemberCnt = null!;
    [Wired] private Text? Announce;
    [Wired] private Button? GuildWarBtn;
    [Wired] private Text? WarTicketCnt;

    private readonly CommonSettingInfo? _options = Service<PlayerSetting>().CommonSetting;
    private GuildData? SelfGuild;

    /// <summary>Runs when the map of the war is open.</summary>
    public Action? GoToGuildWarAction { get; set; }

    /// <summary>
    /// Looked up anew at each use, so it follows SelfGuild and is null when the player isn't in
    /// that guild.
    /// </summary>
    private GuildMemberData? SelfMember => SelfGuild?.FindMember(Character.Id);

    public void SetData(GuildData? guild)
    {
        SelfGuild = guild;
        UpdatePage();
    }

    public void Empty() => SetData(null);

    protected override void OnCreated()
    {
        // The stored sort is an index into this array, so changing its order or length changes
        // what saved choices mean. Without stored settings the first one is used, upwards.
        Order.Offer([SortType.Position, SortType.Power, SortType.LoginTime], _options?.GuildMemberSortType ?? 0, _options?.GuildMemberSortUp ?? 0, Reorder);
        GuildWarBtn?.Clicked = () => MapWindow.LeaveAll(GoToGuildWar);
        Listen(Character.ReceiveSendChangeStatus, change =>
        {
            if (change.ChangeType != ChangeDataType.ChangeName)
                return;
            // The guild's record has its own name field, which the row reads, so it is updated
            // before the list is drawn again.
            SelfMember?.Name = Character.Name;
            UpdatePage();
        });
    }

    private void Reorder()
    {
        _options?.GuildMemberSortType = Order.NowSort;
        _options?.GuildMemberSortUp = (int)Order.NowPowerUpDown;
        UpdatePage();
        Scroller.Reload();
    }

    private void UpdatePage()
    {
        var (guild, self) = (SelfGuild, SelfMember);
        // Applicants are in the same list as members and are left out here; JoinerPage shows them.
        var members = Order.Sort((guild?.GuildMembers ?? []).Where(member => !member.IsJoiner()));
        // This comes before the null check so that a missing guild empties the list. The texts
        // below then keep their last content.
        Scroller.Refresh<GuildMemberObj>(members.Length, (row, i) => row.SetData(guild, members[i], self));
        if (guild == null)
            return;
        MemberCnt.Content = $"{guild.MemberCnt}/{guild.MaxMemberCnt}";
        Announce?.Content = self?.IsJoiner() == true ? Settings.GetString(WaitingString) : guild.pAnnounce;
        // The war is for members.
        GuildWarBtn?.Object.Active = self?.IsJoiner() == false;
        if (self != null)
            WarTicketCnt?.Content = $"{self.WarTicketCnt}";
    }

    private void GoToGuildWar()
    {
        // The map has to be opened first, because the action is meant to run once it is there.
        MainScreen.Instance?.OpenGuildWarMapWnd(fromMap: false);
        GoToGuildWarAction?.Invoke();
    }
}
