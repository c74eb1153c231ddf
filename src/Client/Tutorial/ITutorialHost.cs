using System.Numerics;
using GameCore.TalkRelatedGameCore;

namespace Vyr.Tutorial;

/// <summary>
/// A window that carries out steps of tutorials itself. The overlay finds it by its kind in the scene, hands it a step,
/// and waits for it to call <see cref="TutorialWnd.NextGuide"/>.
/// </summary>
public interface ITutorialHost
{
    TutorialHost TutorialHost { get; }

    void SetTutorialEvent(TutorialSetting step);

    /// <summary>Gets ready for a group that begins with the window, which then calls for the first step.</summary>
    void SetTutorialDefault(TutorialKind kind, uint group)
    {
    }

    /// <summary>Where the thing that a step frames is on the screen now, if it has no fixed place there. The row's place counts from it.</summary>
    Vector2? FindPlace(TutorialSetting step) => null;

    /// <summary>The last step of a group has been seen.</summary>
    void EndTutorial(uint group)
    {
    }
}
