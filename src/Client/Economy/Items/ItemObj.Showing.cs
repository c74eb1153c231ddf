/*
 * Fills the icon cell from whatever describes its content: an item setting, an owned stack, a
 * badge, a fragment, a unit or an entry of an opened box. The overloads narrow their argument down
 * to a setting, let the ItemSetting overload or ShowUnit draw it, and then add their own amount or
 * marks; badges are drawn on their own. The order matters, because HideMarks runs at the start of
 * each drawing and switches off the number, the fragment signs, the lock and the hero mode. What
 * is left in m_ItemSetting, BHero and DoTip decides what ShowTip opens when the cell is held.
 */
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;
using Vyr.Units;

namespace ItemSpace;

// What a cell can show. Each call shows one thing and nothing of the last.
public sealed partial class ItemObj
{
    private const uint BadgeLevelString = 1588;

    /// <summary>
    /// Gates both the item tip and the hero details in ShowTip; while false, holding the cell opens
    /// nothing.
    /// </summary>
    private bool DoTip;

    /// <summary>
    /// Null while a hero or monster is shown, so readers such as click actions have to allow for
    /// that.
    /// </summary>
    public ItemSetting? m_ItemSetting { get; private set; }

    /// <summary>What a click on the cell does; set by the row that owns it.</summary>
    public Action<ItemObj>? m_ClickAction { get; set; }

    /// <param name="isHero">The row is that of a hero's fragment and stands for the hero, whose details holding it opens.</param>
    public void SetData(ItemSetting? itemSetting, bool bDoTip = true, bool isHero = false)
    {
        m_ItemSetting = itemSetting;
        // Null clears the setting but leaves pictures and area as they were, so whoever reuses a
        // cell calls Empty first, as ItemObjRow does.
        if (itemSetting == null)
            return;
        HideMarks();
        ItemArea.Active = true;
        DoTip = bDoTip;
        var isFragment = itemSetting.ItemType == ItemType.Frag;
        m_FragBlock.Active = m_FragMask.IsOn = isFragment && !isHero && itemSetting.ItemFunction == ItemFunction.CharacterFrag;
        m_SkillFragBlock.Active = isFragment && !isHero && itemSetting.ItemFunction == ItemFunction.SkillFrag;
        // A fragment gets no rarity frame here; its background stays as HideMarks closed it.
        if (!isFragment)
            m_ItemBg.Load(itemSetting.RarityPicPath());
        m_ItemPic.Load(itemSetting.IconPath());
        Label?.Content = itemSetting.ItemName;
        // Has to follow HideMarks, which would reset BHero. The item's id doubles as the hero's
        // id, and an unknown id leaves the hero mode off.
        if (isHero)
            SetHeroHeadData(itemSetting.Id);
    }

    /// <param name="amountTransToK">Shortens large amounts, such as 12k.</param>
    public void SetData(ItemSetting? itemSetting, int amount, bool doTip = false, bool amountTransToK = false, bool isHero = false)
    {
        SetData(itemSetting, doTip, isHero);
        // With shortening, 9999 is still written in full, 10000 becomes 10k and 12999 becomes 12k,
        // as the division drops the rest.
        if (itemSetting != null)
            ShowAmount(amountTransToK && amount > LargeAmount ? $"{amount / 1000}k" : $"{amount}");
    }

    /// <summary>A stack that the player owns; none leaves the cell empty.</summary>
    public void SetData(ItemData? itemData, bool doTip = false, bool isHero = false)
    {
        // Null hides the whole cell, which is how a row blanks the places beyond the end of its
        // list.
        ItemArea.Active = itemData != null;
        if (itemData == null)
            return;
        SetData(Settings.Items.Find(itemData.SettingId), doTip, isHero);
        if (itemData.Count > 0)
            ShowAmount($"{itemData.Count}");
    }

    public void SetData(uint itemId) => SetData(Settings.Items.Find(itemId));

