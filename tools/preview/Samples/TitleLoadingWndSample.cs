/*
 * Shows the loading window in the middle of a download, with a hero's card pressed, or before any
 * download. The base sample hangs the title picture behind the window, starts its routines and
 * sets progress and text. RoleCardSample adds a click to that, while FirstSecondsSample uses only
 * the picture and a text.
 */
using Assets.GameStartLoadSpace;
using Vyr.Engine;
using Vyr.Startup;

namespace Vyr.Tools.Preview;

/// <summary>The loading window while something is fetched.</summary>
internal class TitleLoadingWndSample : ISample
{
    string ISample.Layout => "GUI/Title/TitleLoadingWnd";

    public void Prepare() => SampleGame.Start();

    public virtual void Fill(SceneObject window)
    {
        HangPicture(window);
        var loading = window.Get<TitleLoadingWnd>()!;
        // Init runs when LoadSetting hands over the texts, so it may come after the rest of Fill.
        loading.StartRoutine(LocalStringSetting.LoadSetting(texts => loading.Init(texts, (_, _, _) => { })));
        loading.StartRoutine(loading.SetBarShow());
        loading.StartRoutine(loading.SetLoadingInfoShow());
        // Agrees with the text below, as 13.2 of 35.1 is about 0.376.
        loading.SetProgess(0.375f);
        loading.SetInfo("Fetching 13.2 MB of 35.1 MB");
    }

    /// <summary>The logo waits for the login screen.</summary>
    protected static void HangPicture(SceneObject window)
    {
        // Hung on the window's parent at index 0, so it lies behind the window.
        var picture = Layouts.Open("GUI/Title/Picture", window.Parent);
        picture.SiblingIndex = 0;
        picture.Find("Opening")!.Active = false;
    }
}

/// <summary>The card of a hero who was pressed.</summary>
internal sealed class RoleCardSample : TitleLoadingWndSample
{
    public override void Fill(SceneObject window)
    {
        base.Fill(window);
        // Both searches include inactive objects, so the card is found even while it is hidden.
        window.GetBelow<TitleLoadingWnd.RoleBtnObj>(includeInactive: true)!.Object.GetBelow<Button>(includeInactive: true)!.Click();
    }
}

/// <summary>The first seconds, while the server is being asked.</summary>
internal sealed class FirstSecondsSample : TitleLoadingWndSample
{
    public override void Fill(SceneObject window)
    {
        // The base isn't called, so no routine starts and no progress is set.
        HangPicture(window);
        window.Get<TitleLoadingWnd>()!.SetInfo("Looking for the server...");
    }
}
