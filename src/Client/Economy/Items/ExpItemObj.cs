using Assets.Modules.Battle;
using Assets.Modules.Items;
using GameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace ItemSpace;

/// <summary>An experience item that a unit can be fed: a touch uses one, holding uses more and more.</summary>
public sealed class ExpItemObj : GameComponent
{
    private const uint NoneLeftString = 1584;
    private const uint OwnLevelString = 1528;
    private const uint TopLevelString = 1548;

    [Wired] private Image ItemRarityVal = null!;
    [Wired] private Image ItemIconVal = null!;
    [Wired] private Text ItemCountVal = null!;
    [Wired] private Text ExpVal = null!;
    [Wired] private SceneObject UseBtnBlock = null!;
    [Wired] private RepeatPressEventTrigger EventTrigger = null!;

    private BHero? m_Hero;
    private int m_HeroLvMax;

    /// <summary>Gets the item and how many of it the player uses.</summary>
    public Action<ItemSetting, uint>? OnClickExpItemObj { get; set; }

    public ItemSetting? ItemSetting { get; private set; }

    /// <summary>What the player has, less what is chosen already.</summary>
    public int ItemCount { get; private set; }

    /// <summary>Says why nobody passes the player's own level.</summary>
    public static string ExplainLimit(int characterLevel) =>
        Settings.GetString(characterLevel < Settings.GetHighestLevel() ? OwnLevelString : TopLevelString);

    /// <param name="minus">How many are chosen already.</param>
    public void SetData(ItemSetting itemSetting, int HeroLvMax, BHero hero, int minus)
    {
        (ItemSetting, m_HeroLvMax, m_Hero) = (itemSetting, HeroLvMax, hero);
        ItemRarityVal.Load(itemSetting.RarityPicPath());
        ItemIconVal.Load(itemSetting.IconPath());
        ItemCount = Service<ItemManager>().GetItemCount(itemSetting.Id) - minus;
        ItemCountVal.Content = ItemCount.ToString();
        ExpVal.Content = $"+{itemSetting.FuncValue1}";
        UseBtnBlock.Active = hero.Level >= HeroLvMax || ItemCount < 1;
    }

    public void Empty()
    {
        (ItemSetting, ItemCount) = (null, 0);
        ItemIconVal.Load(null);
        ItemCountVal.Content = ExpVal.Content = "";
    }

    // A long finger does not fill the screen with notices.
    protected override void OnCreated() => EventTrigger.Repeat(Use, mayGoOn: () => !UseBtnBlock.Active);

    private void Use()
    {
        if (ItemSetting == null || m_Hero == null)
            return;
        if (ItemCount < 1)
            SimpleTipObj.Create(NoneLeftString);
        else if (m_Hero.Level >= m_HeroLvMax)
            SimpleTipObj.Create(ExplainLimit(m_HeroLvMax));
        else
            OnClickExpItemObj?.Invoke(ItemSetting, 1);
    }
}
