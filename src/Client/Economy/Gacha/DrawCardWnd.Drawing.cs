using System.Collections;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using GameCore.CharactersGameCore;
using GameCore.DrawCardGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Units;

namespace DrawCardSpace;

// The way of a draw: question, request, show, results.
public sealed partial class DrawCardWnd
{
    [Wired] private Template DrawCardAnimPrefeb = null!;

    /// <summary>New heroes become the player's chosen one; an option.</summary>
    private bool NewCharaSetMain;

    /// <summary>The question that was asked last.</summary>
    public DrawCheckAlert? DrawCheckAlert { get; private set; }

    public DrawCardResult? DrawCardResult { get; private set; }

    public DrawCardAnim? DrawCardAnim { get; private set; }

    /// <summary>Drawn heroes are on the screen, or on their way there.</summary>
    public bool IsShowing => IsAsking || AnimationLock || DrawCardResult.Alive();

    /// <summary>A press on one of the draw buttons.</summary>
    public void ClickDraw(DrawType type)
    {
        if (!AnimationLock && CheckPrice(OfferOf(type).Shop, OfferOf(type).Item))
            GetDraw(type);
    }

    /// <summary>Asks whether to draw.</summary>
    public void GetDraw(DrawType type)
    {
        if (OfferOf(type).Shop is not { } shop)
            return;
        DrawCheckAlert = WindowHost.Open<DrawCheckAlert>();
        DrawCheckAlert?.SetAlert(type.ToMessage(), shop, this, OfferOf(type).Item, null);
    }

    /// <summary>The heroes are drawn, or proposed.</summary>
    public void AfterDrawCard(M2C_DrawCard receive)
    {
        if (receive.ResultDatas is not [_, ..])
            return;
        UpdatePage();
        LockAnimation(true);
        TopStatusBar.Instance?.Hide();
        StartRoutine(Play(receive));
        CheckTutorial();
        if (receive.Result != M2C_DrawCard.DrawCardResultType.PREVIEW)
            SetMainHero(receive);
    }

    /// <summary>Shows what was drawn.</summary>
    public void OpenResult(M2C_DrawCard receive)
    {
        DrawCardResult.OrNone()?.Object.Destroy();
        DrawCardResult = WindowHost.Open<DrawCardResult>();
        DrawCardResult?.SetData(receive, this, null);
        LockAnimation(false);
        if (receive.Result == M2C_DrawCard.DrawCardResultType.PREVIEW)
            return;
        foreach (var quest in receive.UpdateQuests ?? [])
        {
            if (QuestManager.CheckPreCondition(
                quest.GetSetting(Settings), Character.Level, Service<MapManager>().GetAll(),
                Service<HeroManager>().GetAll(), Now))
                TipManager.AddQuest(quest, false);
        }
    }

    /// <summary>The player keeps the heroes that were proposed.</summary>
    public void AcceptResult(M2C_DrawCard receive)
    {
        UpdatePage();
        DrawCardResult.OrNone()?.CloseResult();
        SetMainHero(receive);
        TutorialWnd.Instance?.NextGuide();
    }

    /// <summary>The window waits for the cards, since the question closes.</summary>
    internal void SendDraw(DrawCardType type, long drawCardId, uint shopId, bool acceptResult) => Ask<M2C_DrawCard>(
        () => DrawCardManager.SendDrawCard(type, drawCardId, shopId, acceptResult),
        DropRefusedProposal,
        () =>
        {
            TipManager.DelayShow = false;
            if (!acceptResult)
                DrawCardResult.OrNone()?.DoubtProposal();
        });

    /// <summary>A proposal has no way back, so it ends with a refusal: such as when it was kept already, and that answer was lost.</summary>
    private void DropRefusedProposal(M2C_DrawCard answer)
    {
        if (answer.Result is M2C_DrawCard.DrawCardResultType.PREVIEW or M2C_DrawCard.DrawCardResultType.PREVIEW_ACCEPTED
            || DrawCardResult.OrNone() is not { IsPreview: true } proposal)
            return;
        UpdatePage();
        proposal.CloseResult();
        GoOnAfterRefusal();
    }

    private void StartDrawing()
    {
        SpOneDraw.Clicked = () => ClickDraw(DrawType.SP_ONE_DRAW);
        OneDraw.Clicked = () => ClickDraw(DrawType.ONE_DRAW);
        MultiDraw.Clicked = () => ClickDraw(DrawType.MULTI_DRAW);
        NextPartBtn.Clicked = () => TellShow(show => show.CheckResult());
        SkipBtn.Clicked = () => TellShow(show => show.SkipToResult());
        var options = Service<PlayerSetting>();
        NewCharaSetMain = options.DetailsInForce.NewCharaSetMain;
    }

    private void TellShow(Func<DrawCardAnim, IEnumerator> step)
    {
        if (DrawCardAnim.OrNone() is { } show)
            StartRoutine(step(show));
    }

    private IEnumerator Play(M2C_DrawCard receive)
    {
        if (DrawCardResult.OrNone() is { } before)
        {
            before.Object.Destroy();
        }
        else
        {
            DrawCardBGTA.Object.Active = true;
            DrawCardBGTA.ResetToPlay();
            yield return ShowAni(false);
        }

        DrawCardAnim.OrNone()?.Object.Destroy();
        // The show before may have ended while a hero's introduction hid it.
        ParentSetDrawCardSkipBtn(true);
        DrawCardAnim = DrawCardAnimPrefeb.Copy<DrawCardAnim>(ShowArea);
        DrawCardAnim.SetData(receive, this);
    }

    private void SetMainHero(M2C_DrawCard receive)
    {
        if (!NewCharaSetMain)
            return;
        var best = receive.ResultDatas.Where(card => card.IsNew).Select(card => card.GetSetting(Settings))
            .Where(hero => hero != null).OrderByDescending(hero => hero!.Rare).ThenBy(hero => hero!.Index).FirstOrDefault();
        if (best != null)
            Character.SendChangeStatus(ChangeDataType.SetHero, "", best.Id);
    }
}
