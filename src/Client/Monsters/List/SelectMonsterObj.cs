/*
 * Draws one cell of the monster list and passes its clicks and long presses on. The window that
 * fills the list sets both callbacks and then calls SetData for a row, which writes each widget
 * anew. The cell decides nothing about the selection: it shows the place it is given, so a changed
 * selection appears only when the list is drawn again.
 */
using Assets.Modules.Battle;
using ExploreSpace;
using GameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;
using static MonsterSpace.SelectMonsterWnd;
using static Vyr.Ui.OrderSetListBtns;

namespace MonsterSpace;

/// <summary>A monster in the list.</summary>
public sealed class SelectMonsterObj : GameComponent
{
    private const uint PowerString = 1503;

    [Wired] private Button Ground = null!;
    [Wired("Ground")] private RepeatPressEventTrigger EventTrigger = null!;
    [Wired] private Image MonsterIconVal = null!;
    [Wired] private Image MonsterIconFrame = null!;
    [Wired] private Image MonsterIconElement = null!;
    [Wired] private Text MonsterName = null!;
    [Wired] private Text LvValue = null!;
    [Wired] private Text Senryoku = null!;
    [Wired] private Image Exceed = null!;
    [Wired] private Image[] SkillIcons = null!;
    [Wired] private Text Help = null!;
    [Wired] private SceneObject Sel = null!;
    [Wired] private Text SelNum = null!;
    [Wired] private SceneObject Lock = null!;
    [Wired] private SceneObject LockBlock = null!;
    [Wired] private SceneObject LockText = null!;

    public Action? OnClickMonsterObj { get; set; }

    public Action? OnLongPressMonsterObj { get; set; }

    public BHero? Monster { get; private set; }

    /// <summary>
    /// Reads the mark itself, so it is as current as the last SetData.
    /// </summary>
    public bool IsSelect => Sel.Active;

    /// <param name="order">What the list is sorted by: stars stand in for the power when they count.</param>
    /// <param name="place">In the selection, from 1; 0 if it is not in it.</param>
    public void SetData(BHero monster, OrderType order, Mode mode, int place)
    {
        Monster = monster;
        var kind = monster.xmlMonster!;
        MonsterIconVal.Load(kind.IconPath());
        MonsterIconFrame.Load(ItemExtensions.FrameFolder + kind.FrameName());
        MonsterIconElement.Load(ItemExtensions.FrameFolder + kind.ElementPicName());
        MonsterName.Content = monster.pName;
        LvValue.Content = $"Lv. {monster.Level}";
        // Power and stars exclude each other: sorting by Exceed blanks the text and loads the star
        // picture, any other order does the reverse.
        Senryoku.Content = order == OrderType.Exceed ? "" : $"{Settings.GetString(PowerString)} {monster.HeroPower(Settings)}";
        Exceed.Load(order == OrderType.Exceed ? ItemExtensions.FrameFolder + monster.ExceedName() : null);

        // Slots without a skill are given null, so with two skills the third icon and those after
        // it lose what an earlier row left there. Skills beyond the number of slots are not shown.
        var skills = mode == Mode.Explore ? [] : monster.GetSkillS(BSKType.HeroSKill);
        for (var i = 0; i < SkillIcons.Length; i++)
            SkillIcons[i].Load(skills.ElementAtOrDefault(i)?.IconPath);
        Help.Content = mode == Mode.Explore ? DescribeHelp(kind) : "";

        // The list passes the index in the selection plus one, so a monster that is not found (-1)
        // arrives as 0 and stays unmarked.
        Sel.Active = place > 0;
        SelNum.Content = place.ToString();
        Lock.Active = monster.IsLocked();
        LockText.Active = mode == Mode.Selection && monster.IsExploring();
        // Built from the two flags set just above, so it has to come after them.
        LockBlock.Active = mode == Mode.Selection && (Lock.Active || LockText.Active);
    }

    protected override void OnCreated()
    {
        // The callback is looked up at the moment of the click, so the list can replace it at each
        // fill without wiring the button again.
        Ground.Clicked = () => OnClickMonsterObj?.Invoke();
        EventTrigger.onLongPress = () => OnLongPressMonsterObj?.Invoke();
    }

    private static string DescribeHelp(MonsterSetting kind) => kind.AdditionExplore < ExploreAddition.Explore1 ? kind.AdditionDesc
        : $"{kind.AdditionDesc} ({Settings.GetString(ExploreObj.NameStrings + (uint)(kind.AdditionExplore - ExploreAddition.AllExplore))})";
}
