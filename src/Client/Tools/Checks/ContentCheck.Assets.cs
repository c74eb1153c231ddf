/*
 * Puts together names and paths from window attributes, table rows and the news, and looks each
 * one up among the assets or the settings. FindLostAssets is a row of queries that don't depend on
 * each other, and each turns a failed lookup into a line that names the row or file to mend.
 * PicturesOfNews hands it pairs of asker and path, which are joined with the banners of the pools,
 * so that both go through one check.
 */
using System.Reflection;
using System.Text.Json;
using BattleSpace;
using GameCore;
using PracticeServer.Modules.Banners;
using PracticeServer.Modules.DrawCards;
using Vyr.Engine;
using Vyr.Ui;
using Vyr.Units;

namespace Vyr.Tools;

/// <remarks>Windows, and all else that the game finds by a name that it puts together. What a row names as it stands is for <see cref="RowAssets"/>.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>
    /// The list is filled when the method is called, not when its lines are read. Empty names are
    /// left out, as they ask for nothing. A ClearAnim of "A" gives
    /// GUI/Perform/Dungeon/A/DungeonClear_A. For windows, the layout's existence is tested first,
    /// so Load and Lacks run only on one that exists.
    /// </summary>
    private IEnumerable<string> FindLostAssets() =>
    [
        .. from window in typeof(ContentCheck).Assembly.GetTypes()
           let layout = window.GetCustomAttribute<WindowAttribute>()?.Layout
           where layout != null
           let lack = !Asset.Exists<Template>(layout) ? "such layout" : ((LayoutTemplate)Asset.Load<Template>(layout)!).Lacks(window) ? $"<{window.Name}/> in it" : ""
           where lack != ""
           select $"{layout}.xml: there is no {lack}, and the game opens it as a window.",
        // The battle finds its camera and its land by name.
        .. from file in content.Files
           where file.Extension == AssetExtension.Template && file.Path.StartsWith("Bundles/BattleMap/", StringComparison.Ordinal)
           let scene = Asset.Load<Template>(file.Path) as LayoutTemplate
           where scene is { IsScene: true }
           from name in (string[])[BattleBase.SceneCameraName, LoadVyrBattle.MapName]
           where !scene.RootNames.Contains(name)
           select $"{file.PlaceOf(1)}: the scene has no {name}.",
        .. from thing in settings.BattleObjs
           let look = BattleFloorObj.LookOf(thing)
           where look != "" && !Asset.Exists<Sprite>(look) && !Asset.Exists<Template>(look)
           select $"battle_obj.xml #{thing.Id}: there is no picture {look}.",
        .. from dungeon in settings.Dungeons
           let show = $"GUI/Perform/Dungeon/{dungeon.ClearAnim}/DungeonClear_{dungeon.ClearAnim}"
           where dungeon.ClearAnim != "" && !Asset.Exists<Template>(show)
           select $"dungeon.xml #{dungeon.Id}: there is no closing show {show}.",
        .. from enemy in settings.Enemys
           where enemy.Is3D && settings.ModelSettings.Find(enemy.picId) == null
           select $"enemy.xml #{enemy.Id}: there is no row {enemy.picId} in herosd_3d.xml.",
        .. from hero in settings.Heros
           let figure = Asset.Load<Skeleton>(hero.SkeletonPath())
           where figure != null
           from face in hero.ExpressionGroups
           where face.IsSpine == Solution.YES
           from clip in (string[])[face.EyePic1, face.EyePic2, face.MouthPic1, face.MouthPic2, face.BrowPic, face.SpecialPic1, face.SpecialPic2]
           where clip != "" && !figure.Has(clip)
           select $"hero.xml #{hero.Id}, {face.ExpressType}: there is no clip {clip} in its figure.",
        .. from picture in PicturesOfNews().Concat(DrawCardModule.FindPools(settings)
               .Select(pool => (Asker: $"draw_card.xml #{pool}", Path: LoadTextureManager.BANNER_WND_PATH + DrawCardModule.GetBanner(pool))))
           let path = LoadTextureManager.Folder + picture.Path
           // It is packed under its own name, whatever it was drawn with, and found only by that.
           where !path.EndsWith(".png", StringComparison.Ordinal) || !Asset.Sources.Any(source => source.Files.Any(file => AssetPath.WithoutExtension(file.Path) == AssetPath.WithoutExtension(path)))
           select $"{picture.Asker}: there is no picture {path}.",
    ];

    /// <summary>
    /// The paths lack LoadTextureManager.Folder, which the caller puts before them. Empty names of
    /// banners are dropped here, while an advert's AdPic goes on to the caller's check as it is.
    /// </summary>
    private IEnumerable<(string Asker, string Path)> PicturesOfNews()
    {
        // Without such a file there is nothing to check, and the result is empty.
        if (content.Files.FirstOrDefault(file => file is { Name: nameof(News), Extension: ".json" }) is not { } file)
            return [];
        try
        {
            // Parsing has to happen inside the try. The query that is returned runs later, when
            // the caller reads it, and the catch no longer covers it then.
            var news = News.Parse(file.ReadText());
            return news.Banners.SelectMany(banner => new[] { banner.BannerPic, banner.MainPic }).Where(name => name != "").Select(name => LoadTextureManager.BANNER_WND_PATH + name)
                .Concat(news.Adverts.Select(advert => LoadTextureManager.ACTIVITY_AD_WND_PATH + advert.AdPic)).Select(path => (file.Path, path));
        }
        catch (JsonException)
        {
            // Told already, with its line.
            return [];
        }
    }
}
