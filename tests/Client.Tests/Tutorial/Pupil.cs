/*
 * Follows the guide with the pointer. Follow takes the steps of the settings whose ids lie in a
 * range, in ascending order, waits until the guide shows each one and its button can be pressed,
 * checks the frame and presses. Each press moves the guide on, so callers have to name their
 * ranges in the order in which the guide runs. Ids that the settings lack are passed over, and a
 * range may span gaps.
 */
using System.Numerics;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Tutorial;

namespace Client.Tests.Tutorial;

/// <summary>Does as the guide says, with the pointer, and sees that each frame lies on what it speaks of.</summary>
internal static class Pupil
{
    /// <summary>What the steps frame, by its name in the layouts. Frames are plain numbers, and don't follow when a layout changes.</summary>
    private static readonly Dictionary<uint, string> Framed = new (string Name, uint[] Steps)[]
    {
        ("LaunchBtn", [108, 421, 621]),
        ("BottomRAPCrystal", [110]),
        ("BottomInfoClickRange1", [113, 205]),
        ("CloseBtn", [115, 207, 1008]),
        ("BottomTipAlertOK", [118, 124, 129]),
        ("Btn", [120, 125, 136, 137]),
        ("CmdEndMoveBtn", [212, 214, 222]),
        ("TurnEndButton", [226]),
        ("MenuButton", [312, 10308]),
        ("ReturnBtn", [317, 823, 824, 10120, 10226, 10313]),
        ("TacticsBtn", [329]),
        ("ToDrawCardBtn", [407]),
        ("MultiDrawBtn", [412]),
        ("OKBtn", [413]),
        ("FocusNextStageAreaBtn", [420]),
        ("EditPartyObj", [501]),
        ("ChangeBtn", [521, 524]),
        ("AutoSetPartyBtn", [525]),
        ("AccountApPic", [603]),
        ("ToLeftPageBtn", [810]),
        ("HeroBtn", [811]),
        ("HeroListObj", [813]),
        ("MailBtn", [1001]),
        ("GetAllGiftBtn", [1006]),
        ("Figure", [10108]),
        ("ToRightPageBtn", [10208, 10601, 10801]),
        ("ShopBtn", [10219]),
        ("ToAdventureStageBtn", [10401]),
        ("DailyEntry", [10402]),
        ("HistoryBtn", [10516]),
        ("CrystalBtn", [10521]),
        ("GuildBtn", [10613]),
        ("StageObj", [10710]),
        ("MonsterPVPBtn", [10815]),
        ("EditDefPartyBtn", [10816]),
        ("HideEditActionBtn", [10819]),
        ("EditActionContent", [10820]),
        ("EditActionConfirmBtn", [10821]),
        ("CommonPicTabBtn", [11403]),
        ("MessageTab", [11803]),
        ("RequestTab", [11805]),
    }.SelectMany(entry => entry.Steps, (entry, step) => (entry.Name, Step: step)).ToDictionary(entry => entry.Step, entry => entry.Name);

    /// <summary>
    /// A Spot names a window and a control and finds them when used, so these two outlive every
    /// closing and reopening of the guide.
    /// </summary>
    private static readonly Spot Frame = Spot.In<TutorialWnd>("ClickFrameBtn");
    private static readonly Spot Page = Spot.In<TutorialWnd>("ClickPageBtn");

    /// <summary>
    /// Zero stands for no guide at all; callers wait for it where the player is left alone.
    /// </summary>
    public static uint Shown => TutorialWnd.Instance?.TutorialId ?? 0;

    /// <summary>Waits for each step in turn and presses it; none may be left out.</summary>
    public static void Follow(uint first, uint last)
    {
        // Both ends belong to the range, so Follow(138, 138) presses a single step.
        foreach (var step in SampleData.Settings.TutorialS.Where(step => step.Id >= first && step.Id <= last).OrderBy(step => step.Id))
        {
            var hasFrame = step.FrameWidth != 0;
            // Steps without anything to press are the player's to play, or pass by themselves.
            if (!hasFrame && !step.IsClickPage)
                continue;
            // A step with both a frame and a page click is pressed on its frame.
            var spot = hasFrame ? Frame : Page;
            Player.WaitFor(() => Shown == step.Id && Player.CanPress(spot), $"step {step.Id}");
            // Has to come before the press, which takes the guide to the next step and its frame
            // with it.
            if (hasFrame)
                CheckFrame(step.Id);
            Player.Press(spot);
        }
    }

    private static void CheckFrame(uint step)
    {
        // A step without an entry in Framed is pressed all the same, with its frame unchecked.
        if (!Framed.TryGetValue(step, out var name))
            return;
        var frame = Frame.Target!;
        var things = Player.All<Component>().Select(part => part.Object).Where(thing => thing.Name.Replace("(Clone)", "") == name && thing.Box != null);
        // An object turns up once for each of its components, hence Distinct. The middle of the
        // box is used, not its origin: corners (0, 0) and (100, 40) give (50, 20).
        Vector2[] places = [.. things.Distinct().Select(thing => Pointer.ToScreen(thing, (thing.Box!.Rect.Min + thing.Box.Rect.Max) / 2))];
        // Several things may bear the name, as in a list, and one inside the frame is enough. If
        // none is found, places is empty and the check fails.
        Assert.True(
            places.Any(place => frame.Box!.Rect.Contains(Pointer.PlaceOn(frame, place))),
            $"The frame of step {step} in tutorial.xml misses '{name}', which lies at {string.Join(" or ", places)}.");
    }
}
