/*
 * Fills the summed rewards first, hidden, and then reveals them one by one when its owner runs
 * ShowDropObjAndAddResource, which therefore has to come after SetData.
 */
using System.Collections;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>What all runs of a sweep have brought together, as far as there is room; a button leads to the rest.</summary>
public sealed class TotalSkipResultObj : SweepDrops
{
    private const int MostIcons = 19;

    [Wired] private Button ShowAllDropBtn = null!;
    [Wired("ShowAllDropBtn")] private TweenAlpha ShowAllDropBtnTwnA = null!;

    private int _rewards;

    public event Action? OnClickShowAllDrop;

    public void SetData(GetItemData[]? getItemDatas, int getCharExp, uint[]? monsters)
    {
        if (getItemDatas == null)
            return;
        // Fill counts rewards beyond the icon limit too. With 15 items and 6 monsters, 19 icons
        // are made but _rewards is 21, which later brings out the button.
        _rewards = Fill(SweepLoot.Sum(getItemDatas, Settings), getCharExp, monsters, MostIcons);
        Collapse();
    }

    public IEnumerator ShowDropObjAndAddResource()
    {
        GetCharExp.Object.Active = true;
        if (m_SkipDropObjs.Count == 0)
            yield return Wait.Seconds(StepTime / 2);
        foreach (var icon in m_SkipDropObjs)
        {
            // Reveal waits only half of an icon's StepTime, so neighbours overlap: 19 icons take
            // about 19 * 0.125 = 2.4 seconds. Money comes after the first of them.
            yield return Reveal(icon);
            GetMoney.Object.Active = true;
        }

        // Needed when there are no icons, as the loop has then never shown the money.
        GetMoney.Object.Active = true;
        if (_rewards <= MostIcons)
            yield break;
        ShowAllDropBtn.Object.Active = true;
        ShowAllDropBtnTwnA.PlayOnce(0, 1, StepTime);
        yield return Wait.Seconds(StepTime / 2);
    }

    protected override void OnCreated() => ShowAllDropBtn.Clicked = () => OnClickShowAllDrop?.Invoke();
}
