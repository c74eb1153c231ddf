/*
 * Shows one kind of exploration, either with slots to fill and a start button or with the time
 * left of the one that runs. SetExplore fills a new entry and, for a running exploration, also
 * fills and locks the slots and starts the countdown. Taps on the slots go to the owner through
 * two callbacks; the owner changes the slot and, for a hero, calls CheckCanStart. When the time is
 * up, the entry asks the server about the finish.
 */
using System.Collections;
using Assets.Modules.Explores;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.ExploresGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using MapSpace;
using Vyr.Engine;

namespace ExploreSpace;

/// <summary>One kind of exploration: who is to go, or who is away and for how long yet.</summary>
public sealed class ExploreObj : GameComponent
{
    /// <summary>The names of the kinds follow this string.</summary>
    public const uint NameStrings = 2510;

    [Wired] private Text m_ExploreName = null!;
    [Wired] private Image m_ExploreBannerPic = null!;
    [Wired] private CellGroup m_ExploreDropObjArea = null!;
    [Wired] private Text m_ExploreSpendTime = null!;
    [Wired] private SceneObject m_ExploringText = null!;
    [Wired] private Button m_StartExploreBtn = null!;
    [Wired] private Atlas ExplorePic = null!;
    [Wired("HeroSlot")] private ExploreSlotObj[] HeroSlots = null!;
    [Wired] private ExploreSlotObj MonsterSlot = null!;

    private readonly ExploreManager _explores = Service<ExploreManager>();
    private ExploreType m_ExploreType;

    public Action<ExploreObj, ExploreSlotObj>? OnClickChangeHero { get; set; }

    public Action<ExploreObj, ExploreSlotObj>? OnClickChangeMonster { get; set; }

    /// <summary>The exploration that runs, if any.</summary>
    public Guid? ExploreId { get; private set; }

    /// <summary>
    /// Read from the slots at each call, with empty ones left out, so a length of two means that
    /// two heroes are chosen.
    /// </summary>
    public HeroData[] ExploreHeros => [.. HeroSlots.Select(slot => slot.m_Hero).OfType<HeroData>()];

    public MonsterData[] ExploreMonster => MonsterSlot.m_Monster is { } monster ? [monster] : [];

    /// <summary>Fills a new entry.</summary>
    /// <param name="explore">The exploration of this kind that runs, if any.</param>
    public void SetExplore(ExploreType type, ExploreData? explore)
    {
        (m_ExploreType, ExploreId) = (type, explore?.Id);
        // The kinds count from 1, so kind 2 has its name in string 2512.
        m_ExploreName.Content = Settings.GetString(NameStrings + (uint)type);
        m_ExploreBannerPic.Show(ExplorePic[$"commission0{(byte)type}"]);
        m_ExploreDropObjArea.Show<DropItemObj, ItemSetting>(ExploreRules.GetShownItems(Settings, (byte)type), (cell, item) =>
        {
            cell.SetData(item);
            cell.OfferTip(bLeft: true);
        });
        ShowTime(ExploreRules.GetNeedTime(Settings, (byte)type));
        CheckCanStart();
        // The start button and the text for a running exploration replace each other.
        m_StartExploreBtn.Object.Active = explore == null;
        m_ExploringText.Active = explore != null;
        if (explore != null)
            SetExploreData(explore);
    }

    /// <summary>
    /// Sets the button and returns the same result. It takes exactly two heroes with different ids;
    /// one hero, or the same one twice, locks it. The monster is optional and isn't looked at.
    /// Nothing calls this when a slot changes, so whoever changes a hero must do so.
    /// </summary>
    public bool CheckCanStart() => m_StartExploreBtn.IsInteractable = ExploreHeros is [var first, var second] && first.Id != second.Id;

    protected override void OnCreated()
    {
        // The handlers read the callbacks at the moment of the tap, so the owner can set them
        // after the entry is created.
        foreach (var slot in HeroSlots)
            slot.ClickAction = tapped => OnClickChangeHero?.Invoke(this, tapped);
        MonsterSlot.ClickAction = tapped => OnClickChangeMonster?.Invoke(this, tapped);
        m_StartExploreBtn.Clicked = OnclickStartExplore;
    }

    private void OnclickStartExplore()
    {
        // Without a monster the request carries Guid.Empty.
        if (ExploreHeros is [var first, var second])
            Ask<M2C_StartExplore>(() => _explores.SendStartExplore((byte)m_ExploreType, first.Id, second.Id, MonsterSlot.m_Monster?.Id ?? Guid.Empty));
    }

    private void SetExploreData(ExploreData explore)
    {
        // Pairs the first slot with Hero1Id and the second with Hero2Id. This fits only empty
        // slots, since SetPic with the hero who is already there would remove him.
        foreach (var (slot, id) in HeroSlots.Zip([explore.Hero1Id, explore.Hero2Id]))
        {
            if (Service<HeroManager>().TryGet(id, out var hero))
                slot.SetPic(hero);
            // Locked even if the hero wasn't found, because the exploration is under way in any
            // case.
            slot.SetSlotBtnEnable(false);
        }

        if (Service<MonsterManager>().TryGet(explore.MonsterId, out var monster))
            MonsterSlot.SetPic(monster);
        MonsterSlot.SetSlotBtnEnable(false);
        StartRoutine(CheckExploreFinish(explore));
    }

    private IEnumerator CheckExploreFinish(ExploreData explore)
    {
        var clock = Service<ServerTimeManager>();
        // The rest is worked out anew from the server's clock at each turn, so late ticks don't
        // add up. An exploration that is already over skips the loop and asks at once.
        while (explore.FinishTime >= clock.ServerTime)
        {
            ShowTime(explore.FinishTime - clock.ServerTime);
            yield return Wait.Seconds(1);
        }

        ShowTime(TimeSpan.Zero);
        AskAndGoOn<M2C_CheckExploreFinish>(() => _explores.SendCheckExploreFinish(explore.Id));
    }

    /// <summary>
    /// The hours are the total and not the part within a day: 1 day, 2 hours and 5 minutes show as
    /// "26:05:00". The cast cuts off the fraction, where formatting alone would round it.
    /// </summary>
    private void ShowTime(TimeSpan time) => m_ExploreSpendTime.Content = $"{(int)time.TotalHours:00}:{time.Minutes:00}:{time.Seconds:00}";
}
