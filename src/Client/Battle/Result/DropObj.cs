/*
 * Shows one gain as an icon with its marks, effects and tip. Each fill first calls Empty, then
 * draws through RewardIcon, which collects the picture loads that IsLoadEnd reports on. The owner
 * waits for those loads and then calls Appear or SetShown. OfferTip hangs a tip on the press
 * events, which OnCreated raises from EventTrigger.
 */
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A dropped item, a captured monster or an amount of honour. Most fills leave it unseen, for its owner to pop in.</summary>
public sealed class DropObj : RewardIcon
{
    public const string Layout = "GUI/BattleResult/DropObj";

    private const string BattleItemA = "IconItem/honour_arena";
    private const string HonorFrame = "icon_mbg_5";
    private const uint CapturedString = 5230;

    [Wired] private Image MonsterRank = null!;
    [Wired] private SceneObject Geted = null!;
    [Wired] private SceneObject NewGet = null!;
    [Wired(".")] private RepeatPressEventTrigger EventTrigger = null!;
    [Wired] private Text ShowText = null!;
    [Wired] private Image m_Element = null!;
    [Wired] private SceneObject ElementTable = null!;
    [Wired] private SceneObject Halo = null!;
    [Wired] private Particles Cheer = null!;

    public event Action? OnLongPress;

    public event Action? OnPressUp;

    public ItemSetting? m_ItemSetting { get; set; }

    public MonsterSetting? m_MonsterSetting { get; set; }

    public bool IsLoadEnd() => IsLoaded;

    public void SetData(ItemSetting? itemSetting) => ShowItem(itemSetting, "");

    /// <param name="IsPass">The reward has been earned.</param>
    /// <param name="IsNewPass">It was earned just now.</param>
    public void SetData(ItemSetting? itemSetting, int Count, bool IsPass, bool IsNewPass, bool IsNeedHide)
    {
        // ShowItem leaves the icon unseen, so SetShown must come after it. An earned reward wears
        // one mark, NewGet if it was earned just now and Geted if before; an unearned one wears
        // neither.
        ShowItem(itemSetting, $"{Count}");
        if (itemSetting == null)
            return;
        (NewGet.Active, Geted.Active) = (IsPass && IsNewPass, IsPass && !IsNewPass);
        SetShown(!IsNeedHide);
    }

    public void SetData(MonsterSetting? monsterSetting)
    {
        Empty();
        if (monsterSetting == null)
            return;
        m_MonsterSetting = monsterSetting;
        ElementTable.Active = Halo.Active = true;
        // Draw clears the list of loads, so it has to run before the two extra loads below, or
        // IsLoadEnd would not wait for them.
        Draw(monsterSetting.IconPath(), null, "");
        Load(m_Element, ItemExtensions.FrameFolder + monsterSetting.ElementPicName());
        Load(MonsterRank, monsterSetting.FrameName() is { Length: > 0 } frame ? ItemExtensions.FrameFolder + frame : null);
        ShowText.Content = Settings.GetString(CapturedString);
        SetShown(false);
    }

    /// <summary>
    /// Both settings stay null here, so a long press shows no tip and Appear plays no cheer.
    /// </summary>
    public void SetData(int addHonor)
    {
        Empty();
        Draw(BattleItemA, ItemExtensions.FrameFolder + HonorFrame, $"{addHonor}");
        SetShown(false);
    }

    public override void Empty()
    {
        base.Empty();
        (m_ItemSetting, m_MonsterSetting) = (null, null);
        // This goes straight to the image and not through Load, so it isn't added to the loads
        // that IsLoadEnd checks.
        MonsterRank.Load(null);
        ElementTable.Active = Halo.Active = Geted.Active = NewGet.Active = false;
    }

    public override void Appear(float duration)
    {
        base.Appear(duration);
        if (m_MonsterSetting == null)
            return;
        Cheer.Play();
        PlaySound("system/unit_rankup");
    }

    /// <summary>Lets a long press tell of the item or monster, for as long as it lasts.</summary>
    /// <param name="bLeft">The icon stands on the left, so that the tip takes the right.</param>
    public void OfferTip(bool bLeft)
    {
        // Both handlers share one tip, so a release closes what the press opened. The settings are
        // read at the press, so the tip follows a later fill. Each call adds another pair of
        // handlers; call it once per icon.
        var tip = new HeldTip();
        OnPressUp += tip.Close;
        OnLongPress += () =>
        {
            if (m_MonsterSetting is { } monster)
                tip.Show(shown => BaseEnemyTipObj.CreateMonsterTip(Object, monster, bLeft, shown, Settings));
            else if (m_ItemSetting is { } item)
                tip.Show(shown => BaseTipObj.CreateItemTip(Object, item, bLeft, shown));
        };
    }

    protected override void OnCreated()
    {
        // The events are read when the trigger fires, so handlers added after creation are heard
        // too.
        EventTrigger.onLongPress = () => OnLongPress?.Invoke();
        EventTrigger.onPressUp = () => OnPressUp?.Invoke();
    }

    private void ShowItem(ItemSetting? item, string count)
    {
        Empty();
        if (item == null)
            return;
        m_ItemSetting = item;
        Draw(item.IconPath(), item.RarityPicPath(), count);
        SetShown(false);
    }
}
