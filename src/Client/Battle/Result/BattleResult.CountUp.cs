/*
 * Plays the count-up in ShowAddResource: cards and panels slide in, letters and stars appear one
 * after another, the units count their experience, and last the player's level bar and money run
 * from the old figures to the new. It works on the cards, the _playerExp and the reply that Fill
 * has prepared, so Fill has to come first. SkipShowAddResource gets to the end of the show by
 * setting end values directly. Both ways finish in FinishAccount and leave m_Step at
 * ShowAddResourceEnd.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Bonus = GameCore.ServerValuesGameCore.ServerSetData.Type;

namespace BattleSpace;

// The first show: the title, the stars, and what the party and the player have gained.
public sealed partial class BattleResult
{
    private const float ResultDurTime = 0.2f;
    private const float StarDurTime = 0.25f;
    private const float InfoTime = 0.25f;
    private const float ShowStatusTime = 0.5f;

    /// <summary>As many cards as the narrowest screen has room for.</summary>
    private const float MostCards = 6.6f;

    private static readonly Vector3 CardStart = new(-730, 0, 0);
    /// <summary>
    /// Far enough to put a panel out of sight on the right; negated, on the left.
    /// </summary>
    private static readonly Vector3 Aside = new(1280, 0, 0);
    private static readonly Vector3 Large = new(2, 2, 1);
    /// <summary>
    /// Pairs a server bonus with the string that names it; the lines of the text keep this order.
    /// </summary>
    private static readonly (Bonus Kind, uint Text)[] ExpBonuses = [(Bonus.StageHeroExpBonus, 10002), (Bonus.StageCharExpBonus, 10003)];

    private static readonly (Bonus Kind, uint Text)[] DropBonuses =
        [(Bonus.MonsterCaptureBonus, 10004), (Bonus.StageMoneyBonus, 10000), (Bonus.StageItemProbBonus, 10001)];

    [Wired] private TweenPosition InfoTweenP = null!;
    [Wired("Status")] private TweenPosition StatusTweenP = null!;
    [Wired("Status")] private TweenAlpha StatusTweenA = null!;
    [Wired("UnitRow")] private TweenAlpha UnitRowTweenA = null!;
    [Wired("Letter")] private TweenScale[] ResultTweenS = null!;
    [Wired("Letter")] private TweenAlpha[] ResultTweenA = null!;
    [Wired] private SceneObject StarArea = null!;
    [Wired("Star")] private TweenAlpha[] StarTweenA = null!;
    [Wired("Star")] private TweenScale[] StarTweenS = null!;
    [Wired("Star")] private TweenRotation[] StarTweenR = null!;
    [Wired] private SceneObject Glory = null!;
    [Wired] private Text ExpUpText = null!;
    [Wired] private Text MoneyUpText = null!;
    [Wired] private Text ActivityBonusText = null!;

    /// <summary>
    /// How many entries of the star arrays are played, from index 0. It is 0 for a rate outside B
    /// to S and while StarArea is off, so StarArea has to be set before this is read.
    /// </summary>
    private int StarCount => StarArea.Active && _reply.Rate is >= BattleRate.B and <= BattleRate.S ? (int)_reply.Rate - 1 : 0;

    /// <summary>
    /// Cards stand 188 apart: index 0 at -185, 1 at 3, 2 at 191. ShowParty centres the row by the
    /// first and last of these places.
    /// </summary>
    private static Vector3 PlaceOfCard(int index) => new((188 * index) - 185, 0, 0);

    /// <summary>Lets a text play one of the states of "Rising".</summary>
    private static void Rise(Text text, string content, string state)
    {
        text.Content = content;
        text.Get<Animator>()!.Play(state);
    }

    /// <summary>The panels are at home in the middle of what holds them.</summary>
    private void HideAll()
    {
        InfoTweenP.StopAt(-Aside);
        StatusTweenP.StopAt(Aside);
        foreach (var fade in (TweenAlpha[])[StatusTweenA, UnitRowTweenA, .. ResultTweenA, .. StarTweenA])
            fade.StopAt(0);
    }

    private IEnumerator ShowAddResource()
    {
        m_Step = Step.ShowAddResource;
        SkipAniBtn.Object.Active = Glory.Active = true;
        // A stage without opinions shows no stars. This must come before ShowTitleAndStars,
        // because StarCount reads it.
        StarArea.Active = StageSetting!.Opinions.Length > 0;
        foreach (var (i, card) in UnitInfos.Index())
            card.TweenPosition(CardStart, PlaceOfCard(i), UnitExitTime);
        UnitRowTweenA.PlayOnce(0, 1, InfoTime);
        InfoTweenP.PlayOnce(-Aside, Vector3.Zero, InfoTime);
        StatusTweenP.PlayOnce(-Aside, Vector3.Zero, ShowStatusTime);
        StatusTweenA.PlayOnce(0, 1, ShowStatusTime);
        yield return Wait.Seconds(ResultDurTime);
        yield return ShowTitleAndStars();

        ServerValueTextAni(isExpShow: true);
        // The heroes count side by side, and the monsters after them.
        var lastHero = UnitInfos.FindLast(card => card.dataType == UnitInfo.DataType.Hero);
        // The wait is on the last hero's count alone, and it works because ShowParty adds heroes
        // before monsters. Without heroes lastHero is null, no card matches, and the monsters
        // start at once.
        foreach (var card in UnitInfos)
        {
            var count = StartRoutine(card.ShowExpAni());
            if (card == lastHero)
                yield return count;
        }

        Rise(ExpUpText, $"+{_reply.GetCharExp}", "Plus");
        Rise(MoneyUpText, $"+{_reply.GetMoney}", "Plus");
        // Lets the two "+" texts finish rising before the totals begin to move.
        yield return Wait.Seconds(UpDurTime + DelayTime);
        yield return UpdatePlayerExpAndMoney();
        m_Step = Step.ShowAddResourceEnd;
    }

    /// <summary>
    /// Each letter starts when the one before is half done: they last 0.2 s and follow at 0.1 s.
    /// Stars overlap likewise, 0.125 s apart, so the method returns while the last of them is still
    /// landing.
    /// </summary>
    private IEnumerator ShowTitleAndStars()
    {
        foreach (var (fade, scale) in ResultTweenA.Zip(ResultTweenS))
        {
            fade.PlayOnce(0, 1, ResultDurTime);
            scale.PlayOnce(Large, Vector3.One, ResultDurTime);
            yield return Wait.Seconds(ResultDurTime / 2);
        }

        for (var i = 0; i < StarCount; i++)
        {
            StarTweenA[i].PlayOnce(0, 1, StarDurTime);
            StarTweenS[i].PlayOnce(Large, Vector3.One, StarDurTime);
            StarTweenR[i].PlayOnce(new(0, 0, 179), Vector3.Zero, StarDurTime);
            PlaySound("system/mission_stamp");
            yield return Wait.Seconds(StarDurTime / 2);
        }
    }

    private IEnumerator UpdatePlayerExpAndMoney()
    {
        var (before, after) = (_reply.OldCoinData!.Money, _reply.UpdateCoinData!.Money);
        // Bar and money advance by the same share of DurTime in each frame. Halfway from 1000 to
        // 2000 the money reads 1500. The loop ends before time / DurTime is shown as 1, so
        // FinishAccount has to set the exact final figures.
        for (var time = 0f; time < DurTime; time += Clock.Delta)
        {
            _playerExp.Advance(Clock.Delta / DurTime);
            ShowAccount((long)double.Lerp(before, after, time / DurTime));
            yield return null;
        }

        FinishAccount();
    }

    /// <summary>
    /// Needed after the running count and after a skip alike, since either may leave the figures
    /// short of the end.
    /// </summary>
    private void FinishAccount()
    {
        _playerExp.Finish();
        ShowAccount(_reply.UpdateCoinData!.Money);
    }

    /// <summary>Names the server's events that have raised the experience, or the drops.</summary>
    private void ServerValueTextAni(bool isExpShow)
    {
        var (values, now) = (Service<ServerValueManager>(), Service<ServerTimeManager>().ServerTime);
        // A bonus counts as running if its value for this kind of stage is not 0 at the server's
        // present time. With none running the text is empty.
        var running = (isExpShow ? ExpBonuses : DropBonuses).Where(bonus => values.GetServerSet(bonus.Kind, StageSetting!.StageType, now) != 0);
        Rise(ActivityBonusText, string.Join('\n', running.Select(bonus => Settings.GetString(bonus.Text))), "Bonus");
    }

    /// <summary>
    /// The caller stops the routines first; otherwise the running show would go on and write over
    /// these end values.
    /// </summary>
    private void SkipShowAddResource()
    {
        foreach (var (i, card) in UnitInfos.Index())
        {
            card.SkipTweenPosition(PlaceOfCard(i));
            card.SkipUnitExpBarAni();
        }

        InfoTweenP.StopAt(Vector3.Zero);
        StatusTweenP.StopAt(Vector3.Zero);
        // Only the earned stars are made visible; the rest keep the alpha of 0 that HideAll gave
        // them.
        foreach (var fade in (TweenAlpha[])[StatusTweenA, UnitRowTweenA, .. ResultTweenA, .. StarTweenA.Take(StarCount)])
            fade.StopAt(1);
        foreach (var scale in ResultTweenS)
            scale.StopAt(Vector3.One);
        FinishAccount();
        m_Step = Step.ShowAddResourceEnd;
    }
}
