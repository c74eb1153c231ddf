using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>
/// What is seen of a unit below its bars: a chain of nodes that can be shaken, turned and lifted apart from each other,
/// the figure at its end, and the shadow. Without the nodes of the template it has no figure, and still moves.
/// </summary>
public sealed partial class UnitBody : Component
{
    private const float TintTime = 0.3f;

    private static readonly Vector3 FigurePlace = new(0, -0.2f, 0);

    /// <summary>Taller than wide, by as much as the camera's pitch takes away.</summary>
    private static readonly Vector3 FigureScale = new(0.75f, 0.8655f, 1);

    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    private static readonly Wait PoseDelay = Wait.Seconds(0.01f);

    private readonly Queue<AfterImages> m_GhostSprites = [];
    private FigureTint? m_HeroTwnColor;
    private Routine? _greying;
    private bool _hasStood;
    private bool _isFrozen;
    private bool m_bPivotGroundMode;

    /// <summary>Tells how far above the unit's place a flat figure ends, when it has loaded.</summary>
    public event Action<float>? HeadFound;

    [Wired] public SceneObject? ShakeObj { get; private set; }

    [Wired] public SceneObject? Rotation { get; private set; }

    [Wired] public SceneObject? PivotOffsetObj { get; private set; }

    [Wired] public SceneObject? ShadowObj { get; private set; }

    [Wired] public SpriteView? ShadowSprite { get; private set; }

    [Wired] public TouchArea? BlockArea { get; private set; }

    /// <summary>Mirrors the figure, whatever else does.</summary>
    public bool FlipX { get; set; }

    public IBattleCharacterView? View { get; private set; }

    /// <summary>The figure while it can be worked on.</summary>
    public IBattleCharacterView? ActiveView => Object.IsActiveInScene ? View : null;

    public static Color ColorOf(bool isSpent) => isSpent ? Grey : Color.White;

    /// <summary>Begins to load the figure.</summary>
    /// <param name="canBeTarget">Whether a skill can mark it.</param>
    public void CreateFigure(uint picId, bool is3D, bool canBeTarget)
    {
        ShadowObj?.Active = false;
        if (PivotOffsetObj is not { } parent)
            return;
        View = is3D ? BattleCharacterView3D.Create(parent, FigurePlace, picId) : BattleCharacterView2D.Create(parent, FigurePlace, picId);
        View.SetFlip(FlipX, false);
        View.transform.LocalScale = FigureScale;
        if (canBeTarget)
        {
            var tint = m_HeroTwnColor = View.gameObject.Add<FigureTint>();
            (tint.duration, tint.style, tint.method, tint.Enabled) = (TintTime, UITweener.Style.PingPongLoop, UITweener.Method.EaseInOut, false);
        }
        if (Object.IsActiveInScene)
            StartRoutine(StandWhenLoaded(View));
    }

    public void Clear()
    {
        View?.gameObject.Destroy();
        (View, m_HeroTwnColor, _hasStood, _isFrozen) = (null, null, false, false);
        ForgetPose();
    }

    public void Show()
    {
        View?.Show();
        if (View is { NeedExtraShadow: true })
            ShadowObj?.Active = true;
        BlockArea?.Box.Size = new Vector2(1, 1.5f);
    }

    public void Hide()
    {
        View?.Hide();
        ShadowObj?.Active = false;
        BlockArea?.Box.Size = Vector2.Zero;
    }

    public void SetColor(Color color) => ActiveView?.Color = color;

    /// <summary>Lets the figure pulse in a colour, or ends that.</summary>
    public void ShowAsTarget(Color? color)
    {
        if (m_HeroTwnColor is not { } tint)
            return;
        if (color is { } full)
        {
            (tint.from, tint.to) = (full.WithAlpha(0), full);
            tint.ResetToPlay();
        }
        else
        {
            (tint.Enabled, tint.value) = (false, Color.Clear);
        }
    }

    /// <summary>The figure of a unit that has acted stands still, in grey.</summary>
    public void ShowSpent(bool keepsColor)
    {
        _greying?.Stop();
        ActiveView?.SetAnimatorAnime(IsBack ? "wb" : "wf");
        if (!keepsColor && ActiveView != null)
            _greying = StartRoutine(TurnGrey());
    }

    public void Thaw() => Freeze(false);

    public void Release()
    {
        _greying?.Stop();
        SetColor(Color.White);
        Freeze(false);
    }

    public void SetRotationPivot(Vector3 offset)
    {
        PivotOffsetObj?.LocalPosition -= offset;
        Rotation?.LocalPosition += offset;
    }

    /// <summary>Lets the figure turn about its feet, or about its middle.</summary>
    public void SetPivotType(bool isOnGround)
    {
        if (m_bPivotGroundMode == isOnGround)
            return;
        m_bPivotGroundMode = isOnGround;
        SetRotationPivot(new Vector3(0, isOnGround ? -1.1f : 1.1f, 0));
    }

    public void AddGhost(BattleCharacterView2D view, Color color, int count, int spacing)
    {
        var trail = Object.Add<AfterImages>();
        (trail.Source, trail.Color, trail.TrailSize, trail.Spacing, trail.Order) = (view.m_SpriteRenderer, color, count, spacing, view.VisibleOrder - 1);
        m_GhostSprites.Enqueue(trail);
    }

    public void DeleteGhost()
    {
        if (m_GhostSprites.TryDequeue(out var trail))
            trail.OrNone()?.Remove();
    }

    protected override void OnEnabled()
    {
        if (View != null && !_hasStood)
            StartRoutine(StandWhenLoaded(View));
    }

    private IEnumerator StandWhenLoaded(IBattleCharacterView view)
    {
        yield return Wait.Until(() => view.IsSettled);
        if (view != View || !view.AnimatorReady)
            yield break;
        _hasStood = true;
        ShadowObj?.Active = view.NeedExtraShadow;
        if (view is BattleCharacterView2D { m_SpriteRenderer.Sprite: { } standing })
            HeadFound?.Invoke(FigurePlace.Y + standing.PaintedTop / SpriteView.UnitsPerWorldUnit * FigureScale.Y);
        SetState(BattleUnit.State.Wait);
    }

    private IEnumerator TurnGrey()
    {
        yield return PoseDelay;
        Freeze(true);
        SetColor(Grey);
    }

    private void Freeze(bool isFrozen)
    {
        _isFrozen = isFrozen;
        ActiveView?.SetAnimmator(isFrozen);
    }
}
