/*
 * Draws one possible result of a fusion, or a question mark when the monster is null. Every
 * element is written in both cases, so a reused cell keeps nothing of its former content.
 */
using GameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A monster that a fusion may give.</summary>
public sealed class FusionPreviewMonsterObj : GameComponent
{
    private const uint UnknownString = 2295;

    [Wired] private Image MonsterIconVal = null!;
    [Wired] private Image MonsterIconFrame = null!;
    [Wired] private Image MonsterIconElement = null!;
    [Wired] private Text MonsterName = null!;
    [Wired] private SceneObject QuestionMark = null!;

    /// <param name="monster">None for what the player has yet to find.</param>
    public void SetData(MonsterSetting? monster)
    {
        QuestionMark.Active = monster == null;
        MonsterName.Content = monster?.Name ?? Settings.GetString(UnknownString);
        MonsterIconVal.Load(monster?.IconPath());
        // The null test covers the whole path, because adding a null name to FrameFolder would
        // give the bare folder instead of null.
        MonsterIconFrame.Load(monster == null ? null : ItemExtensions.FrameFolder + monster.FrameName());
        MonsterIconElement.Load(monster == null ? null : ItemExtensions.FrameFolder + monster.ElementPicName());
    }
}
