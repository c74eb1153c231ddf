using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>The number that a field holds; nothing if its text is none.</summary>
public static class NumberFields
{
    public static int? ToInt(this InputField field) => int.TryParse(field.Text, out var number) ? number : null;

    public static uint? ToUInt(this InputField field) => uint.TryParse(field.Text, out var number) ? number : null;

    public static float? ToFloat(this InputField field) => ToFloat(field.Text);

    /// <summary>A comma is no part of a number: "1,5" must not become 15.</summary>
    public static float? ToFloat(string text) =>
        float.TryParse(text, System.Globalization.NumberStyles.Float, null, out var number) && float.IsFinite(number) ? number : null;
}
