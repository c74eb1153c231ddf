/*
 * Shows one stage before its battle and sends the request to fight it. SetData must run first,
 * because it stores the stage that Launch reads later; without a stage it blanks the texts and
 * locks the launch button. Launch checks the stamina before it asks, and the window closes from
 * the handler of the answer, not at the click.
 */
using Assets.Modules.Maps;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>Presents a floor before its battle: the enemies with the health that they have left, and the drops.</summary>
[Window("GUI/Dungeon/DungeonLaunchWnd")]
public sealed class DungeonLaunchWnd : SlowPopup
{
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button LaunchBtn = null!;
    [Wired] private Text CostAp = null!;
    [Wired] private Text StageName = null!;
    [Wired] private Image LaunchPic = null!;
    [Wired] private Text RecommendLv = null!;
    [Wired] private CellGroup MonsterInfoGrid = null!;
    [Wired] private CellGroup DropItemGrid = null!;

    private StageSetting? m_StageSetting;

    /// <param name="datas">The records of the open run.</param>
    public void SetData(StageSetting? stageSetting, IEnumerable<DungeonData> datas)
    {
        if (stageSetting == null)
            EngineLog.Error("stage sttting is null");
        m_StageSetting = stageSetting;
        LaunchBtn.IsInteractable = stageSetting != null;
        StageName.Content = stageSetting?.Name ?? "";
        CostAp.Content = $"{stageSetting?.GetCostAp()}";
        // Null goes to Load when the stage is missing or names no picture, so no path without a
        // file name is built.
        LaunchPic.Load(stageSetting is { LaunchPic.Length: > 0 } ? $"GUI_Common/LaunchPic/{stageSetting.LaunchPic}" : null);
        RecommendLv.Content = stageSetting?.DescribeLevel() ?? "";
        // With no stage the id to compare with is null, which equals no record's StageId, so the
        // grid gets an empty list.
        MonsterInfoGrid.ShowEnemies(datas.Where(data => data.Type == (byte)DungeonData.UnitType.Enemy && data.StageId == stageSetting?.Id));
        DropItemGrid.ShowDrops(stageSetting ?? new StageSetting());
    }

    /// <summary>Asks for the battle; the main screen takes the answer from there.</summary>
    public void Launch()
    {
        // A call before SetData, or after it was given null, finds no stage here and sends
        // nothing.
        if (m_StageSetting is { } stage && Stamina.Check(stage.CostAp))
            Ask<M2C_BattleStart>(() => Service<MapManager>().SendBattleStart(stage.Id, BattleType.Dungeon), _ => Close());
    }

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        LaunchBtn.Clicked = Launch;
    }
}
