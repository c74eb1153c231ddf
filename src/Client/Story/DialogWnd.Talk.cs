using System.Collections;
using Assets.Modules.Dialog;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

// The text phase of a step, and the speech box in which its line is typed out.
public sealed partial class DialogWnd
{
    [Wired] public SceneObject TalkArea = null!;
    [Wired] private SceneObject TalkBlock = null!;
    [Wired] private SceneObject NamePlate = null!;
    [Wired] private SceneObject[] TalkPos = null!;
    [Wired] private Text TalkName = null!;
    [Wired] private Text TalkDialog = null!;
    [Wired] private SceneObject DialogFinPic = null!;

    private readonly HashSet<uint> _missedLines = [];
    private Routine? TalkBlockShakeEffect;

    private float? _usualTextSize;
    private float[]? _markerPlaces;
    private SoundPlayer? TalkSE;
    private SoundPlayer? TalkVoice;
    private bool PrintingTalk;

    /// <summary>The log has interrupted the line, which begins anew when the log closes.</summary>
    private bool PrintDialogStringStop;
    private bool _hasTalkBegun;
    private bool _isLineWhole;

    /// <summary>The text phase of the playing step.</summary>
    private Routine? PrintTalkStr { get; set; }

    private DialogSetting? TalkLine => FindLine(PlayingInfo.uTalkSettingId, nameof(PrintDialogString));

    private bool IsLineToCome => !_hasTalkBegun && TalkLine != null;

    private IEnumerable<DialogCharaSetObj> Speakers => Charas.Where(portrait => portrait.HeroInfo.bHeroShadow);

    public static bool isLastLeft(HeroPosType place) => place <= HeroPosType.Left3;

    public static bool isLastRight(HeroPosType place) => place is >= HeroPosType.Right3 and <= HeroPosType.Right6;

    /// <summary>Opens the speech box with the whole line.</summary>
    public void ShowTalk(DialogSetting line, TalkTextEffectType size)
    {
        TalkArea.Active = true;
        ShowSpeaker(line);
        // Not the box's scale: large words must wrap within it.
        _usualTextSize ??= TalkDialog.FontSize;
        TalkDialog.FontSize = _usualTextSize.Value * size switch { TalkTextEffectType.Big => 1.5f, TalkTextEffectType.Small => 0.75f, _ => 1 };
        (TalkDialog.Content, TalkDialog.ShownLength) = (line.Content, int.MaxValue);
    }

    public void CloseTalkArea()
    {
        TalkArea.Active = false;
        TalkName.Content = TalkDialog.Content = "";
    }

    private static bool Sounds(SoundPlayer? player) => player is { IsLoading: true } or { SoundSource.IsPlaying: true };

    /// <summary>Nothing for id 0, and for a line that the game data lack, which is told once.</summary>
    private DialogSetting? FindLine(uint id, string asker, string detail = "")
    {
        var line = id == 0 ? null : Settings.Dialog.Find(id);
        if (line == null && id != 0 && _missedLines.Add(id))
            EngineLog.Warning($"{asker} dialog setting not found: {id}{detail}");
        return line;
    }

    private void Print(IEnumerator text) => PrintTalkStr = StartRoutine(text);

    private void InterruptTalk()
    {
        PrintDialogStringStop = true;
        PrintTalkStr?.Stop();
    }

    private void ForgetTalk() => _isLineWhole = _hasTalkBegun = PrintDialogStringStop = false;

    private void EndLine() => _isLineWhole = true;

    /// <summary>Begins the text phase of the playing step; the stage calls it when its actions are over.</summary>
    private void StartTalk()
    {
        PrintTalkStr?.Stop();
        if (!ReadyToSkip)
            Print(PrintDialogString());
    }

    private IEnumerator PrintDialogString()
    {
        yield return Wait.While(() => IsTimeLinePlaying);
        TalkSE = PlaySE(PlayingInfo.pTalkSEId, PlayingInfo.bTalkSELoop);
        if (CheckHaveTitle() || CheckHaveHeroShow())
        {
            yield return EndStep();
            yield break;
        }

        foreach (var reaction in Charas.Select(portrait => portrait.ReActionFunc).OfType<IEnumerator>().ToList())
        {
            StartRoutine(reaction);
            yield return Wait.FixedStep;
        }

        yield return SetActionEffect();
        StartRoutine(SetShakeEffect());
        if (CheckHaveNarration())
            yield return TellNarration();
        yield return SpeakLine();
    }

