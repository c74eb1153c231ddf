using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>Fills a grid with a button for each caption, named "Choice1" and so on. Those that hold are white, the others grey.</summary>
public sealed class ChoiceButtons : Component
{
    public static readonly Color Unchosen = new(0.6f, 0.6f, 0.6f);

    private const string Cell = "GUI/Tools/Choice";
    private const float RowWidth = 329;

    [Wired(".")] private Grid _grid = null!;

    public string[] Captions { get; set; } = [];

    public List<Button> Buttons { get; } = [];

    /// <summary>Tells the button's place, from 0.</summary>
    public Action<int>? Clicked { get; set; }

    /// <summary>The caption stays readable on any colour.</summary>
    public static void Paint(Button button, Color color)
    {
        button.Get<Image>()!.Color = color;
        foreach (var text in button.Object.GetAllBelow<Text>(includeInactive: true))
            text.Color = StyleSheet.Current.ColorOf(color is { R: <= 0.5f, G: <= 0.5f } ? "paper" : "ink");
    }

    public static void Mark(Button button, bool holds) => Paint(button, holds ? Color.White : Unchosen);

    /// <param name="chosen">A place that no button has leaves all grey.</param>
    public void Show(int chosen)
    {
        foreach (var (place, button) in Buttons.Index())
            Mark(button, place == chosen);
    }

    protected override void OnCreated()
    {
        var width = (RowWidth - _grid.Spacing.X * (_grid.Columns - 1)) / _grid.Columns;
        foreach (var (place, caption) in Captions.Index())
        {
            var button = Asset.Load<Template>(Cell)!.Copy<Button>(Object);
            (button.Object.Name, button.Caption, button.Clicked) = ($"Choice{place + 1}", caption, () => Clicked?.Invoke(place));
            button.Box.Size = new Vector2(width, button.Box.Size.Y);
            Buttons.Add(button);
        }
    }
}
