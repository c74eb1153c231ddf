using System.Text.Json;
using System.Text.Json.Serialization;
using GameCore.ActivityAdGameCore;
using GameCore.BannerGameCore;

namespace PracticeServer.Modules.Banners;

/// <summary>The banners and adverts that the resources hold.</summary>
public sealed class News
{
    private const string FileName = "Word/News.json";

    private static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter() },
    };

    private static readonly JsonSerializerOptions Strict = new(Format) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public BannerData[] Banners { get; init; } = [];

    public ActivityAdData[] Adverts { get; init; } = [];

    /// <param name="isStrict">Refuses names that the news don't have. The game passes over them.</param>
    /// <exception cref="JsonException">It names the line that can't be read.</exception>
    public static News Parse(string text, bool isStrict = false)
    {
        var news = JsonSerializer.Deserialize<News>(text, isStrict ? Strict : Format) ?? new();
        // A list may hold null, which the format lets through.
        return new() { Banners = [.. news.Banners.OfType<BannerData>()], Adverts = [.. news.Adverts.OfType<ActivityAdData>()] };
    }

    /// <summary>Without a readable file there are no news, and the game goes on.</summary>
    public static News Read(IEnumerable<string> resourceFolders)
    {
        if (resourceFolders.Select(folder => Path.Combine(folder, FileName)).FirstOrDefault(File.Exists) is not { } file)
            return new();
        try
        {
            return Parse(File.ReadAllText(file));
        }
        catch (JsonException error)
        {
            Logger.Instance.Warning("{0} can't be read: {1}", FileName, error.Message);
            return new();
        }
    }
}
