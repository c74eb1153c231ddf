/*
 * Lists the guild's applicants and lets the management accept or reject them, one by one or all
 * together. UpdatePage filters and sorts them into _joiners, which the rows and both buttons for
 * all use. Every decision goes through Decide, which checks the player's rank and sends one
 * command for all the applicants it is given. Nothing is removed here when a decision is sent; the
 * rows change when SetData brings new data.
 */
using Assets.Modules.Setting;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using static GuildSpace.MemberOrder;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>Those who wait to be let in. The list changes with the server's answer.</summary>
public sealed class JoinerPage : GuildPart
{
    private const uint AskRejectAllString = 4043;

    [Wired] private ListView Scroller = null!;
    [Wired] private MemberOrder Order = null!;
    [Wired] private Text JoinerCnt = null!;
    [Wired] private SceneObject NobodyHint = null!;
    [Wired] private Button AllAgreeBtn = null!;
    [Wired] private Button AllRejectBtn = null!;

    private readonly CommonSettingInfo? _options = Service<PlayerSetting>().CommonSetting;
    private GuildData? SelfGuild;
    private GuildMemberData[] _joiners = [];

    public void SetData(GuildData? guild)
    {
        // A null guild keeps the last one and just redraws it. Empty is the way to clear the page.
        SelfGuild = guild ?? SelfGuild;
        UpdatePage();
    }

    public void Empty()
    {
        SelfGuild = null;
        UpdatePage();
    }

    protected override void OnCreated()
    {
        Order.Offer([SortType.Power, SortType.LoginTime], _options?.GuildJoinerSortType ?? 0, _options?.GuildJoinerSortUp ?? 0, Reorder);
        // The lambda reads _joiners at the click, so it accepts those listed then, not those
        // listed when the page was created.
        AllAgreeBtn.Clicked = () => Decide(CmdType.AgreeJoinGuild, _joiners);
        AllRejectBtn.Clicked = RejectAll;
    }

    private void Reorder()
    {
        _options?.GuildJoinerSortType = Order.NowSort;
        _options?.GuildJoinerSortUp = (int)Order.NowPowerUpDown;
        UpdatePage();
        Scroller.Reload();
    }

    private void UpdatePage()
    {
        _joiners = Order.Sort((SelfGuild?.GuildMembers ?? []).Where(member => member.IsJoiner()));
        JoinerCnt.Content = $"{_joiners.Length}";
        NobodyHint.Active = _joiners.Length == 0;
        AllAgreeBtn.IsInteractable = AllRejectBtn.IsInteractable = _joiners.Length > 0;
        Scroller.Refresh<JoinerObj>(_joiners.Length, (row, i) => row.SetData(_joiners[i], decision => Decide(decision, [_joiners[i]])));
    }

    private void RejectAll()
    {
        // Keeps the list that the question counts. UpdatePage puts a new array into the field, so
        // somebody who applies while the question is open isn't rejected along with the others.
        var joiners = _joiners;
        if (joiners.Length > 1)
            AlertYesNo.Create(null, Settings.Strings.Format(AskRejectAllString, joiners.Length), okFunc: () => Decide(CmdType.RejectJoinGuild, joiners));
        else
            Decide(CmdType.RejectJoinGuild, joiners);
    }

    private void Decide(CmdType decision, GuildMemberData[] joiners)
    {
        // Nothing is sent for an empty list, or when the player isn't in the guild or has no
        // management rank. Three applicants make one command with three ids.
        if (joiners.Length > 0 && SelfGuild?.FindMember(Character.Id)?.IsManagement() == true)
            Send(new(decision, SelfGuild.GID) { TarGuids1 = [.. joiners.Select(joiner => joiner.CharacterId)] });
    }
}
