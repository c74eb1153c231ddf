using System.Collections;
using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>
/// Playing timelines so that the battle always goes on. One that is missing or broken counts as an empty one. Whatever is only
/// shown runs as a routine of its own and is waited for by its handle: an error then ends that show, not the action.
/// </remarks>
public partial class BattleBase
{
    private const int MostShownHits = 4;

    /// <summary>The timeline that an event of the stage plays.</summary>
    public TimeLineEditor? nowPlayingTL { get => field.OrNone(); set; }

    /// <summary>Plays a timeline only to be seen, with a fixed number: for stories, tools and events. Ends when the timeline runs.</summary>
    /// <param name="pTimeLinePath">Below the folder of all skills.</param>
    /// <param name="EndFunc">Called once at the end, before the timeline is destroyed. Without one, all go back to waiting and look left.</param>
    /// <param name="isDialog">The figures keep the poses that the story gave them.</param>
    public IEnumerator UnitSkillPosOnlyTimeLine(
        BattleUnit unit, IReadOnlyList<BattleUnit> targetUnits, string pTimeLinePath, int dmg, BattleBase? battleBase, BattleCell? skillCenter,
        Action<TimeLineEditor>? EndFunc, bool isDialog, SkillSetting? skill)
    {
        m_Cells?.Active = true;
        ResetCellsStatus(true, true);
        var damage = new DamageValueInfo { Value = dmg, Hit = Probability.GetRandomInt(Context.LooksRandom, 1, MostShownHits) };
        unit.BackupTransPosAndDirect();
        foreach (var target in targetUnits)
        {
            target.BackupTransPosAndDirect();
            Pose(target, skillCenter?.m_Pos == target.m_Pos ? null : skillCenter, unit, isDialog);
        }
        Pose(unit, skillCenter, targetUnits.Count > 0 ? targetUnits[0] : null, isDialog);

        var load = LoadTimeLine(pTimeLinePath);
        yield return load;
        var show = nowPlayingTL = load.Result == null ? TimeLineEditor.Empty(Object) : TimeLineEditor.Create(load.Result, Object);
        (show.isEditor, show.SkillSettingHasMoveToCastPos) = (true, true);
        (battleBase ?? this).Cast(show, unit, skill, [.. targetUnits.Select(target => new DefenderInfo(target, damage))], skillCenter);
        StartRoutine(Perform(show, true, () =>
        {
            // In a battle, a dash that is only for show takes nobody anywhere.
            if (!isDialog && !m_bEditor && unit.m_Pos != show.FormV2)
                Settle(unit, show.FormV2);
            if (EndFunc == null)
            {
                TimeLineEndFunc(show, BSKType.AtkSkill, null, null);
                return;
            }
            Guard.Raise(this, EndFunc, show);
            show.Object.Destroy();
        }));
    }

    public void AnnounceCutIn() => Guard.Raise(this, OnCutIn);

    private void Pose(BattleUnit unit, BattleCell? centre, BattleUnit? other, bool isDialog) => Guard.Run(this, () =>
    {
        if ((centre?.m_Pos ?? other?.m_Pos) is { } pos && pos != unit.m_Pos)
        {
            unit.ChangeDirectForBattle(pos);
            unit.ViewLookAt = (centre?.Object ?? other!.Object).Position;
        }
        if (!isDialog)
            unit.SetWait();
    });

    private static AssetRequest<Template> LoadTimeLine(string path) => Asset.LoadAsync<Template>(TimeLineEditor.SkillFolder + path);

    /// <summary>Tells a director who takes part.</summary>
    private void Cast(TimeLineEditor show, BattleUnit unit, SkillSetting? skill, List<DefenderInfo> hits, BattleCell? centre)
    {
        show.EndReset = false;
        show.PlayToPause();
        // Who has acted stands frozen, and still supports a friend, steps in for one or is healed.
        foreach (var actor in hits.Select(hit => hit.Control).Append(unit))
            actor?.Thaw();
        show.SetData(TimeLineParamter, unit.HeroId, skill, unit, hits, unit.m_Pos, this, centre);
    }

    /// <summary>Plays the timeline and calls the end once, also if it cannot start or is destroyed on the way. It gives back the bars that it hides.</summary>
    private IEnumerator Perform(TimeLineEditor show, bool hideUnitInfo, Action end)
    {
        var hidden = hideUnitInfo ? AllAliveUnits.Where(unit => unit.m_InfoObj is { Active: true }).ToList() : [];
        yield return StartRoutine(Play());
        show.IsTimeLineEnd = true;
        hidden.ForEach(unit => unit.ShowInfo());
        end();

        IEnumerator Play()
        {
            show.Play(hideUnitInfo);
            do
            {
                yield return null;
                // Pauses are for timelines inside others; nobody would ever end one here.
                if (show.Alive() && show.Pause)
                    show.PauseToPlay();
            }
            while (show.Alive() && show.IsRunning && !show.IsTimeLineEnd);
        }
    }

    private static IWaitable AllOf(List<Routine> shows) => Wait.Until(() => shows.TrueForAll(show => show.IsDone));

    /// <summary>Makes a cell the unit's own, and the one that it returns to.</summary>
    private void Settle(BattleUnit unit, GridPos pos)
    {
        if (PlaceOn(pos) is { } place)
            unit.CloseTwPMove(place);
        unit.SetPos(pos.x, pos.y, true);
    }
}
