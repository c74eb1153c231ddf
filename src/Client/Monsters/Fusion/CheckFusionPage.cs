/*
 * Holds up to two chosen monsters, shows them with the cost of their fusion and reports clicks.
 * FusionPage sets the callbacks and fills the page through Empty and SetData, which both redraw it
 * from m_Monsters. The page does not move on by itself: closing, changing a monster and starting
 * only invoke callbacks, and FusionPage decides what follows.
 */
using Assets.Modules.Battle;
using Assets.Modules.Coins;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Economy;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The cauldron with a place for a monster on either side, and what their fusion costs.</summary>
[Window("GUI/Fusion/CheckFusionPage")]
public sealed class CheckFusionPage : SlidingWindow
{
    private const uint NoMoneyString = 2340;
    private const uint TitleString = 2377;
    private const uint NeedsTwoString = 2383;

    [Wired(".")] private TweenAlpha Fade = null!;
    [Wired] private TweenPosition LeftTweenP = null!;
    [Wired] private TweenPosition RightTweenP = null!;
    [Wired] private FusionSlot LeftSlot = null!;
    [Wired] private FusionSlot RightSlot = null!;
    [Wired] private Text CostValue = null!;
    [Wired] private Button StartFusionBtn = null!;
    [Wired] private SceneObject StartFusionBtnBlock = null!;

    private readonly CoinManager m_CoinManager = Service<CoinManager>();

    /// <summary>By side, true being the left one, in the order in which the sides were first filled.</summary>
    private readonly OrderedDictionary<bool, BHero> m_Monsters = [];

    /// <summary>Tells whether it is the left monster that is to be chosen.</summary>
    public Action<bool>? OnClickChangeBtn { get; set; }

    public Action<BHero[]>? OnClickStartFusionBtn { get; set; }

    public Action? OnClickReturnBtn { get; set; }

    protected override string BarTitle => Settings.GetString(TitleString);

    protected override UITweener[] Slides => [Fade, LeftTweenP, RightTweenP];

    /// <summary>
    /// Worked out anew on each read from the monsters now in place. Each of them must have its
    /// dbMonster, as the list is passed on unchecked.
    /// </summary>
    private uint Cost => MonsterFusion.GetCost(m_Monsters.Values.Select(monster => monster.dbMonster!), Settings);

    private bool CanPay => Holdings.Purse.HasMoney(Cost);

    public BHero? GetMonster(bool isLeft) => m_Monsters.GetValueOrDefault(isLeft);

    /// <param name="monster">None leaves the place as it is.</param>
    public void SetData(bool isLeft, BHero? monster)
    {
        if (monster == null)
            return;
        // Replacing a monster keeps its side's place in the order: with the right side filled
        // first, the right monster stays first in Values even after it is changed.
        m_Monsters[isLeft] = monster;
        UpdateData();
    }

    public void Empty()
    {
        // This forgets the order too, so the next side to be filled becomes the first.
        m_Monsters.Clear();
        UpdateData();
    }

    /// <summary>
    /// Leaves out the base call, because FusionPage answers the callback by hiding the page and
    /// reporting the return afterwards.
    /// </summary>
    public override void Close() => OnClickReturnBtn?.Invoke();

    protected override void OnCreated()
    {
        LeftSlot.OnClickChange = () => OnClickChangeBtn?.Invoke(true);
        RightSlot.OnClickChange = () => OnClickChangeBtn?.Invoke(false);
        StartFusionBtn.Clicked = ClickStart;
        // Coins can change while the page is open, and then the colour of the cost and the block
        // must follow.
        Listen(m_CoinManager.UpdateCoinAction, ShowCost);
    }

    private void UpdateData()
    {
        LeftSlot.SetData(GetMonster(true));
        RightSlot.SetData(GetMonster(false));
        ShowCost();
    }

    private void ShowCost()
    {
        CostValue.Content = Cost.ToString();
        CostValue.Color = CostView.ColorOf(CanPay);
        // The block looks the same for a missing monster and for missing money; ClickStart says
        // which it is.
        StartFusionBtnBlock.Active = m_Monsters.Count < 2 || !CanPay;
    }

    private void ClickStart()
    {
        // Monsters are checked before money, so if both are lacking only the first is reported.
        // Clicks while the page is leaving are ignored. The callback thus receives exactly two
        // monsters, which FusionPage relies on when it indexes the array.
        if (m_Monsters.Count < 2)
            SimpleTipObj.Create(NeedsTwoString);
        else if (!CanPay)
            SimpleTipObj.Create(NoMoneyString);
        else if (!IsLeaving)
            OnClickStartFusionBtn?.Invoke([.. m_Monsters.Values]);
    }
}
