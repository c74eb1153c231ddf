/*
 * Plays heroes and other rewards in a fixed sequence. Each SetData turns its input into
 * DrawCardResultData and starts Show, which copies a HeroDebut and gives it this window as its
 * IDrawAniParent. The show calls back through the Parent methods, and ParentOpenResult opens the
 * results with ShowRest as their callback. ShowRest lists the remaining rewards, if there are
 * some, and Finish runs CancelAction and destroys the window. Without heroes, Show goes straight
 * to ShowRest.
 */
using System.Collections;
using GameCore.DrawCardGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>
/// Presents what a player gets outside the summoning: heroes on their stage and side by side, then a list of the rest.
/// It covers everything and goes by itself.
/// </summary>
[Window("GUI/DrawCard/CommonDrawCardAnimWnd", Stacks = true)]
public sealed class CommonDrawCardAnimWnd : Window, IDrawAniParent
{
    [Wired] private Template HeroDebutPrefeb = null!;
    [Wired] private SceneObject ShowArea = null!;
    [Wired] private SceneObject DrawCardAnimArea = null!;
    [Wired] private SceneObject DrawCardBG = null!;
    [Wired] private Button NextPartBtn = null!;
    [Wired] private Button SkipBtn = null!;
    [Wired] private SceneObject Tip = null!;

    /// <summary>
    /// Filled by the box overload alone; after the other two it stays empty, so ShowRest goes
    /// directly to Finish.
    /// </summary>
    private GetItemBoxData[] ShowItems = [];

    /// <summary>Runs once, when the player has seen everything.</summary>
    public Action? CancelAction { get; set; }

    public HeroDebut? HeroDebut { get; private set; }

    public DrawCardResult? DrawCardResult { get; private set; }

    public static CommonDrawCardAnimWnd? Create(SceneObject? parent = null) => WindowHost.Open<CommonDrawCardAnimWnd>(parent);

    /// <summary>A hero who was put together from fragments.</summary>
    public void SetData(HeroFragData heroFragData)
    {
        var hero = Settings.Heros.Find(heroFragData.HeroId);
        // The star count is taken from the hero's rarity, or is 0 when the settings don't know the
        // hero.
        StartRoutine(Show([new DrawCardResultData { HeroId = heroFragData.HeroId, Star = (uint)(hero?.Rare ?? 0), IsNew = true }]));
    }

    /// <summary>Heroes who were won as a prize.</summary>
    public void SetData(DrawCardResultData[] heroes) => StartRoutine(Show(heroes));

    /// <summary>What was in a box.</summary>
    public void SetData(GetItemBoxData[] getItemBoxData)
    {
        // Set before the routine starts, because ShowRest reads it at the end. Heroes are left out
        // here as they go on the stage instead.
        ShowItems = [.. getItemBoxData.Where(reward => reward.Type is GetItemBoxData.GetItemDataType.Item or GetItemBoxData.GetItemDataType.Monster)];
        StartRoutine(Show(
        [
            .. getItemBoxData.Where(reward => reward.Type == GetItemBoxData.GetItemDataType.Hero)
                .Select(reward => new DrawCardResultData { HeroId = reward.SettingId, Star = 1, IsNew = reward.IsNew }),
        ]));
    }

    /// <summary>
    /// Does nothing, as this window has no video object to switch, unlike DrawCardWnd.
    /// </summary>
    public void ParentSetStatus(bool status)
    {
    }

    public void ParentSetDrawCardBG(bool status) => DrawCardBG.Active = status;

    public void ParentSetDrawCardSkipBtn(bool status) => SkipBtn.Object.Active = status;

    public void ParentSetDrawCardAnimArea(bool status) => DrawCardAnimArea.Active = status;

    public void ParentSetTipTwnA(bool forward) => Tip.Active = forward;

    public void ParentOpenResult(M2C_DrawCard receive)
    {
        DrawCardResult = WindowHost.Open<DrawCardResult>(Object.Parent);
        DrawCardResult?.SetData(receive, null, ShowRest);
    }

    protected override void OnCreated()
    {
        NextPartBtn.Clicked = () => TellShow(show => show.CheckResult());
        SkipBtn.Clicked = () => TellShow(show => show.SkipToResult());
    }

    /// <summary>Waits for its opener, who still says what comes afterwards.</summary>
    private IEnumerator Show(DrawCardResultData[] heroes)
    {
        DrawCardBG.Active = heroes.Length > 0;
        // With neither heroes nor rewards, ShowRest reaches Finish at once; without this frame,
        // CancelAction could be invoked before the opener has assigned it.
        yield return null;
        if (heroes.Length == 0)
        {
            ShowRest();
            yield break;
        }

        HeroDebut = HeroDebutPrefeb.Copy<HeroDebut>(ShowArea);
        HeroDebut.SetData(new M2C_DrawCard { ResultDatas = heroes }, this);
        DrawCardAnimArea.Active = true;
    }

    private void ShowRest()
    {
        DrawCardBG.Active = false;
        if (ShowItems.Length > 0)
            AlertRewardList.Show(ShowItems, Finish);
        else
            Finish();
    }

    private void Finish()
    {
        // Runs before the window is destroyed, so the callback still finds it in place.
        CancelAction?.Invoke();
        Object.Destroy();
    }

    private void TellShow(Func<HeroDebut, IEnumerator> step)
    {
        // HeroDebut is null until Show has copied the prefab, so earlier clicks on the two buttons
        // are ignored.
        if (HeroDebut.OrNone() is { } show)
            StartRoutine(step(show));
    }
}
