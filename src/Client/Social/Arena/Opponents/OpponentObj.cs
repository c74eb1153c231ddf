/*
 * Fills one opponent's cell and passes the kept opponent to OnClickLaunchBtn when the button is
 * pressed. SetData settles what is kept, and the press reads that value at the time it happens, so
 * it follows the latest SetData.
 */
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace PvpSpace;

/// <summary>A player whom one can attack.</summary>
public sealed class OpponentObj : GameComponent
{
    [Wired] private Image MainHeroIcon = null!;
    [Wired] private DigitImages LvAnchor = null!;
    [Wired] private Text CharacterName = null!;
    [Wired] private Text TotalHonor = null!;
    [Wired] private Button LaunchBtn = null!;

    public OpponentData? m_OpponentData { get; private set; }

    public Action<OpponentData?>? OnClickLaunchBtn { get; set; }

    /// <summary>One whose tier has no rules of honor leaves the cell empty.</summary>
    public void SetData(OpponentData opponent, long totalHonor)
    {
        // An opponent is kept only if MonsterPvpHonorCalcS has a row for its hierarchy. Otherwise
        // null is stored, name and honor are blanked, and a press hands null to the handler.
        m_OpponentData = Settings.MonsterPvpHonorCalcS.Any(row => row.hierarchy == opponent.Hierarchy) ? opponent : null;
        if (m_OpponentData == null)
            EngineLog.Error("honorCalc setting is null");
        MainHeroIcon.Load(Settings.Heros.Find(m_OpponentData?.MainHeroId ?? 0)?.IconPath());
        LvAnchor.Object.Active = m_OpponentData != null;
        LvAnchor.Show(opponent.CharacterLv);
        (CharacterName.Content, TotalHonor.Content) = m_OpponentData == null ? ("", "") : (opponent.CharacterName, $"{totalHonor}");
    }

    protected override void OnCreated() => LaunchBtn.Clicked = () => OnClickLaunchBtn?.Invoke(m_OpponentData);
}
