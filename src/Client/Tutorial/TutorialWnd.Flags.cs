using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;

namespace Vyr.Tutorial;

// The end of a group, which the server keeps in mind.
public sealed partial class TutorialWnd
{
    /// <summary>The server has kept the end of the group.</summary>
    public void UpdateTutorialFlagCallBack()
    {
        if (Kind == TutorialKind.Main)
            LoadingCanvas.SetConnecting(false);
        _patience?.Stop();
        // A battle begins now, and takes the scene with it. Should it not, the player gets another chance.
        if (Kind == TutorialKind.Main && TutorialGroupId == (uint)TutorialGroup.Map_Event_Point)
            _patience = StartRoutine(LoseItAfterwards(DestroyWnd));
        else
            DestroyWnd();
    }

    /// <summary>The server did not keep it. The player goes on all the same; the next login begins with the group again.</summary>
    public void UpdateTutorialFlagRefused()
    {
        if (Kind == TutorialKind.Main)
            Character.TStep = Math.Max(Character.TStep, (byte)TutorialGroupId);
        else
            Character.TFlag |= 1L << ((int)TutorialGroupId - 1);
        UpdateTutorialFlagCallBack();
    }

    private void UpdateTutorialFlag()
    {
        var isBattle = TutorialHosts.OfGroup(Kind, TutorialGroupId) == TutorialHost.Battle;
        if (isBattle || (Kind, TutorialGroupId) is (TutorialKind.Main, (uint)TutorialGroup.Draw_Card) or (TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Battle1))
        {
            // What comes next in these sets the flag itself.
            if (isBattle)
                TutorialHosts.Find(TutorialHost.Battle)?.EndTutorial(TutorialGroupId);
            DestroyWnd();
            return;
        }

        if (Kind == TutorialKind.Main)
        {
            LoadingCanvas.SetConnecting(true, true);
            if (TutorialGroupId == TutorialSetting.LastTutorialGroup)
                AttributionEvents.SendStartTrial();
        }
        else
        {
            _patience = StartRoutine(LoseItAfterwards(UpdateTutorialFlagRefused));
        }

        Character.SendChangeStatus(Kind == TutorialKind.Main ? ChangeDataType.SetTutorialFlag : ChangeDataType.SetDispersionTutorialFlag, "", TutorialGroupId);
    }
}
