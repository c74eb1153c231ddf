using System.Numerics;

namespace Vyr.Engine;

/// <summary>A glyph's pixels, and where its top left pixel stands against the glyph's origin (y down). No picture: a blank.</summary>
/// <param name="HasColors">Whether the glyph has colours of its own, as emoji do.</param>
internal sealed record GlyphPicture(Picture? Picture, Vector2 Corner, bool HasColors);
