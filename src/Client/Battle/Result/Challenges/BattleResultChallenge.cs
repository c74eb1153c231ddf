/*
 * Shows the quests touched by a battle as rows, then walks through those newly met. SetData fills
 * the rows and starts ShowNewClearChallenge, which lights each new row and, if it pays something,
 * opens the reward pane and waits. EndAnim closes that pane, which is the signal for the routine
 * to go on.
 */
using System.Collections;
using GameCore.BattleGameCore;
using MapSpace;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Lists the challenges that a battle has touched, and hands over the reward of each that was met for the first time.</summary>
[Window("GUI/BattleResult/BattleResultChallenge")]
public sealed class BattleResultChallenge : Popup
{
    private const int MostRows = 3;
    private const float LightTime = 2;

    private readonly List<ResultChallengeRow> _rows = [];

    [Wired] private CellGroup m_ChallengeOption = null!;
    [Wired] private SceneObject m_AlertRewardWnd = null!;
    [Wired] private DropItemObj m_DropItemObj = null!;
    [Wired] private Button m_OkBtn = null!;
    [Wired] private Button m_BlackBlock = null!;
    [Wired] private Button RewardBlock = null!;

    private int m_NowStep;

    public void SetData(IEnumerable<EventFinishData> entries)
    {
        _rows.Clear();
        // One row stands for one quest, whose entries arrive together as an array; quests past the
        // third are dropped.
        m_ChallengeOption.Show<ResultChallengeRow, EventFinishData[]>(
            [.. entries.GroupBy(entry => entry.QuestID).Take(MostRows).Select(quest => quest.ToArray())],
            (row, quest) =>
            {
                row.SetData(quest);
                _rows.Add(row);
            });
        StartRoutine(ShowNewClearChallenge());
    }

    /// <summary>Takes the reward; at the last place of the list, that ends the window.</summary>
    public void EndAnim()
    {
        m_AlertRewardWnd.Active = false;
        if (m_NowStep >= MostRows - 1)
            Close();
    }

    protected override void OnCreated() => m_OkBtn.Clicked = m_BlackBlock.Clicked = RewardBlock.Clicked = EndAnim;

    private IEnumerator ShowNewClearChallenge()
    {
        // Index comes before the filter, so step is the place in the list: if only the third row
        // is new, step is 2, and EndAnim closes the window itself.
        foreach (var (step, row) in _rows.Index().Where(entry => entry.Item.IsNew))
        {
            m_NowStep = step;
            row.Light();
            PlaySound("system/mission_complete");
            yield return Wait.Seconds(LightTime);
            row.ShowComplete();
            // Without a known reward there is no pane to wait for, so the next new row follows at
            // once.
            if (row.Reward is not var (item, count))
                continue;
            m_AlertRewardWnd.Active = true;
            m_DropItemObj.SetData(item, count);
            yield return Wait.While(() => m_AlertRewardWnd.Active);
        }

        Close();
    }
}
