/*
 * Previews the summoning window, its side windows, the show of a draw and its results.
 * DrawCardWndSample loads two draws, opens the window and passes it to the second Go, which
 * derived samples override to press a button or play an answer. The answer comes from Drawn, so a
 * sample can change what was drawn without touching how it is shown. GiftSample stands apart and
 * opens only the animation for a box.
 */
using System.Collections;
using Assets.Modules.DrawCards;
using DrawCardSpace;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The summoning window with two draws; those that derive from it go on from there.</summary>
internal class DrawCardWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<DrawCardManager>().LoadData([NewDraw(1, default), NewDraw(2, SamplePlayer.Now.AddDays(5))]);
        // Steps the frames until the routine that creates the window has ended, since Instance is
        // used right after it.
        for (var opening = screen.StartRoutine(DrawCardWnd.Create(screen.MapAreaWnd, 2)); opening.IsRunning;)
            Loop.Step();
        Go(DrawCardWnd.Instance!);
    }

    protected virtual void Go(DrawCardWnd window)
    {
    }

    /// <summary>
    /// A draw without an end gets no start either: the default date is the earliest there is, and
    /// taking a month off it would throw.
    /// </summary>
    private static DrawCardData NewDraw(uint id, DateTime end) => new()
    {
        UniqueId = id,
        GroupId = id,
        AddGroupId = id + 1000,
        Order = (int)id,
        StartTime = end == default ? default : end.AddMonths(-1),
        EndTime = end,
        SpOneDrawShops = 63,
        OneDrawShops = [61],
        TenDrawShops = [62],
        SmallBanner = $"draw_{id}.png",
        BigBanner = $"draw_{id}.png",
    };
}

internal sealed class DrawQuestionSample : DrawCardWndSample
{
    protected override void Go(DrawCardWnd window) => window.GetDraw(DrawType.ONE_DRAW);
}

internal sealed class DrawOddsSample : DrawCardWndSample
{
    protected override void Go(DrawCardWnd window) => window.Object.Find("DropProbListsBtn")!.Get<Button>()!.Click();
}

internal sealed class DrawPickUpsSample : DrawCardWndSample
{
    protected override void Go(DrawCardWnd window) => window.Object.Find("ShowPickHeroBtn")!.Get<Button>()!.Click();
}

/// <summary>The show; --after chooses the moment.</summary>
internal class DrawShowSample : DrawCardWndSample
{
    /// <summary>
    /// Ten heroes, of which those at 0, 4 and 9 are new: 10012, 10001 and 10006. 10003 and 10004
    /// come twice. A new answer is built at each reading.
    /// </summary>
    protected virtual M2C_DrawCard Drawn => new()
    {
        DrawCardId = 2,
        DrawType = DrawCardType.MULTI_DRAW,
        GetSoulCoin = 12,
        ResultDatas =
        [
            .. new uint[] { 10012, 10003, 10004, 10008, 10001, 10010, 10003, 10009, 10004, 10006 }
                .Select((hero, i) => new DrawCardResultData { HeroId = hero, IsNew = i is 0 or 4 or 9 }),
        ],
    };

    protected override void Go(DrawCardWnd window) => window.AfterDrawCard(Drawn);
}

/// <summary>The show of a player who touches the circle at once.</summary>
internal class DrawShowTouchedSample : DrawShowSample
{
    protected override void Go(DrawCardWnd window)
    {
        base.Go(window);
        // Runs beside the show that base.Go has begun, as the touch has to wait for it.
        window.StartRoutine(Touch(window));
    }

    private static IEnumerator Touch(DrawCardWnd window)
    {
        // The touch counts only once the animation's area is visible, so CheckResult is held back
        // until then.
        yield return Wait.Until(() => window.Object.Find("DrawCardAnimArea")!.Active);
        yield return window.DrawCardAnim!.CheckResult();
    }
}

internal class DrawResultsSample : DrawShowSample
{
    /// <summary>
    /// Does not call base.Go, so the results open without AfterDrawCard; the background and the
    /// status bar are therefore set here by hand.
    /// </summary>
    protected override void Go(DrawCardWnd window)
    {
        window.ParentSetDrawCardBG(true);
        window.StartRoutine(window.ShowAni(false));
        TopStatusBar.Instance!.Hide();
        window.OpenResult(Drawn);
    }
}

internal sealed class DrawOneResultSample : DrawResultsSample
{
    protected override M2C_DrawCard Drawn => new() { DrawCardId = 2, ResultDatas = [new() { HeroId = 10007, IsNew = true }] };
}

internal sealed class DrawKnownHeroSample : DrawShowTouchedSample
{
    /// <summary>
    /// IsNew is left out and so false, which makes this a hero the player already has.
    /// </summary>
    protected override M2C_DrawCard Drawn => new() { DrawCardId = 2, ResultDatas = [new() { HeroId = 10002 }] };
}

/// <summary>What was in a box: a hero, who comes first, and some items.</summary>
internal sealed class GiftSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => CommonDrawCardAnimWnd.Create(screen.StatusAreaWnd)!.SetData(
    [
        new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Hero, SettingId = 10012, IsNew = true },
        new GetItemBoxData { SettingId = 1, Amount = 500 },
    ]);
}