    /// <summary>A gift as the game data list it.</summary>
    public void SetData(SpecialValueGroup spValueData)
    {
        SetData(Rewards.Of(spValueData));
        // Set after the call, since the overload with an amount turns the tip off by default.
        DoTip = true;
    }

    public void SetData(BadgeData? badgeData)
    {
        ItemArea.Active = badgeData != null;
        if (badgeData == null)
            return;
        HideMarks();
        m_ItemSetting = Settings.Items.Find(badgeData.SettingId);
        m_ItemBg.Load(m_ItemSetting?.RarityPicPath());
        m_ItemPic.Load(m_ItemSetting?.IconPath());
        m_LockPic.Active = badgeData.State == (byte)BadgeData.BadgeState.Locked;
        // Level 0 hides the bar, and the text written next with it.
        m_UpBarArea.Active = badgeData.Level > 0;
        m_StrText.Content = Settings.Format(BadgeLevelString, badgeData.Level);
        // An empty id means that no hero wears the badge; the wearer's icon then stays closed by
        // HideMarks.
        if (badgeData.HeroId != Guid.Empty)
            ShowWearer(badgeData.HeroId);
    }

    public void SetData(HeroFragData? heroFragData)
    {
        ItemArea.Active = heroFragData != null;
        if (heroFragData == null)
            return;
        SetData(Settings.Heros.Find(heroFragData.HeroId));
        // The hero's head is drawn first, because drawing it clears these marks.
        m_FragBlock.Active = m_FragMask.IsOn = true;
        ShowAmount($"{heroFragData.Count}");
    }

    public void SetData(SkillFragData? skillFragData)
    {
        ItemArea.Active = skillFragData != null;
        if (skillFragData == null)
            return;
        // The data name a skill group and not an item, so the first skill fragment item whose
        // FuncValue1 is that group stands for it.
        SetData(Settings.Items.FirstOrDefault(
            item => item.ItemFunction == ItemFunction.SkillFrag && item.FuncValue1 == skillFragData.SkillGroupId));
        m_SkillFragBlock.Active = true;
        ShowAmount($"{skillFragData.Count}");
    }

    public void SetData(MonsterSetting? monsterSetting) =>
        ShowUnit(monsterSetting == null ? null : $"Assets/Bundles/HeroHeadMonster/{monsterSetting.Id}.png", monsterSetting?.Name);

    public void SetData(HeroSetting? heroSetting) => ShowUnit(heroSetting?.IconPath(), heroSetting?.Name);

    /// <summary>An entry of what an opened box gave.</summary>
    public void SetData(GetItemBoxData? getItemBoxData)
    {
        // A null entry or another type matches no case and leaves the cell unchanged.
        switch (getItemBoxData?.Type)
        {
            case GetItemBoxData.GetItemDataType.Item:
                SetData(Settings.Items.Find(getItemBoxData.SettingId), (int)getItemBoxData.Amount);
                break;
            case GetItemBoxData.GetItemDataType.Hero:
                SetData(Settings.Heros.Find(getItemBoxData.SettingId));
                break;
            case GetItemBoxData.GetItemDataType.Monster:
                SetData(Settings.Monsters.Find(getItemBoxData.SettingId));
                break;
        }
    }

    /// <summary>Makes the cell ready to show something else, or nothing.</summary>
    public void Empty()
    {
        // Owners therefore set their click action after Empty, not before.
        m_ClickAction = null;
        m_ItemSetting = null;
        m_ItemPic.Load(null);
        HideMarks();
        ResetChoice(false);
        m_ItemNumber.Content = "";
    }

    private void ShowUnit(string? head, string? name)
    {
        if (head == null)
            return;
        HideMarks();
        // Without a setting, and with BHero cleared by HideMarks, holding a unit's cell opens no
        // tip.
        m_ItemSetting = null;
        ItemArea.Active = true;
        m_ItemPic.Load(head);
        Label?.Content = name ?? "";
    }
}
