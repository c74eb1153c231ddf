using Assets.Modules.IAPShopPopRecord;
using GameCore.IAPGameCore;
using PracticeServer.Players;

namespace Client.Tests;

/// <summary>The main screen of a player who is past all tutorials and greetings, and whose server answers.</summary>
public abstract class SignedInScreenTest : FlowTest
{
    protected const string Account = "ann";

    protected SignedInScreenTest() => ComeIn();

    /// <summary>Offers pop up when stages are won; most tests have declined them beforehand.</summary>
    protected virtual bool SeesOffers => false;

    /// <summary>Changes what the server has saved of the player, who then signs in again.</summary>
    protected void ComeBackWith(Action<PlayerRecord> change)
    {
        LoseLine(change);
        ComeIn();
    }

    /// <summary>Cuts the line and changes what the server has saved, as a request does whose answer never arrives.</summary>
    protected void LoseLine(Action<PlayerRecord> change)
    {
        Network.Close();
        StopServer();
        SavedPlayer.Change(ServerOptions(0), Account, change);
        RestartServer();
    }

    protected void ComeIn()
    {
        LogInPastTutorial(Account);
        if (!SeesOffers)
            Get<IAPShopPopRecordManager>().UpdateData(Settings.IAPs.Select(offer => new IAPShopPopRecordData { IAPId = offer.GroupId }));
        EnterHub();
    }
}
