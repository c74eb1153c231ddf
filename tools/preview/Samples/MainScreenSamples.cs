/*
 * Brings up the main scene with a signed-in player. Prepare loads the data, Fill lets the scene
 * run one step and then hands the main screen to Go, the one method that subclasses override.
 */
using Assets.Modules.ActivityAds;
using Assets.Modules.Banners;
using Assets.Modules.Tips;
using Norv.Services;
using PracticeServer.Modules.Banners;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The main scene with its map; the samples below go on from there.</summary>
internal class VyrMainSample : ISample
{
    string ISample.Layout => "Scenes/VyrMain";

    public void Prepare()
    {
        SampleGame.Start();
        SamplePlayer.SignIn();
        // Banners and adverts are read from the content folder's Resources, which must be found,
        // and loaded before the scene runs.
        var news = News.Read([Path.Combine(ContentFolder.FindRoot()!, "Resources")]);
        GData.Instance.GetRequiredService<BannerManager>().LoadData(news.Banners);
        GData.Instance.GetRequiredService<ActivityAdManager>().LoadData(news.Adverts);
    }

    public void Fill(SceneObject window)
    {
        // One step first, so that MainScreen.Instance is set when it is read.
        Loop.Step();
        Go(MainScreen.Instance!);
    }

    protected virtual void Go(MainScreen screen)
    {
    }
}

internal sealed class RoomPageSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.MoveLeft();
}

internal sealed class SecretPageSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.MoveRight();
}

internal sealed class QuestTipSample : VyrMainSample
{
    /// <summary>
    /// Only puts the quest in the queue; the tip appears when the running screen takes it out.
    /// </summary>
    protected override void Go(MainScreen screen) => GData.Instance.GetRequiredService<TipManager>().ShowQuests.Enqueue(1001);
}
