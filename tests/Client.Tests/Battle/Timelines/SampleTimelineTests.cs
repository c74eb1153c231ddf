/*
 * Runs the timelines of the real content and checks them against the skills and the clip types
 * that rely on them. The main test describes the whole stage as lines of text, plays each timeline
 * with each outcome, whole and cut short, and expects the same lines afterwards. The stage is
 * shared by all these runs, so whatever one leaves behind would show up in the next. Other tests
 * only cast a timeline to look at its clips, without playing it.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Tools.Preview;
using Outcome = Vyr.Tools.Preview.SampleAction.Outcome;

namespace Client.Tests.Battle.Timelines;

public sealed class SampleTimelineTests : ShowTest
{
    [Theory]
    [InlineData(MoveDirect.LEFT)]
    [InlineData(MoveDirect.RIGHT)]
    public void Every_timeline_ends_once_and_leaves_nothing_behind(MoveDirect facing)
    {
        Facing = facing;
        var timelines = Asset.LoadAll<Template>("Skill").Where(template => template.Has<TimeLineEditor>()).ToList();
        // Without this check, a folder in which nothing is found would let the loop pass without
        // testing anything.
        Assert.NotEmpty(timelines);
        var before = Describe();
        var (home, place) = (Action.Attacker.m_Pos, Action.Attacker.Object.LocalPosition);

        foreach (var (timeline, outcome, isCut) in
            from timeline in timelines from outcome in Enum.GetValues<Outcome>() from isCut in (bool[])[false, true] select (timeline, outcome, isCut))
        {
            var show = Action.Cast(timeline, outcome);
            // Nobody here would resume a paused timeline, so it could never reach its end.
            Assert.Empty(show.Object.GetAllBelow<PausePoint>());
            var dashes = show.Object.GetAllBelow<UnitMove>().Exists(move => move.m_MoveToFinalPosition);
            var (ends, half) = (0, show.Director!.Duration / 2);
            show.EndFunc = _ => ends++;
            show.Play(false);
            // The limit of 600 frames turns a timeline that never ends into a failure with its
            // name instead of a test that hangs.
            for (var frame = 0; frame < 600 && ends == 0; frame++)
            {
                // A cut run is stopped from half its duration on and must still call EndFunc
                // exactly once.
                show.Stop = isCut && show.Director.Time >= half;
                Step();
            }

            // A second end in the next two frames would still be counted. After the show is
            // destroyed, 45 more frames give its remains time to go before the stage is compared.
            Step(2);
            show.Object.Destroy();
            Step(45);

            // Bringing back those whom a stop has left on their way is the controller's work.
            if (dashes)
                (Action.Attacker.InitialPos, Action.Attacker.InitialPosition) = (home, place);
            // After a whole run only a dashing attacker is put back. Any other unit that a
            // timeline leaves out of place is not helped here and fails the comparison.
            foreach (var unit in Action.Battle.AllUnitList.Where(unit => isCut || (dashes && unit == Action.Attacker)))
                unit.RestoreTransPosAndDirect(true);
            var name = $"{timeline.Name} {outcome} cut={isCut}";
            Assert.True(ends == 1, $"{name} ended {ends} times");
            Assert.True(before.SequenceEqual(Describe()), $"{name}: {string.Join("\n", Describe().Except(before))}");
        }
    }

    [Fact]
    public void Every_kind_of_clip_is_used_by_a_timeline()
    {
        var used = Asset.LoadAll<Template>("Skill").Append(Asset.Load<Template>("Data/FleeJump/FleeJump")!)
            .Where(template => template.Has<TimeLineEditor>())
            .SelectMany(template => Action.Cast(template).Object.GetAllBelow<SkillClip>())
            .Select(clip => clip.GetType());

        // Each concrete clip type of the assembly must occur in some timeline, so a new subclass
        // fails here until content uses it.
        Assert.Empty(typeof(SkillClip).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SkillClip)) && !type.IsAbstract).Except(used));
    }

    [Fact]
    public void Every_skill_that_can_be_used_has_its_timeline()
    {
        var lacking = Action.Battle.m_Settings.Skills
            .Where(skill => skill.Skilltype == SkillType.ACTIVE)
            .Where(skill => !Asset.Exists<Template>(TimeLineEditor.SkillFolder + TimeLineEditor.PathOf(skill.SkpicID)));

        Assert.Empty(lacking.Select(skill => skill.Id));
    }

    [Fact]
    public void Dashes_and_no_other_skills_have_a_timeline_that_carries_their_user_to_a_new_cell()
    {
        // Grouping by picture casts a shared timeline once for all its skills. The comparison
        // finds errors both ways: a dash that does not carry its user, and another skill that
        // does.
        var wrong = Action.Battle.m_Settings.Skills.Where(skill => skill.Skilltype == SkillType.ACTIVE)
            .GroupBy(skill => skill.SkpicID)
            .SelectMany(group => group.Where(skill => skill.SpreadShape.IsDash() != Carries(group.Key)));

        Assert.Empty(wrong.Select(skill => skill.Id));

        bool Carries(uint id) => Action.Cast(Asset.Load<Template>(TimeLineEditor.SkillFolder + TimeLineEditor.PathOf(id))).Object
            .GetAllBelow<UnitMove>().Exists(move => move.m_MoveToFinalPosition);
    }

    /// <summary>
    /// The cases are no template at all, a clip type that does not exist, and a root element that
    /// is not a timeline. In each case EndFunc must still be called, or whoever waits for the end
    /// would wait forever.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<timeline><TimeLineEditor/><track><NoSuchClip/></track></timeline>")]
    [InlineData("<object><TimeLineEditor/></object>")]
    public void A_missing_or_broken_timeline_is_an_empty_one_with_one_error(string? text)
    {
        var show = Action.Cast(text == null ? null : new LayoutTemplate("Broken.xml", "Broken", text));
        var ends = 0;
        show.EndFunc = _ => ends++;
        show.Play();
        Step(3);

        Assert.Equal((1, 1, true), (ends, Errors.Count, show.IsTimeLineEnd));
        Errors.Clear();
    }

    /// <summary>
    /// Writes down what a timeline may change, one line for each thing, so that a failure can list
    /// just the lines that differ. Something new that clips can alter must be added here, or its
    /// traces go unnoticed.
    /// </summary>
    private List<string> Describe()
    {
        var battle = Action.Battle;
        List<string> state = [$"speed {Clock.Scale} {Clock.EffectScale}", $"map {Scenes.FindRoot("map")?.Active}"];
        state.AddRange(battle.Object.GetAllBelow<TimeLineEditor>(true).Select(show => $"{show}"));
        // PlaceOf moves values off the rounding border before it cuts them to two decimals: 0.125
        // becomes 0.12531 and then 0.13, even with a little float noise on either side.
        state.AddRange(Camera.All.Select(camera => $"{camera} {camera.Size:F2} {PlaceOf(camera.Object)} {CountBelow(camera.Object)}"));
        var scene = battle.TimeLineParamter;
        Graphic?[] backgrounds =
        [
            scene.MeshBackgroundBattle, scene.MeshBackgroundSpecial, scene.MeshBackgroundCutIn, scene.SpriteBackgroundBattle, scene.SpriteBackgroundSpecial,
            scene.SpriteBackgroundCutIn, scene.ImageBackgroundBattle, scene.ImageBackgroundSpecial, scene.ImageBackgroundCutIn,
        ];
        state.AddRange(backgrounds.Select(background => $"{background} {background!.IsRunning} {background.Color} {background.Object.LocalPosition} {background.Object.LocalAngles} {background.Object.LocalScale}"));
        // The counts of children and components reveal effects or helpers left on a unit that
        // looks unchanged otherwise.
        state.AddRange(battle.AllUnitList.Select(unit =>
            $"{unit.HeroId} {unit.m_Pos} {PlaceOf(unit.View!.transform)} {unit.GetColor()} {unit.VisibleOrder} {unit.m_UseUnitAnimData} {CountBelow(unit.Object)} {unit.Object.Components.Count}"));
        return state;
    }

    /// <summary>
    /// Counts all descendants without the top itself: two children, one of them with a child of its
    /// own, make 3.
    /// </summary>
    private static int CountBelow(SceneObject top) => top.Children.Sum(child => 1 + CountBelow(child));

    // Adding 0 makes one text of 0 and -0.
    private static string PlaceOf(SceneObject target) =>
        string.Join(' ', Enumerable.Range(0, 16).Select(i => MathF.Round(target.World[i / 4, i % 4] + 0.00031f, 2) + 0));
}
