using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>An entry of the adventure menu. A locked one still takes clicks, so that the player can be told why.</summary>
public sealed class ActivityPointObj : Component
{
    [Wired] private Atlas StageIconAtlas = null!;
    [Wired] private Button Button = null!;
    [Wired] private Image StageIcon = null!;
    [Wired] private Text Title = null!;
    [Wired] private SceneObject LockObj = null!;

    public Action? ClickAction { get; set; }

    public void SetData(WeeklyActivitySetting activity)
    {
        StageIcon.SetImage(StageIconAtlas[activity.PointPic]);
        Title.Content = activity.Name;
    }

    public void SetLock(bool isLocked) => LockObj.Active = isLocked;

    protected override void OnCreated() => Button.Clicked = () => ClickAction?.Invoke();
}
