using Vyr.Engine;

namespace Vyr.Story;

/// <summary>The buttons of a cutscene.</summary>
public sealed class DialogBtnArea : Component
{
    [Wired] public Button SkipBtn = null!, SpeedBtn = null!;
    [Wired] public Text SpeedBtnText = null!;

    /// <summary>Lets the cutscene play without waiting for taps.</summary>
    [Wired] public Toggle toggle = null!;

    /// <summary>Lies over the toggle's lit look while that is off.</summary>
    [Wired] public Image BackGround = null!;
}
