/*
 * Plays the story that belongs to entering and leaving the village. ClearFlag checks the main flag
 * for either moment and shows a plain text itself, but leaves a talk to its caller: ClearEnterFlag
 * returns the talk's id, and Leave plays it before going out. SetDialog hides the top bar for a
 * talk, and ExitDialog brings back the bar and the music.
 */
using System.Collections;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Sound;
using Vyr.Story;

namespace MapSpace;

// What the story has to tell when the player comes and goes.
public sealed partial class VillageWnd
{
    private const string Music = "vyr05";

    private Routine? _exitEvent;

    private static void SetDialog() => TopStatusBar.Instance?.Hide();

    private static void ExitDialog()
    {
        PlayMusic();
        TopStatusBar.Instance.OrNone()?.Show();
    }

    private static void PlayMusic() => GData.Instance.GetService<SoundManager>()?.PlayBgm(Music);

    private static IEnumerator PlayEntryTalk(uint talk) => DialogWnd.Create(talk, SetDialog, ExitDialog, needWaitLoadInfo: true);

    private MainFlagSetting? ClearFlag(TriggerActionType timing)
    {
        Service<PlayerSetting>().CheckMainFlagClear(timing, m_VillageSetting.Id, out var flag);
        if (flag is { OtherEvent: OtherEventType.ShowText })
            AlertMessage.Create(flag.EventValue);
        return flag;
    }

    /// <summary>Gives the talk that greets the player, or 0.</summary>
    private uint ClearEnterFlag() => ClearFlag(TriggerActionType.EnterTown) is { OtherEvent: OtherEventType.ShowDialog } flag ? flag.EventValue : 0;

    private void Leave()
    {
        // While the exit talk runs, further calls are ignored, so the flag is not checked again
        // and no second talk starts.
        if (_exitEvent is { IsRunning: true })
            return;
        var flag = ClearFlag(TriggerActionType.ExitTown);
        // A talk delays the way out until it ends, and a plain text keeps the player here for this
        // call. Anything else leaves at once, including no flag and a talk with the id 0.
        if (flag is { OtherEvent: OtherEventType.ShowDialog, EventValue: not 0 })
            _exitEvent = StartRoutine(PlayExitTalk(flag.EventValue));
        else if (flag is not { OtherEvent: OtherEventType.ShowText })
            OnClickReturnBtn?.Invoke();
    }

    private IEnumerator PlayExitTalk(uint talk)
    {
        yield return Loading.Cover();
        // The talk outlives this window, which its end takes away.
        yield return Routine.StartFree(DialogWnd.Create(talk, SetDialog, () =>
        {
            ExitDialog();
            // The way out is taken here and not in Leave, so that it waits for the end of the
            // talk.
            OnClickReturnBtn?.Invoke();
        }, toSceneName: MainScreen.SceneName));
    }
}
