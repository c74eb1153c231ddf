/*
 * Draws one candidate monster and reports presses on it. SetData fills the cell and sets its
 * covers, and the owner keeps the choice and mirrors it through IsSelect. A short press passes
 * only if the monster may leave, while a long press always goes to the owner.
 */
using Assets.Modules.Battle;
using GameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A monster that could be given for a star. A locked one, or one that is away, can only be looked at.</summary>
public sealed class MonsterExceedMaterialObj : GameComponent
{
    private const uint LevelString = 20;
    private const uint PowerString = 1503;

    [Wired(".")] private Button Button = null!;
    [Wired(".")] private RepeatPressEventTrigger EventTrigger = null!;
    [Wired] private Image MonsterIconVal = null!;
    [Wired] private Image MonsterIconFrame = null!;
    [Wired] private Image MonsterIconElement = null!;
    [Wired] private Image Stars = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text LvValue = null!;
    [Wired] private Text Senryoku = null!;
    [Wired] private SceneObject Lock = null!;
    [Wired] private SceneObject LockBlock = null!;
    [Wired] private SceneObject LockText = null!;
    [Wired] private SceneObject Sel = null!;

    public Action<MonsterExceedMaterialObj>? OnClickMonsterObj { get; set; }

    public Action<MonsterExceedMaterialObj>? OnLongPressMonsterObj { get; set; }

    public BHero? Monster { get; private set; }

    public bool IsSelect
    {
        // The mark itself holds the state, so there is no second flag to keep in step.
        get => Sel.Active;
        set => Sel.Active = value;
    }

    public void SetData(BHero monster, bool bExplore)
    {
        Monster = monster;
        // The monster must have its xmlMonster row, as the icon, frame and element come from it.
        var kind = monster.xmlMonster!;
        MonsterIconVal.Load(kind.IconPath());
        MonsterIconFrame.Load(ItemExtensions.FrameFolder + kind.FrameName());
        MonsterIconElement.Load(ItemExtensions.FrameFolder + kind.ElementPicName());
        Stars.Load(ItemExtensions.FrameFolder + monster.ExceedName());
        Name.Content = monster.pName;
        LvValue.Content = Settings.Strings.Format(LevelString, monster.Level);
        Senryoku.Content = $"{Settings.GetString(PowerString)} {monster.HeroPower(Settings)}";
        Lock.Active = monster.IsLocked();
        LockText.Active = bExplore;
        // The power gives way to the text for a monster that is away, so one of the two is showing
        // at a time.
        Senryoku.Object.Active = !bExplore;
        // Must follow the line that sets Lock, which it reads back. Either reason alone is enough
        // to cover the cell.
        LockBlock.Active = bExplore || Lock.Active;
    }

    protected override void OnCreated()
    {
        Button.Clicked = () =>
        {
            // Asked at the press and not taken from the covers, so a change since SetData counts.
            // A cell without a monster does nothing.
            if (Monster?.MayLeave() == true)
                OnClickMonsterObj?.Invoke(this);
        };
        EventTrigger.onLongPress = () => OnLongPressMonsterObj?.Invoke(this);
    }
}
