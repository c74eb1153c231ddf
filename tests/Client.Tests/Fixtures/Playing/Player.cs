using System.Numerics;
using System.Runtime.CompilerServices;
using Vyr.Engine;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Client.Tests;

/// <summary>
/// Plays in tests, with the real pointer and keys. Waits as a player does until a thing is there, at rest and free to be
/// touched, and fails with what is in the way if that never comes.
/// </summary>
public static partial class Player
{
    /// <summary>How far a thing may move in a frame and still be hit.</summary>
    private const float Rest = 1.5f;

    private static double _releasedAt = double.NegativeInfinity;

    public static void Press<TWindow>(string name)
        where TWindow : Component => Press(Spot.In<TWindow>(name));

    public static void Press(Spot part, string name) => Press(Spot.In(part, name));

    public static void Press(Spot spot) => Tap(Aim(spot));

    public static void PressTwice<TWindow>(string name)
        where TWindow : Component => PressTwice(Spot.In<TWindow>(name));

    /// <summary>A double click, quicker than any answer: the second press goes to whatever is there by then.</summary>
    public static void PressTwice(Spot spot)
    {
        Aim(spot);
        Down();
        InputFeed.Release();
        InputFeed.Press();
        Up();
    }

    /// <summary>Presses where a thing is drawn, at once, whatever is in the way: to see that nothing comes of it.</summary>
    public static void PressInVain(Spot spot) => Tap(MiddleOf(spot));

    /// <param name="meanwhile">Runs at the end of the time, before the pointer goes up.</param>
    public static void Hold(Spot spot, float seconds, Action? meanwhile = null)
    {
        Aim(spot);
        Down();
        Pass(seconds);
        meanwhile?.Invoke();
        Up();
    }

    public static void Drag(Spot from, Spot to, float seconds = 0.3f) => Drag(from, _ => MiddleOf(to), seconds);

    /// <param name="way">In design units; y goes up.</param>
    public static void Drag(Spot from, Vector2 way, float seconds = 0.3f) => Drag(from, start => start + way, seconds);

    public static void Type<TWindow>(string field, string text)
        where TWindow : Component => Type(Spot.In<TWindow>(field), text);

    /// <summary>Writes over what a field holds, and stays in it.</summary>
    public static void Type(Spot field, string text)
    {
        Press(field);
        Assert.True(InputField.Current != null, $"Nothing can be written in {field}.");
        InputFeed.Press(Key.LeftControl);
        Press(Key.A);
        InputFeed.Release(Key.LeftControl);
        Press(Key.Backspace);
        InputFeed.Type(text);
        Step();
    }

    public static void Press(Key key)
    {
        InputFeed.Press(key);
        Step();
        InputFeed.Release(key);
        Step();
    }

    public static void PressTab(Spot tabBox, int index)
    {
        WaitFor(() => Tab() != null, () => $"{tabBox} has no tab {index}.");
        Press(Tab()!);

        TabBtn? Tab() => tabBox.Target?.GetBelow<TabBox>()?.GetTab(index);
    }

