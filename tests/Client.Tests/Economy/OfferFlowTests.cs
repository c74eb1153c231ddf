/*
 * Follows an offer that a cleared stage opens: it pops up at the next sign-in, not again after
 * that, and its code can be redeemed once.
 */
using Assets.Modules.IAPShopPopRecord;
using GameCore;
using GameCore.MapGameCore;
using GameCore.VitemsGameCore;
using Vyr.Economy;

namespace Client.Tests.Economy;

public sealed class OfferFlowTests : SignedInScreenTest
{
    protected override bool SeesOffers => true;

    [Fact]
    public void AStageOpensAnOfferThatPopsUpOnce()
    {
        Assert.False(Player.Sees<IAPShopPopWnd>());
        // The same code is refused while the stage is not cleared.
        Assert.Equal("This code does not work now.", Redeem());

        ComeBackWith(record => record.Stages = [new StageData { CharacterId = record.Character.Id, StageId = 100104, Rate = 4, ClearCnt = 1 }]);
        Assert.Equal("Traveller's Pack", Player.Read<IAPShopPopWnd>("Title"));
        Player.Press<IAPShopPopWnd>("BackBtn");
        Player.AwaitGone<IAPShopPopWnd>();
        // The record that the offer was shown has to arrive before the hub is entered again, or it
        // could pop up a second time.
        Player.WaitFor(() => !Get<IAPShopPopRecordManager>().ShopNotPop(21));

        EnterHub();
        Assert.False(Player.Sees<IAPShopPopWnd>());
        Assert.Equal(Settings.GetString(2534), Redeem());
        Assert.Equal("This code has been used.", Redeem());
    }

    private static string Redeem()
    {
        // Sent straight to the server, without a window; the answer is read from the message
        // shown.
        Network.SendProtocol(new C2M_GetVitem { CardNo = "BUY21" });
        return Player.ReadMessage();
    }
}
