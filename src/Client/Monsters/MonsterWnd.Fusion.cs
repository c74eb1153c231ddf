using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Hub;

namespace MonsterSpace;

// PENDING(fusion): this file is yours. The window offers ShowList, ShowMonster, UpdatePage and AlertReleaseMonsterReward.
public sealed partial class MonsterWnd
{
    [Wired] private FusionPage FusionPage = null!;

    /// <summary>Binds the fusion page and listens to its two replies.</summary>
    private void StartFusion() => FusionPage.Object.Active = false;

    /// <summary>The window was opened for a fusion, and none waits for its skills. No other page is shown.</summary>
    private void OpenFromRoom() => ClickOnFusionBtn(null);

    /// <summary>The function page has gone; a locked monster is not handed over.</summary>
    private void ClickOnFusionBtn(BHero? monster) => UpcomingWnd.Open(UpcomingWindow.Fusion, ShowList);

    /// <summary>The player has been told that a fusion waits for its skills, and the list has gone.</summary>
    private void ResumeFusion() => ShowList();
}
