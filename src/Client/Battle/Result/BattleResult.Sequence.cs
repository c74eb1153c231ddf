/*
 * Orders the shows by m_Step: the count-up, a tap, the level-up window if there is one, the
 * reveal, and last the challenges and the shop notice. SkipOrAdvance acts on the current step,
 * either cutting a running show short or starting the next.
 */
using Vyr.Engine;
using Vyr.Hub;

namespace BattleSpace;

// The order of the screen's shows, and the tap that cuts one short or goes on to the next.
public sealed partial class BattleResult
{
    public const uint LimitShopString = 2408;

    [Wired] private Button SkipAniBtn = null!;
    [Wired] private SceneObject TapHint = null!;

    public enum Step : byte
    {
        ShowAddResource = 0,
        ShowAddResourceEnd = 1,
        ShowPlayerLvUpInfo = 2,
        HideInfoAndShowGetItem = 3,
        ShowChallenge = 4,
        AniEnd = 5,
    }

    public Step m_Step
    {
        get;
        private set
        {
            field = value;
            // The hint follows the step, so it shows just while a tap leads on.
            TapHint.Active = value == Step.ShowAddResourceEnd;
        }
    }

    private void SkipOrAdvance()
    {
        switch (m_Step)
        {
            case Step.ShowAddResource:
                // Stopped before the end state is set, so that no routine writes over it. Steps
                // without a case ignore the tap.
                StopRoutines();
                SkipShowAddResource();
                break;
            case Step.ShowAddResourceEnd:
                ShowPlayerLvUpInfo();
                break;
            case Step.HideInfoAndShowGetItem:
                StopRoutines();
                SkipHideInfoAndShowGetItem();
                break;
        }
    }

    private void ShowPlayerLvUpInfo()
    {
        SkipAniBtn.Object.Active = false;
        m_Step = Step.ShowPlayerLvUpInfo;
        var (before, after) = (_reply.OldCharacterData!.Level, _reply.UpdateCharacterData!.Level);
        // The reveal starts at once if the level is unchanged or no window could be made;
        // otherwise the window receives it as a callback.
        if (before == after || PlayerLvUpWnd.Create(null, before, after, Reveal) == null)
            Reveal();

        void Reveal() => StartRoutine(HideInfoAndShowGetItem());
    }

    private void ShowChallengeInGetItem()
    {
        SkipAniBtn.Object.Active = false;
        m_Step = Step.ShowChallenge;
        // Opens only if at least one challenge was newly cleared. Nothing waits for the window, so
        // the step moves on to AniEnd in the same call.
        if (_reply.NewFinishBattleEventQuest is { } challenges && challenges.Any(challenge => challenge.NewClear))
            WindowHost.Open<BattleResultChallenge>()?.SetData(challenges);
        m_Step = Step.AniEnd;
        if (_reply.OpenLimitShop)
            AlertMessage.Create(LimitShopString);
    }
}
