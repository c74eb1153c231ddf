using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>A unit's figure, flat or solid. It loads beside the frames; until then it shows nothing.</summary>
public interface IBattleCharacterView
{
    /// <summary>The figure's object, as what is moved and turned.</summary>
    SceneObject transform { get; }

    SceneObject gameObject { get; }

    bool IsLoad { get; }

    /// <summary>Loading is over, with a figure or without. This is what to wait for.</summary>
    bool IsSettled { get; }

    /// <summary>The figure brings no shadow of its own.</summary>
    bool NeedExtraShadow { get; }

    bool AnimatorReady { get; }

    string? CurrentAnimationName { get; }

    int VisibleOrder { get; set; }

    Color Color { get; set; }

    Vector3? LookAtWorldPosition { get; set; }

    void Hide();

    void Show();

    void ApplyCameraRotate(Vector3 angles);

    void BackupLookAt();

    void RestoreLookAt();

    void SetFlip(bool flipX, bool flipY);

    /// <summary>Plays the frames from one to the other of a clip, once.</summary>
    void SetClipAnim(string name, int start, int end, float speed);

    void SetAnimatorAnime(string stateName);

    /// <summary>Plays the sprites whose names hold the given one.</summary>
    /// <param name="endIndex">The first that is left out; below 0, none is.</param>
    void SetFrameAnime(int startIndex, int endIndex, string spriteName, bool loop, float frameRate, bool isDialog);

    /// <summary>Plays how the figure arrives on the board.</summary>
    void RunShowAni(bool showFaceBack);

    /// <param name="bEnable">True freezes the pose, false lets it go on.</param>
    void SetAnimmator(bool bEnable);
}
