using System.Globalization;
using Vyr.Engine;
using Vyr.Ui;

namespace BattleSpace;

/// <summary>The number of hits in a row, which pops with each one.</summary>
public sealed class ComboHitAnim : Component
{
    /// <summary>From the last digit to the first.</summary>
    [Wired] public Image[] NumPics { get; set; } = [];

    [Wired(".")] public Animator? m_Animator { get; set; }

    public Atlas? NumberAtlas { get; set; }

    public void SetNum(int num)
    {
        var digits = num.ToString(CultureInfo.InvariantCulture);
        foreach (var (place, image) in NumPics.Index())
            image.SetImage(place < digits.Length ? GetNumberSprite(digits[^(place + 1)]) : null);
        m_Animator?.Trigger("prob");
    }

    public Sprite? GetNumberSprite(object number) => NumberAtlas?[$"Hits{number}"];
}
