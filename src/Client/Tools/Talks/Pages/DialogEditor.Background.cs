using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <remarks>What lies behind a step, and what is heard under it.</remarks>
public sealed partial class DialogEditor
{
    [Wired] private TabBox SubBackgroundTabBox = null!;
    [Wired] private SceneObject DialogBackground = null!, BattleBackground = null!;
    [Wired] private ChoiceButtons BackgroundSetBtns = null!;
    [Wired] private InputField BackgroundPic = null!, LoadMapSceneInput = null!;
    [Wired] private InputField BackgroundBGM = null!, BackgroundBGM2 = null!, BackgroundSE = null!, BackgroundSE2 = null!;

    [Wired] private Text PictureNames = null!;
    [Wired] private Text[] MusicNames = null!, SoundNames = null!;

    private TabbedPages<BackgroundDetailType> _backgroundPages = null!;

    public enum BackgroundDetailType { DialogBackground, BattleBackground, None = 99 }

    private void SetBGBtnFunc()
    {
        _backgroundPages = new(SubBackgroundTabBox, [("對話背景", DialogBackground), ("戰鬥地圖", BattleBackground)]);
        _stepForm.OneOrNone(BackgroundSetBtns, step => ref step.cBackgroundSetType, ChangeBackground);
        _stepForm.Words(BackgroundPic, step => ref step.pBackgroundPic, ChangeBackground);
        _stepForm.Words(LoadMapSceneInput, step => ref step.pBackgroundMapScene, UpdateBackGround);
        foreach (var (music, sound) in new[] { (BackgroundBGM, BackgroundSE), (BackgroundBGM2, BackgroundSE2) })
        {
            _stepForm.Words(music, step => ref step.pBackgroundBGM);
            _stepForm.Words(sound, step => ref step.pBackgroundSE);
        }

        ListNames<Sprite>([PictureNames], Constants.BundleAssetPathPrefix + "TalkBackground/", "", step => step.pBackgroundPic);
        ListNames<SoundClip>(MusicNames, SoundManager.DefaultBgmPath, "", step => step.pBackgroundBGM);
        ListNames<SoundClip>(SoundNames, SoundManager.DefaultSoundPath, "story/", step => step.pBackgroundSE);
    }

    /// <summary>Says which names there are, and whether the step's is none of them.</summary>
    /// <param name="offered">The folder in it whose names are worth telling.</param>
    private void ListNames<T>(Text[] notes, string folder, string offered, Func<DialogInfo, string> nameOf)
        where T : class
    {
        var names = string.Join(", ", Asset.ListNames<T>(folder + offered).Select(name => offered + name));
        _stepForm.Shows(step =>
        {
            var isMissing = nameOf(step) is { Length: > 0 } name && !Asset.Exists<T>(folder + name);
            foreach (var note in notes)
                (note.Content, note.Color) = ((isMissing ? $"There is no {nameOf(step)}. There are: " : "") + names, StyleSheet.Current.ColorOf(isMissing ? "gold" : "cream"));
        });
    }

    private void ChangeBackground(DialogInfo step)
    {
        if (step.cBackgroundSetType != 0 && step.pBackgroundPic != "")
            EngineLog.Warning("Background Use SetType And SetPic");
        UpdateBackGround(step);
    }

    /// <summary>A map goes before a plain colour, and that before a picture.</summary>
    private void UpdateBackGround(DialogInfo step)
    {
        if (step.pBackgroundMapScene == "")
            DialogWnd.PreviewBackground(step.cBackgroundSetType, step.pBackgroundPic);
        else
            DialogWnd.PreviewBackground(0, "");
        ShowMapAndFigures(step);
    }
}
