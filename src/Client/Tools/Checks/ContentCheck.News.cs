/*
 * Holds the news against the assets and tables that it points to, and does the same for the
 * banners of the hero pools. FindLostNews uses the file in two ways: its raw lines for torn line
 * breaks, and the parsed news for everything else. Both it and FindLostPools leave pictures to
 * IsServed, which wants a sprite that can be found and also a source file with the same path,
 * apart from the extension.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using GameCore.BannerGameCore;
using PracticeServer.Modules.Banners;
using PracticeServer.Modules.DrawCards;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools;

/// <remarks>The pictures of the news and of the pools of heroes, which a server hands out beside the bundles.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>A new line that lost its backslash, or has one too many.</summary>
    [GeneratedRegex(@"/n(?=/n|\p{Lu})|\\\\n")]
    private static partial Regex TornLine { get; }

    /// <summary>
    /// The result is a finished list, so the file is read and all checks have run by the time this
    /// returns.
    /// </summary>
    private IEnumerable<string> FindLostNews()
    {
        if (content.Files.FirstOrDefault(file => file is { Name: nameof(News), Extension: ".json" }) is not { } file)
            return [];
        News news;
        try
        {
            // Only this step is guarded. If it fails, none of the checks below run, not even that
            // of the raw lines.
            news = News.Parse(file.ReadText());
        }
        catch (JsonException)
        {
            // Told already, with its line.
            return [];
        }

        // The kind is part of the key, so a banner and an advert may both have the number 5, but
        // two banners may not.
        var ids = news.Banners.Select(banner => (Kind: "banners", banner.UniqueId)).Concat(news.Adverts.Select(advert => (Kind: "adverts", advert.UniqueId)));
        // Line breaks are sought in the raw text, because parsing would turn the escapes into
        // other characters and lose the line's number. Index counts from 0, hence the 1 that is
        // added. The last two characters of a match are what players would read: of two
        // backslashes and an n, that is one backslash and the n. Only the first match of a line is
        // named.
        return
        [
            .. from line in file.ReadText().Split('\n').Index()
               where TornLine.IsMatch(line.Item)
               select $"{file.PlaceOf(line.Index + 1)}: players would read the {TornLine.Match(line.Item).Value[^2..]}. A new line is \\n.",
            .. ids.GroupBy(id => id).Where(same => same.Skip(1).Any())
                .Select(same => $"{file}: two {same.Key.Kind} have the UniqueId {same.Key.UniqueId}. Only the last is shown."),
            .. from picture in news.Banners.SelectMany(banner => new[] { banner.BannerPic, banner.MainPic }).Where(name => name != "")
                .Select(name => LoadTextureManager.BANNER_WND_PATH + name)
                .Concat(news.Adverts.Select(advert => LoadTextureManager.ACTIVITY_AD_WND_PATH + advert.AdPic))
            let path = LoadTextureManager.Folder + picture
            where !path.EndsWith(".png", StringComparison.Ordinal) || !IsServed(path)
            select $"{file}: there is no picture {path}.",
            .. from banner in news.Banners
               let lost = banner.BannerType switch
               {
                   // A Parameter of 0 names no row and is let through, as are banners of other
                   // types, whose Parameter isn't looked up here.
                   BannerConnect.Drawcard when banner.Parameter != 0 && settings.DrawCard.Find(banner.Parameter) == null => "pool in draw_card.xml",
                   BannerConnect.Event when banner.Parameter != 0 && settings.WeeklyActivitys.Find(banner.Parameter) == null => "event in weekly_activity_table.xml",
                   _ => "",
               }
               where lost != ""
               select $"{file}: the banner {banner.UniqueId} leads nowhere: there is no {lost} with the number {banner.Parameter}.",
            .. from item in news.Banners.Select(banner => (Name: $"banner {banner.UniqueId}", banner.StartDate, banner.EndDate))
                   .Concat(news.Adverts.Select(advert => (Name: $"advert {advert.UniqueId}", advert.StartDate, advert.EndDate)))
               where item.EndDate <= item.StartDate
               select FormattableString.Invariant(
                   $"{file}: the {item.Name} is never shown: its EndDate, {item.EndDate:yyyy-MM-dd}, is not after its StartDate, {item.StartDate:yyyy-MM-dd}."),
        ];
    }

    /// <summary>It is packed under its own name, whatever it was drawn with, and found only by that.</summary>
    private static bool IsServed(string picture) => Asset.Exists<Sprite>(picture)
        && Asset.Sources.Any(source => source.Files.Any(file => AssetPath.WithoutExtension(file.Path) == AssetPath.WithoutExtension(picture)));

    /// <summary>
    /// Pools are looked at twice: by their numbers for the banner, and as groups of rows for the
    /// chances, where the Probability of all rows in a group is added up.
    /// </summary>
    private IEnumerable<string> FindLostPools() =>
    [
        .. from pool in DrawCardModule.FindPools(settings)
           let path = LoadTextureManager.Folder + LoadTextureManager.BANNER_WND_PATH + DrawCardModule.GetBanner(pool)
           where !IsServed(path)
           select $"draw_card.xml #{pool}: there is no picture {path}.",
        // Players are shown the chances in percent.
        .. from pool in settings.DrawCard.GetGroups()
           let sum = pool.Value.Sum(row => row.Probability)
           where sum % 100 != 0
           select $"draw_card.xml #{pool.Key}: the probability of its heroes adds up to {sum}, and not to 1000.",
    ];
}
