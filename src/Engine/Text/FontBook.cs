using SkiaSharp;

namespace Vyr.Engine;

/// <summary>Finds a font for any character: our own faces first, then the system's.</summary>
internal static class FontBook
{
    // Han characters differ by region; the game's data is written in Traditional Chinese.
    private static readonly string[] Languages = ["zh-Hant"];

    // As systems name the fonts whose pictures have colours.
    private static readonly string[] Emoji = ["und-Zsye"];

    private static readonly Dictionary<int, FontFace> SystemFaces = [];
    private static readonly Dictionary<string, FontFace> ByFamily = [];
    private static readonly FontFace[] BodyFaces = [Load("Nunito-SemiBold"), Load("Nunito-SemiBold-Extended")];
    private static readonly FontFace[] TitleFaces = [Load("Philosopher-Bold"), .. BodyFaces];

    public static FontFace MainFace(TextFont font) => FacesOf(font)[0];

    public static FontFace FaceOf(TextFont font, int character)
    {
        foreach (var face in FacesOf(font))
        {
            if (face.GlyphOf(character) != 0)
                return face;
        }

        if (!SystemFaces.TryGetValue(character, out var found))
            SystemFaces[character] = found = FindInSystem(character) ?? MainFace(font);
        return found;
    }

    private static FontFace[] FacesOf(TextFont font) => font == TextFont.Title ? TitleFaces : BodyFaces;

    private static FontFace? FindInSystem(int character)
    {
        var style = new SKFontStyle(SKFontStyleWeight.Medium, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        var typeface = SKFontManager.Default.MatchCharacter(null, style, character is >= 0x1F000 and < 0x20000 ? Emoji : Languages, character);
        if (typeface == null)
            return null;
        // The system gives a new object for each character; one per family keeps the glyphs together.
        if (ByFamily.TryGetValue(typeface.FamilyName, out var known) && known.GlyphOf(character) != 0)
            return known;
        return ByFamily[typeface.FamilyName] = new FontFace(typeface);
    }

    private static FontFace Load(string name)
    {
        using var stream = typeof(FontBook).Assembly.GetManifestResourceStream("Fonts/" + name)
            ?? throw new InvalidOperationException($"The font '{name}' is not part of the program.");
        return new FontFace(SKTypeface.FromStream(stream));
    }
}
