using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.DrawCards;
using Assets.Modules.Shops;
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace DrawCardSpace;

/// <summary>
/// The drawn heroes side by side, and what can come next: back, the same again, or, while they are only proposed, other
/// heroes or these. Windows that give heroes in other ways show them here too; they only lead back.
/// </summary>
[Window("GUI/DrawCard/DrawCardResult")]
public sealed class DrawCardResult : Window
{
    private const uint AgainString = 2008;
    private const uint AcceptString = 2025;
    private const uint SoulCoinString = 2029;

    /// <summary>How much larger a hero is shown who has come alone.</summary>
    private const float AloneScale = 1.9f;

    /// <summary>Time to see, between two clicks at the same place, that the heroes have all been shown.</summary>
    private const float RestTime = 1.5f;

    private readonly DrawCardManager DrawCardManager = Service<DrawCardManager>();

    [Wired] private SceneObject HeroResultAnchor = null!;
    [Wired] private Template ResultHeroObjPrefeb = null!;
    [Wired] private Button BlockObj = null!;
    [Wired] private Button OkBtn = null!;
    [Wired] private Button RerollBtn = null!;
    [Wired] private SceneObject RerollHint = null!;
    [Wired("DrawAgainBtn")] private DrawOffer DrawAgainOffer = null!;
    [Wired] private SceneObject SoulCoinArea = null!;
    [Wired] private Text GetSoulCoinText = null!;
    [Wired("BtnArea")] private TweenAlpha BtnAreaTwa = null!;

    private M2C_DrawCard Receive = null!;
    private DrawCardWnd? ParentWnd;

    /// <summary>Heroes are still appearing, or the player is being asked: nothing else can be pressed.</summary>
    private bool Anim;

    public List<DrawResultHeroObj> ResultHeroObjs { get; } = [];

    /// <summary>Runs when the player leaves.</summary>
    public Action? CloseBack { get; set; }

    /// <summary>The heroes are only proposed.</summary>
    public bool IsPreview => Receive.Result == M2C_DrawCard.DrawCardResultType.PREVIEW;

    public void SetData(M2C_DrawCard? receive, DrawCardWnd? drawCardWnd, Action? closeBack)
    {
        if (receive == null)
            return;
        (Receive, ParentWnd, CloseBack) = (receive, drawCardWnd, closeBack);
        Service<Network>().ConfirmSeen();
        RerollHint.Active = IsPreview;
        RerollBtn.Object.Active = IsPreview;
        if (IsPreview)
        {
            OkBtn.Clicked = AcceptResult;
            OkBtn.Caption = Settings.GetString(SharedStrings.KeepThese);
            BlockObj.Clicked = null;
        }

        DrawAgainOffer.Show(FindOfferForAgain(out var times), times);
        DrawAgainOffer.Caption = Settings.Format(
            AgainString, receive.DrawType == DrawCardType.MULTI_DRAW ? DrawCardRules.MultiDrawTimes : 1);
        SoulCoinArea.Active = receive.GetSoulCoin != 0;
        GetSoulCoinText.Content = Settings.Format(SoulCoinString, receive.GetSoulCoin);
        if (receive.ResultDatas.Length == 1)
            HeroResultAnchor.LocalScale = new(AloneScale, AloneScale, 1);
        foreach (var card in receive.ResultDatas)
        {
            var cell = ResultHeroObjPrefeb.Copy<DrawResultHeroObj>(HeroResultAnchor);
            cell.Object.Active = false;
            cell.ResultHero = card;
            ResultHeroObjs.Add(cell);
        }

        StartRoutine(Reveal());
    }

    public void CloseResult()
    {
        if (Anim)
            return;
        if (ParentWnd.OrNone() is { } window)
        {
            window.ParentSetStatus(true);
            window.ParentSetDrawCardBG(false);
            window.StartRoutine(window.ShowAni(true));
        }

        CloseBack?.Invoke();
        Object.Destroy();
        TopStatusBar.Instance?.Show();
    }

    /// <summary>Asks for the same draw once more. The next heroes take the place of these.</summary>
    public void DrawAgain()
    {
        if (Anim || ParentWnd == null || !DrawCardWnd.CheckPrice(DrawAgainOffer.Shop, DrawAgainOffer.Item))
            return;
        Anim = true;
        var type = Receive.DrawType == DrawCardType.MULTI_DRAW ? DrawCardType.MULTI_DRAW : DrawCardType.ONE_DRAW;
        WindowHost.Open<DrawCheckAlert>()
            ?.SetAlert(type, DrawAgainOffer.Shop, ParentWnd, DrawAgainOffer.Item, onCancelAlert);
    }

    /// <summary>Asks for a proposal of other heroes; nothing has been paid yet.</summary>
    public void ConfirmReroll()
    {
        if (!Anim && ParentWnd != null)
            Send(acceptResult: false);
    }

    /// <summary>Asks whether the proposed heroes shall stay.</summary>
    public void AcceptResult()
    {
        if (Anim || ParentWnd == null)
            return;
        Anim = true;
        AlertYesNo.Create(null, AcceptString, okFunc: Accept, cancelFunc: onCancelAlert);
    }

    /// <summary>The answer to asking again was lost. The server may hold other heroes by now, whom nobody should keep unseen.</summary>
    public void DoubtProposal() => OkBtn.IsInteractable = !IsPreview;

    public void onCancelAlert() => Anim = false;

    protected override void OnCreated()
    {
        BlockObj.Clicked = OkBtn.Clicked = CloseResult;
        RerollBtn.Clicked = ConfirmReroll;
        DrawAgainOffer.Clicked = DrawAgain;
        DrawAgainOffer.TicketFormat = "1/{0}";
    }

    private void Accept()
    {
        Anim = false;
        Send(acceptResult: true);
        AppsFlyerSendEvent.SendTutorialCompletion();
        if (Service<Character>().IsSkipTutorial)
            AppsFlyerSendEvent.SendStartTrial();
    }

    // The draw that made the proposal, whatever the window shows by now.
    private void Send(bool acceptResult) => ParentWnd?.SendDraw(Receive.DrawType, Receive.DrawCardId, Receive.ShopId, acceptResult);

    private ShopSetting? FindOfferForAgain(out int times)
    {
        times = DrawOffer.NoLimit;
        if (ParentWnd == null || IsPreview || DrawCardManager.GetDrawCards().FirstOrDefault(draw => draw.UniqueId == Receive.DrawCardId) is not { } draw)
            return null;
        var shops = Receive.DrawType == DrawCardType.MULTI_DRAW ? draw.TenDrawShops : draw.OneDrawShops;
        return DrawCardWnd.GetDrawShop(Settings, Service<ShopManager>(), shops, out times);
    }

    private IEnumerator Reveal()
    {
        Anim = true;
        yield return Wait.Seconds(0.25f);
        foreach (var cell in ResultHeroObjs)
        {
            cell.Object.Active = true;
            cell.SetObj();
            yield return null;
        }

        yield return Wait.Seconds(1);
        ResultHeroObjs.ForEach(cell => cell.StartRoutine(cell.ShowResult()));
        Anim = false;
        // Who has clicked on through the heroes must not send them away with the next click.
        if (IsPreview)
            Pointer.ChangeView(RestTime);
        BtnAreaTwa.Object.Active = true;
        BtnAreaTwa.ResetToPlay();
    }
}
