/*
 * Checks how pictures get from the server into images: one download for several askers, a new try
 * after a failure, the last request winning, and paths that lead out of the texture folder being
 * refused. The tests start the game first, publish PNG files, and step the engine until the
 * callbacks have run.
 */
using Vyr.Engine;
using Vyr.Runtime;

namespace Client.Tests.Startup;

public sealed class LoadTextureManagerTests : StartUpTest
{
    [Fact]
    public void APictureIsFetchedOnceForAllWhoShowItAndAgainAfterAFailure()
    {
        Start();
        TakeDownloads();
        var file = PathOf("res/Texture/Banner/spring.png");
        var manager = new SceneObject("Pictures").Add<LoadTextureManager>();
        Image[] images = [NewImage(), NewImage(), NewImage()];
        var shown = 0;

        manager.SetImage(images[0], "Banner/spring.png", () => shown++);
        // A failure calls nothing back, so there is nothing to wait for but time; the sleep gives
        // the request real milliseconds.
        for (var i = 0; i < 100; i++, Thread.Sleep(1))
            Step();
        Assert.Equal((0, null), (shown, images[0].Sprite));

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // 4 × 2 pixels at four bytes each make 32 bytes.
        File.WriteAllBytes(file, new Picture(4, 2, new byte[32]).ToPng());
        foreach (var image in images)
            manager.SetImage(image, "Banner/spring.png", () => shown++);
        // Of the three askers the destroyed one must not be called back, which leaves shown at 2.
        images[2].Object.Destroy();
        StepUntilDone(Wait.Until(() => shown == 2));
        Assert.Equal(["spring.png"], TakeDownloads());
        Assert.Equal(new(4, 2), images[1].Box.Size);

        manager.SetImage(images[0], "../path_setting.json");
        Step();
        Assert.Empty(TakeDownloads());
    }

    [Fact]
    public void TheLastPictureThatWasAskedForWins()
    {
        Start();
        TakeDownloads();
        foreach (var name in new[] { "spring", "summer" })
        {
            Directory.CreateDirectory(PathOf("res/Texture/Banner"));
            File.WriteAllBytes(PathOf($"res/Texture/Banner/{name}.png"), new Picture(4, 2, new byte[32]).ToPng());
        }

        var manager = new SceneObject("Pictures").Add<LoadTextureManager>();
        var image = NewImage();
        var shown = "";
        manager.SetImage(image, "Banner/", "spring.png", () => shown += "spring");
        manager.SetImage(image, "Banner/", "summer.png", () => shown += "summer");
        // The second image still wants spring, so that picture arrives too and could overwrite
        // summer in the first.
        manager.SetImage(NewImage(), "Banner/", "spring.png", () => shown += "other");
        Assert.False(image.Object.Active);
        StepUntilDone(Wait.Until(() => shown.Contains("summer") && shown.Contains("other")));
        Step(3);
        Assert.True(image.Object.Active);
        Assert.Equal("Banner/summer.png", image.Sprite!.Name);

        // A refused path also hides the picture that was shown before.
        manager.SetImage(image, "Banner/", "../spring.png");
        Assert.False(image.Object.Active);
    }

    private static Image NewImage() => new SceneObject("Image").Add<Box>().Object.Add<Image>();
}
