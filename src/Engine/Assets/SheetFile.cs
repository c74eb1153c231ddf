using System.Text;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>
/// A sheet, "name.sheet.svg", holds several sprites in one drawing: each <c>svg</c> element with an id directly below
/// its root. They count as sprites of the sheet's folder, named by their ids. Shared <c>defs</c> and <c>style</c>
/// elements of the root serve them all.
/// </summary>
/// <param name="sheet">Its name, as messages tell it.</param>
internal sealed class SheetFile(AssetSource source, string sheet, string path, byte[] drawing) : AssetFile(source, path)
{
    public new const string Extension = ".sheet.svg";

    public override byte[] ReadBytes() => drawing;

    public override string PlaceOf(int line) => ToString();

    public override string ToString() => $"{sheet}, {Name}";

    public static IEnumerable<AssetFile> Split(AssetSource source, string name, string path)
    {
        XElement root;
        try
        {
            root = XDocument.Load(path).Root!;
        }
        catch (System.Xml.XmlException error)
        {
            EngineLog.Error($"{name}: {error.Message}");
            return [];
        }

        var svg = root.Name.Namespace;
        var shared = root.Elements().Where(element => element.Name == svg + "defs" || element.Name == svg + "style").ToArray();
        return root.Elements(svg + "svg").Where(sprite => sprite.Attribute("id") != null).Select(sprite =>
        {
            var alone = new XElement(sprite);
            alone.SetAttributeValue("x", null);
            alone.SetAttributeValue("y", null);
            alone.AddFirst(shared);
            var key = $"{AssetPath.FolderOf(name)}/{sprite.Attribute("id")!.Value}{SvgFile.Extension}";
            return new SheetFile(source, name, key.TrimStart('/'), Encoding.UTF8.GetBytes(alone.ToString(SaveOptions.DisableFormatting)));
        }).ToArray();
    }
}
