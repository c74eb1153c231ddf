using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.DrawCards;
using Assets.Modules.Items;
using Assets.Modules.Quests;
using Assets.Modules.Shops;
using Assets.Modules.Tips;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;

namespace DrawCardSpace;

/// <summary>
/// The summoning window, where players get heroes: the draws that are open now, whom they promise and what they cost.
/// A draw leads from a question through the summoning show to its results, and back here.
/// </summary>
[Window("GUI/DrawCard/DrawCardWnd")]
public sealed partial class DrawCardWnd : MapWindow, IDrawAniParent
{
    private const uint HelpTitleString = 9315;
    private const uint HelpString = 9316;

    private readonly ShopManager ShopManager = Service<ShopManager>();
    private readonly DrawCardManager DrawCardManager = Service<DrawCardManager>();
    private readonly CoinManager CoinManager = Service<CoinManager>();
    private readonly ItemManager ItemManager = Service<ItemManager>();
    private readonly QuestManager QuestManager = Service<QuestManager>();
    private readonly TipManager TipManager = Service<TipManager>();
    private readonly Character Character = Service<Character>();

    /// <summary>The tweens by which everything that belongs to the window comes and goes.</summary>
    [Wired("Panels")] private TweenGroup WndAniDo = null!;

    [Wired] private CoinObj[] Coin = null!;
    [Wired] private Button DrawCardDescBtn = null!;
    [Wired] private Button DropProbListsBtn = null!;
    [Wired] private Button AddBtn = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    public static DrawCardWnd? Instance => WindowHost.Find<DrawCardWnd>();

    /// <summary>A draw is being shown: nothing else can be begun.</summary>
    public bool AnimationLock { get; private set; }

    private static DateTime Now => Service<ServerTimeManager>().ServerTime;

    /// <summary>Opens the window in place of one that is open; ends when it is there.</summary>
    /// <param name="initGroup">The draw to begin with; 0 for the first.</param>
    public static IEnumerator Create(SceneObject parent, int initGroup)
    {
        Instance?.Object.Destroy();
        using var mark = LoadingCanvas.Connecting();
        var videos = new VideoLoadCollection();
        if (GetShowDraw(Settings, Service<ShopManager>(), Service<DrawCardManager>(), initGroup) is { } first)
            yield return videos.Load(first);
        yield return WindowHost.OpenAsync<DrawCardWnd>(parent, window =>
        {
            window.LoadCollection = videos;
            window.DefaultGroup = initGroup;
            window.UpdatePage();
        });
    }

    /// <summary>Leaves the window when it has faded out.</summary>
    public override void Close()
    {
        if (AnimationLock)
            TakeBar();
        else
            StartRoutine(ShowAni(false, Leave));
    }

    private void LockAnimation(bool isLocked) => AnimationLock = isLocked;

    /// <summary>Lets the window come or go and ends when it has.</summary>
    public IEnumerator ShowAni(bool forward, Action? onPlayEnd = null)
    {
        AnimationLock = !forward;
        WndAniDo.Play(forward);
        yield return Wait.While(() => WndAniDo.Tweens.Any(tween => tween.IsRunning));
        onPlayEnd?.Invoke();
    }

    /// <summary>Shows the balances anew.</summary>
    public void SetResValue() => Array.ForEach(Coin, coin => coin.UpdateCoin());

    protected override void OnCreated()
    {
        CoinObj.CoinObjType[] types = [CoinObj.CoinObjType.ChargePoint, CoinObj.CoinObjType.FreePoint, CoinObj.CoinObjType.Money];
        for (var i = 0; i < types.Length; i++)
            Coin[i].Initialize(types[i], 0);
        DrawCardDescBtn.Clicked = OpenHelp;
        DropProbListsBtn.Clicked = OpenOdds;
        ShowPickHeroBtn.Clicked = OpenPickUps;
        AddBtn.Clicked = () => TopStatusBar.Instance?.OpenDiamondShop();
        StartDrawing();
        Listen(ShopManager.UpdateShopAction, UpdateDrawPrice);
        Listen(ItemManager.UpdateItemAction, UpdateDrawPrice);
        Listen(CoinManager.UpdateCoinAction, SetResValue);
        Listen(DrawCardManager.AfterDrawCardSucceed, AfterDrawCard);
        Listen(DrawCardManager.AfterDrawCardPreview, AfterDrawCard);
        Listen(DrawCardManager.AfterDrawCardAcceptReroll, AcceptResult);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowMap(false);
    }

    protected override void OnDisabled()
    {
        ShowMap(true);
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        TipManager.DelayShow = false;
        TopStatusBar.Instance?.Show();
    }

    /// <summary>The window fills the screen, so there is no need to draw the map and the edges of the pages.</summary>
    private static void ShowMap(bool show)
    {
        if (MainScreen.Instance.OrNone() is not { } screen)
            return;
        screen.SetInterfaceAction(show);
        screen.ChangeDrawCardBG(!show);
        if (show)
            screen.SetSecretAlpha(true);
        if (screen.MapScreen is { } map)
            map.Object.Active = show;
    }

    private void OpenHelp()
    {
        DescriptArea.SetDescriptAreaText(HelpTitleString, HelpString);
        DescriptArea.Object.Active = true;
    }

    private void OpenOdds()
    {
        if (AnimationLock || TargetDrawData == null)
            return;
        DrawCardDescBtn.Object.Active = false;
        StartRoutine(ProbListArea.Create(WindowHost.Popups, TargetDrawData, () => DrawCardDescBtn.OrNone()?.Object.Active = true));
    }

    private void OpenPickUps()
    {
        if (!AnimationLock)
            WindowHost.Open<CheckPickUpWnd>()?.SetData(PickUpheroDatas);
    }
}
