using System.Globalization;
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

public static partial class GUIExtensions
{
    /// <summary>The size that the text takes: its width without wrapping, its height at the width it has.</summary>
    public static Vector2 GetTextRealSize(this Text text) => text.PreferredSize;

    public static float GetTextRealWidth(this Text text) => text.PreferredWidth;

    public static float GetTextRealHight(this Text text) => text.PreferredHeight;

    /// <summary>Sets the size of the text's box; 0 stands for what the text takes.</summary>
    public static void ReSetSize(this Text text, float xSize, float ySize)
    {
        var width = xSize == 0 ? text.PreferredWidth : xSize;
        text.Box.Size = new Vector2(width, ySize == 0 ? text.HeightAt(width) : ySize);
    }

    /// <summary>Colours the text by "RRGGBB" or "AARRGGBB", with or without "#". Any alpha but FF counts as 0.</summary>
    public static void SetHexColor(this Text text, string hex)
    {
        var digits = hex.Replace("#", "", StringComparison.Ordinal);
        var alpha = digits.Length != 8 || PairAt(digits, 0) == 255 ? 1 : 0;
        var start = digits.Length == 8 ? 2 : 0;
        text.Color = new Color(PairAt(digits, start) / 255f, PairAt(digits, start + 2) / 255f, PairAt(digits, start + 4) / 255f, alpha);
    }

    private static int PairAt(string digits, int index) =>
        int.Parse(digits.AsSpan(index, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
