/*
 * Writes a balance before and after a purchase, coloured by whether it falls, rises or stays.
 */
using System.Globalization;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>What the player has of something, and what a purchase makes of it.</summary>
public sealed class BalanceLine : Component
{
    [Wired] private Image CurPic = null!;
    [Wired] private Text Txt = null!;
    [Wired] private Text Before = null!;
    [Wired] private Text After = null!;

    public void Show(string picture, string name, long before, long after)
    {
        CurPic.Load(picture);
        Txt.Content = name;
        Before.Content = before.ToString("N0", CultureInfo.InvariantCulture);
        After.Content = Math.Max(after, 0).ToString("N0", CultureInfo.InvariantCulture);
        // Compares the unclamped number: 0 before and -50 after reads as 0 and 0, yet takes the
        // minus colour.
        After.SetHexColor(after == before ? "#FFFFFF" : after < before ? BaseValue.ResMinusColorCode : BaseValue.ResPlusColorCode);
    }
}
