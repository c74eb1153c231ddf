/*
 * Deploys a small sample battle and checks what its units show: sprite frames, hints, rising
 * damage texts, HP bars, bubbles and clicks. The constructor keeps the battle and its first player
 * unit, and takes one step before a test begins. Tests then call the unit's methods directly,
 * advance time with Step, and read the result from the scene objects. Frame and Rising are worked
 * out anew at each read, so they tell the state of that moment.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle.Units;

public class UnitLooksTests : StageTest
{
    private readonly BattleBase _battle;
    private readonly BattleUnit _hero;

    public UnitLooksTests()
    {
        _battle = new SampleBattle(100202).Deploy(10, 10001, 10002).Battle;
        _hero = _battle.AllPlayerUnitList[0];
        Step();
    }

    private string Frame => _hero.View!.CurrentAnimationName!;

    /// <summary>
    /// Joins the texts below the damage object with spaces, so a number and its word read as "120
    /// Critical". Without texts the result is "", which the tests take for "nothing is shown".
    /// </summary>
    private string Rising => string.Join(" ", _hero.DamageInfo!.GetAllBelow<Text>().Select(text => text.Content));

    [Fact]
    public void AFigureLooksWhereItsUnitDoesInEveryTurnOfTheCamera()
    {
        _hero.SetRAP(0);
        _hero.CheckNoActionState(false);
        for (var turn = 0; turn < 4; turn++)
        {
            // Gives the camera time to finish the turn begun at the end of the previous pass,
            // since its axes are read below.
            Step(20);
            foreach (var direct in MoveDirects.All)
            {
                _hero.aUnitMoveDirect = direct;
                // A grid step becomes a world direction through the rotation of the heroes'
                // parent. If it points along the camera's forward axis, the unit walks away and a
                // "wb" frame is due, otherwise "wf". If it points to the camera's right, the
                // figure is mirrored by a negative X scale.
                var ahead = Vector3.Transform(new Vector3(direct.ToStep().x, direct.ToStep().y, 0), _battle.m_BHerosObj.Rotation);
                var camera = _battle.m_BCamera.Object;
                Assert.StartsWith(Vector3.Dot(ahead, camera.Forward) > 0 ? "wb" : "wf", Frame);
                Assert.Equal(Vector3.Dot(ahead, camera.Right) > 0, _hero.View!.transform.LocalScale.X < 0);
            }
            _battle.CamereRotation(false, true);
        }
        // Having no action points dimmed the figure before the loop, and neither turning nor
        // changing frames may undo that.
        Assert.Equal(0.5f, _hero.GetColor().R);
    }

    [Fact]
    public void HigherGroundSpeaksForWeaponsOnly()
    {
        var (enemy, top) = (_battle.GetEnemyBattleUnitList[0], _battle.AllCells.MaxBy(cell => _battle.HeightOf(cell.m_Pos))!.m_Pos);
        // Both heroes are judged from the same highest cell against the same enemy, so only the
        // hero makes the difference. Select reads the text before the next hero's update, and the
        // second result also shows that the first hero's hint is taken away again.
        Assert.Equal([true, false], _battle.AllPlayerUnitList.Select(hero =>
        {
            _battle.UpdateInfoText(top, hero, enemy);
            return enemy.m_HeightText!.Active;
        }));
    }

    [Fact]
    public void AHopArcsOverItsWayAndLeavesNothingBehind()
    {
        var (goal, children) = (_hero.Object.LocalPosition + new Vector3(2, 0, -1), _hero.Object.Children.Count);
        var heights = new List<float>();
        // Step is the loop's last part, so one height is noted before each step and the count
        // measures the hop's length.
        for (var hop = _hero.StartRoutine(_hero.UnitMove(goal, WayType.JUMP)); hop.IsRunning; Step())
            heights.Add(_hero.View!.transform.LocalPosition.Y);
        Assert.InRange(heights.Count, 30, 33);
        Assert.Equal(1.8f, heights.Max(), 0.03f);
        Step(20);
        // The figure's last height is -0.2, so the peak of 1.8 lies 2 above it. An unchanged
        // number of children means that the hop left no helper object on the unit.
        Assert.Equal((goal, -0.2f, children), (_hero.Object.LocalPosition, heights[^1], _hero.Object.Children.Count));
    }

    [Theory]
    [InlineData(0, -1, true, "af-1 af-2 af-3 af-1")]
    [InlineData(1, 10, false, "af-2 af-3 af-3 af-3")]
    public void FramesRunInTheOrderOfTheirNames(int start, int end, bool loops, string expected)
    {
        // An end of -1 runs to the last frame, and an end of 10 is cut to the three frames there
        // are. Without looping the last frame stays: from start 1 that is af-2, af-3, af-3, af-3.
        // The call for "nothing", which has no frames, must leave the running animation alone.
        _hero.SetSpriteAnim(start, end, "af", loops, 10.7f, false);
        _hero.SetSpriteAnim(0, -1, "nothing", false, 10, false);
        var seen = new List<string>();
        for (Step(2); seen.Count < 4; Step(3))
            seen.Add(Frame);
        Assert.Equal(expected, string.Join(" ", seen));
    }

    /// <summary>
    /// One word at most follows the number: at a rate of 2 "Weak" displaces "Critical". A main
    /// value of 0 is not written, but with a sub value of 5 the "Resist" still is. A cure ignores
    /// the element rate.
    /// </summary>
    [Theory]
    [InlineData(AtkType.Dmg, 120, 0, 1, false, "120")]
    [InlineData(AtkType.Dmg, 120, 0, 1, true, "120 Critical")]
    [InlineData(AtkType.Dmg, 120, 0, 2, true, "120 Weak")]
    [InlineData(AtkType.Dmg, 0, 5, 0.5f, false, "Resist")]
    [InlineData(AtkType.Dmg, 0, 0, 0.5f, false, "")]
    [InlineData(AtkType.Cure, 80, 0, 2, false, "80")]
    public void AHitTellsItsNumberAndOneWord(AtkType type, int main, int sub, float elementRate, bool isCrit, string expected)
    {
        _battle.StartRoutine(_hero.ShowSkillValueCor(true, type, main, sub, elementRate, isCrit, null, null));
        Step(5);
        Assert.Equal(expected, Rising);
    }

    [Fact]
    public void TwoShowsLeaveEachOtherAloneAndTheBarEndsRight()
    {
        var (ends, half) = (0, _hero.m_BHero!.TotalHPMax / 2);
        _hero.UpdateHP(-half, 0, false);
        // The 1 and 2 given to the shows are labels that tell their texts apart; they take no HP,
        // so the bar must end at the half set above.
        _battle.StartRoutine(_hero.ShowSkillValueCor(true, AtkType.Dmg, 1, 0, 1, false, _ => ends++, null));
        Step(15);
        Assert.InRange(Fill("HeroHPFlicker"), 0.6f, 0.75f);
        _battle.StartRoutine(_hero.ShowSkillValueCor(true, AtkType.Dmg, 2, 0, 1, false, _ => ends++, null));
        Step(20);
        // The second show began while the first was running. The first must still report its end,
        // and its text must be gone without taking the "2" along.
        Assert.Equal((1, "2"), (ends, Rising));
        Step(30);
        Assert.Equal((2, ""), (ends, Rising));
        Assert.Equal(0.5f, Fill("HeroHP"), 0.01f);

        float Fill(string name) => _hero.Object.Find(name)!.Get<Image>()!.FillAmount;
    }

    [Fact]
    public void TheTurnsBeginningShowsWhatWasTakenAndEndsOnceWhenCutOff()
    {
        var bleeding = _battle.m_Settings.Buffs.First(buff => buff.Buff_type == BuffType.BLEED);
        _hero.ActiveBonusBuff(_hero, bleeding, false, 3, false, false, default);
        _hero.ApplyTurnStart(1);
        var ends = 0;
        _hero.ShowChangeTurn(_battle, new TimeLineEditorParameter(), _ => ends++);
        StepUntilDone(Wait.Until(() => Rising != ""));
        Assert.Equal($"{_hero.m_BHero!.TotalHPMax - _hero.m_BHero.m_HP}", Rising);
        // Switching the object off cuts the running show, and the next one begins on an inactive
        // object. Both must still call back: a lost call would give 1 in the end, a doubled one 3.
        _hero.Object.Active = false;
        _hero.ShowChangeTurn(_battle, new TimeLineEditorParameter(), _ => ends++);
        Step(60);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void AFigureThatIsMissingHoldsNobodyUp()
    {
        var (unit, ends) = (_battle.BattleUnitPrefab.Copy<BattleUnit>(_battle.m_BHerosObj), 0);
        // Hero 999 has no figure to load. Loading and the ordered animation must finish all the
        // same, or whoever waits for them would hang.
        StepUntilDone(_battle.StartRoutine(unit.InitWithDialogIenu(_battle, Guid.Empty, new GridPos(3, 3), new BHero(999, default))));
        unit.ApplySDInfo(new DialogSDHeroInfo { pOrderAnim = "v" });
        StepUntilDone(_battle.StartRoutine(unit.ShowAni(() => ends++)));
        Assert.Equal((1, false, Guid.Empty), (ends, unit.View!.IsLoad, unit.UniqueId));
    }

    [Fact]
    public void ASolidFigureKeepsLookingWhereItWalksWhileTheCameraTurns()
    {
        var golem = _battle.AllUnitList.Single(unit => unit.View is BattleCharacterView3D { IsLoad: true });
        golem.aUnitMoveDirect = MoveDirect.UP;
        _battle.CamereRotation(false, true);
        Step(20);
        // A dot product of 1 means that the model faces exactly along the board's up axis,
        // whatever the camera did.
        Assert.Equal(1, Vector3.Dot(golem.View!.transform.Forward, _battle.m_BHerosObj.Up), 0.001f);
    }

    [Fact]
    public void ABadgeThatShortensTheGaugeLeavesTheSpecialSkillReady()
    {
        var cheaper = new BadgeAbleData { ableClass = (byte)BadgeAbleData.AbleClass.Attach, ableType = (byte)BadgeAbleData.AbleType.SpSkillSpCost };
        var badge = new BadgeData { SettingId = _battle.m_Settings.Badges.First().Id, Slot = 1, BadgeAbleDatas = [cheaper] };
        _hero.SetData(_battle, new BHero(_battle.m_Settings, new HeroData(default, default, 10001, 3), null, [badge]), UnitType.Player, default, false, 0);
        _hero.UpdateAoyiPower(100);
        // The badge lowers the gauge's limit from 100 to 99, so 100 is cut to 99. The full mark
        // and the skill's price must both go by the lowered limit.
        Assert.Equal((99, true), (_hero.m_BHero!.m_AoyiPower, _hero.Object.Find("MaxAoyi")!.Active));
        Assert.True(_hero.HasSkillRAP(_hero.m_BHero.GetSkill(BSKType.SPSKill)!, 0, 0));
    }

    [Fact]
    public void ThePointerHitsAUnitOnlyWhileItIsShown()
    {
        var clicks = 0;
        _hero.OnClick += _ => clicks++;
        _battle.CameraToFocusCell(_hero.m_Pos);
        Step(15);
        Click();
        _hero.Hide();
        Click();
        Assert.Equal(1, clicks);

        void Click()
        {
            // The pointer goes to where the unit's position appears on the screen, hence the
            // camera move before. Press and release get a step each, so that the input sees both.
            InputFeed.MoveTo(_battle.m_BCamera.ToScreen(_hero.Object.Position).AsVector2());
            InputFeed.Press();
            Step();
            InputFeed.Release();
            Step();
        }
    }

    [Fact]
    public void ABubbleThatStillPopsClosesAtOnce()
    {
        var bubble = _hero.Object.Find("MoodObj")!;
        _hero.ShowEmote(DialogEmote.Emotion01, true, null);
        Step();
        // After one step the bubble is still opening and closing removes it immediately. After six
        // steps, as below, it closes with an animation and stays active for a while.
        _hero.CloseEmote(true);
        Assert.False(bubble.Active);
        _hero.ShowEmote(DialogEmote.Emotion01, true, null);
        Step(6);
        _hero.CloseEmote(true);
        Assert.True(bubble.Active);
        Step(6);
        Assert.False(bubble.Active);
    }
}
