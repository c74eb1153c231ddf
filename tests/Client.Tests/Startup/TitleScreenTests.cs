/*
 * Plays the title as PlayedGame starts it, with no server given, up to the login screen and around
 * it.
 */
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
        // The old login screen must be gone first, or the wait below would be met by it.
        Assert.Null(Scenes.FindComponent<LogoScreen>());
        Player.Await<LogoScreen>();
    }

    [Fact]
    public void WhoMistypedTheAccountIsNotHeldToNameANewPlayer()
    {
        Start();
        Player.Press<AlertAgreement>("CloseButton");
        Player.Type<LogoScreen>("AccountInputField", "anm");
        Player.Press<LogoScreen>("AccountInputLoginButton");
        // Leaving the naming must free the account field again, so that another name can be
        // entered.
        Player.Press<LogoScreen>("LeaveNamingBtn");
        Player.Type<LogoScreen>("AccountInputField", "ann");
        Player.Press<LogoScreen>("AccountInputLoginButton");
        Player.Await<LogoScreen>(screen => Player.CanPress(Spot.In(screen, "EditNameBtn")));
    }
}
