using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Says how the canvas on its object meets a screen of another shape.</summary>
public sealed class CanvasScalerControl : Component
{
    public ModeType m_ModeType;

    public enum ModeType
    {
        /// <summary>All of the design is seen, with room to spare.</summary>
        UI = 0,

        /// <summary>The design covers the screen, and is cut.</summary>
        Background = 1,
    }

    public void SetUpdate() => Get<Canvas>()?.CoversScreen = m_ModeType == ModeType.Background;

    protected override void OnCreated() => SetUpdate();
}
