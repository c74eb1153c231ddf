using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace BattleSpace;

// PENDING(events): what the rest of the window uses of events, tutorial and menu. Move each into a file of yours and delete this one.
public sealed partial class BattleWnd
{
    [Wired] private BattleSettingWnd m_StageBigInfoArea = null!;
    [Wired] private SceneObject m_BattleBaseCanvasObj = null!;

    /// <summary>Hears CheckBattleEventAndEditorEventForUnit, WaitPlayBattleEvent and OnSaveChessStep.</summary>
    private void ConnectEvents(BattleBase battle) { }

    public void ClickFirstOne() => ShowWnd_ClickPlayerUnit();

    public void CheckBattleEventAndEditorEventForUnit() { }

    public void CheckFloorObjStandEvent() { }

    public IEnumerator EventPosTriggering(Action? OnEventEnd)
    {
        OnEventEnd?.Invoke();
        yield break;
    }

    public void RoundEndEventCheck()
    {
        m_battleBase.m_nRound = Math.Max(1, m_battleBase.m_nRound);
        m_battleBase.SetCtrlState(BattleBase.CtrlState.None);
        if (IsControllableTurn && !m_IsAutoMode)
            ClickFirstOne();
        else
            m_battleBase.AIEnd();
    }

    private void CheckNextTutorial() { }
}

public sealed class BattleSettingWnd : GameComponent
{
    [Wired] public TweenAlpha StageInfoAreaTwnP { get; private set; } = null!;
    [Wired] public TweenPosition m_ReturnBtnTwnP { get; private set; } = null!;

    public Action? OnClickRetreatBtn { get; set; }
    public Action? OnClickStageInfoBack { get; set; }
    public Action? OnClickSettingBtn { get; set; }
    public Action? OnClickSettingBtnBack { get; set; }

    public bool OptionIsLoadEnd => true;

    public void SetStageInfo(BattleType battleType, StageSetting stage, List<BattleEventEx> events) { }

    /// <summary>Selects tab 1 and sets its page up.</summary>
    public void ShowFirstPage() { }
}
