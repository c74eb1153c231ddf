using Assets.Modules.Battle;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleFinishCondition;

namespace Vyr.Tools;

/// <remarks>How the stage is won and lost, in four rows: two to win, two to lose.</remarks>
public sealed partial class MapEditor
{
    /// <summary>By <see cref="ResultCondition"/>.</summary>
    private static readonly (string Name, string Parameter)[] Conditions =
    [
        ("無", "無"), ("某勢力全滅", "無"), ("指定角色死亡(抓英雄表)", "英雄編號"), ("指定角色死亡(抓敵人表)", "敵人編號"),
        ("到達第N回合", "回合數"), ("到過所有地點", "事件編號"), ("到達某一地點", "事件編號"),
    ];

    [Wired] private SceneObject m_WinLoseArea = null!;
    [Wired] private Button m_WinLoseCloseBtn = null!;
    [Wired] private Dropdown[] m_WinConditions = null!, m_LoseConditions = null!;
    [Wired] private Text[] m_CondiText = null!;
    [Wired] private InputField[] m_ConditionsParam = null!;

    private Dropdown[] ConditionLists => [.. m_WinConditions, .. m_LoseConditions];

    private void SetResultConditionArea()
    {
        m_WinLoseCloseBtn.Clicked = () => m_WinLoseArea.Active = !m_WinLoseArea.Active;
        foreach (var (list, caption) in ConditionLists.Zip(m_CondiText))
        {
            list.Options = [.. Conditions.Select(condition => condition.Name)];
            list.Changed = index => caption.Content = Conditions[index].Parameter;
        }

        ShowBattleResultData(null);
    }

    private void ShowBattleResultData(BattleFinishCondition? finish)
    {
        var shown = finish ?? Empty;
        foreach (var (row, list) in ConditionLists.Index())
        {
            var (conditions, parameters) = row < 2 ? (shown.WinCondition, shown.WinParam) : (shown.LoseCondition, shown.LoseParam);
            list.Value = (int)conditions.ElementAtOrDefault(row % 2);
            m_ConditionsParam[row].Text = finish == null ? "" : $"{parameters.ElementAtOrDefault(row % 2)}";
        }
    }

    /// <summary>Nothing if a parameter is no number, which the log line then says.</summary>
    private BattleFinishCondition? ReadConditions()
    {
        if (Array.FindIndex(m_ConditionsParam, input => input.Text.Length > 0 && input.ToInt() == null) is >= 0 and var row)
        {
            m_LogPrint.Content = $"第{"一二三四"[row]}欄勝敗條件格式錯誤";
            return null;
        }

        ResultCondition[] conditions = [.. ConditionLists.Select(list => (ResultCondition)list.Value)];
        int[] parameters = [.. m_ConditionsParam.Select(input => input.ToInt() ?? 0)];
        return new() { WinCondition = conditions[..2], LoseCondition = conditions[2..], WinParam = parameters[..2], LoseParam = parameters[2..] };
    }
}
