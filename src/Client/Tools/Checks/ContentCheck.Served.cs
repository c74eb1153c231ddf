/*
 * Yields a message for each picture of the news, from banners and adverts, that doesn't exist as a
 * sprite. Without a news file, or when it can't be parsed, it yields nothing.
 */
using System.Text.Json;
using PracticeServer.Modules.Banners;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools;

/// <remarks>What a server hands out beside the bundles: the pictures of the news, and pages.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindLostNews()
    {
        if (content.Files.FirstOrDefault(file => file is { Name: nameof(News), Extension: ".json" }) is not { } file)
            return [];
        News news;
        try
        {
            news = News.Parse(file.ReadText());
        }
        catch (JsonException)
        {
            // Told already, with its line.
            return [];
        }

        // A banner gives two names and an advert one, and each kind is looked for in its own
        // folder. An empty name asks for no picture and is passed over.
        return
            from picture in news.Banners.SelectMany(banner => new[] { banner.BannerPic, banner.MainPic }).Select(name => (Folder: LoadTextureManager.BANNER_WND_PATH, Name: name))
                .Concat(news.Adverts.Select(advert => (Folder: LoadTextureManager.ACTIVITY_AD_WND_PATH, Name: advert.AdPic)))
            where picture.Name != "" && !Asset.Exists<Sprite>(LoadTextureManager.Folder + picture.Folder + picture.Name)
            select $"{file}: there is no picture {LoadTextureManager.Folder}{picture.Folder}{picture.Name}.";
    }
}
