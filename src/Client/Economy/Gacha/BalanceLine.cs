/*
 * Writes an amount before and after a purchase, showing a negative rest as 0.
 */
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>What the player has of something, and what a purchase leaves.</summary>
public sealed class BalanceLine : Component
{
    [Wired] private Image CurPic = null!;
    [Wired] private Text Txt = null!;
    [Wired] private Text Before = null!;
    [Wired] private Text After = null!;

    public void Show(string picture, string name, int before, int after)
    {
        CurPic.Load(picture);
        Txt.Content = name;
        Before.Content = $"{before}";
        After.Content = $"{Math.Max(after, 0)}";
        // White means unchanged; any difference takes the minus colour, judged on the number
        // before it is raised to 0.
        After.SetHexColor(after == before ? "#FFFFFF" : BaseValue.ResMinusColorCode);
    }
}
