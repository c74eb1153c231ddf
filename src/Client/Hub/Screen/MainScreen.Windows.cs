using Assets.Modules.Guilds;
using GuildSpace;
using HeroSpace;
using ItemSpace;
using MapSpace;
using MonsterSpace;

namespace Vyr.Hub;

// Windows that others ask the main screen to open.
public sealed partial class MainScreen
{
    public AdventureWnd? AdventureWnd => WindowHost.Find<AdventureWnd>();

    public void OpenPvpWnd() => ScrectAreaWnd?.OpenMonsterPVPWnd();

    public void OpenHistoryWnd() => ScrectAreaWnd?.OpenHistoryWnd();

    public void OpenShopWnd() => ScrectAreaWnd?.OpenShopWnd();

    // The same for those who may stand on another page.
    public void OpenPvpWndForQuest() => MoveRight(OpenPvpWnd);

    public void OpenHistoryWndForQuest() => MoveRight(OpenHistoryWnd);

    public void OpenShopWndForExtensions() => MoveRight(OpenShopWnd);

    /// <param name="page">The tab to open.</param>
    /// <param name="heroId">The hero to open it for; 0 for the first one.</param>
    public void OpenHeroWndForQuest(HeroFunctionPage.PageType page = HeroFunctionPage.PageType.None, uint heroId = 0) => HeroWnd.Open(page, heroId);

    /// <param name="page">The tab to open for the first monster.</param>
    public void OpenMonsterWndForQuest(MonsterFunctionPage.PageType page) => MonsterWnd.Open(false, page);

    public void OpenWarehouseWndForQuest() => WarehouseWnd.Open();

    public void OpenAdventureWnd()
    {
        if (WindowHost.Open<AdventureWnd>() != null)
            SetInterfaceAction(false);
    }

    public void OpenGuildWarMapWnd(bool fromMap) => GuildWarMapWnd.Open(fromMap);

    /// <summary>The map of the war for a member; others are led to the guilds.</summary>
    public void GoToGuildWar()
    {
        if (Service<GuildManager>().GetSelfMember(Character.Id, out _) != null)
            OpenGuildWarMapWnd(fromMap: true);
        else
            MoveRight(() => ScrectAreaWnd?.OpenGuildWnd());
    }
}
