/*
 * Loads a sprite figure and lets its animator, a run of frames or a short landing sequence drive
 * the one renderer. Load runs once from the base class; flips and colours requested before it is
 * done wait in _whenLoaded. Starting a state or clip goes through UseAnimator, which first ends
 * the other two drivers. IsLoad means that the figure is usable, while IsSettled means merely that
 * loading has ended, perhaps without one.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A flat figure. Its animator moves it, or a run of single frames does.</summary>
public sealed partial class BattleCharacterView2D : BattleCharacterView, IBattleCharacterView
{
    private static readonly Wait FallTime = Wait.Seconds(0.25f);
    private static readonly Wait LandTime = Wait.Seconds(0.1f);

    private Sprite[] m_AllSprites = [];
    /// <summary>
    /// The last state accepted by SetAnimatorAnime, to which Appear returns; until then the initial
    /// value serves.
    /// </summary>
    private string m_SpriteName = "wf";
    private Routine? _appearance;

    /// <summary>What was asked for before the figure was there.</summary>
    private Action? _whenLoaded;

    public SpriteView? m_SpriteRenderer { get; private set; }

    public bool NeedExtraShadow => m_AllSprites.Length > 0;

    public string? CurrentAnimationName => m_SpriteRenderer?.Sprite?.Name;

    public int VisibleOrder
    {
        get => m_SpriteRenderer?.Order ?? 0;
        set => m_SpriteRenderer?.Order = value;
    }

    public Color Color
    {
        get => m_SpriteRenderer?.Color ?? default;
        set
        {
            if (m_SpriteRenderer is { } renderer)
                renderer.Color = value;
            else
                ColorLater(value);
        }
    }

    /// <summary>
    /// Part of the shared interface; this figure has no point to look at, so setting one has no
    /// effect.
    /// </summary>
    public Vector3? LookAtWorldPosition
    {
        get => null;
        set { }
    }

    public static BattleCharacterView2D Create(SceneObject parent, Vector3 position, uint picID) =>
        Create<BattleCharacterView2D>(parent, position, picID);

    public static IEnumerator CreateIenu(SceneObject parent, Vector3 position, uint picID, Action<BattleCharacterView2D>? OnEnd) =>
        CreateIenu<BattleCharacterView2D>(parent, position, picID, OnEnd);

    public void Hide() => m_SpriteRenderer?.Enabled = false;

    public void Show() => m_SpriteRenderer?.Enabled = true;

    // A flat figure always faces the camera.
    public void ApplyCameraRotate(Vector3 angles)
    {
    }

    public void BackupLookAt()
    {
    }

    public void RestoreLookAt()
    {
    }

    public void SetFlip(bool flipX, bool flipY) => WhenLoaded(() => (m_SpriteRenderer!.FlipX, m_SpriteRenderer.FlipY) = (flipX, flipY));

    public void SetClipAnim(string name, int start, int end, float speed)
    {
        if (FindClip(name) is not { } clip)
            return;
        UseAnimator();
        Animator!.Play(name);
        // The range is given in frames and turned into seconds by the clip's rate: at 24 frames
        // per second, 12 to 36 plays from 0.5 to 1.5.
        PlayOnce(clip, start, end, speed);
    }

    public void SetAnimatorAnime(string stateName)
    {
        // A request that arrives too early, under the lock or while inactive is dropped, not
        // queued, and m_SpriteName keeps the former state.
        if (!AnimatorReady || AnimatorLock || !Object.IsActiveInScene)
            return;
        m_SpriteName = stateName;
        UseAnimator();
        PlayState(stateName);
    }

    public void RunShowAni(bool showFaceBack)
    {
        // Stops an earlier appearance even if the figure is inactive and no new one can start.
        _appearance?.Stop();
        if (Object.IsActiveInScene)
            _appearance = StartRoutine(Appear(showFaceBack ? "jb" : "jf"));
    }

    protected override IEnumerator Load(uint picID)
    {
        var folder = SDFigures.PathOf(picID);
        var sprites = Asset.LoadAllAsync<Sprite>(folder);
        var figure = Asset.LoadAsync<Template>($"{folder}/prefabs/Sprite");
        yield return sprites;
        yield return figure;
        // The view may have been destroyed during the waits, or the prefab may be missing. IsLoad
        // then stays false, but the base class still sets IsSettled, so waiting routines go on.
        if (!this.Alive() || figure.Result is not { } template)
            yield break;
        m_SpriteRenderer = PutUp(template).Get<SpriteView>();
        if (m_SpriteRenderer is not { } renderer)
            yield break;
        m_AllSprites = sprites.Result ?? [];
        // With an order of its own it sorts by distance, also below a canvas; there, sprites measure in design units.
        renderer.Order = 0;
        if (Object.GetAbove<Canvas>() != null)
            renderer.Object.LocalScale /= SpriteView.UnitsPerWorldUnit;
        // Set before the queue runs, so that a request made by a queued action is carried out at
        // once and not lost when the queue is cleared.
        IsLoad = true;
        _whenLoaded?.Invoke();
        _whenLoaded = null;
    }

    private void ColorLater(Color color) => WhenLoaded(() => Color = color);

    /// <summary>
    /// Runs the action now if the figure is there, queues it while loading, and drops it if loading
    /// ended without a figure. Queued actions run in the order of the requests, so the last of two
    /// colours wins.
    /// </summary>
    private void WhenLoaded(Action action)
    {
        if (IsLoad)
            action();
        else if (!IsSettled)
            _whenLoaded += action;
    }

    private void UseAnimator()
    {
        // A landing still under way would otherwise put its own frames over the new state and
        // finally play m_SpriteName.
        _appearance?.Stop();
        EndFrames();
        Animator?.Enabled = true;
    }

    /// <summary>
    /// Shows frame 2 of the jump while falling and frame 1 on landing, "jb-2" and "jb-1" from
    /// behind, then gives the figure back to the animator in its last state.
    /// </summary>
    private IEnumerator Appear(string jump)
    {
        yield return Wait.Until(() => IsSettled);
        Animator?.Enabled = false;
        ShowFirst($"{jump}-2");
        yield return FallTime;
        ShowFirst($"{jump}-1");
        yield return LandTime;
        EndFrames();
        // The lock may have been set during the waits, so the animator is switched on again only
        // if it is free.
        Animator?.Enabled = !AnimatorLock;
        Animator?.Play(m_SpriteName);
    }

    private void ShowFirst(string name)
    {
        if (FramesOf(name).FirstOrDefault() is { } frame)
            m_SpriteRenderer!.Sprite = frame;
    }

    /// <summary>
    /// Matches any part of a sprite's name, in the order in which the sprites were loaded; BeginRun
    /// therefore sorts the result itself.
    /// </summary>
    private IEnumerable<Sprite> FramesOf(string name) => m_AllSprites.Where(sprite => sprite.Name.Contains(name, StringComparison.Ordinal));
}