    private IEnumerator SpeakLine()
    {
        if (TalkLine is { } line)
        {
            if (line is { VoicePack: not "", Voice: not "" })
                TalkVoice = Sound.PlayVoice($"{line.VoicePack}/{line.Voice}", main: false);
            yield return Wait.While(() => TalkVoice is { IsLoading: true });
            StartRoutine(CloseNarrationArea());
            if (LogMessageArea.Active)
            {
                PrintDialogStringStop = true;
                EngineLog.Warning("stop print dialog");
                yield break;
            }
        }

        yield return ContinuePrintTalk();
    }

    /// <summary>Types the line, if the step has one, from its first character, and goes on to the step's end.</summary>
    private IEnumerator ContinuePrintTalk()
    {
        if (TalkLine is { } line)
        {
            ShowTalk(line, (TalkTextEffectType)PlayingInfo.cTalkTextEffectType);
            (DialogFinPic.Active, _hasTalkBegun, _isLineWhole) = (false, true, false);
            TalkBlockShakeEffect?.Stop();
            TalkBlockShakeEffect = StartRoutine(SetTalkBlockShakeEffect());
            foreach (var speaker in Speakers.Where(_ => PlayingInfo.bUseTalkMode))
                speaker.SetMouthAction();
            yield return TypeLine();
            DialogFinPic.Active = _isLineWhole = true;
            yield return Wait.While(() => Sounds(TalkVoice));
            foreach (var speaker in Speakers)
                speaker.CloseMouthAction();
        }

        CheckHaveOption();
        yield return EndStep();
    }

    private IEnumerator TypeLine()
    {
        PrintingTalk = true;
        try
        {
            for (var TempIndex = 0; wordSpeed > 0 && TempIndex < TalkDialog.Length; TempIndex++)
            {
                TalkDialog.ShownLength = TempIndex;
                yield return Wait.Seconds(wordSpeed);
            }

            TalkDialog.ShownLength = int.MaxValue;
        }
        finally
        {
            PrintingTalk = false;
        }
    }

    private void ShowWholeText()
    {
        // A narration that has been read gives way to the line.
        if (!_hasTalkBegun && !(_isLineWhole && IsLineToCome) && CheckHaveNarration())
        {
            ShowWholeNarration();
        }
        else if (TalkLine is { } line)
        {
            StartRoutine(CloseNarrationArea());
            ShowTalk(line, (TalkTextEffectType)PlayingInfo.cTalkTextEffectType);
            DialogFinPic.Active = _hasTalkBegun = true;
        }
        else
        {
            CloseTalkArea();
        }
    }

    /// <summary>A box that stays open between two lines shows who is about to speak, and none of the last one's words.</summary>
    private void AnnounceSpeaker()
    {
        if (TalkLine is not { } line)
        {
            CloseTalkArea();
            return;
        }

        ShowSpeaker(line);
        (TalkDialog.Content, DialogFinPic.Active) = ("", false);
    }

    /// <summary>The box points at the one who speaks, and bears the name below them.</summary>
    private void ShowSpeaker(DialogSetting line)
    {
        var marker = Speakers.ToList() is [var only] ? MarkerOf((HeroPosType)only.HeroInfo.cHeroPosType) : -1;
        // Portraits spread over a wide window, while the box keeps its width.
        var places = _markerPlaces ??= [.. TalkPos.Select(pointer => pointer.LocalPosition.X)];
        var spread = ActionCanvasScaler.Size.X / Screen.Reference.X;
        for (var i = 0; i < TalkPos.Length; i++)
        {
            TalkPos[i].Active = i == marker && line.TalkName != "";
            TalkPos[i].LocalPosition = TalkPos[i].LocalPosition with { X = Math.Clamp(places[i] * spread, places[0], places[^1]) };
        }

        TalkName.Content = line.TalkName;
        NamePlate.Active = line.TalkName != "";
        NamePlate.LocalPosition = NamePlate.LocalPosition with { X = TalkPos[Math.Max(marker, 0)].LocalPosition.X };
    }

    private int MarkerOf(HeroPosType place) => isLastLeft(place) ? 0 : isLastRight(place) ? TalkPos.Length - 1 : place - HeroPosType.Left3;

    private void CloseVoice()
    {
        TalkVoice?.Stop();
        foreach (var speaker in Speakers.Where(speaker => speaker.Alive()))
        {
            speaker.CloseMouthAction();
            speaker.bReAction = false;
        }
    }

    private void CloseTexts()
    {
        CloseTalkArea();
        StartRoutine(CloseNarrationArea());
    }
}
