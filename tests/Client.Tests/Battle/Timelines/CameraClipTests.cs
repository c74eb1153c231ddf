/*
 * Plays camera clips on the sample stage and compares the camera, its rig and the shaken units
 * with values worked out from the clips' attributes. A test sets Facing first, since the stage is
 * built at the first use of Action. Play leaves the timeline at the time 0, and Pass then moves it
 * on in a single long frame, so Pass(0.5f) shows a clip of one second at its half.
 */
using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Client.Tests.Battle.Timelines;

public sealed class CameraClipTests : ShowTest
{
    /// <summary>
    /// Keeps the timeline running until 5, so that a test can see where a clip has led before the
    /// end puts the camera back.
    /// </summary>
    private const string Wait = "<StopPoint Start='5'/>";

    private SceneObject Rig => Action.Battle.m_BCameraObj;

    [Fact]
    public void A_move_arcs_to_its_unit_and_one_without_a_goal_stays()
    {
        var (start, goal) = (Rig.LocalPosition, Action.Foes[0].Object.Position + new Vector3(0, -1.596f - 1.1f, 0));
        Play($"<CameraMove Duration='1' FocusType='Defender' Hight='2'/><CameraMove Start='1' FocusType='FixedObject'/>{Wait}");

        Pass(0.5f);
        // At half time the rig is midway between start and goal, and the arc adds its whole height
        // of 2 there.
        AssertNear((start + goal) / 2 + new Vector3(0, 2, 0), Rig.LocalPosition);
        Pass(1);
        AssertNear(goal, Rig.LocalPosition);
    }

    /// <summary>
    /// Going from 0 to 270 the short way means turning by -90, so half way is 315 and not 135.
    /// YMirror turns 90 into the same -90 for an attacker facing right. The last clip does not
    /// follow the time and has its 90 at once.
    /// </summary>
    [Theory]
    [InlineData("<CameraRotation Duration='1' type='Fixed' angle='0 270 0'/>", MoveDirect.LEFT, 315, 3, 3)]
    [InlineData("<CameraRotation Duration='1' angle='0 90 0' YMirror='true'/>", MoveDirect.RIGHT, 315, 3, 3)]
    [InlineData("<CameraAngleSelect Duration='1' _0_enable='false'/>", MoveDirect.LEFT, 45, 1, 0)]
    [InlineData("<CameraAngleSelect Duration='1' _0_enable='false' _90_enable='false'/>", MoveDirect.LEFT, 315, 3, 0)]
    [InlineData("<CameraAttackerFacing Duration='1' FrontBack='Back' LeftRight='Left'/>", MoveDirect.DOWN, 90, 2, 0)]
    [InlineData("<CameraAttackerFacing FollowTime='false' LeftRight='Right'/>", MoveDirect.LEFT, 90, 1, 1)]
    public void Turns_take_the_short_way_and_the_figures_with_them(string clip, MoveDirect facing, float halfWay, int side, int ofBattle)
    {
        Facing = facing;
        Play(clip + Wait);

        Pass(0.5f);
        AssertNear(new Vector3(0, halfWay, 0), Rig.LocalAngles);
        // The camera looks down by 30 degrees, so the level part of its direction has the length
        // cos 30. Dividing by it gives a vector of length 1 to compare.
        AssertNear((Action.Battle.m_BCamera.Object.Forward with { Y = 0 }) / MathF.Cos(MathF.PI / 6), Action.Friend.Object.Forward);
        Pass(1);
        Assert.Equal(((CameraRote)side, (CameraRote)ofBattle), (Action.Friend.aCameraRoteType, Action.Battle.m_CameraRotationType));
        Pass(9);
        Assert.Equal((CameraRote._0, CameraRote._0), (Action.Friend.aCameraRoteType, Action.Battle.m_CameraRotationType));
    }

    [Fact]
    public void A_zoom_takes_the_bars_along_and_ends_at_the_players_own()
    {
        var battle = Action.Battle;
        battle.m_OldCameraSize = 5;
        Play("<CameraZoom Duration='1' ZoomRate='0.5' Power='2'/>");

        Pass(0.5f);
        // The power 2 makes half the time a quarter of the way: from 4 towards its half, 2, that
        // is 3.5.
        Assert.Equal((3.5f, 3.5f), (battle.m_BCamera.Size, battle.m_BInfoCamera!.Size));
        Pass(1);
        Assert.Equal(5, battle.m_BCamera.Size);
    }

    /// <summary>
    /// The peak comes after a quarter of a second, and m_Time='0.2' puts it off to 0.45. Facing
    /// right turns x round unless Mirror is false.
    /// </summary>
    [Theory]
    [InlineData("", MoveDirect.LEFT, 0.25f, 0.1f)]
    [InlineData("m_Speed='2' SpeedAsFrequency='false'", MoveDirect.RIGHT, 0.25f, -0.1f)]
    [InlineData("Type='Frequency' m_Time='0.2' Mirror='false'", MoveDirect.RIGHT, 0.45f, 0.1f)]
    public void A_shake_peaks_where_its_rule_says(string rule, MoveDirect facing, float peak, float x)
    {
        Facing = facing;
        var (camera, foe) = (Action.Battle.m_BCamera.Object, Action.Foes[1].m_ShakeObj!);
        var rest = camera.LocalPosition;
        var shake = $"<ShakeEffect Duration='2' AmplitudeX='0.1' AmplitudeY='0.05' {rule}";
        Play($"{shake}/>{shake} Target='Defender'/>");

        Pass(peak);
        AssertNear(rest + new Vector3(x, 0.05f, -x), camera.LocalPosition);
        AssertNear(new Vector3(x, 0.05f, 0), foe.LocalPosition);
    }
}
