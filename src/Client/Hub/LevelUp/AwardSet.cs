using GameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>One award of the level event: the level that earns it, what it is, and the button that claims it.</summary>
public sealed class AwardSet : GameComponent
{
    private const uint TargetString = 9201;

    [Wired] private Text m_TargetLvText = null!;
    [Wired] private ItemObj m_ItemObj = null!;
    [Wired] private SceneObject m_Get = null!;
    [Wired] private SceneObject m_Tag = null!;
    [Wired] private Button m_GetItemBtn = null!;

    public void SetData(SysValLvUpAward.LvUpAward award, Action checkGetAward)
    {
        m_TargetLvText.Content = string.Format(Settings.GetString(TargetString), award.TargetLv);
        m_ItemObj.Empty();
        m_ItemObj.SetData(Settings.Items.Find(award.ItemId), award.Num, doTip: true);
        m_GetItemBtn.Clicked = checkGetAward;
    }

    public void ShowState(bool isReached, bool isClaimed, bool isNext)
    {
        m_Get.Active = isClaimed;
        m_Tag.Active = isReached && !isClaimed;
        m_GetItemBtn.IsInteractable = isReached && isNext;
    }
}
