/*
 * Lets the player pick one of three sort orders and reports it through a callback. Create opens
 * the window, marks the present order and wires the OK button; the cancel button closes without
 * reporting. GetCaption labels the toggles and also the sort button of IllustratedBookMonsterWnd.
 */
using GameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>Asks how the book of monsters is to be sorted.</summary>
[Window("GUI/Monster/IllustratedBookMonsterOrderSet")]
public sealed class IllustratedBookMonsterOrderSet : Popup
{
    [Wired] private ToggleGroup Orders = null!;
    [Wired] private Toggle PresetBtn = null!;
    [Wired] private Toggle RankBtn = null!;
    [Wired] private Toggle AttributesBtn = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;

    /// <summary>
    /// The numbers serve as toggle indices in Orders and as the value kept in the player's
    /// settings, so changing them alters what a stored choice means.
    /// </summary>
    public enum SortSelectStatus
    {
        Preset = 0,
        Rank = 1,
        Attributes = 2,
    }

    public static void Create(SortSelectStatus now, Action<SortSelectStatus> chosen)
    {
        // If the window does not open, chosen is never called.
        if (WindowHost.Open<IllustratedBookMonsterOrderSet>() is not { } window)
            return;
        window.Orders.SetSilently((int)now);
        window.OKBtn.Clicked = () =>
        {
            chosen((SortSelectStatus)window.Orders.Selected);
            window.Close();
        };
    }

    /// <summary>
    /// Any other value gets the Preset caption: a stored 7 reads as Preset, and
    /// IllustratedBookMonsterWnd sorts it that way too.
    /// </summary>
    public static string GetCaption(SortSelectStatus sort) =>
        Settings.GetString(sort switch { SortSelectStatus.Rank => 1801, SortSelectStatus.Attributes => 1802, _ => 2709u });

    protected override void OnCreated()
    {
        PresetBtn.Caption = GetCaption(SortSelectStatus.Preset);
        RankBtn.Caption = GetCaption(SortSelectStatus.Rank);
        AttributesBtn.Caption = GetCaption(SortSelectStatus.Attributes);
        CancelBtn.Clicked = Close;
    }
}
