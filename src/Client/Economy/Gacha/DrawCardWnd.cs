using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.DrawCards;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using Assets.Modules.Shops;
using GameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;

namespace DrawCardSpace;

/// <summary>
/// The summoning window, where players get heroes: the draws that are open now, whom they promise and what they cost.
/// A draw leads from a question through the summoning show to its results, and back here.
/// </summary>
public sealed partial class DrawCardWnd : MapWindow, IDrawAniParent
{
    private const string Layout = "Assets/Bundles/GUI/DrawCard/DrawCardWnd";
    private const uint HelpTitleString = 9315;
    private const uint HelpString = 9316;

    private readonly ShopManager ShopManager = GData.Instance.GetRequiredService<ShopManager>();
    private readonly DrawCardManager DrawCardManager = GData.Instance.GetRequiredService<DrawCardManager>();
    private readonly CoinManager CoinManager = GData.Instance.GetRequiredService<CoinManager>();
    private readonly ItemManager ItemManager = GData.Instance.GetRequiredService<ItemManager>();
    private readonly QuestManager QuestManager = GData.Instance.GetRequiredService<QuestManager>();
    private readonly TipManager TipManager = GData.Instance.GetRequiredService<TipManager>();
    private readonly Character Character = GData.Instance.GetRequiredService<Character>();

    /// <summary>The tweens by which everything that belongs to the window comes and goes.</summary>
    [Wired("Panels")] private TweenGroup WndAniDo = null!;

    [Wired] private CoinObj[] Coin = null!;
    [Wired] private Button DrawCardDescBtn = null!;
    [Wired] private Button DropProbListsBtn = null!;
    [Wired] private Button AddBtn = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    public static DrawCardWnd? Instance { get; private set; }

    /// <summary>A draw is being shown: nothing else can be begun.</summary>
    public bool AnimationLock { get; private set; }

    private static DateTime Now => GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime;

    /// <summary>Opens the window in place of one that is open; ends when it is there.</summary>
    /// <param name="initGroup">The draw to begin with; 0 for the first.</param>
    public static IEnumerator Create(SceneObject parent, int initGroup)
    {
        Instance.OrNone()?.Object.Destroy();
        LoadingCanvas.SetConnecting(true);
        var videos = new VideoLoadCollection();
        var load = AssetLoader.LoadAsync<Template>(Layout);
        var first = GetShowDraw(
            GData.Instance.GetRequiredService<GameSettingContext>(), GData.Instance.GetRequiredService<ShopManager>(),
            GData.Instance.GetRequiredService<DrawCardManager>(), initGroup);
        if (first != null)
            yield return videos.Load(first);
        yield return load;
        LoadingCanvas.SetConnecting(false);
        // Another press may have been quicker.
        if (load.GetAsset() is not { } template || !parent.Alive() || Instance.Alive())
            yield break;
        var window = template.Copy<DrawCardWnd>(parent);
        window.LoadCollection = videos;
        window.DefaultGroup = initGroup;
        window.UpdatePage();
    }

    /// <summary>Leaves the window when it has faded out.</summary>
    public override void Close()
    {
        if (AnimationLock)
            TakeBar();
        else
            StartRoutine(ShowAni(false, Leave));
    }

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
        Instance = this;
        CoinObj.CoinObjType[] types = [CoinObj.CoinObjType.ChargePoint, CoinObj.CoinObjType.FreePoint];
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
        if (Instance == this)
            Instance = null;
        TipManager.DelayShow = false;
        TopStatusBar.Instance?.Show();
    }

    /// <summary>The window fills the screen, so there is no need to draw the map and the edges of the pages.</summary>
    private static void ShowMap(bool show)
    {
        if (MainScreen.Instance.OrNone() is not { } screen)
            return;
        screen.SetInterfaceAction(show);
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
        if (!AnimationLock && TargetDrawData != null && MainScreen.Instance is { } screen)
            StartRoutine(ProbListArea.Create(screen.StatusAreaWnd, TargetDrawData));
    }

    private void OpenPickUps()
    {
        if (!AnimationLock && MainScreen.Instance is { } screen)
            Layouts.Open<CheckPickUpWnd>(CheckPickUpWnd.Layout, screen.StatusAreaWnd).SetData(PickUpheroDatas);
    }
}
