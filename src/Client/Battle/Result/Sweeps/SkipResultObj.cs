/*
 * Fills a block with the loot of one run and reveals it step by step: experience first, then the
 * icons one after another, and the money last. SetData has to come before the reveal, which walks
 * the icons.
 */
using System.Collections;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>What a single run of a sweep has brought.</summary>
public sealed class SkipResultObj : SweepDrops
{
    private const uint RunString = 2930;

    [Wired] private Text Tittle = null!;

    public void SetData(GetItemData? getItemData, int getCharExp, uint[]? monsters)
    {
        if (getItemData == null)
            return;
        Tittle.Content = Settings.Strings.Format(RunString, getItemData.Index);
        Fill(new SweepLoot(getItemData.GetItems, Settings), getCharExp, monsters);
        Collapse();
    }

    public IEnumerator ShowDropObjAndAddResource()
    {
        GetCharExp.Object.Active = true;
        // A run without icons still pauses for one StepTime, so that experience and money don't
        // appear together.
        if (m_SkipDropObjs.Count == 0)
            yield return Wait.Seconds(StepTime);
        foreach (var icon in m_SkipDropObjs)
            yield return Reveal(icon);
        GetMoney.Object.Active = true;
    }
}
