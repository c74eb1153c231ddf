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
    private const uint TopLevelString = 1528;

    /// <summary>Seconds from one item to the next while the cell is held; it gets faster.</summary>
    private const float SlowStep = 0.25f;
    private const float FastStep = 0.08f;
    private const float TimeUntilFast = 1.5f;

    [Wired] private Image ItemRarityVal = null!;
    [Wired] private Image ItemIconVal = null!;
    [Wired] private Text ItemCountVal = null!;
    [Wired] private Text ExpVal = null!;
    [Wired] private Button UseBtn = null!;
    [Wired] private SceneObject UseBtnBlock = null!;
    [Wired] private RepeatPressEventTrigger EventTrigger = null!;

    private BHero? m_Hero;
    private int m_HeroLvMax;
    private bool _isHeld;
    private double _heldSince;
    private double _lastUse;

    /// <summary>Gets the item and how many of it the player uses.</summary>
    public Action<ItemSetting, uint>? OnClickExpItemObj { get; set; }

    public ItemSetting? ItemSetting { get; private set; }

    /// <summary>What the player has, less what is chosen already.</summary>
    public int ItemCount { get; private set; }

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
        (ItemSetting, ItemCount, _isHeld) = (null, 0, false);
        ItemIconVal.Load(null);
        ItemCountVal.Content = ExpVal.Content = "";
    }

    protected override void OnCreated()
    {
        UseBtn.Clicked = () =>
        {
            // The click that ends a hold comes after the last item of it.
            if (!_isHeld)
                Use();
        };
        EventTrigger.onLongPress = () => (_isHeld, _heldSince) = (true, Clock.Time);
        EventTrigger.onPressUp = () => _isHeld = false;
    }

    protected override void OnUpdate()
    {
        if (!_isHeld || Clock.Time - _lastUse < (Clock.Time - _heldSince < TimeUntilFast ? SlowStep : FastStep))
            return;
        _lastUse = Clock.Time;
        // Holding ends by itself, so that a long finger does not fill the screen with notices.
        if (UseBtnBlock.Active)
            _isHeld = false;
        else
            Use();
    }

    protected override void OnDisabled() => _isHeld = false;

    private void Use()
    {
        if (ItemSetting == null || m_Hero == null)
            return;
        if (ItemCount < 1)
            SimpleTipObj.Create(NoneLeftString);
        else if (m_Hero.Level >= m_HeroLvMax)
            SimpleTipObj.Create(TopLevelString);
        else
            OnClickExpItemObj?.Invoke(ItemSetting, 1);
    }
}
