using Assets.Modules.Battle;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

// The ways into a fusion and out of it, and the server's two answers.
public sealed partial class MonsterWnd
{
    private const uint FusionWaitsString = 2309;

    [Wired] private FusionPage FusionPage = null!;

    /// <summary>The way back from the cauldron leads out of the window.</summary>
    private bool FromRoomToFusion;

    /// <summary>The fusion whose rewards wait until the player has seen its monster.</summary>
    private M2C_MonsterFusion? _unrewarded;

    private void StartFusion()
    {
        FusionPage.OnClickCheckFusionReturn = () =>
        {
            if (FromRoomToFusion)
                Object.Destroy();
            else
                ShowList();
        };
        FusionPage.OnClickSelectInheritSkillPageReturn = EndFusion;
        Listen(m_MonsterManager.recvMonsterFusion, RecvMonsterFusion);
        Listen(m_MonsterManager.recvMonsterFusionSelectSkill, RecvMonsterFusionSelectSkill);
    }

    private void OpenFromRoom()
    {
        FromRoomToFusion = true;
        FusionPage.ShowCheckFusionPage(null);
    }

    private void ClickOnFusionBtn(BHero? monster)
    {
        FromRoomToFusion = false;
        FusionPage.ShowCheckFusionPage(monster);
    }

    private void TellOfUnfinished()
    {
        if (Unfinished != null)
            AlertMessage.Create(FusionWaitsString, okFunc: () => MonsterList.OrNone()?.Hide(ResumeFusion));
    }

    private void ResumeFusion()
    {
        if (Unfinished is { } monster)
            FusionPage.ShowSelectInheritSkillPage(monster);
        else
            ShowList();
    }

    private void RecvMonsterFusion(M2C_MonsterFusion reply)
    {
        Take(reply.result);
        if (reply.result is not (M2C_MonsterFusion.Result.Success or M2C_MonsterFusion.Result.NeedSelectSkill))
        {
            // A refusal that comes late finds the player elsewhere, or watching a fusion that did succeed.
            if (FusionPreviewWnd.Instance is { } preview)
            {
                preview.Close();
                ShowList();
                // The two may have been fused already, by a request whose answer was lost with the line.
                TellOfUnfinished();
            }
            return;
        }

        FromRoomToFusion = false;
        _unrewarded = reply;
        if (reply.UpdateMonster is not { } monster)
        {
            ShowFusionRewards();
            return;
        }

        MonsterList.Object.Active = MonsterFunctionPage.Object.Active = false;
        FusionPage.RunFusionAni(monster, reply.DeleteMonsters?.ElementAtOrDefault(0), reply.DeleteMonsters?.ElementAtOrDefault(1));
    }

    private void RecvMonsterFusionSelectSkill(M2C_MonsterFusionSelectSkill reply)
    {
        Take(reply.result);
        if (reply is { result: M2C_MonsterFusionSelectSkill.Result.Success, UpdateMonster: { } monster })
            FusionPage.LeaveInheritSkillPage(monster);
    }

    private void EndFusion(MonsterData monster)
    {
        ShowMonster(monster.Id);
        ShowFusionRewards();
    }

    private void ShowFusionRewards()
    {
        if (_unrewarded is { } fusion)
            AlertReleaseMonsterReward(fusion.RewardMoney, fusion.AddSkillFragDatas, fusion.GetItemDatas);
        _unrewarded = null;
    }
}
