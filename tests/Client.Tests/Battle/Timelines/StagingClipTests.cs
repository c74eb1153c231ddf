/*
 * Plays short timeline fragments on a battle stage, or a whole cut-in through Run, and checks what
 * the scene objects show part way and after the clips end. Most tests call Play with clips lasting
 * one second, Pass half a second to read the halfway values, then Pass a full second more so that
 * the clips are over. Where direction matters, Facing is set first, since the expected offsets,
 * angles and sides depend on it. Values that a clip must restore are read from the scene before
 * Play.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace Client.Tests.Battle.Timelines;

/// <summary>Backgrounds, flying effects, turning figures and cut-ins.</summary>
public sealed class StagingClipTests : ShowTest
{
    /// <summary>
    /// The tag is left open on purpose: each test appends its own amount attributes and the closing
    /// slash. The key k must match the ParticleKey of the later clips and the GetParticles call,
    /// and a Duration of 9 keeps the effects alive past the 1.5 seconds the tests run.
    /// </summary>
    private const string Dots = "<ParticleCreate ParticleKey='k' Particle='dot' Position='Attacker' Duration='9'";

    [Fact]
    public void A_background_fades_moves_turns_and_grows_and_is_put_away()
    {
        Facing = MoveDirect.RIGHT;
        var view = Action.Battle.SpriteBackgroundSpecial;
        // Read before Play, because the clips change both and the last assertion needs the
        // untouched values.
        var (place, scale) = (view.Object.LocalPosition, view.Object.LocalScale);
        Play("""
            <BackgroundChange Duration='1' TargetCamera='SpecialCamera' TargetBackground='SpriteBackground' EndColor='#000000'/>
            <BackgroundMove Duration='1' Target='SpecialCamera' Offset='2 0 0' Hight='1'/>
            <BackgroundRotation Duration='1' Target='SpecialCamera' Angle='0 0 40'/>
            <BackgroundZoom Duration='1' TargetCamera='SpecialCamera' ZoomRate='2'/>
            """);

        // Halfway through one second, white to black gives a red of 0.5 and a zoom to 2 gives 1.5.
        // The unit faces right, so the offset of 2 shows as -1 rather than 1, and 20 of the 40
        // degrees show as 340. The height is an arc's peak, so all of it is there at the midpoint.
        Pass(0.5f);
        Assert.Equal((true, 0.5f, scale * 1.5f), (view.IsRunning, view.Color.R, view.Object.LocalScale));
        AssertNear(place + new Vector3(-1, 1, 0), view.Object.LocalPosition);
        AssertNear(new Vector3(0, 0, 340), view.Object.LocalAngles);
        // The clock now stands at 1.5 seconds, past the end of the clips, so colour, place, angle
        // and scale must be back where they began.
        Pass(1);
        Assert.Equal((false, Color.White), (view.IsRunning, view.Color));
        Assert.Equal((place, Vector3.Zero, scale), (view.Object.LocalPosition, view.Object.LocalAngles, view.Object.LocalScale));
    }

    [Theory]
    [InlineData(TargetBackground.MeshBackground)]
    [InlineData(TargetBackground.SpriteBackground)]
    [InlineData(TargetBackground.ImageBackground)]
    public void A_background_wears_its_material_until_it_is_put_away(TargetBackground kind)
    {
        var background = Play($"<BackgroundChange Duration='1' TargetBackground='{kind}' Material='GUI/Battle/CutIn/light'/>").GetBackground(kind, TargetCamera.BattleCamera)!;

        Pass(0.5f);
        // A missing material makes this null, which Assert.True rejects, so the line also proves
        // that a material was set.
        Assert.True(background.Material?.Glows);
        Pass(1);
        Assert.Null(background.Material);
    }

    [Fact]
    public void Effects_fly_each_to_its_defender_and_grow_and_fade()
    {
        var dots = Play($"""
            {Dots} AmountType='Defender'/><ParticleMove Duration='1' ParticleKey='k' Type='MoveToDefender' Hight='2'/>
            <ParticleScale Duration='1' ParticleKey='k' Scale='2' Power='2'/><ParticleFade Duration='1' ParticleKey='k' EndAlpha='0'/>
            <ParticleFollow Start='1' ParticleKey='k' Target='Defender'/>
            """).GetParticles("k");
        // Effect and defender are paired by index; the second pair is used, so effects that all
        // flew to the first defender would fail.
        var (dot, foe) = (dots[1].ParentObj, Action.Foes[1].Object);

        Pass(0.5f);
        // The midpoint of the straight path plus the full height of 2, which the arc reaches
        // halfway.
        AssertNear((dots[1].InitPosition + foe.Position) / 2 + new Vector3(0, 2, 0), dot.Position);
        // With Power 2 the progress is squared: 1 + 0.5 * 0.5 = 1.25. The fade is linear, 0.5, and
        // reaches both effects under the key.
        Assert.Equal((new Vector3(1.25f), 0.5f, 0.5f), (dot.LocalScale, dot.Get<CanvasGroup>()!.Alpha, dots[0].ParentObj.Get<CanvasGroup>()!.Alpha));
        Pass(1);
        // The follow clip began at 1 second. No step runs between moving the defender and the
        // check, so the effect must share the new position at once.
        foe.Position += Vector3.One;
        AssertNear(foe.Position, dot.Position);
    }

    /// <summary>
    /// The offset of 2 gives a rise of 1 halfway and 2 at the end, even for an effect that follows
    /// its attacker. Effects made with a plain Amount have no defender to move to, so they stay at
    /// InitPosition.
    /// </summary>
    [Theory]
    [InlineData("AmountType='Attacker' Follow='true'", "Offset='0 2 0'", 1, 2)]
    [InlineData("Amount='3'", "Type='MoveToDefender'", 0, 0)]
    public void A_move_by_an_offset_is_in_the_world_and_one_that_lacks_a_goal_moves_nothing(string made, string move, float halfWay, float rise)
    {
        var dot = Play($"{Dots} {made}/><ParticleMove Duration='1' ParticleKey='k' {move}/>").GetParticles("k")[0];

        Pass(0.5f);
        AssertNear(dot.InitPosition + Vector3.UnitY * halfWay, dot.ParentObj.Position);
        Pass(1);
        AssertNear(dot.InitPosition + Vector3.UnitY * rise, dot.ParentObj.Position);
    }

    [Theory]
    [InlineData(MoveDirect.UP)]
    [InlineData(MoveDirect.RIGHT)]
    public void A_turn_aims_an_effect_at_the_centre(MoveDirect facing)
    {
        Facing = facing;
        var dot = Play($"{Dots} Amount='1'/><ParticleRotation ParticleKey='k'/>").GetParticles("k")[0].ParentObj;

        // The expected direction has its height removed before it is normalised, so the effect
        // turns in the ground plane only, and it is its local right axis that points at the first
        // foe.
        AssertNear(Vector3.Normalize((Action.Foes[0].Object.Position - Action.Attacker.Object.Position) with { Y = 0 }), dot.Right);
    }

    /// <summary>
    /// Half of the 30 degrees is 15; facing right mirrors it to 360 - 15 = 345.
    /// </summary>
    [Theory]
    [InlineData(MoveDirect.LEFT, 15)]
    [InlineData(MoveDirect.RIGHT, 345)]
    public void A_figure_turns_and_grows_about_a_point_that_a_pause_does_not_shift_again(MoveDirect facing, float angle)
    {
        Facing = facing;
        var (unit, node) = (Action.Attacker, Action.Attacker.Rotation!);
        var show = Play("""
            <UnitRotation Duration='1' FollowTime='true' Angle='0 0 30' Pivot='0 0.5 0'/><UnitScale Duration='1' FollowTime='true' Type='Fixed' Scale='2 2 1'/>
            <ShadowSetting Duration='1' AlphaRate='0'/>
            """);

        Pass(0.5f);
        AssertNear(new Vector3(0, 0, angle), node.LocalAngles);
        Assert.Equal((new Vector3(1.5f, 1.5f, 1), 0.5f), (unit.LocalScale, unit.m_ShadowSprite!.Color.A));
        // Resuming runs the clips' start again, in effect. If the pivot shift were added a second
        // time, the node would stand at a height of 1 instead of 0.5.
        show.PlayToPause();
        show.PauseToPlay();
        Step();
        AssertNear(new Vector3(0, 0.5f, 0), node.LocalPosition);
        Pass(1);
        Assert.Equal((Vector3.Zero, Vector3.Zero, Vector3.One), (node.LocalPosition, node.LocalAngles, node.LocalScale));
        // Both the sprite's own alpha and the factor kept on the unit must return to 1, or later
        // shadows would stay faint.
        Assert.Equal((1, 1), (unit.m_ShadowSprite.Color.A, unit.m_TimeLineShadowAlpha));
    }

    [Theory]
    [InlineData(MoveDirect.LEFT, 1)]
    [InlineData(MoveDirect.RIGHT, -1)]
    public void The_cut_in_shows_who_uses_what_from_the_side_behind_them(MoveDirect facing, int side)
    {
        Facing = facing;
        var cutIn = Run(1000131).SetInObj!;
        var figure = cutIn.Object.GetBelow<SkeletonView>()!;

        Assert.Equal(("Last Flame of Lanternfall", 1, true), (cutIn.m_SkillName.Content, cutIn.m_HeroPic.Alpha, figure.IsRunning));
        Assert.Equal((side, Layers.CutIn), (Math.Sign(figure.Object.Position.X), figure.Object.Layer));
        // M11 carries the sign of the X scale in the world matrix. It must stay positive for both
        // facings, or the skill name would read mirrored.
        Assert.True(cutIn.m_SkillName.Object.World.M11 > 0);

        cutIn.Initialize(0, Color.White, Color.White, false);
        cutIn.MaskRotation(new Vector3(30, 45, 0));
        // The mask's angles are negated on the particles: -30 is 330 and -45 is 315.
        AssertNear(new Vector3(330, 315, 0), cutIn.m_ParticleTransform.LocalAngles);
    }

    [Fact]
    public void The_partys_cut_in_has_a_card_for_each_hero_who_stands()
    {
        Action.Battle.AddPlayerUnit(Action.Attacker, false);
        Action.Battle.AddPlayerUnit(Action.Friend, false);
        // Set before Run, so the fallen hero is still in the party but gets no card, which leaves
        // the friend's card as the only one running.
        Action.Attacker.m_BHero!.m_HP = 0;
        var canvas = Run(1000901).Object.GetBelow<TeamSkillCanvas>()!;

        Assert.Equal(["HeroCard_10002"], canvas.m_HeroCutCards.Where(card => card.IsRunning).Select(card => card.Sprite!.Name));
        Assert.Equal(("Forward!", "Rowan"), (canvas.m_TeamSkillName.Content, canvas.m_TeamSkillHeroName.Content));
        Assert.Equal("mouth_talk", canvas.m_HeroCut2.Look.Figure!.ClipOn(2));
    }

    /// <summary>
    /// Casts the timeline found by its id and runs 30 steps of 0.02, so the assertions look at the
    /// show 0.6 seconds in.
    /// </summary>
    private TimeLineEditor Run(uint skpicId)
    {
        var show = Action.Cast(Asset.Load<Template>(TimeLineEditor.SkillFolder + TimeLineEditor.PathOf(skpicId)));
        show.Play();
        Step(30, 0.02f);
        return show;
    }
}
