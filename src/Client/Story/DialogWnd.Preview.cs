/*
 * Shows single steps in an editor's frame, with texts and portraits taken from the step that is
 * handed in, not from PlayingInfo. CreatePreview comes first; texts, portraits and background can
 * then be refreshed separately, and each refresh first clears what its own last call left.
 */
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

// For the editor: a window that plays nothing and shows one step at rest.
public sealed partial class DialogWnd
{
    private Routine? _previewPicture;

    /// <summary>It fills the frame, and the pointer goes through it.</summary>
    public static DialogWnd CreatePreview(SceneObject frame)
    {
        // The template must be loadable here; unlike Create, this has no way out for a missing
        // layout.
        var preview = Asset.Load<Template>(Layout)!.Copy<DialogWnd>(frame);
        preview.Get<Canvas>()!.SortWithAbove();
        preview.Get<CanvasGroup>()!.BlocksPointer = false;
        preview.Box.Fill();
        preview.Veil.Object.Active = false;
        return preview;
    }

    /// <summary>Title, narration and hero's card, up to the first whose line is missing.</summary>
    public void PreviewTexts(DialogInfo step)
    {
        TitleArea.Active = NarrationArea.Active = HeroShowArea.Active = false;
        // Forgetting the missing lines lets each preview warn of them again.
        _missedLines.Clear();
        if (FindLine(step.uTitleSettingId, nameof(CheckHaveTitle)) is { } title)
            ShowTitle(title);
        else if (step.uTitleSettingId != 0)
            return;

        // Id 0 passes on to the card, but an id without a line ends the preview: title 0 and an
        // unknown narration leave the card hidden.
        if (FindLine(step.uNarrationSettingId, nameof(CheckHaveNarration)) is { } narration)
        {
            (NarrationArea.Active, NarrationDialog.Content) = (true, narration.Content);
            NarrationPos.LocalPosition = new Vector3(0, step.bNarrationPos ? LowNarration : 0, 0);
        }
        else if (step.uNarrationSettingId != 0)
        {
            return;
        }

        if (FindLine(step.uShowHeroTalkId, "CheckHaveShowHero") is { } card)
            ShowHero(step, card);
    }

    public void PreviewPortraits(DialogInfo step)
    {
        // Portraits are rebuilt from nothing, not matched by id as in SetPortraits.
        Charas.ForEach(portrait => portrait.Object.Destroy());
        Charas.Clear();
        foreach (var info in step.aDialogHeros)
        {
            Charas.Add(MakePortrait());
            Charas[^1].StartRoutine(Charas[^1].StandStill(info));
        }

        Charas.ForEach(portrait => portrait.SetDepth());
    }

    public void PreviewBackground(byte type, string picture)
    {
        // Stopped first, so that the picture asked for earlier can't be set after the newer one.
        _previewPicture?.Stop();
        BGBackPic.Show(null);
        _previewPicture = StartRoutine(SetBackgroundPic(type, picture));
    }
}
