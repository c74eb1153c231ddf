using System.Collections;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

// PENDING(deploy): what the rest of the window uses of the deployment. Move each into a file of yours and delete this one.
public sealed partial class BattleWnd
{
    [Wired] private SceneObject m_EditPartyArea = null!;
    [Wired] private SceneObject m_EditPartyBG = null!;
    [Wired] private TweenPosition m_EditPartyRightTwnP = null!;
    [Wired] private TweenAlpha m_EditPartyInfoTwnA = null!;
    [Wired] private Button m_AutoSetPartyBtn = null!;
    [Wired] private SceneObject EditActionArea = null!;
    [Wired] private SceneObject m_FakeTacticsArea = null!;
    [Wired] private Image m_FakeTacticsBar = null!;

    public List<BHero> SortHeros { get; } = [];

    public List<BHero> SortMonsters { get; } = [];

    /// <summary>A slot of the two lists still loads.</summary>
    private bool IsEditPartyLoading => false;

    /// <summary>
    /// At the start, with the stage known but no controller yet: the stored order and filter (by power when tutorial group 7 is next), the arena's
    /// bonus monsters, who has been to the guild war, the filter buttons, the dragged figure, the launch button's caption and all clicks.
    /// </summary>
    private void SetUpDeployment() { }

    /// <summary>Hears OnBattleUnitDraging, OnBattleUnitDragEnd and OnBattleUnitClickForPrepare.</summary>
    private void ConnectDeployment(BattleBase battle) { }

    private IEnumerator UpdateEditInfoAreaAnim()
    {
        yield break;
    }

    private IEnumerator UpdateEditPartyObj(Action? onEnd)
    {
        onEnd?.Invoke();
        yield break;
    }

    private void OnPrepareToSetPlayerUnitEnd()
    {
        EditPartyRightTweenPosAnim(true);
        EditPartyInfoTweenAlpha(true);
        MenuBarPosAnim(true);
    }

    private void AddDefaultReinforce() { }
}

public partial class BattleBase
{
    public void ShowEditPartyCell(bool showTip, BHero? selected, bool showFocus, bool isDragging) { }

    public void LoadTempUnit(BHero hero) { }

    public void AddAllPlayerBirthUnitToUnitList()
    {
        foreach (var unit in PlayerBirthUnits)
            AddPlayerUnit(unit, remove: false);
    }
}
