using System.Collections;
using Assets.Modules.Battle;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>What a player can do after a defeat: every button leads home, three of them on to a way of growing stronger.</summary>
public sealed class GameOver : GameComponent
{
    public const string Layout = "GUI/Battle/Hud/GameOver";

    private const float TipHeight = 30;

    [Wired] public SceneObject BtnArea = null!;
    [Wired] private Text Tip = null!;
    [Wired] private Button HeroBtn = null!;
    [Wired] private Button MonsterBtn = null!;
    [Wired] private Button DrawBtn = null!;
    [Wired] private Button ConfirmBtn = null!;

    private StageAreaSetting? m_StageAreaSetting;

    /// <summary>Runs after a button has chosen the window that opens at home.</summary>
    public Action? ToMainSceneAction { get; set; }

    public IEnumerator SetData(StageData? stageData)
    {
        if (stageData != null && Settings.Stages.Find(stageData.StageId) is { } stage)
            m_StageAreaSetting = Settings.StageAreas.Find(stage.StageAreaId);
        yield return Wait.EndOfFrame;
        Tip.OrNone()?.ReSetSize(0, TipHeight);
    }

    /// <summary>Says why the battle was lost, where nobody sees it on the board.</summary>
    public void Explain(string reason) => Tip.Content = reason;

    protected override void OnCreated()
    {
        HeroBtn.Clicked = () => Leave(ToTargetWnd.Hero);
        MonsterBtn.Clicked = () => Leave(ToTargetWnd.Monster);
        DrawBtn.Clicked = () => Leave(ToTargetWnd.Draw);
        ConfirmBtn.Clicked = () => Leave(m_StageAreaSetting?.AreaType == AreaType.GuildWar ? ToTargetWnd.GuildWar : null);
    }

    private void Leave(ToTargetWnd? target)
    {
        if (target is { } window)
            Service<BattleManager>().toTargetWnd = window;
        ToMainSceneAction?.Invoke();
    }
}
