using GameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>One award of the level event: the level that earns it, what it is, and the button that claims it.</summary>
public sealed class AwardSet : GameComponent
{
    private const uint TargetString = 9201;
    private const uint NotYetString = 9203;

    [Wired] private Text m_TargetLvText = null!;
    [Wired] private ItemObj m_ItemObj = null!;
    [Wired] private SceneObject m_Get = null!;
    [Wired] private SceneObject m_Tag = null!;
    [Wired] private Button m_GetItemBtn = null!;
    [Wired] private SceneObject WaitBlock = null!;

    public void SetData(SysValLvUpAward.LvUpAward award, Action checkGetAward)
    {
        m_TargetLvText.Content = Settings.Format(TargetString, award.TargetLv);
        m_ItemObj.Empty();
        m_ItemObj.SetData(Settings.Items.Find(award.ItemId), award.Num, doTip: true);
        m_GetItemBtn.Clicked = () =>
        {
            if (WaitBlock.Active)
                SimpleTipObj.Create(NotYetString);
            else
                checkGetAward();
        };
    }

    /// <param name="isNext">They are claimed in their order. Those that are reached but have to wait say so when they are pressed.</param>
    public void ShowState(bool isReached, bool isClaimed, bool isNext)
    {
        m_Get.Active = isClaimed;
        m_Tag.Active = isReached && !isClaimed;
        m_GetItemBtn.IsInteractable = isReached && !isClaimed;
        WaitBlock.Active = m_GetItemBtn.IsInteractable && !isNext;
    }
}
