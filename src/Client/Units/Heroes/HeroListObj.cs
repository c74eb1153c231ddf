/*
 * Fills one card of the hero list from a hero's table row and, if the player owns it, the hero
 * itself. SetData decides which areas are visible from three inputs: whether there is a hero,
 * whether growth is offered, and whether the card serves a guild request. The click handlers are
 * set once in OnCreated and read the current hero or row when they run, so a card can be given new
 * data at any time. OffersGrowth and IsGuildRequestMode are read inside SetData, so they have to
 * be set before it to show in the card.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroFrags;
using GameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;
using static Vyr.Ui.OrderSetListBtns;

namespace HeroSpace;

/// <summary>A hero's card: what it is worth, or how many keepsakes are still missing until it joins the player.</summary>
public sealed class HeroListObj : GameComponent
{
    private const uint NotJoinedString = 1823;
    private const uint PowerString = 1539;
    private const uint HpString = 1550;
    private const uint AttackString = 328;
    private const uint PhysicalDefString = 304;
    private const uint MagicDefString = 305;

    /// <summary>
    /// Shared by the cards of all heroes that the player lacks, so changing it would change every
    /// one of them.
    /// </summary>
    private static readonly GraphicEffect Absent = new() { Grey = 1 };

    [Wired] private Button Button = null!;
    [Wired] private Image HeroPic = null!;
    [Wired] private Image Element = null!;
    [Wired] private Image Rare = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Level = null!;
    [Wired] private Image Star = null!;
    [Wired] private SceneObject SortValueArea = null!;
    [Wired] private Text SortValueTitle = null!;
    [Wired] private Text SortValue = null!;
    [Wired] private SceneObject SlotArea = null!;
    [Wired] private BadgeSlot[] BadgeSlots = null!;
    [Wired] private SceneObject FragmentArea = null!;
    [Wired] private Slider FragmentBar = null!;
    [Wired] private Text FragmentAmount = null!;
    [Wired] private Button UnlockButton = null!;
    [Wired] private SceneObject UnlockBlock = null!;
    [Wired] private SceneObject AlertObj = null!;
    [Wired] private SceneObject Lock = null!;

    private readonly HeroFragManager HeroFragManager = Service<HeroFragManager>();
    private HeroSetting? _row;

    public Action<BHero>? OnClickHeroListObj { get; set; }

    /// <summary>False where heroes are only picked: nobody is unlocked there, and nobody marked.</summary>
    public bool OffersGrowth { get; set; } = true;

    /// <summary>Shows the keepsakes of an owned hero too, to ask the guild for more.</summary>
    public bool IsGuildRequestMode { get; set; }

    public BHero? Hero { get; private set; }

    /// <summary>
    /// Looked up anew at each read, so it follows the manager's records; 0 before SetData or when
    /// there is no record for this hero.
    /// </summary>
    private uint Fragments => _row != null && HeroFragManager.TryGet(_row.Id, out var frag) ? frag.Count : 0;

    /// <param name="hero">Nothing for a hero that the player doesn't own.</param>
    /// <param name="sortType">The list's order, whose value the card shows.</param>
    /// <param name="showBadges">Shows the hero's badges instead, which can be changed there.</param>
    public void SetData(HeroSetting row, BHero? hero, byte sortType, bool showBadges)
    {
        (_row, Hero) = (row, hero);
        Name.Content = row.Name;
        Level.Content = hero == null ? "" : Settings.Strings.Format(20, hero.Level);
        HeroPic.Load(row.CardPath());
        HeroPic.Effect = hero == null ? Absent : null;
        Element.Load(ItemExtensions.FrameFolder + row.ElementPicName());
        Rare.Load(ItemExtensions.FrameFolder + (hero == null ? row.RarePicName() : row.RarePicName(hero.nStar)));
        // Loads null instead of a star for an unowned hero and in guild requests, which also
        // clears what an earlier hero left on the card.
        Star.Load(hero == null || IsGuildRequestMode ? null : ItemExtensions.FrameFolder + hero.ExceedName());
        // The sort value and the badge slots exclude each other through showBadges. A guild
        // request hides the value but doesn't by itself hide the slots.
        SortValueArea.Active = hero != null && !showBadges && !IsGuildRequestMode;
        SlotArea.Active = hero != null && showBadges;
        // The slots are filled even while their area is hidden; without a hero they get an empty
        // list, so no badges of an earlier hero remain.
        foreach (var slot in BadgeSlots)
            slot.SetData(hero?.badgeS ?? []);
        Lock.Active = hero == null && !OffersGrowth;
        AlertObj.Active = hero != null && OffersGrowth && HeroGrowthCheck.CanAddStar(hero);
        // The number needed has three cases: the unlock price by rarity for an unowned hero where
        // growth is offered, the fragment count of the next star for an owned one in a guild
        // request, and otherwise 0, which hides the area. A missing star quote also becomes 0.
        ShowFragments(hero == null && OffersGrowth ? Settings.GetHeroUnlockCost(row.Rare)
            : hero != null && IsGuildRequestMode ? HeroGrowth.QuoteExceed(row, hero.nStar, Settings)?.Count ?? 0
            : 0);
        if (hero != null && !IsGuildRequestMode)
            ShowValue(hero, (OrderType)sortType);
    }

    protected override void OnCreated()
    {
        // An owned hero goes to whoever set the callback. An unowned one gives a tip that it
        // hasn't joined, but where OffersGrowth is false the click does nothing.
        Button.Clicked = () =>
        {
            if (Hero != null)
                OnClickHeroListObj?.Invoke(Hero);
            else if (OffersGrowth)
                SimpleTipObj.Create(Settings.Strings.Format(NotJoinedString, Name.Content));
        };
        UnlockButton.Clicked = Unlock;
        foreach (var (place, slot) in BadgeSlots.Index())
        {
            // Places are numbered from 1, while the array counts from 0: the first slot of the
            // array asks for place 1.
            slot.Slot = (byte)(place + 1);
            slot.IsSelect = false;
            slot.OnClickBadgeSlot = chosen =>
            {
                if (Hero != null)
                    SelectBadgeWnd.Create(Hero, chosen.Slot, withUnfit: true);
            };
        }
    }

    private void ShowValue(BHero hero, OrderType sortType)
    {
        // The title and the number are chosen together so they can't disagree. Any order without a
        // case of its own, including an unknown byte from SetData, shows the hero's power.
        var (title, value) = sortType switch
        {
            OrderType.HP => (HpString, hero.TotalHPMax),
            OrderType.ATK => (AttackString, hero.TotalAtkIncludeEquip),
            OrderType.DEF => (PhysicalDefString, hero.TotalPhysicalDef),
            OrderType.MDEF => (MagicDefString, hero.TotalMagicDef),
            _ => (PowerString, hero.HeroPower(Settings)),
        };
        SortValueTitle.Content = Settings.GetString(title);
        SortValue.Content = value.ToString("N0");
    }

    /// <param name="need">0 for a hero whom fragments can't bring.</param>
    private void ShowFragments(uint need)
    {
        FragmentArea.Active = need > 0;
        if (need == 0)
            return;
        // The bar stops at full while the text keeps the real count: 30 fragments for a need of 20
        // give 1.5, cut to 1, beside "30 / 20". The return above keeps a need of 0 out of the
        // division.
        FragmentBar.SetSilently(Math.Min((float)Fragments / need, 1));
        FragmentAmount.Content = $"{Fragments} / {need}";
        UnlockButton.Object.Active = OffersGrowth;
        // Exactly the needed count lifts the block, in line with the comparison in Unlock.
        UnlockBlock.Active = Fragments < need;
    }

    /// <summary>
    /// Checks ownership and price again at the click instead of relying on what the card shows. Too
    /// few fragments give a tip and send nothing.
    /// </summary>
    private void Unlock()
    {
        if (_row == null || Hero != null || !HeroFragManager.TryGet(_row.Id, out var frag))
            return;
        if (frag.Count < Settings.GetHeroUnlockCost(_row.Rare))
            SimpleTipObj.Create(SharedStrings.NotEnoughFragments);
        else
            Ask<M2C_FragToUnLockHero>(() => HeroFragManager.SendUnlockHero(frag));
    }
}
