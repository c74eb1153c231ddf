using System.Globalization;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>Townspeople whom nobody gets to see.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindLostPeople()
    {
        // A road that is narrower than the screen stands still in its middle.
        var screen = Screen.Reference / 2;
        return
            from village in settings.Villages
            let road = village.RoadDatas.Select(part => (part.PosX, Half: WidthOf($"Bundles/Village/{village.Folder}/{part.PicName}.svg") / 2)).ToArray()
            where road.Length > 0
            let left = Math.Min(road.Min(part => part.PosX - part.Half), -screen.X)
            let right = Math.Max(road.Max(part => part.PosX + part.Half), screen.X)
            from npc in village.NpcObjs
            let place = (X: npc.Pos.ElementAtOrDefault(0), Y: npc.Pos.ElementAtOrDefault(1))
            where place.X < left || place.X > right || Math.Abs(place.Y) > screen.Y
            select FormattableString.Invariant($"village.xml #{village.Id}, npc_id {npc.Id}: nobody gets to see ({place.X}, {place.Y}). The street reaches from ({left}, {-screen.Y}) to ({right}, {screen.Y}).");
    }

    /// <summary>Endless for what isn't drawn in SVG: the pictures themselves are not opened here.</summary>
    private float WidthOf(string drawing) =>
        FileOf(drawing) is { } file
            && float.TryParse(XDocument.Parse(file.ReadText()).Root!.Attribute("width")?.Value, CultureInfo.InvariantCulture, out var width) ? width : float.PositiveInfinity;
}
