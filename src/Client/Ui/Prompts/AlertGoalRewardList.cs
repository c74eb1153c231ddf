/*
 * Fills a popup with the rewards of a goal. SetData writes the title and copies the cell template
 * into the list area once per reward, looking the item up by its XID.
 */
using GameCore.QuestsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Shows what a goal gives.</summary>
[Window("GUI/Common/AlertGoalRewardList")]
public sealed class AlertGoalRewardList : Popup
{
    [Wired] private Text Title = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private SceneObject ObjArea = null!;
    [Wired] private Template ItemObjPrefab = null!;

    /// <summary>Without rewards the list goes at once.</summary>
    public void SetData(QuestGetItem[]? questGetItems, string? titleText)
    {
        // Null alone closes the popup; an empty array leaves it open with a title and no cells.
        if (questGetItems == null)
        {
            Close();
            return;
        }

        Title.Content = titleText ?? "";
        var items = Settings.Items;
        foreach (var reward in questGetItems)
            ItemObjPrefab.Copy<ItemObj>(ObjArea).SetData(items.Find(reward.XID), reward.Number, doTip: true);
    }

    protected override void OnCreated() => CloseBtn.Clicked = Close;
}
