/*
 * Fills one entry of the dungeon list from the dungeon's setting and the player's progress.
 * SetData works out once whether the dungeon is locked, and that answer then hides the picture,
 * texts and percentage and removes the click; the prize and the unlock text are filled either way.
 * A click hands the dungeon to the callback of the list's owner.
 */
using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>A dungeon to choose, with the prize for its first clear.</summary>
public sealed class DungeonSelectObj : GameComponent
{
    private const uint LockedString = 3103;

    [Wired] private Button BtnObj = null!;
    [Wired] private Image DungeonPic = null!;
    [Wired] private DropItemObj Bonus = null!;
    [Wired] private SceneObject ClearObj = null!;
    [Wired] private SceneObject Lock = null!;
    [Wired] private Text DungeonName = null!;
    [Wired] private Text Comment = null!;
    [Wired] private Text UnLockCondi = null!;
    [Wired] private Text Difficuly = null!;
    [Wired] private Text Progress = null!;

    public void SetData(DungeonSetting dungeon, Action<DungeonSetting> onClick)
    {
        var isLocked = dungeon.IsLocked();
        Bonus.SetData(Settings.Items.Find(dungeon.FirstBonus), IsGeted: dungeon.WasCleared());
        Bonus.OfferTip(bLeft: true);
        ClearObj.Active = dungeon.WasCleared();
        Lock.Active = isLocked;
        BtnObj.Clicked = isLocked ? null : () => onClick(dungeon);
        DungeonPic.Load(isLocked ? null : $"GUI_Common/LaunchPic/{dungeon.Pic}");
        UnLockCondi.Content = Settings.GetString(LockedString);
        (DungeonName.Content, Comment.Content, Difficuly.Content) = isLocked ? ("???", "", "") : (dungeon.Name, dungeon.Comment, dungeon.DiffText);
        // Ids without a row in the stage table are dropped first, so they don't lower the result:
        // 3 won out of 4 known stages give 75%, even if a fifth id is listed.
        Progress.Content = isLocked ? "" : $"{DungeonProgress.PercentWon([.. dungeon.GetAllStageInDungeon().Where(id => Settings.Stages.Find(id) != null)])}%";
    }
}
