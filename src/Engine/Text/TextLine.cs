namespace Vyr.Engine;

/// <summary>A line of a laid-out text: its characters by index, its glyphs, its width without blanks at the end.</summary>
internal readonly record struct TextLine(int FirstIndex, int EndIndex, int FirstGlyph, int EndGlyph, float Width);
