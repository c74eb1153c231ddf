/*
 * Starts the editor scene, switches its main pages and prints its messages. SetUp creates the page
 * control, lets each part wire its own controls, and only then fills the form and the figure
 * panel. UpdateMainOption opens a page together with its first sub-page, but only once a talk id
 * is entered. Messages share one text line, which PrintLog shows for a time and then hides.
 */
using System.Collections;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <summary>
/// The dialog editor: a strip of steps, pages that edit the selected one, and a stage that shows it. All that is saved lies in
/// the steps' records; rows and figures only show them.
/// </summary>
public sealed partial class DialogEditor : ToolScene
{
    private const float LogTime = 2, FailureTime = 8;

    private static readonly Color Red = new(1, 0, 0);

    [Wired] private TabBox MainTabBox = null!;
    [Wired] private SceneObject TalkDetails = null!, PicDetails = null!, SdDetails = null!, BgDetails = null!, EffectDetails = null!, CameraDetails = null!, FirstHint = null!;
    [Wired] private Text LogPrint = null!;

    private TabbedPages<DetailType> _mainPages = null!;
    /// <summary>
    /// The routine of the latest message; null before the first one.
    /// </summary>
    private Routine? _logLine;

    public enum DetailType { None, TalkDetail, PicDetail, SDDetail, BgDetail, EffectDetail, CameraDetail }

    protected override void SetUp()
    {
        SoundManager.BgmMute = SoundManager.SoundMute = SoundManager.VoiceMute = false;
        (SoundManager.BgmVolume, SoundManager.SoundVolume, SoundManager.VoiceVolume) = (1, 0.6f, 0.8f);
        _mainPages = new(
            MainTabBox,
            [("對話設定", TalkDetails), ("立繪設定", PicDetails), ("SD設定", SdDetails), ("背景設定", BgDetails), ("特效設定", EffectDetails), ("鏡頭設定", CameraDetails)],
            UpdateMainOption);
        // Has to come before SetUpFigureActions, which takes its mood pictures from the atlas of
        // DialogWnd.
        SetUpStage();
        SetUpFile();
        SetUpSteps();
        SetTalkBtnFunc();
        SetPicBtnFunc();
        SetBGBtnFunc();
        EffectBtnFunc();
        SetUpCamera();
        SetUpFigures();
        SetUpFigurePanel();
        SetUpFigureActions();
        SetUpTimeline();
        // The form exists only after SetUpSteps, and clearing the figure panel reads DialogWnd, so
        // both wait for the set-up calls above.
        _stepForm.Show();
        ClearSDDataUI();
    }

    protected override void OnUpdate()
    {
        FitStage();
        ShowLabelsByKeys();
    }

    private void UpdateMainOption(DetailType page)
    {
        if (LoadInfoInput.Text == "")
        {
            // Without an id the requested page is refused, and the current one is opened again in
            // its place.
            _mainPages.Open(_mainPages.Current);
            PrintFailure(NoIdText);
            return;
        }

        _mainPages.Open(page);
        FirstHint.Active = false;
        // SDDetail has no case, since no sub-page is chosen for it here.
        switch (page)
        {
            case DetailType.TalkDetail:
                UpdateSubTalkOption(TalkDetailType.TalkComtent);
                break;
            case DetailType.PicDetail:
                // SetEditor picks a hero only while this page is open, so the first one is picked
                // on entering it.
                SetHeroEditor(Step?.aDialogHeros.FirstOrDefault());
                UpdateSubPicOption(PicDetailType.HeroSet);
                break;
            case DetailType.BgDetail:
                _backgroundPages.Open(BackgroundDetailType.DialogBackground);
                break;
            case DetailType.EffectDetail:
                _effectPages.Open(EffectDetailType.StageEffect);
                break;
            case DetailType.CameraDetail:
                _cameraPages.Open(CameraDetailType.Camera3D);
                break;
        }
    }

    /// <summary>These take longer to read, and must not be missed.</summary>
    private void PrintFailure(string text) => PrintLog(text, StyleSheet.Current.ColorOf("gold"), FailureTime);

    private void PrintLog(string text, Color color, float seconds = LogTime)
    {
        // Otherwise the end of the earlier routine would hide the newer text: a failure printed
        // one second after a 2-second message would vanish after one more second instead of
        // staying for 8.
        _logLine?.Stop();
        _logLine = StartRoutine(Print());

        IEnumerator Print()
        {
            (LogPrint.Content, LogPrint.Color, LogPrint.Object.Active) = (text, color, true);
            try
            {
                yield return Wait.Seconds(seconds);
            }
            finally
            {
                LogPrint.Object.Active = false;
            }
        }
    }
}
