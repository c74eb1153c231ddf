using System.Numerics;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Tutorial;

// The frame around what is to be pressed. Its place is written down for the usual screen and follows the shape of others.
public sealed partial class TutorialWnd
{
    [Wired] private Box ClickFrame = null!;
    [Wired] private Button ClickFrameBtn = null!;
    [Wired] private Image LeftSD = null!;
    [Wired] private Image RightSD = null!;
    [Wired] private Image UpSD = null!;
    [Wired] private Image DownSD = null!;
    [Wired] private Atlas SDAtlas = null!;

    /// <summary>Where the figures stand if there is room for them.</summary>
    private readonly Dictionary<Box, Vector2> _guidePlaces = [];

    private ITutorialHost? _placer;

    /// <summary>Who points in steps that name nobody.</summary>
    private uint LastSDHeroId;

    /// <summary>The screen may change its shape, and the camera may still be on its way when a cell is framed.</summary>
    private void FollowFramed()
    {
        if (ClickFrame.Object.Active && NowTutorialSetting is { } step)
            ClickFrame.AnchoredPosition = PlaceOf(step);
    }

    /// <summary>Without a mask the player may have left the framed window by another way. The steps that belong to it go with it.</summary>
    private void LeaveOutWhatIsClosed()
    {
        var closed = TutorialHosts.OfStep(TutorialId);
        if (Mask.Object.Active || !ClickFrame.Object.Active || closed == TutorialHost.None || (_placer as EngineObject).Alive())
            return;
        while (TutorialSettings.TryPeek(out var next) && TutorialHosts.OfStep(next.Id) == closed)
            TutorialSettings.Dequeue();
        NextGuide();
    }

    private Vector2 PlaceOf(TutorialSetting step) => (_placer?.FindPlace(step) ?? GetShift(step)) + new Vector2(step.FramePositionX, step.FramePositionY);

    private void SetClickFrame(TutorialSetting step)
    {
        ClickFrame.Object.Active = step is { FrameWidth: not 0, FrameHeight: not 0 };
        if (!ClickFrame.Object.Active)
            return;
        ClickFrame.Size = new Vector2(step.FrameWidth, step.FrameHeight);
        _placer = TutorialHosts.Find(TutorialHosts.OfStep(step.Id));
        ClickFrame.AnchoredPosition = PlaceOf(step);
        if (step.HeroPic != 0)
            LastSDHeroId = step.HeroPic;
        ShowGuide(LeftSD, step, SideType.Left);
        ShowGuide(RightSD, step, SideType.Right);
        ShowGuide(UpSD, step, SideType.Up);
        ShowGuide(DownSD, step, SideType.Down);
    }

    /// <summary>The small figure beside the frame that points at it.</summary>
    private void ShowGuide(Image figure, TutorialSetting step, SideType side)
    {
        figure.SetImage(step.SDSide == side && LastSDHeroId != 0 ? SDAtlas[$"{LastSDHeroId}_{side}"] : null);
        KeepInView(figure.Object);
    }

    /// <summary>Beside a frame at the edge of the screen a figure would stand half outside.</summary>
    private void KeepInView(SceneObject figure)
    {
        var box = figure.Box!;
        _guidePlaces.TryAdd(box, box.AnchoredPosition);
        box.AnchoredPosition = _guidePlaces[box];
        var place = new Vector2(figure.Position.X, figure.Position.Y);
        var room = Vector2.Max((Screen.Size - box.Size) / 2, Vector2.Zero);
        box.AnchoredPosition += Vector2.Clamp(place, -room, room) - place;
    }

    private static Vector2 GetShift(TutorialSetting step)
    {
        var size = Screen.Size;
        var shift = Vector2.Zero;
        var inset = MainScreen.Instance.OrNone()?.StatusAreaScreenDiff ?? 0;
        switch (step.SpecialAdaptive)
        {
            case SpecialAdaptiveType.Main:
                size.X -= 2 * inset;
                break;
            case SpecialAdaptiveType.Battle:
                size = UGUIExtScreenManager.limitSize;
                break;
            case SpecialAdaptiveType.Room:
                shift.X = -inset;
                break;
            case SpecialAdaptiveType.Secret:
                shift.X = inset;
                break;
        }

        return shift + (size - Screen.Reference) / 2 * GetSide(step.FrameAdaptive);
    }

    private static Vector2 GetSide(FrameAdaptiveType side) => side switch
    {
        FrameAdaptiveType.Left => new(-1, 0),
        FrameAdaptiveType.LeftUp => new(-1, 1),
        FrameAdaptiveType.Up => new(0, 1),
        FrameAdaptiveType.RightUp => new(1, 1),
        FrameAdaptiveType.Right => new(1, 0),
        FrameAdaptiveType.RightDown => new(1, -1),
        FrameAdaptiveType.Down => new(0, -1),
        FrameAdaptiveType.LeftDown => new(-1, -1),
        _ => Vector2.Zero,
    };
}
