/*
 * Turns the weights of a draw's two pools into a flat list of lines. Create stores the data and
 * the callback before the first UpdatePage, which joins the lines of the main pool and the added
 * pool and lets a ProbListObj render each one. Both sides share the Title strings of ProbListData,
 * so a new kind of line has to be known to ProbListObj too.
 */
using System.Collections;
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>The chances of a draw: the share of each rarity, and every hero with their own.</summary>
[Window("GUI/DrawCard/ProbListArea")]
public sealed class ProbListArea : Popup
{
    private const uint MainPoolString = 2030;
    private const uint AddedPoolString = 2031;
    private const uint ChancesString = 2013;
    private const uint ShareString = 2015;
    private const uint PickUpString = 2016;

    /// <summary>The rarities in the order of the list.</summary>
    private static readonly HeroRare[] Rarities = [HeroRare.SSR, HeroRare.SR, HeroRare.R, HeroRare.N];

    [Wired] private ListView Scroller = null!;
    [Wired("CloseBtn")] private Button ReturnBtn = null!;

    private DrawCardData m_Data = null!;
    private Action? onFinish;

    public static ProbListArea? Instance => WindowHost.Find<ProbListArea>();

    public static IEnumerator Create(SceneObject parent, DrawCardData data, Action? onFinished = null) => WindowHost.OpenAsync<ProbListArea>(parent, area =>
    {
        (area.m_Data, area.onFinish) = (data, onFinished);
        // Must follow the assignment above, because UpdatePage reads m_Data.
        area.UpdatePage();
    });

    public void CloseThisWnd() => Close();

    public void UpdatePage()
    {
        List<ProbListData> lines =
        [
            .. ChangeDataToProbListDataList(Settings.DrawCard.Find(m_Data.GroupId) ?? [], false),
            .. ChangeDataToProbListDataList(Settings.DrawCard.Find(m_Data.AddGroupId) ?? [], true),
        ];
        Scroller.Show<ProbListObj>(lines.Count, (cell, index) => cell.SetProbListObj(lines[index]));
    }

    /// <summary>The lines of one pool; none for a pool from which nobody can come.</summary>
    public IEnumerable<ProbListData> ChangeDataToProbListDataList(IEnumerable<DrawCardSetting> rows, bool add)
    {
        // Rows without a known hero or with no weight drop out before the total is taken, so they
        // don't dilute the other shares.
        var cards = rows.Select(row => (Row: row, Hero: Settings.Heros.Find(row.HeroXid)!))
            .Where(card => card.Hero != null && card.Row.Probability > 0).ToArray();
        if (cards.Length == 0)
            yield break;
        // Weights needn't add up to 100: with 1, 9 and 40 the total is 50 and the shares are 0.02,
        // 0.18 and 0.8. Being a float, it also keeps the divisions from truncating. Each pool has
        // its own total.
        float total = cards.Sum(card => card.Row.Probability);
        yield return new("Empty");
        yield return new("First", $"{Settings.GetString(add ? AddedPoolString : MainPoolString)} {Settings.GetString(ChancesString)}");
        // N gets no summary line, though its heroes are listed below and count in the total.
        foreach (var rare in Rarities.Where(rare => rare != HeroRare.N))
            yield return new($"{rare}Title", Settings.GetString(ShareString), Of(rare).Sum(card => card.Row.Probability) / total);
        yield return new("Empty");
        foreach (var rare in Rarities)
        {
            if (Of(rare).Any())
                yield return new($"{rare}Pic");
            foreach (var (row, hero) in Of(rare))
                yield return new("", row.IsMainPush ? Settings.GetString(PickUpString) : "", row.Probability / total, hero);
            // N comes last, so no spacer follows it.
            if (rare != HeroRare.N)
                yield return new("Empty");
        }

        IEnumerable<(DrawCardSetting Row, HeroSetting Hero)> Of(HeroRare rare) => cards.Where(card => card.Hero.Rare == rare);
    }

    /// <summary>
    /// Runs however the popup goes; DrawCardWnd relies on it to bring back the help button it hid.
    /// </summary>
    protected override void OnDestroyed() => onFinish?.Invoke();

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = CloseThisWnd;
    }
}
