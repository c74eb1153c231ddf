/*
 * Checks how windows open, close and fail on the main screen of a signed-in player.
 * WindowHost.Open hands out a window or null, and the window's static Instance tells whether one
 * is open. The last test goes through the window types by reflection instead of opening them.
 */
using System.Reflection;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.Ui;

public sealed class WindowHostTests : SignedInScreenTest
{
    [Fact]
    public void AWindowOpensOnceAndAgainAsSoonAsItIsClosed()
    {
        var first = WindowHost.Open<MailWnd>()!;
        Assert.Equal(MainScreen.Instance!.StatusAreaWnd, first.Object.Parent);
        // Null, because one is already open.
        Assert.Null(WindowHost.Open<MailWnd>());
        Player.Pass(0.5f);

        var ended = 0;
        first.Close(() => ended++);
        // The second Close is ignored together with its callback, so ended stays at 1.
        first.Close(() => ended++);
        // Instance is cleared by Close itself, so a new window can open without waiting for the
        // old object to go.
        Assert.Null(MailWnd.Instance);
        Assert.NotNull(WindowHost.Open<MailWnd>());
        Player.WaitFor(() => !first.Object.Alive());
        Assert.Equal(1, ended);
    }

    [Fact]
    public void ADoubleClickDoesNotCloseWhatItOpened()
    {
        Player.Press<TopStatusBar>("MailBtn");
        Player.WaitFor(() => MailWnd.Instance != null);
        Step(2);
        // Two frames after opening, this click belongs to the double click and must not count as
        // one beside the window.
        InputFeed.Press();
        InputFeed.Release();
        Player.Pass(0.5f);
        Assert.NotNull(MailWnd.Instance);

        // The same click, later, is one beside the window.
        InputFeed.Press();
        InputFeed.Release();
        Step();
        Assert.Null(MailWnd.Instance);
    }

    [Fact]
    public void AWindowThatCanNotBeLoadedSaysSo()
    {
        Assert.Null(WindowHost.Open<MissingWnd>());
        Assert.Contains("could not be opened", Player.ReadMessage());
        Forgive("GUI/Nowhere");
    }

    [Fact]
    public void APromptOpensInASceneWithoutLayers()
    {
        Scenes.Load("Bare", () => { }, SceneMode.Single);
        Step(2);
        var isAgreed = false;
        // There is no parent to give here, so the prompt has to find its own place in the bare
        // scene.
        AlertYesNo.Create(null, "Well?", okFunc: () => isAgreed = true);
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.True(isAgreed);
    }

    [Fact]
    public void EveryWindowNamesALayoutThatIsThere()
    {
        // MissingWnd below is not among them, since only the assembly of Window is searched.
        var windows = typeof(Window).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract);
        Assert.All(windows, type => Assert.True(Asset.Exists<Template>(type.GetCustomAttribute<WindowAttribute>()?.Layout), type.Name));
    }

    [Window("GUI/Nowhere")]
    private sealed class MissingWnd : Popup;
}
