using System.Globalization;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>Townspeople whom nobody can walk to.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindLostPeople()
    {
        var tallest = Screen.Reference.Y / 2;
        return
            from village in settings.Villages
            let road = village.RoadDatas.Select(part => (part.PosX, Half: WidthOf($"Bundles/Village/{village.Folder}/{part.PicName}.svg") / 2)).ToArray()
            where road.Length > 0
            let left = road.Min(part => part.PosX - part.Half)
            let right = road.Max(part => part.PosX + part.Half)
            from npc in village.NpcObjs
            let place = (X: npc.Pos.ElementAtOrDefault(0), Y: npc.Pos.ElementAtOrDefault(1))
            where place.X < left || place.X > right || Math.Abs(place.Y) > tallest
            select FormattableString.Invariant($"village.xml #{village.Id}, npc_id {npc.Id}: nobody can walk to ({place.X}, {place.Y}). The road reaches from {left} to {right}, and the screen from {-tallest} to {tallest}.");
    }

    /// <summary>Endless for what isn't drawn in SVG: the pictures themselves are not opened here.</summary>
    private float WidthOf(string drawing) =>
        content.Files.FirstOrDefault(file => file.Path == drawing) is { } file
            && float.TryParse(XDocument.Parse(file.ReadText()).Root!.Attribute("width")?.Value, CultureInfo.InvariantCulture, out var width) ? width : float.PositiveInfinity;
}
