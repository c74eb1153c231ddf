using HeroSpace;
using ItemSpace;
using MapSpace;
using MonsterSpace;
using Vyr.Engine;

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

    /// <param name="fromMap">Whether the way back leads to the map.</param>
    public void OpenGuildWarMapWnd(bool fromMap)
    {
        if (SecretAreaEffect.Alive())
            SecretAreaEffect.Active = false;
        UpcomingWnd.Open(UpcomingWindow.GuildWar, ShowSecretEffect);
    }

    private void ShowSecretEffect()
    {
        if (SecretAreaEffect.Alive())
            SecretAreaEffect.Active = true;
    }
}
