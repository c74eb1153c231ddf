using System.Reflection;
using System.Xml.Serialization;

namespace GameCore.HerosGameCore;

public static class HeroElements
{
    public static IReadOnlyList<HeroElement> Values { get; } = Enum.GetValues<HeroElement>();

    private static readonly Dictionary<string, HeroElement> ByXmlName = Values.ToDictionary(
        element => typeof(HeroElement).GetField(element.ToString())!.GetCustomAttribute<XmlEnumAttribute>()!.Name!);

    /// <summary>Finds an element by the text that stands for it in the game data.</summary>
    public static bool TryParseFromXmlEnumName(string? text, out HeroElement element)
    {
        element = default;
        return text != null && ByXmlName.TryGetValue(text, out element);
    }
}
