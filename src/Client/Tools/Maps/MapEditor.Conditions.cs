/*
 * Shows the end conditions of a stage in four rows of dropdowns and parameter boxes, and reads
 * them back as a BattleFinishCondition. The controls themselves hold the state: rows 0 and 1 are
 * the wins, rows 2 and 3 the losses, and Conditions builds a new object from them at each read.
 * SetResultConditionArea fills the options and handlers before ShowBattleResultData selects among
 * them. Every edit leads to ShowMeaning, which puts the rules into a sentence and renews the
 * warnings.
 */
using Assets.Modules.Battle;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleFinishCondition;

namespace Vyr.Tools;

/// <remarks>How the stage is won and lost, in four rows: two to win, two to lose.</remarks>
public sealed partial class MapEditor
{
    /// <summary>By <see cref="ResultCondition"/>.</summary>
    private static readonly (string Name, string Parameter)[] ConditionTexts =
    [
        ("無", "無"), ("某勢力全滅", "無"), ("指定角色死亡(抓英雄表)", "英雄編號"), ("指定角色死亡(抓敵人表)", "敵人編號"),
        ("到達第N回合", "回合數"), ("到過所有地點", "事件編號"), ("到達某一地點", "事件編號"),
    ];

    [Wired] private SceneObject m_WinLoseArea = null!;
    [Wired] private Button m_WinLoseCloseBtn = null!;
    [Wired] private Dropdown[] m_WinConditions = null!, m_LoseConditions = null!;
    [Wired] private Text[] m_CondiText = null!;
    [Wired] private Text ConditionMeaning = null!;
    [Wired] private InputField[] m_ConditionsParam = null!;

    /// <summary>A parameter that is no number counts as 0.</summary>
    private BattleFinishCondition Conditions
    {
        get
        {
            ResultCondition[] conditions = [.. ConditionLists.Select(list => (ResultCondition)list.Value)];
            // Boxes with 3, nothing, 7 and x give 3, 0, 7, 0, which are then cut into WinParam 3,
            // 0 and LoseParam 7, 0.
            int[] parameters = [.. m_ConditionsParam.Select(input => input.ToInt() ?? 0)];
            return new() { WinCondition = conditions[..2], LoseCondition = conditions[2..], WinParam = parameters[..2], LoseParam = parameters[2..] };
        }
    }

    /// <summary>
    /// Wins come first. The index in this array is the row number, which also picks the caption and
    /// the parameter box.
    /// </summary>
    private Dropdown[] ConditionLists => [.. m_WinConditions, .. m_LoseConditions];

    private void SetResultConditionArea()
    {
        m_WinLoseCloseBtn.Clicked = () => Open(m_WinLoseArea, m_EventSetArea);
        foreach (var (list, caption) in ConditionLists.Zip(m_CondiText))
        {
            // The place of an option is cast to ResultCondition when read, so options may not be
            // sorted or left out.
            list.Options = [.. ConditionTexts.Select(condition => condition.Name)];
            list.Changed = index =>
            {
                caption.Content = ConditionTexts[index].Parameter;
                ShowMeaning();
            };
        }

        foreach (var input in m_ConditionsParam)
            input.Changed = _ => ShowMeaning();

        ShowBattleResultData(null);
    }

    private void ShowBattleResultData(BattleFinishCondition? finish)
    {
        var shown = finish ?? Empty;
        foreach (var (row, list) in ConditionLists.Index())
        {
            // Row 3, for example, is the second loss: 3 % 2 = 1. Arrays that are too short give
            // the default value instead of failing.
            var (conditions, parameters) = row < 2 ? (shown.WinCondition, shown.WinParam) : (shown.LoseCondition, shown.LoseParam);
            list.Value = (int)conditions.ElementAtOrDefault(row % 2);
            // Without a stage the boxes are left empty rather than filled with zeros.
            m_ConditionsParam[row].Text = finish == null ? "" : $"{parameters.ElementAtOrDefault(row % 2)}";
        }
    }

    /// <summary>If one is not, the log line says so.</summary>
    private bool AreConditionsNumbers()
    {
        // An empty box passes, as it counts as 0; only text that is no number fails. The first
        // such row is the one reported.
        var row = Array.FindIndex(m_ConditionsParam, input => input.Text.Length > 0 && input.ToInt() == null);
        if (row >= 0)
            m_LogPrint.Content = $"第{"一二三四"[row]}欄勝敗條件格式錯誤 (row {row + 1} of the conditions needs a number)";
        return row < 0;
    }

    private void ShowMeaning()
    {
        // Both lists start with an end that holds whatever the rows say; the chosen conditions are
        // added as alternatives.
        var (finish, wins, losses) = (Conditions, new List<string> { "all enemies have fallen" }, new List<string> { "the whole party has fallen" });
        wins.AddRange(finish.WinCondition.Zip(finish.WinParam, (kind, number) => Describe(kind, number, "the party")));
        losses.AddRange(finish.LoseCondition.Zip(finish.LoseParam, (kind, number) => Describe(kind, number, "an enemy")));
        ConditionMeaning.Content = $"Won as soon as {Join(wins)}. Lost as soon as {Join(losses)}, or when the rounds of stage.xml are over.";
        ShowWarnings();

        // Kinds without words of their own come from Describe as empty text and are dropped here,
        // or the sentence would have gaps between its "or"s.
        static string Join(List<string> ends) => string.Join(", or ", ends.Where(end => end.Length > 0));
    }

    /// <summary>
    /// The walker is the side whose steps count: the party for a win, an enemy for a loss. An id
    /// without a row gets a general word in place of a name.
    /// </summary>
    private string Describe(ResultCondition kind, int number, string walker) => kind switch
    {
        ResultCondition.SpecificDeadforHeroXml => $"{Settings.Heros.Find((uint)number)?.Name ?? "a hero"} has fallen",
        ResultCondition.SpecificDeadforEnemyXml => $"{Settings.Enemys.Find((uint)number)?.Name ?? "an enemy"} has fallen",
        ResultCondition.Round => $"round {number} begins",
        ResultCondition.PointsAll => $"{walker} has stepped on every goal",
        ResultCondition.PointsOne => $"{walker} has stepped on a goal",
        _ => "",
    };
}
