/*
 * Leads the player back to the hub with the pointer. GoHome asks WhyNotHome for the first obstacle
 * and goes on until there is none: it signs in at the title, and elsewhere presses something drawn
 * by the weight that Promise gives it. Names already pressed lose weight, so the search moves on
 * from buttons that don't help.
 */
using System.Text.RegularExpressions;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Restless;

// The player has calmed down and looks for the hub, with nothing but the pointer.
internal sealed partial class RestlessPlayer
{
    /// <summary>
    /// Counts rounds of the search, including those that sign in or find nothing to press.
    /// </summary>
    private const int MostPresses = 300;

    /// <summary>The map is in front, and all that leads on from it takes presses.</summary>
    private static string? WhyNotHome => MainScreen.Instance.OrNone() switch
    {
        null => $"the scene is {Scenes.Current.Name}",
        _ when Player.All<Window>() is [var window, ..] => $"{window.GetType().Name} is open",
        { RoomWnd: not null } or { ScrectAreaWnd: not null } => "another page shows",
        { MapWnd: null or { Lock: true } or { IsRunning: false } or { MapScreen.m_MapLock: true } or { MapGraphicRaycaster.BlocksPointer: false } } => "the map takes no taps",
        _ when Clock.Scale != 1 => $"time runs at {Clock.Scale}",
        _ => ((string[])["MailBtn", "ToQuestBtn", "ToLeftPageBtn", "ToRightPageBtn", "FocusNextStageAreaBtn"])
            .Select(name => Player.WhyNot(Spot.In<TopStatusBar>(name)) is { } why ? $"{name} can't be pressed: {why}" : null).FirstOrDefault(why => why != null),
    };

    public void GoHome()
    {
        Note("looks for the way home");
        _looksInVain = 0;
        // Kept now because only the latest 30 steps are stored, and the notes of the search would
        // push out those that led here.
        var before = LastSteps;
        var reasons = new List<string>();
        var pressed = new Dictionary<string, int>();
        for (var presses = 0; WhyNotHome is { } why; presses++)
        {
            reasons.Add(why);
            if (presses == MostPresses)
            {
                // The reason of each round is counted, and the eight most frequent ones go into
                // the failure.
                var commonest = reasons.CountBy(reason => reason).OrderByDescending(reason => reason.Value).Take(8).Select(reason => reason.Key);
                Assert.Fail($"There is no way back to the hub: {string.Join("; ", commonest)}. Before the search:\n{before}\nIn the end:");
            }

            // The longer it takes, the more time a busy machine gets for what its other threads have to do.
            Thread.Sleep(presses / 2);
            AwaitLoading();
            if (IsAtTheTitle)
                _signIn();
            else if (Find(thing => Promise(thing) / MathF.Pow(1 + pressed.GetValueOrDefault(Target.NameOf(thing)), 2)) is { } target)
            {
                var name = Target.NameOf(target.Object);
                // The weight is divided by the square of the presses plus one: a way out worth
                // 10000 is down to 100 after nine presses.
                pressed[name] = pressed.GetValueOrDefault(name) + 1;
                Note($"press {target.Object}");
                Player.PressInVain(Spot.At(target.Point.X, target.Point.Y));
            }

            // Gives the press up to four short waits to take effect, and stops as soon as the hub
            // is reached.
            for (var waits = 0; waits < 4 && WhyNotHome != null; waits++)
                Linger();
        }

        Note("is home");
    }

    /// <summary>How much a thing looks like a way out.</summary>
    private static float Promise(SceneObject thing) => thing.Name switch
    {
        "ReturnLoseButton" => 1e6f,
        "ToLeftPageBtn" or "ToRightPageBtn" => MainScreen.Instance is { RoomWnd: null, ScrectAreaWnd: null } ? 1 : 300,
        "ReturnTitleBtn" => 1e-6f,
        var name when WayOut().IsMatch(name) || WayOn().IsMatch(name) => 1e4f,
        _ => 1,
    };

    /// <summary>
    /// Appeal uses this pattern too, to make the player slow to leave a window, so a change here
    /// also alters the ordinary play.
    /// </summary>
    [GeneratedRegex("Close|Back|Return|Cancel|Exit|BlockBtn")]
    private static partial Regex WayOut();

    [GeneratedRegex("Skip|^OK|Ok|Block|MenuButton")]
    private static partial Regex WayOn();
}
