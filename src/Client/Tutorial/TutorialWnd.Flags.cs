using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;

namespace Vyr.Tutorial;

// The end of a group, which the server keeps in mind.
public sealed partial class TutorialWnd
{
    private Progress _progress;

    private enum Progress
    {
        Running,
        Reported,
        Kept,
    }

    /// <summary>A battle begins after this group, and takes the scene with it.</summary>
    private bool StaysForBattle => (Kind, TutorialGroupId) is (TutorialKind.Main, (uint)TutorialGroup.Map_Event_Point);

    /// <summary>The server has kept the end of the group.</summary>
    public void UpdateTutorialFlagCallBack()
    {
        // A late answer is about a group that the player has left behind.
        if (_progress == Progress.Running)
            return;
        _progress = Progress.Kept;
        if (!StaysForBattle)
            DestroyWnd();
    }

    /// <summary>The server did not keep it. The player goes on all the same; the next login begins with the group again.</summary>
    public void UpdateTutorialFlagRefused()
    {
        if (_progress == Progress.Running)
            return;
        if (Kind == TutorialKind.Main)
            Character.TStep = Math.Max(Character.TStep, (byte)TutorialGroupId);
        else
            Character.TFlag |= 1L << ((int)TutorialGroupId - 1);
        UpdateTutorialFlagCallBack();
    }

    private void UpdateTutorialFlag()
    {
        _progress = Progress.Reported;
        var isBattle = TutorialHosts.OfGroup(Kind, TutorialGroupId) == TutorialHost.Battle;
        if (isBattle || (Kind, TutorialGroupId) is (TutorialKind.Main, (uint)TutorialGroup.Draw_Card) or (TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Battle1))
        {
            // What comes next in these sets the flag itself.
            if (isBattle)
                TutorialHosts.Find(TutorialHost.Battle)?.EndTutorial(TutorialGroupId);
            DestroyWnd();
            return;
        }

        if (Kind == TutorialKind.Main && TutorialGroupId == TutorialSetting.LastTutorialGroup)
            AppsFlyerSendEvent.SendStartTrial();

        // The battle that is loading takes its lesson from the step, and may be there before the answer.
        if (StaysForBattle)
            Character.TStep = Math.Max(Character.TStep, (byte)TutorialGroupId);
        var flag = Kind == TutorialKind.Main ? ChangeDataType.SetTutorialFlag : ChangeDataType.SetDispersionTutorialFlag;
        Ask<M2C_ChangeCharacterData>(
            () => Character.SendChangeStatus(flag, "", TutorialGroupId), failed: UpdateTutorialFlagRefused,
            isAnswer: answer => answer.ChangeType == flag, isQuiet: Kind != TutorialKind.Main);
    }
}
