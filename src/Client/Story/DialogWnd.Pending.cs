using System.Collections;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

// PENDING(stage): what the player needs of the stage. Take out what you have built, and the file at last.
// The stage's elements (BGBackPic, StageEffectAnchor, FullScreen) stand in content/Bundles/GUI/Dialog/Dialogwnd.xml.
public sealed partial class DialogWnd
{
    /// <summary>The effects that <c>GetRes</c> has loaded, by their names below "Scenario/", such as "Smoke001".</summary>
    private Template? EffectOf(string name) => Asset.Load<Template>("Scenario/" + name);

    private IEnumerator GetRes() { yield break; }

    private IEnumerator PreLoadingAllRes(List<DialogInfo> steps) { yield break; }

    private IEnumerator LoadMapAndSD(string map, List<DialogSDHeroInfo> figures) { yield break; }

    /// <summary>Destroys all field figures, when a step changes the map.</summary>
    private void ClearFigures() { }

    /// <summary>Puts the battle camera over the cell, if there is a controller and it has that cell.</summary>
    private void PlaceCamera(Assets.Modules.Battle.GridPos cell) { }

    /// <summary>A tap has stopped all routines: figures and battle camera go to where the playing step leaves them.</summary>
    private void CompleteStage() { }

    private IEnumerator SetBackgroundPic(byte type, string picture) { yield break; }

    private IEnumerator ChangeBGM(string name) { yield break; }

    private IEnumerator CameraAction() { yield break; }

    private IEnumerator CheckSDShow() { yield break; }

    private IEnumerator WaitForActionFinish() { yield break; }

    private IEnumerator DoDialogAction()
    {
        (m_CanClick, bPlaying, bLoadingInfo) = (true, true, false);
        Charas.ForEach(portrait => portrait.ResetPos());
        StartTalk();
        yield break;
    }
}
