using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Tools;

/// <remarks>What rows ask of figures: faces that they can make, and a place on the cell for solid ones.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindLostFaces() =>
        from hero in settings.Heros
        let figure = Asset.Load<Skeleton>($"{AssetPath.FolderOf(hero.SpinePath())}/bones")
        where figure != null
        from face in hero.ExpressionGroups
        where face.IsSpine == Solution.YES
        from clip in (string[])[face.EyePic1, face.EyePic2, face.MouthPic1, face.MouthPic2, face.BrowPic, face.SpecialPic1, face.SpecialPic2]
        where clip != "" && !figure.Has(clip)
        select $"hero.xml #{hero.Id}, {face.ExpressType}: the figure has no {clip}.";

    private IEnumerable<string> FindLostModels() =>
        from enemy in settings.Enemys
        where enemy.Is3D && settings.ModelSettings.Find(enemy.picId) == null
        select $"enemy.xml #{enemy.Id}: there is no row {enemy.picId} in herosd_3d.xml.";
}
