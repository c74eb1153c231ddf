using GameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>A day in the calendar of a login-gift event.</summary>
public sealed class ActivityLoginGiftObj : Component
{
    [Wired] private Image WindowBgPic = null!;
    [Wired] private Text DayText = null!;
    [Wired] private ItemObj ItemObj = null!;

    /// <summary>Marks what was collected today.</summary>
    [Wired] private SceneObject GetPic = null!;

    /// <summary>The stamp on what was collected before.</summary>
    [Wired] private SceneObject Geted = null!;

    public void SetData(SpecialValueGroup reward, Sprite? ground, string day, bool isCollected, bool isToday)
    {
        WindowBgPic.Sprite = ground;
        DayText.Content = day;
        ItemObj.SetData(reward);
        GetPic.Active = isToday;
        Geted.Active = isCollected && !isToday;
    }
}
