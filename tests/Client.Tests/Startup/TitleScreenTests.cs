using Vyr.Engine;
using Vyr.SignIn;

namespace Client.Tests.Startup;

public sealed class TitleScreenTests : PlayedGame
{
    [Fact]
    public void TheFirstSceneLeadsToTheLoginScreenAndBackToIt()
    {
        Start();
        Assert.True(GameWindow.StaysAwake);
        Layouts.LoadScene("Scene/VyrTitle");
        Step();
        Assert.Null(Scenes.FindComponent<LogoScreen>());
        Player.Await<LogoScreen>();
    }
}