    /// <summary>Presses a spot whenever it can be pressed, until something has happened: to hurry through a show or a talk.</summary>
    public static void PressUntil(Spot spot, Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        WaitFor(condition, () => $"Pressing {spot} does not bring about {what}: {WhyNot(spot) ?? "nothing is in the way"}.", () =>
        {
            if (Reach.Of(spot) is { Obstacle: null } reach)
                Tap(reach.Point);
        });

    /// <summary>The same for several spots, gone through anew in each frame: the first that is free is pressed.</summary>
    public static void PressUntil(IEnumerable<Spot> spots, Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        WaitFor(condition, () => $"No press brings about {what}. On the screen: {string.Join(", ", All<Window>().Select(window => window.GetType().Name))}.", () =>
        {
            if (spots.FirstOrDefault(CanPress) is { } spot)
                Tap(Reach.Of(spot).Point);
        });

    /// <summary>Opens a dropdown and presses an option.</summary>
    public static void Choose(Spot dropdown, int option)
    {
        Press(dropdown);
        var caption = dropdown.Target!.Get<Dropdown>()!.Options[option];
        var list = All<ListView>().Last(list => list.Object.GetAbove<Canvas>()!.Object.Name == "Options");
        Press(ScrollTo<Toggle>(list, cell => cell.Caption == caption));
    }

    /// <summary>Turns the wheel, from a list's beginning on, until it has a cell that fits.</summary>
    public static TCell ScrollTo<TCell>(Spot list, Func<TCell, bool> fits)
        where TCell : Component
    {
        Aim(list);
        var view = list.Target!.GetBelow<ScrollView>()!;
        var way = 1;
        WaitFor(() => Fitting() != null, () => $"{list} has no such {typeof(TCell).Name}; it stands at {view.Offset}. {Reach.Of(view).Obstacle}", () =>
        {
            if (view.Offset.Length() < 1 || view.Offset.Y < 0)
                way = -1;
            Wheel(view, way);
        });
        return Fitting()!;

        TCell? Fitting() => view.Object.GetAllBelow<TCell>().FirstOrDefault(fits);
    }

    public static bool CanPress<TWindow>(string name)
        where TWindow : Component => CanPress(Spot.In<TWindow>(name));

    /// <summary>In this very frame.</summary>
    public static bool CanPress(Spot spot) => WhyNot(spot) == null;

    /// <summary>What keeps the pointer from a spot in this very frame.</summary>
    public static string? WhyNot(Spot spot) => Reach.Of(spot).Obstacle;

    private static void Drag(Spot from, Func<Vector2, Vector2> goal, float seconds)
    {
        var start = Aim(from);
        Down();
        var frames = Math.Max(1, (int)(seconds / Frame));
        for (var i = 1; i <= frames; i++)
        {
            InputFeed.MoveTo(Vector2.Lerp(start, goal(start), i / (float)frames));
            Step();
        }

        Up();
    }

    private static Vector2 Aim(Spot spot)
    {
        Arranging.Now();
        Reach before = new(default, ""), now = Reach.Of(spot);
        WaitFor(IsFree, () => $"A player can't get at {spot}: {now.Obstacle ?? "it never rests"}.", () => BringIntoView(spot));
        // Only PressTwice means a double click.
        if (Vector2.Distance(now.Point, Pointer.PressPosition) < 2 * Pointer.DragThreshold && Clock.UnscaledTime - _releasedAt is >= 0 and <= Pointer.DoubleClickTime)
        {
            Pass(Pointer.DoubleClickTime + Frame);
            return Aim(spot);
        }

        InputFeed.MoveTo(now.Point);
        return now.Point;

        bool IsFree()
        {
            now = Reach.Of(spot);
            var isFree = now.Obstacle == null && before.Obstacle == null && Vector2.Distance(before.Point, now.Point) < Rest;
            before = now;
            // Two presses at one place are meant as two, not as a double click.
            return isFree && !Pointer.AwaitsSecondClick(now.Point);
        }
    }

    private static void BringIntoView(Spot spot)
    {
        if (spot.Target is not { IsActiveInScene: true, Box: not null } target || target.Parent?.GetAbove<ScrollView>() is not { } view || CanPress(spot))
            return;
        var place = Pointer.PlaceOn(view.Object, MiddleOf(spot));
        var seen = view.Box.Rect;
        if (!seen.Contains(place))
            Wheel(view, place.Y > seen.Max.Y || place.X < seen.Min.X ? 0.3f : -0.3f);
    }

    private static void Wheel(ScrollView view, float notches)
    {
        if (Reach.Of(view) is not { Obstacle: null } reach)
            return;
        InputFeed.MoveTo(reach.Point);
        InputFeed.Scroll(notches);
        Pass(0.15f);
    }

    private static Vector2 MiddleOf(Spot spot) => spot.PointsOf(spot.Target ?? throw new InvalidOperationException($"{spot} is not there.")).First();

    private static void Tap(Vector2 point)
    {
        InputFeed.MoveTo(point);
        Down();
        Up();
    }

    private static void Down()
    {
        InputFeed.Press();
        Step();
    }

    private static void Up()
    {
        InputFeed.Release();
        Step();
        _releasedAt = Clock.UnscaledTime;
    }
}
