using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>The tab on which a hero gains levels from experience items.</summary>
public sealed partial class StrengthenHeroPage : GrowthPage
{
    private const uint NoneLeftString = 1584;
    private const uint TopLevelString = 1528;
    private const float FillTime = 0.5f;

    [Wired] private Text Lv = null!;
    [Wired] private Text MaxLv = null!;
    [Wired] private Image ExpBar1 = null!;
    [Wired] private Text ExpVal = null!;
    [Wired] private CellGroup ItemGrid = null!;
    [Wired] private Text TipVal = null!;
    [Wired] private Button AutoLvUpBtn = null!;

    private readonly Character Character = Service<Character>();
    private Routine? m_AddExpCor;

    /// <summary>What is chosen already; the page that owns the tab sends it.</summary>
    public ExpBatch? UsedExpItem { get; set; }

    /// <summary>Gets every item that the player uses by hand.</summary>
    public Action<ItemSetting, uint>? OnClickExpItemObj { get; set; }

    /// <summary>The items were chosen by the button and sent at once; the bar moves when the answer is there.</summary>
    public bool m_IsAutoLvUp { get; private set; }

    /// <summary>The bar is moving.</summary>
    public bool IsPlaying => m_AddExpCor is { IsRunning: true };

    private IEnumerable<ItemSetting> Kinds => Settings.Items.Where(item => item.ItemFunction == ItemFunction.CharacterEXP);

    /// <summary>Lets the bar run from the shown hero to what becomes of it.</summary>
    /// <param name="levelUp">Runs when the bar is full, once for however many levels.</param>
    public void PlayAddExpAni(HeroData? grown, Action levelUp)
    {
        if (grown == null || Hero?.dbHero is not { } shown)
            return;
        m_AddExpCor?.Stop();
        m_AddExpCor = StartRoutine(MoveBar(grown, grown.Level > shown.Level, levelUp));
    }

    protected override void OnCreated() => AutoLvUpBtn.Clicked = AutoLvUp;

    protected override void UpdatePage(BHero hero)
    {
        Lv.Content = hero.Level.ToString();
        MaxLv.Content = $"/ {Character.Level}";
        if (!IsPlaying)
            ShowExp(hero.dbHero!.Exp, NeedAfter(hero.Level));
        ItemGrid.Show<ExpItemObj, ItemSetting>([.. Kinds], (cell, item) =>
        {
            cell.OnClickExpItemObj = Use;
            cell.SetData(item, Character.Level, hero, (int)CountChosen(item));
        });
        var hasItems = Supplies().Any(supply => supply.Count > 0);
        TipVal.Content = !hasItems ? Settings.GetString(NoneLeftString) : hero.Level >= Character.Level ? Settings.GetString(TopLevelString) : "";
        AutoLvUpBtn.IsInteractable = TipVal.Content.Length == 0;
    }

    private void Use(ItemSetting item, uint count)
    {
        if (Hero == null || Hero.Level >= Character.Level)
            return;
        m_IsAutoLvUp = false;
        OnClickExpItemObj?.Invoke(item, count);
    }

    private uint CountChosen(ItemSetting item) => UsedExpItem?.CountOf(item.Id) ?? 0;

    private uint NeedAfter(int level) => Settings.Exps.Find((uint)level + 1)?.HeroExp ?? 0;

    private IEnumerator MoveBar(HeroData grown, bool isLevelUp, Action levelUp)
    {
        var need = NeedAfter(grown.Level);
        if (isLevelUp)
        {
            yield return Fill(ExpBar1.FillAmount, 1, need: 0);
            levelUp();
            ExpBar1.FillAmount = 0;
        }

        yield return Fill(ExpBar1.FillAmount, ShareOf(grown.Exp, need), need);
        ShowExp(grown.Exp, need);
    }

    /// <param name="need">0 to leave the numbers alone.</param>
    private IEnumerator Fill(float from, float to, uint need)
    {
        for (var time = 0f; time < FillTime; time += Clock.Delta)
        {
            ExpBar1.FillAmount = float.Lerp(from, to, time / FillTime);
            if (need > 0)
                ExpVal.Content = $"{(uint)(ExpBar1.FillAmount * need)} / {need}";
            yield return null;
        }
    }

    private void ShowExp(uint exp, uint need)
    {
        ExpBar1.FillAmount = ShareOf(exp, need);
        ExpVal.Content = need == 0 ? Settings.GetString(21) : $"{exp} / {need}";
    }

    /// <summary>Where no level follows, the bar is full.</summary>
    private static float ShareOf(uint exp, uint need) => need == 0 ? 1 : Math.Min((float)exp / need, 1);
}
