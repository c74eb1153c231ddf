/*
 * Turns a drag into the hero's walk. OnDragScreen and OnPress set m_State; MoveHero, which
 * OnUpdate runs once the borders are known, reads it each frame and hands a signed step to Walk.
 * Walk slides the road first and gives the hero what the road could not take.
 */
using System.Numerics;
using Vyr.Engine;
using Vyr.Units;

namespace MapSpace;

// The hero walks while the player drags. He stays in the middle and the street slides, until it has come to its end.
public sealed partial class VillageWnd
{
    /// <summary>Of a walk, in units a second.</summary>
    private const float Speed = 300;
    private const float WalkDrag = 10;
    private const float RunDrag = 100;

    [Wired] private SceneObject WalkHint = null!;

    /// <summary>
    /// The order counts: GoesRight compares with StayToWalkRight, and m_State++ in MoveHero turns a
    /// StayToWalk value into the Walking value after it.
    /// </summary>
    public enum State : byte
    {
        Wait,
        StayToWalkLeft,
        WalkingToLeft,
        RuningToLeft,
        StayToWalkRight,
        WalkingToRight,
        RuningToRight,
    }

    public State m_State { get; private set; }

    private bool GoesRight => m_State >= State.StayToWalkRight;

    /// <param name="way">Since the drag began.</param>
    public void OnDragScreen(Vector2 way)
    {
        if (IsTalking)
            return;
        // A drag of 120 from Wait gives StayToWalkRight first and RuningToRight at the next such
        // call; easing back to 50 keeps him running.
        m_State = way.X switch
        {
            > WalkDrag when !GoesRight => State.StayToWalkRight,
            > RunDrag => State.RuningToRight,
            < -WalkDrag when GoesRight || m_State == State.Wait => State.StayToWalkLeft,
            < -RunDrag => State.RuningToLeft,
            _ => m_State,
        };
    }

    public void OnPress(bool isDown)
    {
        if (!isDown)
            m_State = State.Wait;
    }

    private void StandStill() => m_State = State.Wait;

    private void MoveHero()
    {
        var pose = m_State == State.Wait ? ImageHeroAni.AniState.Wait : ImageHeroAni.AniState.Move;
        if (m_PlayerHeroAni.State != pose)
            m_PlayerHeroAni.SetAniState(pose);
        if (m_State == State.Wait)
            return;
        WalkHint.Active = false;
        if (m_State is State.StayToWalkLeft or State.StayToWalkRight)
            m_State++;
        var step = Speed * Clock.Delta * (m_State is State.RuningToLeft or State.RuningToRight ? 2 : 1);
        m_PlayerHeroAni.Object.LocalScale = new Vector3(GoesRight ? -1 : 1, 1, 1);
        Walk(GoesRight ? step : -step);
    }

    private void Walk(float way)
    {
        var hero = m_PlayerHeroAni.Object;
        // With the road at -100, the hero at 0 and a step of 6, this is 106: the road slides to
        // -106 and he stays at 0. Were LeftBorder -103, the road would stop there and he would
        // move to 3.
        var onRoad = hero.LocalPosition.X - Road.X + way;
        SlideTo(Math.Clamp(-onRoad, LeftBorder, RightBorder));
        // Kept from going below 0, for Math.Clamp throws when its minimum exceeds its maximum.
        var reach = Math.Max(_halfWidth - HeroMargin, 0);
        hero.LocalPosition = hero.LocalPosition with { X = Math.Clamp(onRoad + Road.X, -reach, reach) };
    }
}
