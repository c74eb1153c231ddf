/*
 * Lets a player without a guild switch between the list of guilds and the form for founding one.
 * Activating the page slides its parts in, empties the form and turns to the list; after that,
 * clicks on the tabs arrive in ClickOnTab. Page changes go through ChangePage, which keeps
 * NowPage, the selected tab and the active page in step.
 */
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace GuildSpace;

/// <summary>For a player without a guild: those that there are, and the founding of another, beside the keeper of the rolls.</summary>
public sealed class NotHaveGuildPage : GuildWndPage
{
    private const uint GUILD_NPC = 20050;
    private const uint ListString = 4002;
    private const uint CreateString = 4004;
    private const uint LevelString = 4018;

    [Wired] public GuildListPage GuildListPage = null!;

    [Wired] private CreateGuildPage CreateGuildPage = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired] private Template TabBtnPrefab = null!;
    [Wired] private CommonHeroPicSet Keeper = null!;

    private PageType NowPage;

    public enum PageType : byte
    {
        List = 0,
        Invited = 1,
        CreateGuild = 2,
    }

    public IEnumerable<uint> Unsaved => IsRunning && CreateGuildPage.IsWritten ? [AlertYesNo.UnsavedString] : [];

    /// <summary>
    /// Without the setting the level is 0, which refuses nobody from level 0 up. With 10 in it,
    /// level 9 is refused and level 10 let in.
    /// </summary>
    private static int CreateLevel => Settings.TryGetSysVal(SysValSetting.ID.GuildCreateOpenLevel, out int level) ? level : 0;

    protected override void OnCreated()
    {
        AddTab(PageType.List, ListString);
        AddTab(PageType.CreateGuild, CreateString).SetLock(Character.Level < CreateLevel);
        TabBox.OnClickTab += ClickOnTab;
    }

    protected override void OnStart()
    {
        if (Settings.Heros.Find(GUILD_NPC) is { } keeper)
            Keeper.SetPic(keeper, from: CommonHeroPicSet.FromType.NoGuild);
    }

    /// <summary>Who comes back from a guild finds the list as it is now.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        CreateGuildPage.Empty();
        ChangePage(PageType.List);
    }

    private CommonTabBtn AddTab(PageType page, uint caption)
    {
        var tab = TabBtnPrefab.Copy<CommonTabBtn>();
        // The page's number travels as the tab's index, which ClickOnTab casts back to a PageType.
        tab.Init(Settings.GetString(caption), (int)page, TabBox);
        return tab;
    }

    private void ClickOnTab(TabBtn tab)
    {
        var page = (PageType)tab.m_nIndex;
        if (page == PageType.CreateGuild && Character.Level < CreateLevel)
        {
            AlertMessage.Create(Settings.Strings.Format(LevelString, CreateLevel));
            // The page has not changed, so the selection goes back to the tab of the one still
            // shown.
            TabBox.SetSelect((int)NowPage);
        }
        else if (page != NowPage)
        {
            ChangePage(page);
        }
    }

    private void ChangePage(PageType page)
    {
        NowPage = page;
        TabBox.SetSelect((int)page);
        GuildListPage.Object.Active = page == PageType.List;
        CreateGuildPage.Object.Active = page == PageType.CreateGuild;
        // Asked for at each turn to the list, also from OnEnabled, so the page does not rely on an
        // earlier answer.
        if (page == PageType.List)
            GuildListPage.SendGetGuildList();
    }
}
