using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Tools;

/// <remarks>What rows ask of figures: faces that they can make, and a place on the cell for solid ones.</remarks>
public sealed partial class ContentCheck
{
    /// <returns>Each clip once: all figures may have theirs from one part.</returns>
    private IEnumerable<string> FindLostFaces() =>
        from hero in settings.Heros
        let figure = Asset.Load<Skeleton>(hero.SkeletonPath())
        where figure != null
        from face in hero.ExpressionGroups
        where face.IsSpine == Solution.YES
        from clip in (string[])[face.EyePic1, face.EyePic2, face.MouthPic1, face.MouthPic2, face.BrowPic, face.SpecialPic1, face.SpecialPic2]
        where clip != "" && !figure.Has(clip)
        group (Hero: hero, face.ExpressType) by clip into askers
        let first = askers.First()
        let bones = content.Files.First(file => first.Hero.SkeletonPath().EndsWith($"/{AssetPath.FolderOf(file.Path)}/{file.Name}"))
        let others = askers.Skip(1).Any() ? $" (And {askers.Count() - 1} more.)" : ""
        select $"hero.xml #{first.Hero.Id}, {first.ExpressType}: the figure has no {askers.Key}. Its clips are in {bones.PlaceOf(1)}.{others}";

    private IEnumerable<string> FindLostModels() =>
        from enemy in settings.Enemys
        where enemy.Is3D && settings.ModelSettings.Find(enemy.picId) == null
        select $"enemy.xml #{enemy.Id}: there is no row {enemy.picId} in herosd_3d.xml.";
}
