/*
 * Turns the result of a battle start into an alert, by way of the number of a game text.
 * CheckStage and LoadSceneOrGoHome also use it for refusals that they find themselves.
 */
using GameCore.BattleGameCore;

namespace Vyr.World;

public static partial class StageExtensions
{
    /// <summary>Tells the player why a battle did not start.</summary>
    public static void CheckStageDo(BattleStartResult result)
    {
        // Zero stands for nothing to say, null for a result without a text.
        uint? reason = result switch
        {
            BattleStartResult.Success => 0,
            BattleStartResult.BadgeCountIsMax => 3106,
            BattleStartResult.StageAreaNotOpen or BattleStartResult.StageNotOpen => 3103,
            BattleStartResult.GuildWarNotOpen or BattleStartResult.MonsterPvpNotOpen => 3103,
            BattleStartResult.ApFault => 3101,
            BattleStartResult.PvpTicketFalt or BattleStartResult.WarTicketNotEnough => 3107,
            BattleStartResult.AtkCountNotEnough => 3102,
            BattleStartResult.AtkerNotHaveDefParty => 8252,
            BattleStartResult.MonsterCountMax => 3105,
            BattleStartResult.GuildWarStageIsClear => 3104,
            _ => null,
        };
        // Null has to be tested first, since it also differs from 0 and has no Value to read.
        if (reason == null)
            AlertMessage.Create(result.ToString());
        else if (reason != 0)
            AlertMessage.Create(reason.Value);
    }
}
