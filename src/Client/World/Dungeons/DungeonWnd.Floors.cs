/*
 * Runs the floor page: it spreads the floors along a line, stands the hero at the next one and
 * walks him there before a battle. IntoDungeonAnim switches from the list to this page and calls
 * SetInnerData, which fills it and may start the walk or the closing show. The running scene is
 * kept in _scene, and taps on floors are ignored until it ends.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Heros;
using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Units;
using Vyr.World;

namespace MapSpace;

// The floors of the open run, and the hero who stands before the next of them.
public sealed partial class DungeonWnd
{
    private const uint NotNextString = 9812;
    private const float WalkSeconds = 0.4f;
    private const float PauseSeconds = 0.5f;
    private static readonly Vector3 LowestFloor = new(-380, -90, 0);
    private static readonly Vector3 HighestFloor = new(380, 70, 0);
    private static readonly Vector3 ToFeet = new(0, -60, 0);

    [Wired] private SceneObject DungeonFloorPage = null!;
    [Wired] private Image DungeonStageBG = null!;
    [Wired] private DropItemObj DungeonItem = null!;
    [Wired] private Text HeroInfoAreaVal = null!;
    [Wired] private Slider CompleteInfoBarVal = null!;
    [Wired] private Text CompleteInfoVal = null!;
    [Wired] private CellGroup DungeonStageObjs = null!;
    [Wired] private ImageHeroAni HeroUnit = null!;

    private DungeonSetting? _dungeon;
    private List<DungeonFloor> _floors = [];
    private DungeonFloor? m_NowFloor;

    /// <summary>A walk, or the show at the end.</summary>
    private Routine? _scene;

    private bool Lock => _scene is { IsRunning: true };

    private IEnumerator IntoDungeonAnim(DungeonSetting dungeon)
    {
        DungeonStageArea.Active = false;
        yield return Wait.Seconds(PauseSeconds);
        // The inner assignment runs first, so the list is already off when the setter makes the
        // window visible. Clearing the flag also ends the wait in Create.
        IsNeedLoadStage = DungeonSelectPage.Active = false;
        DungeonFloorPage.Active = true;
        // The run can go on without a figure.
        var hero = Settings.Heros.Find(_character.SetHeroSettingId);
        HeroUnit.Object.Active = hero != null;
        if (hero != null)
            HeroUnit.SetData(hero);
        SetInnerData(dungeon);
    }

    private void SetInnerData(DungeonSetting dungeon)
    {
        _dungeon = dungeon;
        DungeonStageBG.Load($"GUI_Common/LaunchPic/{dungeon.Background}");
        DungeonItem.SetData(Settings.Items.Find(dungeon.FirstBonus), IsGeted: dungeon.WasCleared());
        DungeonItem.OfferTip(bLeft: true);
        var stages = dungeon.GetAllStageInDungeon();
        var percent = DungeonProgress.PercentWon(stages);
        (CompleteInfoBarVal.Value, CompleteInfoVal.Content) = (percent / 100f, $"{percent}%");
        var heroes = Service<HeroManager>().GetAll().Count();
        // A hero counts as fallen when a record for a stage of this dungeon has HpLost above 99.
        // With 12 heroes and 2 such records the text reads "10/12".
        var fallen = m_DungeonDatas.Count(unit => unit is { Type: (byte)DungeonData.UnitType.Hero, HpLost: > 99 } && stages.Contains(unit.StageId));
        HeroInfoAreaVal.Content = $"{heroes - fallen}/{heroes}";

        // The list must be stored before the markers are shown, because PlaceOf looks up each
        // floor's index in it.
        _floors = dungeon.GetFloors();
        // GetFloors sorts from the lowest up, so this finds the lowest floor still open. Null
        // means that none is left, and the closing show starts below.
        m_NowFloor = _floors.Find(floor => !floor.IsCleared);
        DungeonStageObjs.Show<DungeonStageObj, DungeonFloor>(_floors, (marker, floor) =>
        {
            marker.Object.LocalPosition = PlaceOf(floor);
            marker.SetData(floor, floor == m_NowFloor, floor == _floors[^1], ClickStageObj);
        });
        // With all floors cleared the hero stands at the last one; with no floors at all he stays
        // where he is.
        if ((m_NowFloor ?? _floors.LastOrDefault()) is { } standing)
            HeroUnit.Object.LocalPosition = PlaceOf(standing) + ToFeet;
        HeroUnit.SetAniState(ImageHeroAni.AniState.Wait);
        if (m_NowFloor == null)
        {
            _scene = StartRoutine(PlayClearAnim(dungeon));
        }
        else if (IsBack && _floors.IndexOf(m_NowFloor) is > 0 and var index)
        {
            // Reached only after AutoClickDungeonObj has set IsBack. The first floor has none
            // below it, so there the hero just stands without a walk.
            HeroUnit.Object.LocalPosition = PlaceOf(_floors[index - 1]) + ToFeet;
            _scene = StartRoutine(WalkTo(m_NowFloor));
        }
    }

    /// <summary>
    /// Spreads the floors evenly between the two ends. Five floors get the fractions 0, 0.25, 0.5,
    /// 0.75 and 1, which puts the second at (-190, -50). A single floor goes to the middle, which
    /// also avoids a division by zero.
    /// </summary>
    private Vector3 PlaceOf(DungeonFloor floor) =>
        Vector3.Lerp(LowestFloor, HighestFloor, _floors.Count < 2 ? 0.5f : _floors.IndexOf(floor) / (_floors.Count - 1f));

    private void ClickStageObj(DungeonFloor floor)
    {
        if (Lock || !StageExtensions.CheckStage(floor.Stage, _maps))
            return;
        if (floor != m_NowFloor)
            SimpleTipObj.Create(Settings.GetString(NotNextString));
        else
            _scene = StartRoutine(WalkTo(floor, () => WindowHost.Open<DungeonLaunchWnd>()?.SetData(floor.Stage, m_DungeonDatas)));
    }

    /// <summary>
    /// The move takes 0.4 seconds and the wait 0.5, so the hero has arrived before the callback
    /// runs. The callback runs even if no move was started.
    /// </summary>
    private IEnumerator WalkTo(DungeonFloor floor, Action? arrived = null)
    {
        HeroUnit.SetAniState(ImageHeroAni.AniState.Move);
        if (HeroUnit.IsRunning)
            HeroUnit.RunTweenPosition(HeroUnit.Object.LocalPosition, PlaceOf(floor) + ToFeet, WalkSeconds, 1);
        yield return Wait.Seconds(PauseSeconds);
        HeroUnit.SetAniState(ImageHeroAni.AniState.Wait);
        arrived?.Invoke();
    }
}
