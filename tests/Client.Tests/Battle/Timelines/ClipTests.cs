/*
 * Plays short timelines of one or two clips each and checks what they do to units, effects, sound,
 * land and game speed, both on the way and after the end. The clips are written as XML and go
 * through Play, which wraps them in a track and casts them on the sample stage. Pass then jumps by
 * seconds and Step runs single frames, which matters where something needs several frames to
 * appear or die. Positions to compare with are read before Play, because clips move the units.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;
using Outcome = Vyr.Tools.Preview.SampleAction.Outcome;

namespace Client.Tests.Battle.Timelines;

public sealed class ClipTests : ShowTest
{
    /// <summary>
    /// Only the mixed outcome splits the foes: when all are missed, both still count as defenders.
    /// The weight tells which group was taken, 3 from the hit group and 5 from the miss group.
    /// </summary>
    [Theory]
    [InlineData("Hit", 2, 0, 3)]
    [InlineData("Mixed", 1, 1, 3)]
    [InlineData("Miss", 2, 0, 5)]
    public void The_outcome_sorts_the_defenders_and_chooses_the_group(string outcome, int defenders, int evaders, int weight)
    {
        // The text closes the track that Play opens and leaves its own last one open, so that
        // Play's closing tag fits. A disabled clip still counts towards the weight.
        var show = Play("""
            </track><track name="Hit Group"><track><DamageValueShow Hit="3" Enable="false"/></track></track>
            <track name="Miss Group"><track><DamageValueShow Weight="5"/></track>
            """, Enum.Parse<Outcome>(outcome));

        Assert.Equal((defenders, evaders, weight), (show.Defenders.Count, show.MissDefenders.Count, show.TotalWeight));
    }

    /// <summary>
    /// The goals are the offset (1, 2) turned in quarters: as it stands for RIGHT, (-2, 1) for UP,
    /// (-1, -2) for LEFT and (2, -1) for DOWN.
    /// </summary>
    [Theory]
    [InlineData(MoveDirect.LEFT, -1, -2)]
    [InlineData(MoveDirect.RIGHT, 1, 2)]
    [InlineData(MoveDirect.UP, -2, 1)]
    [InlineData(MoveDirect.DOWN, 2, -1)]
    public void A_move_follows_its_curve_its_hop_and_the_facing(MoveDirect facing, float x, float y)
    {
        Facing = facing;
        var (unit, start) = (Action.Attacker, Action.Attacker.Object.LocalPosition);
        Play("<UnitMove Duration='1' Offset='1 0.5 2' Power='2' Hight='1' InheritFacing='true'/><StopPoint Start='5'/>");

        Pass(0.5f);
        // With the power 2, half the time covers a quarter of the way.
        AssertNear(start + new Vector3(x, y, 0) / 4, unit.Object.LocalPosition);
        // The height does not follow that curve: from -0.2 it has gained half of its 0.5, and the
        // hop adds its full 1 in the middle. At the end the hop is over and -0.2 + 0.5 = 0.3 is
        // left.
        Assert.Equal(-0.2f + 0.25f + 1, unit.Lift, 3);
        Pass(0.6f);
        AssertNear(start + new Vector3(x, y, 0), unit.Object.LocalPosition);
        Assert.Equal(0.3f, unit.Lift, 3);
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void A_dash_takes_the_cell_behind_its_target_if_it_may_even_over_a_pause(bool isAllowed, int cells)
    {
        var (unit, from) = (Action.Attacker, Action.Attacker.m_Pos);
        var show = Play("<UnitMove Start='0.1' Duration='1' Type='MoveToSkillCenter' MoveToFinalPosition='true'/>");
        // Setting this after Play is early enough, because the timeline still stands at 0 and the
        // move starts at 0.1.
        show.SkillSettingHasMoveToCastPos = isAllowed;
        Pass(0.5f);
        show.PlayToPause();
        show.PauseToPlay();
        Pass(1);

        Assert.Equal(from - new GridPos(cells, 0), unit.m_Pos);
        AssertNear(Action.Battle.GetBattleCell(unit.m_Pos)!.Object.LocalPosition + new Vector3(0, 0, -1.1f), unit.Object.LocalPosition);
    }

    [Fact]
    public void Heights_go_to_the_common_one_and_back()
    {
        var unit = Action.Foes[0].Object;
        unit.LocalPosition = unit.LocalPosition with { Z = -1.6f };
        Play("<HeightReset Duration='1'/><HeightReset Start='2' HeightReset='false'/>");

        Pass(0.5f);
        // Half way from -1.6 to the common height of -1.1 is -1.35.
        Assert.Equal(-1.35f, unit.LocalPosition.Z, 3);
        Pass(2);
        Assert.Equal(-1.6f, unit.LocalPosition.Z, 3);
    }

    /// <summary>
    /// The alphas follow the order of AllUnitList. Without FollowTime a unit is hidden at once,
    /// with it the alpha sinks with the time and is 0.5 at the half.
    /// </summary>
    [Theory]
    [InlineData("Target='false'", "0 1 1 1")]
    [InlineData("Other='false' m_Other='false'", "1 0 1 1")]
    [InlineData("m_Target='false' FollowTime='true'", "1 1 0.5 0.5")]
    public void Units_are_hidden_by_their_part_until_the_end(string flags, string alphas)
    {
        Play($"<UnitDisplay Duration='1' {flags}/>");

        Pass(0.5f);
        Assert.Equal(alphas, Alphas());
        Pass(1);
        Assert.Equal("1 1 1 1", Alphas());

        string Alphas() => string.Join(' ', Action.Battle.AllUnitList.Select(unit => unit.GetColor().A));
    }

    [Fact]
    public void Effects_stand_at_their_defenders_and_none_outlives_the_timeline()
    {
        const string Make = "<ParticleCreate ParticleKey='k' Particle='dot' AmountType='Defender' Position='Defender' Offset='0 1 0' Follow='true'";
        var show = Play($"{Make}/>{Make} Start='1' Duration='9'/>");
        var first = show.GetParticles("k");
        Assert.Equal(Action.Foes, first.Select(info => info.Defender));
        AssertNear(Action.Foes[1].Object.Position + new Vector3(0, 1.8f, 0), first[1].ParentObj.Position);

        // The old ones take a while to die, and meanwhile the key is given again.
        first[0].Particle!.Add<Particles>();
        Pass(0.5f);
        show.ParticleRemove("k", ParticleEndMode.StopGeneratingParticle);
        // These frames carry the timeline past 1, where the second clip uses the key again while
        // the first effects die. The list for the key must then hold only the two new ones.
        Step(90);
        var second = show.GetParticles("k");
        Assert.False(first[0].Particle.Alive());
        Assert.Equal(2, second.Count);

        show.Object.Destroy();
        Assert.DoesNotContain(first.Concat(second), info => info.ParentObj.Alive());
    }

    [Fact]
    public void Slow_motion_leaves_a_speed_that_was_chosen_meanwhile_and_a_stop_ends_all()
    {
        var show = Play("<EffectTimeScale EndTimeScale='0.25'/><StopPoint Start='1'/><DamageValueShow Start='1.5' Duration='9'/>");
        Clock.Scale = 2;
        Pass(1);
        // The chosen speed and the slow motion multiply: 1 second * 2 * 0.25 = 0.5.
        Assert.Equal(0.5f, Clock.Delta);

        // This adds 1.1 * 2 * 0.25 = 0.55 and takes the timeline to 1.05, just past the stop
        // point. The later clip must not hold up the end, which resets the effect's scale but
        // leaves the chosen 2.
        Pass(1.1f);
        Assert.Equal((true, 2, 1), (show.IsTimeLineEnd, Clock.Scale, Clock.EffectScale));
    }

    [Fact]
    public void Those_that_evade_wait_aside_until_the_flee_point_is_over()
    {
        var (evader, home) = (Action.Foes[1].Object, Action.Foes[1].Object.LocalPosition);
        Play("<FleePoint Duration='1'/>", Outcome.Mixed);

        Step(25);
        Assert.True(Vector3.Distance(home, evader.LocalPosition) > 0.3f);
        Step(25);
        AssertNear(home, evader.LocalPosition);
    }

    [Theory]
    [InlineData("Mixed", 2)]
    [InlineData("Miss", 0)]
    public void Those_that_are_hit_get_an_effect_of_their_own_only_if_another_evaded(string outcome, int copies)
    {
        Play("<ActiveSkillEffectTimeline Duration='9'/>", Enum.Parse<Outcome>(outcome));
        Step(4);

        Assert.Equal(copies, Action.Battle.Object.GetAllBelow<TimeLineEditor>().Count(show => show.EndReset));
    }

    [Fact]
    public void The_land_is_hidden_until_the_end()
    {
        Play("<MapDisplay Display='false'/><StopPoint Start='1'/>");
        var map = Scenes.FindRoot("map")!;

        Assert.False(map.Active);
        Pass(2);
        Assert.True(map.Active);
    }

    [Fact]
    public void Numbers_share_the_value_by_weight_and_fade()
    {
        var show = Play("<DamageValueShow Duration='9'/><DamageValueShow Weight='2'/>");
        show.Object.GetAllBelow<DamageValueShow>().ForEach(clip => clip.JumpHP(1));
        Step(3);
        var numbers = Action.Foes[0].Object.GetAllBelow<DamageValue>();
        var digits = numbers.ConvertAll(number => number.Object.Find("NumberParent")!.GetAllBelow<SpriteView>());

        // The weights 1 and 2 split a value of 100 into 33 and 67, so rounding loses nothing. Each
        // digit is read from the last character of its sprite's name.
        Assert.Equal(["33", "67"], digits.Select(number => string.Concat(number.Select(digit => digit.Sprite!.Name[^1]))));
        Assert.True(show.IsLastJumpHP);
        Step(30);
        Assert.Equal(0, digits[0][0].Color.A);
    }

    [Theory]
    [InlineData(1.5f, "Weak")]
    [InlineData(1f, "Normal")]
    [InlineData(0.5f, "Guard")]
    public void A_number_is_marked_by_the_factor_of_the_elements(float factor, string mark)
    {
        // The damage is changed between Play and JumpHP, since the number is made from it only
        // when the clip jumps.
        var show = Play("<DamageValueShow Duration='9'/>");
        (show.Defenders[0].Damage!.atkType, show.Defenders[0].Damage!.ElementRate) = (GameCore.SkillGameCore.AtkType.Dmg, factor);
        show.Object.GetBelow<DamageValueShow>()!.JumpHP(1);
        Step(3);
        var number = Action.Foes[0].Object.GetBelow<DamageValue>()!.Object;

        Assert.Equal([mark], ((string[])["Weak", "Normal", "Guard"]).Where(name => number.Find(name)!.Active));
    }

    [Fact]
    public void Sound_tracks_take_the_level_that_their_name_asks_for()
    {
        // The first tag closes Play's own track, which stays empty. The prefix b@ gives a track a
        // source at the music volume, and a name without a prefix gets no binding.
        var show = Play("</track><track name='b@theme'><SoundCue/></track><track name='other'><SoundCue/>");
        var tracks = show.Director!.Tracks.ToDictionary(track => track.Name);

        Assert.Equal(Vyr.Sound.SoundManager.BgmVolume, tracks["b@theme"].Binding!.Get<SoundSource>()!.Volume);
        Assert.Null(tracks["other"].Binding);
    }
}
