/*
 * Gives the player heroes, a description and an invite id, then opens the account window from the
 * status bar. Subclasses override Show to go on from there to a tab or the hero picker.
 */
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using GameCore;
using GameCore.HerosGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

internal class OwnProfileSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        // Up to seven heroes with a sort number other than 0. Levels fall from 11 to 5, and the
        // last constructor value goes 1, 2, 3, 4, 5, 1, 2.
        GData.Instance.GetRequiredService<HeroManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Take(7).Select((hero, i) =>
            new HeroData(Guid.NewGuid(), Guid.NewGuid(), hero.Id, 1 + (i % 5)) { Level = 11 - i }));
        var character = GData.Instance.GetRequiredService<Character>();
        character.Description = "I carry a lantern, two apples and no plan. Who joins me?";
        character.InviteId = "LF-204-771";
        TopStatusBar.Instance!.OpenAccountDetailWnd(null);
        // Thirty frames pass before Show, so that subclasses click in a window that has had time
        // to open.
        for (var frame = 0; frame < 30; frame++)
            Loop.Step();
        Show(screen.MapAreaWnd);
    }

    protected virtual void Show(SceneObject window)
    {
    }
}

internal sealed class EditProfileSample : OwnProfileSample
{
    protected override void Show(SceneObject window) => window.Find("TabBox")!.Get<TabBox>()!.ClickTab(2);
}

internal sealed class HeroPickerSample : OwnProfileSample
{
    protected override void Show(SceneObject window) => window.Find("ChangeHeroBtn")!.Get<Button>()!.Click();
}
