using Assets.Modules.Heros;
using GameCore.ItemsGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace ItemSpace;

/// <summary>
/// The icon cell of the whole game: an item, badge, fragment, hero or monster with its frame, its count, a mark when it is
/// chosen, a click and a tip while it is held.
/// </summary>
public sealed partial class ItemObj : GameComponent
{
    private const int LargeAmount = 9999;

    [Wired] private SceneObject ItemArea = null!;
    [Wired] private Image m_ItemBg = null!;
    [Wired] private Image m_ItemPic = null!;
    [Wired] private SceneObject? m_ChoiceItem;
    [Wired] private Text m_ItemNumber = null!;
    [Wired] private SceneObject m_FragBlock = null!;
    [Wired] private FragMask m_FragMask = null!;
    [Wired] private SceneObject m_SkillFragBlock = null!;
    [Wired] private SceneObject m_LockPic = null!;
    [Wired] private SceneObject m_UpBarArea = null!;
    [Wired] private Text m_StrText = null!;
    [Wired] private Image m_HeroIcon = null!;

    /// <summary>Says what the cell shows, where a layout has room for it.</summary>
    [Wired] private Text? Label;

    private readonly HeldTip showTip = new();

    /// <summary>Whether the cell is on the left of the screen, so that its tip opens on the right.</summary>
    public bool IsOnLeft { get; set; } = true;

    public bool IsOnSelect => m_ChoiceItem is { Active: true };

    public void SetUnload() => ItemArea.Active = false;

    public void SetItemNumber(int number) => ShowAmount(number.ToString());

    public void ShowAmount(string amount)
    {
        m_ItemNumber.Object.Active = true;
        m_ItemNumber.Content = amount;
    }

    public void ResetChoice(bool select)
    {
        if (m_ChoiceItem != null)
            m_ChoiceItem.Active = select;
    }

    public void OpenRaycastTarget(bool open)
    {
        if (Get<Graphic>() is { } area)
            area.IsPointerTarget = open;
    }

    public void SetFixSize(float value) => Object.LocalScale = new(value, value, 1);

    protected override void OnCreated()
    {
        HideMarks();
        ResetChoice(false);
        if (Get<Button>() is { } button)
            button.Clicked = () => m_ClickAction?.Invoke(this);
        if (Get<RepeatPressEventTrigger>() is not { } press)
            return;
        press.onLongPress = ShowTip;
        press.onPressUp = showTip.Close;
    }

    protected override void OnDisabled() => showTip.Close();

    private void ShowTip()
    {
        if (DoTip && BHero != null)
            HeroDetailWithBgWnd.Create(BHero);
        else if (DoTip && m_ItemSetting != null)
            showTip.Show(shown => BaseTipObj.CreateItemTip(Object, m_ItemSetting, IsOnLeft, shown));
    }

    private void HideMarks()
    {
        m_ItemBg.CloseImage();
        m_ItemNumber.Object.Active = false;
        m_FragBlock.Active = m_FragMask.IsOn = false;
        m_SkillFragBlock.Active = false;
        m_LockPic.Active = false;
        m_UpBarArea.Active = false;
        m_HeroIcon.CloseImage();
        Label?.Content = "";
        LeaveHeroMode();
    }

    /// <summary>The head of the player's hero of that id, if there is one.</summary>
    private void ShowWearer(Guid heroId)
    {
        Service<HeroManager>().TryGet(heroId, out var wearer);
        m_HeroIcon.Load(wearer == null ? null : Settings.Heros.Find(wearer.SettingId)?.IconPath());
    }
}
