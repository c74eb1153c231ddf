using System.Numerics;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Client.Tests.Restless;

/// <summary>Something that takes the pointer, and a point at which it does.</summary>
internal sealed record Target(SceneObject Object, Vector2 Point)
{
    private const PointerKind Touches = PointerKind.Press | PointerKind.Click | PointerKind.Dragging;

    /// <summary>Everything that shows and listens to the pointer, whether or not something lies on top of it.</summary>
    public static IEnumerable<SceneObject> Candidates() => Player.All<Component>()
        .Where(part => part.IsRunning && (part is Collider || part is IPointerReceiver receiver && (receiver.Takes & Touches) != 0))
        .Select(part => part.Object).Distinct().Where(thing => thing.Get<Control>() is not { CanReact: false });

    /// <summary>Nothing if the pointer can't get at it.</summary>
    public static Target? At(SceneObject thing, Random chance)
    {
        foreach (var point in PointsOf(thing, chance))
        {
            if (Vector2.Abs(point) is var far && far.X < Screen.Size.X / 2 && far.Y < Screen.Size.Y / 2
                && Pointer.HitAt(point) is { } hit && (hit == thing || Pointer.Nearest(hit, Touches) == thing) && !LeavesTheGame(hit))
                return new(thing, point);
        }

        return null;
    }

    /// <summary>These buttons would start the machine's browser.</summary>
    public static bool LeavesTheGame(SceneObject? hit) => Pointer.Nearest(hit, PointerKind.Click) is { Name: "OpenBtn" } button
        && (button.GetAbove<SettingSpace.HelpWnd>() != null || button.GetAbove<Vyr.Startup.WebVersionBannerWnd>() != null);

    /// <summary>The cells of a list and of the board have one name between them; tabs have their own.</summary>
    public static string NameOf(SceneObject thing) =>
        string.Concat(thing.ToString().Replace("(Clone)", "").Where(letter => !char.IsDigit(letter)))
        + thing.GetAbove<TabBtn>()?.Object.SiblingIndex;

    private static IEnumerable<Vector2> PointsOf(SceneObject thing, Random chance)
    {
        if (thing.Box is not { Rect: var rect })
            return Camera.All.Any(camera => camera.Draws(thing.Layer)) ? ((Spot)thing).PointsOf(thing) : [];
        Vector2[] shares = [new(chance.NextSingle(), chance.NextSingle()), new(0.5f), new(0.04f, 0.5f), new(0.96f, 0.5f)];
        return shares.Select(share => Pointer.ToScreen(thing, rect.Min + rect.Size * share));
    }
}
