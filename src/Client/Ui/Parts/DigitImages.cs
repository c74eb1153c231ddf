using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Writes a number with drawn digits, from the left edge of its object on.</summary>
public sealed class DigitImages : Component
{
    private readonly List<Image> _digits = [];

    /// <summary>The folder and the beginning of the digits' names.</summary>
    public string Digits = "GUI_Common/Numbers/w_number_";

    /// <summary>The distance from digit to digit.</summary>
    public float Step = 26;

    /// <summary>Shows the number; digits that are there already are used again.</summary>
    public void Show(int number)
    {
        var text = number.ToString();
        while (_digits.Count < text.Length)
            _digits.Add(AddDigit(_digits.Count));
        for (var i = 0; i < _digits.Count; i++)
            _digits[i].Show(i < text.Length ? Asset.Load<Sprite>(Digits + text[i]) : null, isResized: true);
    }

    private Image AddDigit(int place)
    {
        var digit = new SceneObject($"Digit{place}", Object) { Layer = Object.Layer }.Add<Image>();
        digit.IsPointerTarget = false;
        digit.Box.AnchoredPosition = new(Step * place, 0);
        return digit;
    }
}
