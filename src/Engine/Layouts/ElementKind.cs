namespace Vyr.Engine;

/// <summary>What a lower-case element of a layout stands for: an object with these components.</summary>
/// <param name="TextMember">The member that takes the text between the element's tags.</param>
internal sealed record ElementKind(string Name, string? TextMember, params string[] Components)
{
    private static readonly Dictionary<string, ElementKind> Known = new ElementKind[]
    {
        new("view", null),
        new("box", null),
        new("object", null),
        new("group", null, "CanvasGroup"),
        new("canvas", null, "Canvas"),
        new("mask", null, "Mask"),
        new("area", null, "TouchArea"),
        new("image", null, "Image"),
        new("text", "Content", "Text"),
        new("button", "Caption", "Image", "Button"),
        new("toggle", "Caption", "TouchArea", "Toggle"),
        new("slider", null, "TouchArea", "Slider"),
        new("bar", null, "Slider"),
        new("dropdown", null, "Image", "Dropdown"),
        new("input", "Text", "Image", "InputField"),
        new("scroll", null, "TouchArea", "Mask", "ScrollView"),
        new("list", null, "TouchArea", "Mask", "ScrollView", "ListView"),
        new("row", null, "Row"),
        new("column", null, "Column"),
        new("grid", null, "Grid"),
        new("timeline", null, "TimelinePlayer"),
        new("track", null, "TimelineTrack"),
    }.ToDictionary(kind => kind.Name);

    public static string AllNames => string.Join(", ", Known.Keys);

    /// <summary>Objects of the world have no rectangle.</summary>
    public bool HasBox => Name is not ("object" or "timeline" or "track");

    public static ElementKind? Find(string name) => Known.GetValueOrDefault(name);
}
