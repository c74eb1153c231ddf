namespace Vyr.Engine;

/// <summary>A glyph on its line: where it begins, and which character of the text it shows.</summary>
internal readonly record struct PlacedGlyph(FontFace Face, ushort Glyph, float X, float Advance, int Index, Color? Tint);
