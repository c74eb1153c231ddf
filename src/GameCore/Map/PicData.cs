namespace GameCore.MapGameCore;

/// <summary>A picture in a layer of a village.</summary>
public record PicData(string PicName, float PosX, float PosY)
{
    /// <summary>A name and its place, joined by "#"; a missing or unreadable number is 0.</summary>
    public static PicData Parse(string text)
    {
        var parts = text.Split('#');
        return new PicData(parts[0], GetNumber(parts, 1), GetNumber(parts, 2));
    }

    private static float GetNumber(string[] parts, int index) =>
        NumberText.TryParse(parts.ElementAtOrDefault(index), out float number) ? number : 0;
}
