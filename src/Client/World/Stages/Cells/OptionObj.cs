/*
 * Shows one goal with its text, its reward and the marks for having met it. SetData lets
 * TryShowReward fill the item cell first, and the result decides whether the content area shows at
 * all. A reward that can't be read or found is logged and hides the content, while a goal without
 * a reward only hides the item cell.
 */
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>An optional goal of a stage: what it asks, what it pays, and its star once it is met.</summary>
public sealed class OptionObj : GameComponent
{
    [Wired] private SceneObject ContentArea = null!;
    [Wired] private FinObj Goal = null!;
    [Wired] private SceneObject Star = null!;
    [Wired] private SceneObject NewMark = null!;
    [Wired] private DropItemObj m_DropItemObj = null!;

    /// <summary>
    /// Hidden content or a hidden item cell counts as loaded, so that waiting for this doesn't hang
    /// on a cell that was given nothing to load.
    /// </summary>
    public bool DropItemObjIsLoadEnd => !ContentArea.Active || !m_DropItemObj.Object.Active || m_DropItemObj.IsLoadEnd;

    /// <param name="newPass">It was met in the battle that has just ended.</param>
    public void SetData(StageOpinionSetting stageOpinion, bool pass, bool newPass = false)
    {
        // A goal met just now gets its star and the new mark, but its reward isn't marked as got
        // yet.
        ContentArea.Active = TryShowReward(stageOpinion, pass && !newPass);
        Goal.SetOpinionData(stageOpinion.OpinionText(Settings));
        Star.Active = pass;
        NewMark.Active = pass && newPass;
    }

    private bool TryShowReward(StageOpinionSetting goal, bool isGot)
    {
        OpinionRewardItem? reward;
        try
        {
            reward = goal.GetRewardItem();
        }
        catch (InvalidDataException error)
        {
            EngineLog.Error($"{error.Message}: goal {goal.Id}");
            return false;
        }

        m_DropItemObj.Object.Active = reward != null;
        if (reward == null)
            return true;
        if (Settings.Items.Find(reward.ItemId) is not { } item)
        {
            EngineLog.Error($"item Setting is null , id = {reward.ItemId}");
            return false;
        }

        m_DropItemObj.SetData(item, reward.Num, isGot);
        m_DropItemObj.OfferTip(bLeft: false);
        return true;
    }
}
