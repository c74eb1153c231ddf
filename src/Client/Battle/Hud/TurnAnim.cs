using System.Globalization;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The banner at a change of turn, with the number of the round. It has played when its animator has.</summary>
public sealed class TurnAnim : Component
{
    public const string PlayerLayout = "GUI/Battle/Hud/PlayerTurn";
    public const string EnemyLayout = "GUI/Battle/Hud/EnemyTurn";

    /// <summary>From the first digit to the last.</summary>
    [Wired] public Image[] NumPics { get; set; } = [];

    public Atlas? NumberAtlas { get; set; }

    public void SetNum(int num)
    {
        var digits = num.ToString(CultureInfo.InvariantCulture);
        foreach (var (place, image) in NumPics.Index())
            image.SetImage(place < digits.Length ? GetNumberSprite(digits[place]) : null);
    }

    public Sprite? GetNumberSprite(object number) => NumberAtlas?[$"w_Gray_{number}"];
}
