using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Story;

// A step can let one figure use a skill on others, only for show.
public sealed partial class DialogWnd
{
    // One show of the story begins with its hero in a pose of his own.
    private const uint SignatureTimeLine = 9900001, SignatureHero = 10001;
    private const string SignaturePose = "sp4";

    public static string TimeLinePathOf(uint id) => $"{id / 100}/{id}/{id}";

    private bool IsTimeLinePlaying { get; set; }

    private bool IsTimeLinePlayed { get; set; }

    private void ForgetTimeLine() => IsTimeLinePlayed = IsTimeLinePlaying = false;

    /// <summary>Plays the step's timeline to its end, once in the step. One that can't be played is left out.</summary>
    private IEnumerator PlayDialogTimeLine()
    {
        var step = PlayingInfo;
        if (step.uTimeLime == 0 || IsTimeLinePlayed)
            yield break;
        IsTimeLinePlayed = IsTimeLinePlaying = true;
        try
        {
            var path = TimeLinePathOf(step.uTimeLime);
            var load = Asset.LoadAsync<Template>(TimeLineEditor.SkillFolder + path);
            yield return load;
            if (load.Result == null)
                yield break;
            var performer = m_SDCharaList.Find(figure => figure.m_SDInfo.pSDHeroInfoId == step.pAttacker)?.m_Unit;
            var targets = step.pDefandersPos.Select(cell => m_SDCharaList.Find(figure => figure.m_Unit.m_Pos == cell)?.m_Unit).OfType<BattleUnit>().ToList();
            if (performer == null || targets.Count == 0 || m_battleBase is not { } board || board.GetBattleCell(step.pPos) is not { } centre)
            {
                EngineLog.Warning($"The timeline of the step {step.uDialogInfoID} lacks its performer, its targets or its cell.");
                yield break;
            }

            var isOver = false;
            yield return board.UnitSkillPosOnlyTimeLine(performer, targets, path, 0, board, centre, _ => isOver = true, isDialog: true, skill: null);
            yield return Wait.Until(() => isOver || !board.Alive());
        }
        finally
        {
            IsTimeLinePlaying = false;
        }
    }

    private void StrikeSignaturePose()
    {
        if (PlayingInfo.uTimeLime != SignatureTimeLine)
            return;
        foreach (var figure in m_SDCharaList.Where(figure => figure.m_SDInfo.uSDHeroId == SignatureHero))
            figure.m_Unit.SetSpriteAnim(0, -1, SignaturePose, loop: true, scale: 10, isDialog: true);
    }
}
