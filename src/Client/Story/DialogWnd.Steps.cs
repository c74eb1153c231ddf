using System.Collections;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

// From one step to the next: by a tap, by itself, or past all of them.
public sealed partial class DialogWnd
{
    private const float TapGap = 0.3f;
    private const float AutoPause = 1;

    [Wired] private SceneObject AutoSelect = null!;

    private double m_ClickTime = double.NegativeInfinity;

    /// <summary>The step was completed by a tap.</summary>
    private bool m_TempWordClicked;

    public bool bAuto { get; private set; }

    /// <summary>The end has begun; nothing goes on any more.</summary>
    public bool ReadyToSkip { get; private set; }

    /// <summary>A step is under way; cleared when it waits for the player.</summary>
    public bool bPlaying { get; private set; }

    /// <summary>A step is being set up.</summary>
    public bool bLoadingInfo { get; private set; } = true;

    /// <summary>Taps count, from the step's actions until it is left.</summary>
    public bool m_CanClick { get; private set; }

    /// <summary>These lead on by themselves, or by a button of their own.</summary>
    private bool IsPanelOpen => OptionArea.Active || TitleArea.Active || HeroShowArea.Active;

    public void Skip() => ExitWndSetUp();

    public void ChangeAutoPic(bool isOn)
    {
        if (isOn == bAuto)
            return;
        AutoSelect.Active = bAuto = isOn;
        if (!isOn || !m_CanClick || bPlaying || IsPanelOpen)
            return;
        bPlaying = true;
        if (IsLineToCome)
            Print(SpeakLine());
        else
            GoOn();
    }

    private void OnPlayNextDialogClick()
    {
        if (Clock.UnscaledTime - m_ClickTime < TapGap)
            return;
        m_ClickTime = Clock.UnscaledTime;
        if (IsTimeLinePlaying || bLoadingInfo || !m_CanClick || IsPanelOpen)
            return;
        if (Sounds(TalkVoice) && SoundManager.AreVoicesHeard && Service<PlayerSetting>().DetailsInForce.DontSkipVoice)
            return;
        CloseVoice();
        var isComplete = _isLineWhole || m_TempWordClicked;
        if (!isComplete && PlayingInfo.cStageEffectType != 0)
            return;
        ChangeAutoPic(false);
        // A tap must not pass over the line that follows a narration, nor over the answers to a question that is still being spoken.
        if (isComplete && !IsLineToCome && FindOptions().Count == 0)
            GoOn();
        else
            CompleteStep();
    }

    private void CloseStep() => bLoadingInfo = true;

    private void OpenStep() => (m_CanClick, bPlaying, bLoadingInfo) = (true, true, false);

    private void ForgetHurry() => m_TempWordClicked = false;

    private void CompleteStep()
    {
        TalkSE?.Stop();
        StopRoutines();
        Charas.ForEach(portrait => portrait.Settle());
        CompleteStage();
        ShowWholeText();
        if (!IsLineToCome)
            CheckHaveOption();
        (m_TempWordClicked, bPlaying) = (true, false);
        // Without a word on the screen nothing says that the talk waits, so it doesn't. A card may still have to come.
        if (!TalkArea.Active && !_isNarrationOpen && !IsPanelOpen && !CheckHaveTitle() && !CheckHaveHeroShow())
            Print(EndStep());
    }

    /// <summary>The step's text has been shown. It waits for the player if there is anything to read or to press.</summary>
    private IEnumerator EndStep()
    {
        if (IsPanelOpen || (!bAuto && (TalkArea.Active || _isNarrationOpen || LogMessageArea.Active)))
        {
            bPlaying = false;
            yield break;
        }

        yield return WaitForActionFinish();
        if (PlayingInfo.bTalkSELoop)
            TalkSE?.Stop();
        yield return Wait.While(() => Sounds(TalkSE) || Sounds(TalkVoice));
        foreach (var speaker in Speakers)
            speaker.CloseAllSE();
        yield return Wait.Seconds(AutoPause);
        GoOn();
    }

    private void GoOn() => GoTo(PlayingInfo.uNextDialogId);

    /// <summary>Nothing of the step that is left may print, sound or lead on afterwards.</summary>
    private void GoTo(uint stepId)
    {
        if (ReadyToSkip)
            return;
        StopRoutines();
        CloseVoice();
        TalkSE?.Stop();
        foreach (var portrait in Charas)
        {
            portrait.ResetPos();
            portrait.CloseAllSE();
        }

        StartRoutine(CheckNextDialogInfo(stepId));
    }

    private IEnumerator CheckNextDialogInfo(uint stepId)
    {
        (bPlaying, m_CanClick) = (true, false);
        ForgetTalk();
        if (DialogInfoDatas.Find(step => step.uDialogInfoID == stepId) is not { } next || stepId == 0)
        {
            ExitWndSetUp();
            yield break;
        }

        if (!m_TempWordClicked)
            yield return CheckSDShow();
        var exits = Charas.Select(portrait => portrait.ExitActionFunc).OfType<IEnumerator>().ToList();
        if (exits.Count > 0)
        {
            CloseTexts();
            exits.ForEach(exit => StartRoutine(exit));
            yield return WaitForActionFinish();
        }

        yield return UpdateInit(next);
    }

    private void ExitWndSetUp()
    {
        if (ReadyToSkip)
            return;
        (ReadyToSkip, m_CanClick, bAuto) = (true, false, false);
        BtnArea.Active = OptionArea.Active = false;
        StopRoutines();
        StopSounds();
        _handOff?.Begin(hasLeftScene: m_NowMapScene != "" || !m_SceneIsVyrMain);
    }

    private void StopSounds()
    {
        CloseVoice();
        Charas.ForEach(portrait => portrait.CloseAllSE());
        TalkSE?.Stop();
        BackGraoundSE?.Stop();
    }
}
