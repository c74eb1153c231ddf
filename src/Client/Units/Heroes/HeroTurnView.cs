/*
 * Moves a portrait that belongs to another page under its own holder, scales it to the screen, and
 * later puts it back where it was. Turn and TurnBack both run BehindCover, which swaps the
 * portrait while a cover hides the screen. m_HeroPic tells whether a portrait is held, and _turn
 * whether a swap is still running; together they keep a second swap from starting. Dragging, wheel
 * and pinch move or scale the holder and leave the portrait's own transform alone.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>
/// Borrows a portrait and lays it on its side across the whole screen, to be dragged about and looked at closely. A tap
/// gives it back.
/// </summary>
public sealed class HeroTurnView : Component
{
    private const float Overhang = 256;
    private const float FaceFromEdge = 200;
    private const float MostZoom = 0.3f;
    private const float ZoomOfNotch = 0.05f;
    private const float ZoomOfPinch = 0.002f;

    [Wired] private PointerEvents TurnHeroPicArea = null!;
    [Wired] private SceneObject Holder = null!;
    [Wired("Block")] private TweenAlpha BlockTwnA = null!;

    private CommonHeroPicSet? m_HeroPic;
    /// <summary>
    /// Where the portrait came from, noted by Borrow and valid until GiveBack has used it.
    /// </summary>
    private (SceneObject? Parent, Vector2 Place, Vector3 Scale) _home;
    private float m_HeroPicScal;
    private bool m_IsDraging;
    private Routine? _turn;

    /// <summary>Told, behind the cover, whether the portrait has the screen to itself now.</summary>
    public Action<bool>? Turned { get; set; }

    private bool IsTurning => _turn is { IsRunning: true };

    public void Turn(CommonHeroPicSet portrait)
    {
        if (!IsTurning && m_HeroPic == null)
            _turn = StartRoutine(BehindCover(() => Borrow(portrait)));
    }

    protected override void OnCreated()
    {
        TurnHeroPicArea.Clicked = _ => TurnBack();
        // TurnBack ignores a click that comes while this flag is set, so a drag isn't taken for a
        // tap.
        TurnHeroPicArea.DragBegun = _ => m_IsDraging = true;
        TurnHeroPicArea.DragEnded = _ => m_IsDraging = false;
        TurnHeroPicArea.Dragged = drag => Holder.LocalPosition += new Vector3(drag.Movement, 0);
        TurnHeroPicArea.Scrolled = wheel => Zoom(Holder.LocalScale.X + (wheel.Notches.Y * ZoomOfNotch));
    }

    /// <summary>
    /// The touch setting is shared by the whole game, so it is on just while this view is enabled.
    /// </summary>
    protected override void OnEnabled() => Touches.IsMultiTouch = true;

    protected override void OnDisabled() => Touches.IsMultiTouch = false;

    protected override void OnUpdate()
    {
        if (m_HeroPic != null && Touches.Spread != 0)
            Zoom(Holder.LocalScale.X + (Touches.Spread * ZoomOfPinch));
    }

    private void TurnBack()
    {
        if (!IsTurning && !m_IsDraging && m_HeroPic != null)
            _turn = StartRoutine(BehindCover(GiveBack));
    }

    private void Zoom(float scale)
    {
        // Keeps the zoom within 0.3 of the fitted scale: a fit of 1.5 allows 1.2 to 1.8. Borrow
        // must therefore set m_HeroPicScal before it calls Zoom.
        scale = Math.Clamp(scale, m_HeroPicScal - MostZoom, m_HeroPicScal + MostZoom);
        Holder.LocalScale = new Vector3(scale, scale, 1);
    }

    private IEnumerator BehindCover(Action change)
    {
        BlockTwnA.Object.Active = true;
        BlockTwnA.ResetToPlay();
        yield return Wait.While(() => BlockTwnA.IsRunning);
        // The change must come before the next two lines, because both read m_HeroPic to learn
        // whether a portrait is now held. The cover then plays backwards and is switched off at
        // the end.
        change();
        TurnHeroPicArea.Object.Active = m_HeroPic != null;
        Turned?.Invoke(m_HeroPic != null);
        BlockTwnA.ResetToPlay(false);
        yield return Wait.While(() => BlockTwnA.IsRunning);
        BlockTwnA.Object.Active = false;
    }

    private void Borrow(CommonHeroPicSet portrait)
    {
        (m_HeroPic, m_IsDraging) = (portrait, false);
        // Has to be read before SetParent and the new scale overwrite these values.
        _home = (portrait.Object.Parent, portrait.Box.AnchoredPosition, portrait.Object.LocalScale);
        portrait.Object.SetParent(Holder, keepWorldPlace: false);
        portrait.Object.LocalScale = Vector3.One;
        // Puts the middle of the portrait's box on the holder's origin, wherever its pivot is, so
        // that zooming works around the middle.
        portrait.Object.LocalPosition = new Vector3(-portrait.Box.Rect.Center, 0);
        var body = portrait.HeroImage;
        var isPicture = body.Sprite != null;
        // The picture lies on its side, so its height has to span the screen's width plus the
        // overhang. With a width of 1280 and a height of 1024, (1280 + 256) / 1024 gives 1.5. A
        // body without a sprite keeps scale 1.
        m_HeroPicScal = isPicture ? (Screen.Size.X + Overhang) / body.Box.Size.Y : 1;
        Zoom(m_HeroPicScal);
        // On its side, what is higher on the picture lies further left.
        var face = portrait.Look.Face.AnchoredPosition.Y * m_HeroPicScal;
        // Brings the face 200 from the left edge. With a width of 1280 and a scaled face height of
        // 450, the holder goes to 200 - 640 + 450 = 10, and the face, 450 further left, to -440,
        // which is 200 from the edge at -640.
        Holder.LocalPosition = new Vector3(isPicture ? FaceFromEdge - (Screen.Size.X / 2) + face : 0, 0, 0);
    }

    private void GiveBack()
    {
        m_HeroPic!.Object.SetParent(_home.Parent, keepWorldPlace: false);
        (m_HeroPic.Box.AnchoredPosition, m_HeroPic.Object.LocalScale) = (_home.Place, _home.Scale);
        m_HeroPic = null;
    }
}
