namespace Vyr.Engine;

/// <summary>What decides how a text is broken into lines.</summary>
internal readonly record struct TextStyle(TextFont Font, float Size, float LineSpacing, float LetterSpacing, bool HasMarkup)
{
    /// <summary>From one line to the next.</summary>
    public float LineHeight
    {
        get
        {
            var face = FontBook.MainFace(Font);
            return (face.Ascent + face.Descent) * Size * LineSpacing;
        }
    }
}
