/*
 * Lists the stages that give an item, beside the number owned. Open sets the callback and fills
 * the window through SetData; a press on a stage opens the launch window for it, with this item as
 * the target. While the window lives, it listens for item changes to renew the number and for
 * finished battles to renew the cells. Closing it runs the callback, and its destruction closes
 * the launch window too.
 */
using Assets.Modules.Battle;
using Assets.Modules.Items;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using ItemSpace;
using MapSpace;
using Vyr.Economy;
using Vyr.Engine;

namespace Vyr.World;

/// <summary>Tells where an item is found, and leads to those stages.</summary>
[Window("GUI/Stage/GetWayWnd")]
public sealed class GetWayWnd : Popup
{
    [Wired] private Button BackBtn = null!;
    [Wired] private ListView ScrollView = null!;
    [Wired] private ItemObj Pic = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text NeedNum = null!;

    /// <summary>Stands in for an empty list.</summary>
    [Wired] private SceneObject NoStage = null!;

    private readonly ItemManager m_ItemManager = Service<ItemManager>();
    private ItemSetting? m_ItemSetting;
    private long m_NeedNum;
    private LaunchWnd? m_LaunchWnd;

    /// <summary>Runs when the player has left the window, who may own more of the item by then.</summary>
    public Action? OnClickBack { get; set; }

    /// <param name="needNum">0 if no certain number is needed.</param>
    public static void Open(ItemSetting? item, long needNum = 0, Action? back = null)
    {
        if (WindowHost.Open<GetWayWnd>() is not { } window)
            return;
        window.OnClickBack = back;
        window.SetData(item, needNum);
    }

    public void SetData(ItemSetting? itemSetting, long needNum)
    {
        // A null item is logged and leaves the window open, with its contents unchanged.
        if (itemSetting == null)
        {
            EngineLog.Error("item setting is null");
            return;
        }

        (m_ItemSetting, m_NeedNum) = (itemSetting, needNum);
        Pic.SetData(itemSetting);
        Name.Content = itemSetting.ItemName;
        UpdateNum();
        // Ids without a setting are dropped, so NoStage can show even for an item that names
        // stages.
        List<StageSetting> stages = [.. itemSetting.GetStages.Select(Settings.Stages.Find).OfType<StageSetting>()];
        NoStage.Active = stages.Count == 0;
        ScrollView.Show<StageObj>(stages.Count, (cell, index) =>
        {
            cell.SetStageObj(stages, index);
            cell.OnClickStageObj = ClickOnStageObj;
        });
    }

    public override void Close()
    {
        base.Close();
        // Runs after the base has closed the window, so the callback doesn't act beneath it.
        OnClickBack?.Invoke();
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        Listen(m_ItemManager.UpdateItemAction, UpdateNum);
        // A sweep uses attempts up.
        Listen(Service<BattleManager>().OnBattleFinish, _ => ScrollView.Refresh());
    }

    protected override void OnDestroyed() => m_LaunchWnd.OrNone()?.Close();

    /// <summary>
    /// A refused stage gives null. The former window is kept then, so that OnDestroyed can still
    /// close it.
    /// </summary>
    private void ClickOnStageObj(StageSetting stage) => m_LaunchWnd = LaunchWnd.CheckAndOpen(stage, m_ItemSetting!.Id) ?? m_LaunchWnd;

    private void UpdateNum()
    {
        // An item change can arrive before SetData has given an item, hence the check.
        var owned = m_ItemSetting == null ? 0 : Holdings.Count(m_ItemSetting);
        // With 3 owned and 10 needed it reads "3 / 10"; with no number needed, just "3".
        NeedNum.Content = m_NeedNum == 0 ? $"{owned}" : $"{owned} / {m_NeedNum}";
    }
}
