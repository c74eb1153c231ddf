/*
 * Checks how paid offers are shown one by one, confirmed and filtered, with three offers defined
 * in the test's own rows. The field game builds the modules, the constructor adds content and
 * scene services, and each test then drives a window or product through Player and the managers.
 * GData and Asset are static, so Dispose has to take the setup back before another test builds its
 * own.
 */
using Assets.Modules.IAPShop;
using Assets.Modules.IAPShopPopRecord;
using Assets.Modules.Maps;
using Engine.Tests;
using GameCore;
using GameCore.IAPGameCore;
using GameCore.MapGameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Net;
using Vyr.Ui;

namespace Client.Tests.Economy;

public sealed class ProductOfferTests : EngineTest
{
    private readonly ContentFolder content = new(ContentFolder.FindRoot()!);
    /// <summary>
    /// Offers 1 to 3 share parameter1 9, the id of the one special_value row.
    /// </summary>
    private readonly ClientModules game = new(
        ("string.xml", "<string id='13' text='OK'/><string id='14' text='No'/><string id='831' text='{0} coins'/><string id='2402' text='Buy?'/>"),
        ("iap.xml", string.Concat(Enumerable.Range(1, 3).Select(id => $"<iap group_id='{id}' name='Offer {id}' type='GiftPackage' parameter1='9' price='{id}'/>"))),
        ("special_value.xml", "<special_value id='9'><tar_type>Hero</tar_type><tar_id>1</tar_id><tar_prob>0</tar_prob><tar_num>1</tar_num></special_value>"));

    public ProductOfferTests()
    {
        Asset.AddSource(content);
        // Field initializers run before this body, so ClientModules has already put a fresh GData
        // in Instance.
        GData.Instance.ConfigureSceneServices(
            services => services.AddSingleton(new ServerOption { AssetLoaderSource = Vyr.Net.AssetSource.AssetDatabase }));
    }

    /// <summary>
    /// Looked up anew at each use, so it follows the window that stands now and is null once the
    /// last offer is closed.
    /// </summary>
    private static IAPShopPopWnd? Window => Scenes.Current.Roots.Select(root => root.Get<IAPShopPopWnd>()).FirstOrDefault(window => window != null);

    [Fact]
    public void OffersFollowOneAnotherAndCountAsShownAtOnce()
    {
        StepUntilDone(Routine.StartFree(IAPShopPopWnd.Create([.. game.Get<GameSettingContext>().IAPs])));
        Step();
        Assert.Equal("Offer 1", Title);
        // One message reports all three ids, though only the first offer has been on screen.
        Assert.Equal([1u, 2u, 3u], Assert.Single(game.Network.Sent.OfType<C2M_UpdateIAPShopPopRecord>()).IAPIds!);

        Press("BackBtn");
        Assert.Equal("Offer 2", Title);
        // The login brings the counters first; when they come again, something was bought.
        game.Receive(new M2C_LoadIAPShop());
        // Only this second message moves on from Offer 2; the first passes as the login's own.
        game.Receive(new M2C_LoadIAPShop());
        Assert.Equal("Offer 3", Title);
        Press("BackBtn");
        Assert.Null(Window);
    }

    [Fact]
    public void BuyingIsAskedForFirst()
    {
        var products = game.Get<GameSettingContext>().IAPs.ToArray();
        // No offer has group 0, so 0 means that the callback has not run.
        var (parent, chosen) = (new SceneObject("Parent").Add<Canvas>().Object, 0u);
        StepUntilDone(Routine.StartFree(
            AlertBuyIAP.CreateBuyIAP(parent, "Buy?", "OK", "No", products[1], prompt => chosen = prompt.BuyIapSetting.GroupId)));
        Assert.Equal("Offer 2", parent.Find("IapName")!.Get<Text>()!.Content);
        Assert.False(parent.Find("TimeLimitArea")!.Active);
        Player.Press(parent, "OKBtn");
        Player.Pass(0.5f);
        Player.Pass(0.5f);
        // Offer 2 was chosen, and no children means the prompt has left its parent.
        Assert.Equal((2u, 0), (chosen, parent.Children.Count));
    }

    [Theory]
    [InlineData(Solution.YES, true)]
    [InlineData(Solution.NO, false)]
    public void AStageOffersOnlyWhatCanBeBought(Solution sale, bool isOffered)
    {
        // Stage 5 is reached below and both cases share it, so the outcome depends on Sale alone.
        var product = new IAPSetting { GroupId = 7, Sale = sale, BeforeStage = 5 };
        game.Get<MapManager>().UpdateStage(new StageData { StageId = 5, Rate = 1 });
        Assert.Equal(isOffered, product.NeedPop(
            game.Get<MapManager>(), game.Get<IAPShopManager>(), game.Get<IAPShopPopRecordManager>(), product.PayPlatform, DateTime.Now));
    }

    private static string Title => Window!.Object.Find("Title")!.Get<Text>()!.Content;

    private static void Press(string button) => Player.Press(Window!, button);

    public override void Dispose()
    {
        Asset.RemoveSource(content);
        game.Dispose();
        base.Dispose();
    }
}
