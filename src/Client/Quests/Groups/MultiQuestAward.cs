/*
 * Draws one award in an item cell, with the marks for reached and claimed decided by the caller.
 * SetData has ShowAward fill the cell in the way that suits the award's type, then sets a click
 * action that shows the text from Describe. Describe is static, so an award can be named without a
 * cell.
 */
using GameCore;
using GameCore.MultiQuestGroupGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>What a number of points earns in an event. A click names it.</summary>
public sealed class MultiQuestAward : GameComponent
{
    private const uint ScoreString = 9104;

    [Wired] private ItemObj ItemObj = null!;
    [Wired] private Text ScoreText = null!;
    [Wired] private SceneObject CanGet = null!;
    [Wired] private Image GetObj = null!;

    /// <summary>
    /// An id without a setting still gets a name, such as Hero12. Monsters and other awards add the
    /// count, as in Monster7 * 3, but heroes don't.
    /// </summary>
    public static string Describe(MultiQuestGroupAwardType type, uint id, uint count) => type switch
    {
        MultiQuestGroupAwardType.Hero => Settings.Heros.Find(id)?.Name ?? $"Hero{id}",
        MultiQuestGroupAwardType.Monster => $"{Settings.Monsters.Find(id)?.Name ?? $"Monster{id}"} * {count}",
        _ => $"{Settings.Items.Find(id)?.ItemName ?? $"Item{id}"} * {count}",
    };

    /// <param name="stamp">The picture that marks it as claimed; none if it isn't.</param>
    public void SetData(MultiQuestGroupAward award, bool isReached, string? stamp)
    {
        ShowAward(award);
        ItemObj.m_ClickAction = award.AwardType == MultiQuestGroupAwardType.None
            ? null
            : _ => AlertMessage.Create(Describe(award.AwardType, award.AwardId, award.AwardNum));
        ScoreText.Content = Settings.Strings.Format(ScoreString, award.Score);
        CanGet.Active = isReached;
        GetObj.Load(stamp);
    }

    private void ShowAward(MultiQuestGroupAward award)
    {
        // The branches fill the cell through different calls, so it is emptied first and nothing
        // of an earlier award has to be overwritten.
        ItemObj.Empty();
        var item = Settings.Items.Find(award.AwardId);
        switch (award.AwardType)
        {
            // A hero's id is looked up among the items first and drawn as that item if there is
            // one; otherwise it is taken as the id of a hero. This case must stand before the
            // plain one, which takes the remaining heroes.
            case MultiQuestGroupAwardType.Hero when item != null:
                ItemObj.SetData(item, isHero: true);
                break;
            case MultiQuestGroupAwardType.Hero:
                ItemObj.SetData(Settings.Heros.Find(award.AwardId));
                break;
            case MultiQuestGroupAwardType.Monster:
                ItemObj.SetData(Settings.Monsters.Find(award.AwardId));
                ItemObj.SetItemNumber((int)award.AwardNum);
                break;
            default:
                ItemObj.SetData(item, (int)award.AwardNum, doTip: true);
                break;
        }
    }
}
