using Vyr.Engine;

namespace BattleSpace;

/// <summary>The card that tells, as a battle begins, how it is won. It comes and goes within 4.1 seconds of being shown.</summary>
public sealed class VictoryConditions : Component
{
    public const string Layout = "GUI/Battle/Hud/VictoryConditions";

    [Wired] private Text m_Title = null!;
    [Wired] private Text m_ConditionText = null!;

    public void SetData(string pTitle, string[] pCondition)
    {
        m_Title.Content = pTitle;
        m_ConditionText.Content = string.Join('\n', pCondition);
    }
}
