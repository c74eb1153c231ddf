using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>What a player can do after a defeat: every button leads home, three of them on to a way of growing stronger.</summary>
public sealed class GameOver : GameComponent
{
    public const string Layout = "GUI/Battle/Hud/GameOver";

    private const float TipHeight = 30;
    private const uint BackToStageString = 5099;

    [Wired] public SceneObject BtnArea = null!;
    [Wired] private Text Tip = null!;
    [Wired] private Button HeroBtn = null!;
    [Wired] private Button MonsterBtn = null!;
    [Wired] private Button DrawBtn = null!;
    [Wired] private Button ConfirmBtn = null!;

    private StageSetting? m_StageSetting;
    private StageAreaSetting? m_StageAreaSetting;

    /// <summary>Stages of villages, of dungeons and of players' fights are chosen in windows of their own.</summary>
    private StageSetting? StageToGoBackTo => m_StageSetting is
        { StageType: StageType.Main_Simple or StageType._Difficult or StageType.Repeat or StageType.Daily or StageType.Event or StageType.History } stage ? stage : null;

    /// <summary>Runs after a button has chosen the window that opens at home.</summary>
    public Action? ToMainSceneAction { get; set; }

    public IEnumerator SetData(StageData? stageData)
    {
        if (stageData != null)
        {
            m_StageSetting = Settings.Stages.Find(stageData.StageId);
            m_StageAreaSetting = m_StageSetting == null ? null : Settings.StageAreas.Find(m_StageSetting.StageAreaId);
            if (StageToGoBackTo != null)
                ConfirmBtn.Caption = Settings.GetString(BackToStageString);
        }

        yield return Wait.EndOfFrame;
        Tip.OrNone()?.ReSetSize(0, TipHeight);
    }

    /// <summary>Says why the battle was lost, where nobody sees it on the board.</summary>
    public void Explain(string reason) => Tip.Content = reason;

    /// <summary>Says what the defeat has cost, and leaves only the way on.</summary>
    public void SumUp(string loss) => (Tip.Content, BtnArea.Active) = (loss, false);

    protected override void OnCreated()
    {
        HeroBtn.Clicked = () => Leave(ToTargetWnd.Hero);
        MonsterBtn.Clicked = () => Leave(ToTargetWnd.Monster);
        DrawBtn.Clicked = () => Leave(ToTargetWnd.Draw);
        ConfirmBtn.Clicked = () =>
        {
            if (StageToGoBackTo is { } stage)
                Service<BattleManager>().RunAfterToTargetWnd = () => LaunchWnd.CheckAndOpen(stage);
            Leave(m_StageAreaSetting?.AreaType == AreaType.GuildWar ? ToTargetWnd.GuildWar : null);
        };
    }

    private void Leave(ToTargetWnd? target)
    {
        if (target is { } window)
            Service<BattleManager>().toTargetWnd = window;
        ToMainSceneAction?.Invoke();
    }
}
