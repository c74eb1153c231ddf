using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Mails;
using GameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>The tab on which a hero or monster gains levels from experience items.</summary>
public abstract partial class ExpPage : GrowthPage
{
    private const uint NoneLeftString = 1584;
    private const uint WasteString = 1597;

    /// <summary>The bar takes a second for its whole length, but a step never less than this.</summary>
    private const float LeastFillTime = 0.5f;

    [Wired] private Text Lv = null!;
    [Wired] private Text MaxLv = null!;
    [Wired] private Image ExpBar1 = null!;
    [Wired] private Text ExpVal = null!;
    [Wired] private CellGroup ItemGrid = null!;
    [Wired] private Text TipVal = null!;
    [Wired] private Button AutoLvUpBtn = null!;

    private readonly Character Character = Service<Character>();
    private Routine? m_AddExpCor;
    private AlertYesNo? _question;
    private Guid _moving;
    private bool _isGaining;

    /// <summary>What is chosen already; the page that owns the tab sends it.</summary>
    public ExpBatch? UsedExpItem { get; set; }

    /// <summary>Gets every item that the player uses by hand.</summary>
    public Action<ItemSetting, uint>? OnClickExpItemObj { get; set; }

    /// <summary>The items that this kind of unit learns from.</summary>
    protected abstract ItemFunction Food { get; }

    private IEnumerable<ItemSetting> Kinds => Settings.Items.Where(item => item.ItemFunction == Food);

    private bool IsMoving => m_AddExpCor is { IsRunning: true };

    private uint Exp => Hero?.dbMonster?.Exp ?? Hero?.dbHero?.Exp ?? 0;

    /// <summary>What it takes this kind of unit to reach the row's level.</summary>
    protected abstract uint GetNeed(ExpSetting row);

    protected abstract void SendItems(Guid unit, List<ItemCnt> items);

    /// <summary>Lets the bar run from the shown unit to what becomes of it, which the page must be given next.</summary>
    /// <param name="levelUp">Runs when the bar is full, once for however many levels.</param>
    protected void PlayBar(int level, uint exp, Action? levelUp)
    {
        if (Hero == null || !IsRunning)
            return;
        m_AddExpCor?.Stop();
        (_moving, _isGaining) = (Hero.Id, true);
        m_AddExpCor = StartRoutine(MoveBar(exp, NeedAfter(level), level > Hero.Level, levelUp));
    }

    protected override void OnCreated()
    {
        AutoLvUpBtn.Clicked = AutoLvUp;
        Listen(Service<MailManager>().GiftsClaimed, Refresh);
    }

    /// <summary>Lets the bar run from nothing to what the unit has.</summary>
    protected override void OnOpened()
    {
        if (Hero == null || !IsRunning)
            return;
        m_AddExpCor?.Stop();
        (_moving, _isGaining, ExpBar1.FillAmount) = (Hero.Id, false, 0);
        m_AddExpCor = StartRoutine(MoveBar(Exp, NeedAfter(Hero.Level), isLevelUp: false, null));
    }

    protected override void UpdatePage(BHero hero)
    {
        Lv.Content = hero.Level.ToString();
        MaxLv.Content = $"/ {Character.Level}";
        if (hero.Id != _moving)
            m_AddExpCor?.Stop();
        if (!IsMoving)
            ShowExp();
        ItemGrid.Show<ExpItemObj, ItemSetting>([.. Kinds], (cell, item) =>
        {
            cell.OnClickExpItemObj = Use;
            cell.SetData(item, Character.Level, hero, (int)CountChosen(item));
        });
        TipVal.Content = Supplies().All(supply => supply.Count < 1) ? Settings.GetString(NoneLeftString)
            : hero.Level >= Character.Level ? ExpItemObj.ExplainLimit(Character.Level)
            : "";
        AutoLvUpBtn.IsInteractable = TipVal.Content.Length == 0;
    }

    /// <summary>Asks first if the unit can't take all of it in.</summary>
    private void Use(ItemSetting item, uint count)
    {
        if (Hero == null || Hero.Level >= Character.Level || _question.Alive())
            return;
        var exp = (long)item.FuncValue1 * count;
        var lost = exp - Capacity(SumExp(Hero.Level, Character.Level) - Exp);
        if (lost > 0 && IsOffering)
            _question = AlertYesNo.Create(null, Settings.Strings.Format(WasteString, lost, exp), okFunc: Choose);
        else
            Choose();

        void Choose()
        {
            EndAutoLvUp();
            OnClickExpItemObj?.Invoke(item, count);
        }
    }

    private uint CountChosen(ItemSetting item) => UsedExpItem?.CountOf(item.Id) ?? 0;

    private uint NeedAfter(int level) => Settings.Exps.Find((uint)level + 1) is { } row ? GetNeed(row) : 0;

    private IEnumerator MoveBar(uint exp, uint need, bool isLevelUp, Action? levelUp)
    {
        if (isLevelUp)
        {
            yield return Fill(1, need: 0, leastTime: 0);
            levelUp?.Invoke();
            ExpBar1.FillAmount = 0;
        }

        yield return Fill(ShareOf(exp, need), need, _isGaining ? LeastFillTime : 0);
        ShowExp();
    }

    /// <param name="need">0 to leave the numbers alone.</param>
    private IEnumerator Fill(float to, uint need, float leastTime)
    {
        var from = ExpBar1.FillAmount;
        var duration = Math.Max(to - from, leastTime);
        for (var time = 0f; time < duration; time += Clock.Delta)
        {
            ExpBar1.FillAmount = float.Lerp(from, to, time / duration);
            if (need > 0)
                ExpVal.Content = $"{(uint)(ExpBar1.FillAmount * need)} / {need}";
            yield return null;
        }
    }

    private void ShowExp()
    {
        var (exp, need) = (Exp, NeedAfter(Hero!.Level));
        ExpBar1.FillAmount = ShareOf(exp, need);
        ExpVal.Content = need == 0 ? Settings.GetString(21) : $"{exp} / {need}";
    }

    /// <summary>Where no level follows, the bar is full.</summary>
    private static float ShareOf(uint exp, uint need) => need == 0 ? 1 : Math.Min((float)exp / need, 1);
}
