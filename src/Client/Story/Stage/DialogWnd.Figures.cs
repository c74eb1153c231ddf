using System.Collections;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

// The small figures on the map. They come and go with the steps' lists, and act before each step's words.
public sealed partial class DialogWnd
{
    [Wired] public Atlas EmotionAtlas = null!;

    private readonly List<SoundPlayer> _figureSounds = [];

    /// <summary>In the order in which they were made, and in which they act.</summary>
    public List<DialogSDInfoUnitObj> m_SDCharaList { get; } = [];

    private IEnumerator LoadBattleSD(List<DialogSDHeroInfo> records)
    {
        if (m_battleBase is not { } board)
            yield break;
        var leftovers = m_SDCharaList.FindAll(figure => !records.Exists(record => record.pSDHeroInfoId == figure.m_SDInfo.pSDHeroInfoId));
        var earlier = m_SDCharaList.ToList();
        foreach (var record in records.ToArray())
        {
            var figure = earlier.Find(figure => figure.m_SDInfo.pSDHeroInfoId == record.pSDHeroInfoId)
                ?? leftovers.Find(figure => figure.m_SDInfo.uSDHeroId == record.uSDHeroId && figure.m_SDInfo.vPos == record.vPos);
            if (figure == null)
            {
                yield return DialogSDInfoUnitObj.Create(board, record, m_SDCharaList.Add);
                continue;
            }

            leftovers.Remove(figure);
            figure.SetData(record);
            figure.m_Unit.SetAlpha(1);
        }

        foreach (var figure in leftovers)
        {
            m_SDCharaList.Remove(figure);
            figure.Leave();
        }
    }

    private void ClearFigures()
    {
        m_SDCharaList.ForEach(figure => figure.Leave());
        m_SDCharaList.Clear();
    }

    private IEnumerator SDsAction()
    {
        StartRoutine(CameraAction());
        PlayFigureSounds();
        // An empty speech box would only hide what they do.
        if (PlayingInfo.uTimeLime != 0 || m_SDCharaList.Exists(figure => figure.FadesIn || figure.Goals.Count > 0))
            CloseTalkArea();
        foreach (var figure in m_SDCharaList.FindAll(figure => figure.FadesIn))
            yield return figure.Fade(0, 1);
        var moves = m_SDCharaList.ConvertAll(figure => StartRoutine(figure.UnitSetMoving(EmotionAtlas)));
        yield return Wait.Until(() => moves.TrueForAll(move => move.IsDone));
        m_SDCharaList.ForEach(figure => figure.Pose());
        yield return PlayDialogTimeLine();
        StartTalk();
    }

    private void PlayFigureSounds()
    {
        // What has not begun by now would sound into the wrong step.
        foreach (var late in _figureSounds.Where(sound => sound.IsLoading))
            late.Stop();
        _figureSounds.Clear();
        foreach (var name in m_SDCharaList.Select(figure => figure.m_SDInfo.pActionSE).Where(name => !string.IsNullOrEmpty(name)))
        {
            if (Sound.PlaySound(name.Replace('\\', '/')) is { } sound)
                _figureSounds.Add(sound);
        }
    }

    /// <summary>Those who leave with the step fade out.</summary>
    private IEnumerator CheckSDShow()
    {
        foreach (var figure in m_SDCharaList.FindAll(figure => figure.FadesOut))
            yield return figure.Fade(1, 0);
    }

    /// <summary>A tap has stopped all routines: figures and camera go to where the step leaves them.</summary>
    private void CompleteStage()
    {
        m_SDCharaList.ForEach(figure => figure.Complete(EmotionAtlas));
        JumpToCameraSize();
        PlaceCamera(PlayingInfo.aCameraFocusPos);
        PlaceCamera(PlayingInfo.aCameraMovePos);
    }
}
