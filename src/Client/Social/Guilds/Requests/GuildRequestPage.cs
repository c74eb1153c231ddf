/*
 * Lists the guild's fragment requests and leads the player through asking and giving. SetData
 * stores the guild and sets the ask button; UpdatePage draws the rows and also runs when the
 * player's fragments change. To ask, GuildRequesSelecttHeroWnd returns a hero to ConfirmRequest;
 * to give, a row's button starts it. Both ways end in Confirm, which completes the command, asks
 * the player and sends it.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroFrags;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>Who asks for fragments of which hero, and the way to ask for some oneself.</summary>
public sealed class GuildRequestPage : GuildPart
{
    private const uint AskString = 4095;
    private const uint AskedString = 4098;
    private const uint ConfirmAskString = 4099;
    private const uint ConfirmGiveString = 4100;

    [Wired] private ListView Scroller = null!;
    [Wired] private Text Announce = null!;
    [Wired] private SceneObject NobodyHint = null!;
    [Wired] private Button GetRequestBtn = null!;

    private GuildData? GuildData;

    /// <summary>The player's own first, then those who have got most.</summary>
    public static GuildRequestData[] SortGuildRequests(IEnumerable<GuildRequestData> requests, Guid ownId) =>
        [.. requests.OrderBy(request => request.CharacterId != ownId).ThenByDescending(request => request.GetNum).ThenByDescending(request => request.RequestCharaFrag)];

    public void SetData(GuildData? guild)
    {
        // A null guild is ignored, so the page goes on showing the last one.
        if (guild == null)
            return;
        GuildData = guild;
        // Without an own request the comparison is with null and gives false, so the player may
        // ask. A request whose finish time has passed no longer blocks a new one.
        var hasAsked = guild.GetGuildRequest(Character.Id)?.FinishTime >= Service<ServerTimeManager>().ServerTime;
        GetRequestBtn.Caption = Settings.GetString(hasAsked ? AskedString : AskString);
        GetRequestBtn.IsInteractable = !hasAsked;
        UpdatePage();
    }

    protected override void OnCreated()
    {
        GetRequestBtn.Clicked = () => GuildRequesSelecttHeroWnd.Open(ConfirmRequest);
        ListenToRequests(SetData);
        Listen(Service<HeroFragManager>().RecvUpdateHeroFrag, _ =>
        {
            // An update that comes while the page isn't running draws nothing.
            if (IsRunning)
                UpdatePage();
        });
    }

    private void UpdatePage()
    {
        if (GuildData is not { } guild)
            return;
        Announce.Content = guild.pAnnounce;
        NobodyHint.Active = guild.GuildRequests.Length == 0;
        // The own request comes first whatever its progress: with 2 received of its own and others
        // at 5 and 9, the order is 2, 9, 5.
        var requests = SortGuildRequests(guild.GuildRequests, Character.Id);
        Scroller.Refresh<GuildRequestObj>(requests.Length, (row, i) =>
        {
            var request = requests[i];
            row.SetData(request);
            row.OnClickDetailBtn = HelpRequestListWnd.Open;
            // The target is the one who asked, and the fragment is the one requested. A request of
            // one's own needs no target, so ConfirmRequest leaves it out.
            row.OnClickGiveBtn = () => Confirm(
                ConfirmGiveString, request.RequestCharaFrag, new(CmdType.SendRequestItem, guild.GID) { TarGuids1 = [request.CharacterId] });
        });
    }

    private void ConfirmRequest(BHero hero)
    {
        // Does nothing without the hero's record or a guild, as the command needs an id from each.
        if (hero.dbHero != null && GuildData != null)
            Confirm(ConfirmAskString, hero.dbHero.SettingId, new(CmdType.SendRequest, GuildData.GID));
    }

    /// <param name="heroId">Also the id of the hero's fragment among the items.</param>
    private void Confirm(uint question, uint heroId, GuildCmd command)
    {
        // Set for both kinds of command before the question opens, so the one sent on OK already
        // names the fragment.
        command.IntVal1 = (int)heroId;
        // Without an item of this id there is no name to ask with, so neither a question nor a
        // command follows.
        if (Settings.Items.Find(heroId) is not { } fragment)
            return;
        AlertYesNo.Create(null, Settings.Strings.Format(question, fragment.ItemName), okFunc: () => Send(command));
    }
}
