/*
 * Handles the server's replies about monsters and shows their outcome. Subscribe ties each reply
 * to a handler, and most handlers go through Take, which redraws the page and then either alerts
 * the player or logs the result. Where a handler also opens a window or starts an animation, its
 * place before or after that redraw matters.
 */
using GameCore.BattleGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;
using HeroSpace;
using Vyr.Engine;

namespace MonsterSpace;

// What the server answers. The records have changed before; refusals bring the page back to what they say.
public sealed partial class MonsterWnd
{
    private const uint LeftBehindString = 2297;

    /// <summary>Shows what a release or a fusion has brought, if anything.</summary>
    public static void AlertReleaseMonsterReward(int money, SkillFragData[]? skillFrags, RewardItem[]? items)
    {
        // An empty reward list opens no window at all.
        if (MonsterRewards.List(money, skillFrags, items, Settings) is { Length: > 0 } rewards)
            WindowHost.Open<AlertRewardList>()?.SetData(rewards, null, LeftBehindString);
    }

    private void Subscribe()
    {
        // This message is used only as a signal to redraw; its content is ignored here.
        Listen(m_MonsterManager.recvUpdateMonster, _ => UpdatePage());
        Listen(m_MonsterManager.recvStrengthenMonster, RecvStrengthenMonster);
        Listen(m_MonsterManager.recvExceedMonster, RecvExceedMonster);
        Listen(m_MonsterManager.recvStrengthenGene, reply => Take(reply.result));
        Listen(m_MonsterManager.recvFeedMonster, RecvFeedMonster);
        Listen(m_MonsterManager.recvReleaseMonster, RecvReleaseMonster);
        Listen(m_MonsterManager.recvMonsterRename, RecvMonsterRename);
        Listen(m_MonsterManager.recvMonsterLock, reply => Take(reply.result));
        Listen(m_MonsterManager.recvMonsterLearnSkill, RecvMonsterLearnSkill);
        Listen(m_MonsterManager.recvStrengthenMonsterSkill, RecvStrengthenMonsterSkill);
        Listen(m_MonsterManager.recvDrawMonsterGene, RecvDrawMonsterGene);
        Listen(m_MonsterManager.recvConfirmChangeGene, reply => Take(reply.result));
        Listen(m_MonsterManager.recvMonsterForgetSkill, RecvMonsterForgetSkill);
    }

    private void RecvStrengthenMonster(M2C_StrengthenMonster reply)
    {
        // The bar runs from the monster still shown to the grown one, so this must precede Take,
        // whose redraw would put the new values in place first.
        if (reply.result == M2C_StrengthenMonster.Result.SUCCESS)
            MonsterFunctionPage.CheckLevelUp(reply);
        Take(reply.result);
        // It may find the player back at the list.
        MonsterList.Reveal(reply.MonsterData?.Id);
    }

    private void RecvExceedMonster(M2C_ExceedMonster reply)
    {
        Take(reply.result);
        // The comparison needs the data from before and after; if either is missing, the redraw is
        // all that happens.
        if (reply is { result: M2C_ExceedMonster.Result.SUCCESS, OldMonsterData: { } before, MonsterData: { } after })
            ExceedResultWnd.Create(before, after);
    }

    private void RecvFeedMonster(M2C_FeedMonster reply)
    {
        // Goes round Take, so a refusal is shown to the player as raw text instead of being
        // logged, and a success is silent.
        UpdatePage();
        if (reply.Result != M2C_FeedMonster.ResultType.Success)
            AlertMessage.Create($"Error = {reply.Result}");
    }

    private void RecvReleaseMonster(M2C_ReleaseMonster reply)
    {
        if (reply.result != M2C_ReleaseMonster.Result.Success)
        {
            // A refusal leaves the list in its release mode, so the player can go on from there.
            Take(reply.result);
            return;
        }

        // Returning to normal mode also empties the selection, which held the monsters just
        // released. A hidden list keeps its mode.
        if (MonsterList.Object.Active)
            MonsterList.SetNormalMode();
        AlertReleaseMonsterReward(reply.RewardMoney, reply.AddSkillFragDatas, reply.GetItemDatas);
        UpdatePage();
    }

    /// <summary>
    /// Success has a message here too, unlike in the other replies that pick one; results not named
    /// give 0 and are only logged.
    /// </summary>
    private void RecvMonsterRename(M2C_MonsterRename reply) => Take(reply.result, reply.result switch
    {
        M2C_MonsterRename.Result.NoMonster => 2354,
        M2C_MonsterRename.Result.InvalidName => 2352,
        M2C_MonsterRename.Result.Success => 2353,
        _ => 0,
    });

    private void RecvMonsterLearnSkill(M2C_MonsterLearnSkill reply) =>
        Take(reply.result, reply.result == M2C_MonsterLearnSkill.Result.SkillFragNotEnough ? 2359u : 0);

    private void RecvStrengthenMonsterSkill(M2C_StrengthenMonsterSkill reply) => Take(reply.result, reply.result switch
    {
        M2C_StrengthenMonsterSkill.Result.SkillLvIsMax => 2360,
        M2C_StrengthenMonsterSkill.Result.SkillFragNotEnough => 2359,
        _ => 0,
    });

    private void RecvDrawMonsterGene(M2C_DrawMonsterGene reply)
    {
        // It comes before the page is drawn anew, which asks for every choice that no window asks for.
        if (reply.result == M2C_DrawMonsterGene.Result.Success)
            CheckChangeGeneWnd.Show(reply);
        // Only the two shortages are told to the player; success and other refusals reach the log.
        Take(reply.result, reply.result switch
        {
            M2C_DrawMonsterGene.Result.ItemNotEnough => 1523,
            M2C_DrawMonsterGene.Result.MoneyNotEnough => 1524,
            _ => 0,
        });
    }

    private void RecvMonsterForgetSkill(M2C_MonsterForgetSkill reply)
    {
        Take(reply.result);
        // The single fragment is wrapped in an array to reuse the common reward list, with no
        // money and no items.
        if (reply is { result: M2C_MonsterForgetSkill.Result.Success, AddSkillFragData: { } frag }
            && MonsterRewards.List(0, [frag], null, Settings) is { Length: > 0 } rewards)
            AlertRewardList.Show(rewards);
    }

    /// <param name="message">The string that tells the player of it; 0 for none.</param>
    private void Take(Enum result, uint message = 0)
    {
        // Runs for successes and refusals alike, before any message is shown.
        UpdatePage();
        // With 0 the result is logged under the name of its reply, such as
        // M2C_MonsterFusion.NeedSelectSkill. That name comes from the type enclosing the enum, so
        // only enums nested in a type may be passed.
        if (message != 0)
            AlertMessage.Create(message);
        else
            EngineLog.Info($"{result.GetType().DeclaringType!.Name}.{result}");
    }
}
