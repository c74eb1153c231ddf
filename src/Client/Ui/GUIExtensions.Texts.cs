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

    /// <summary>Colours the text by "RRGGBB" or "AARRGGBB", with or without "#".</summary>
    public static void SetHexColor(this Text text, string hex)
    {
        var digits = hex.Replace("#", "", StringComparison.Ordinal);
        var hasAlpha = digits.Length == 8;
        var start = hasAlpha ? 2 : 0;
        text.Color = new Color(ShareAt(digits, start), ShareAt(digits, start + 2), ShareAt(digits, start + 4), hasAlpha ? ShareAt(digits, 0) : 1);
    }

    private static float ShareAt(string digits, int index) =>
        int.Parse(digits.AsSpan(index, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) / 255f;
}
