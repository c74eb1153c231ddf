/*
 * Requests the past podiums whenever the page is enabled; the rows change only when SetData is
 * called with the seasons. An empty array shows the tip, while null is logged and changes nothing.
 */
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>The best three of each past week.</summary>
public sealed class TopThreePage : PvpTabPage
{
    [Wired] private ListView ScrollView = null!;
    [Wired] private SceneObject EmptyTip = null!;

    public void SetData(MonsterPvpTopThree[]? seasons)
    {
        if (seasons == null)
        {
            EngineLog.Error("top three data is null");
            return;
        }
        EmptyTip.Active = seasons.Length == 0;
        ScrollView.Show<TopThreeObj>(seasons.Length, (cell, index) => cell.SetData(seasons[index]));
    }

    protected override void OnEnabled() => Ask<M2C_GetMonsterPvpTopThree>(m_PvpManager.SendGetMonsterPvpTopThree, isQuiet: true);
}
