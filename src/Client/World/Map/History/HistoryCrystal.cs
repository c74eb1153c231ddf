/*
 * Turns one locked crystal into an open one: Open fills in its texts and picture, shows its line
 * and gives the button the caller's action. A crystal that is never opened keeps its locked
 * layout.
 */
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>The place of one old tale. Its layout shows it locked.</summary>
public sealed class HistoryCrystal : Component
{
    [Wired] private Button CrystalBtn = null!;
    [Wired("CrystalBtn")] private Image Pic = null!;
    [Wired] private Text Caption = null!;
    [Wired] private Text Title = null!;
    [Wired] private SceneObject Line = null!;

    public void Open(StageAreaSetting area, string caption, Action chosen)
    {
        (Caption.Content, Title.Content, Line.Active) = (caption, area.Name, true);
        (CrystalBtn.Enabled, CrystalBtn.Clicked) = (true, chosen);
        Pic.Load($"HistoryStage/{area.PointPic}a");
    }
}
