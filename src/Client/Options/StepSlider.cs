using Vyr.Engine;

namespace SettingSpace;

/// <summary>A slider of whole numbers, with a button at each end for a single step.</summary>
public sealed class StepSlider : Component
{
    [Wired] private Slider Slider = null!;
    [Wired] private Button LessBtn = null!;
    [Wired] private Button MoreBtn = null!;
    [Wired] private Text Number = null!;

    public Action<int>? Changed { get; set; }

    /// <summary>Called after a button has moved the slider.</summary>
    public Action? Stepped { get; set; }

    public void SetSilently(int value)
    {
        Slider.SetSilently(value);
        Number.Content = $"{value}";
    }

    protected override void OnCreated()
    {
        Slider.Changed = value =>
        {
            Number.Content = $"{value}";
            Changed?.Invoke((int)value);
        };
        LessBtn.Clicked = () => Step(-1);
        MoreBtn.Clicked = () => Step(1);
    }

    private void Step(int step)
    {
        var value = Slider.Value;
        Slider.Value += step;
        if (Slider.Value != value)
            Stepped?.Invoke();
    }
}
