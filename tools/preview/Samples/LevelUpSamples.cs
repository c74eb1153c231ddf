/*
 * Shows the window for a player's new level alone, and the level awards over the main scene.
 */
using Assets.Modules.Characters;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class PlayerLvUpWndSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        // The given window is not needed: Create builds its own below the Canvas.
        window.Destroy();
        SamplePlayer.SignIn();
        PlayerLvUpWnd.Create(Scenes.Current.FindRoot("Canvas"), 9, 10, null);
    }
}

internal sealed class LevelAwardsSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<Character>().LvUpAwardIndex = 1;
        screen.StartRoutine(LvUpAwardWnd.Create(screen.StatusAreaWnd));
    }
}
