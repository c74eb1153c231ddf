using System.Numerics;

namespace Vyr.Engine;

/// <summary>Shows one of several options and opens a list of them when it is clicked.</summary>
public sealed class Dropdown : Control
{
    private string[] _options = [];
    private int _value;
    private SceneObject? _open;

    /// <summary>Called with the index of the new option whenever it has changed.</summary>
    public Action<int>? Changed { get; set; }

    public string[] Options
    {
        get => _options;
        set
        {
            _options = value;
            Show();
        }
    }

    /// <summary>The index of the option that is shown; -1 if there are none.</summary>
    public int Value
    {
        get => Math.Clamp(_value, Math.Min(0, _options.Length - 1), Math.Max(_options.Length - 1, -1));
        set => Set(value, raises: true);
    }

    /// <summary>Shows the words of the option.</summary>
    [Wired("Caption")]
    public Text? CaptionText { get; set; }

    /// <summary>What opens: it holds a list whose cells are toggles.</summary>
    [Wired]
    public Template? Popup { get; set; }

    public bool IsOpen => _open.Alive();

    /// <summary>Sets the value without a word to anyone.</summary>
    public void SetSilently(int value) => Set(value, raises: false);

    public void Open()
    {
        if (IsOpen || Popup == null || _options.Length == 0 || Object.GetAbove<Canvas>() is not { } canvas)
            return;
        Arranging.Now();
        var root = canvas;
        while (root.Above is { } above)
            root = above;
        // A click beside the list closes it and does nothing else.
        _open = new SceneObject("Options", root.Object);
        _open.SetLayerOfAll(Object.Layer);
        _open.Add<Box>().Fill();
        _open.Add<Canvas>().Order = canvas.Order + 1;
        _open.Add<TouchArea>();
        _open.Add<PointerEvents>().Pressed = press =>
        {
            if (press.Hit == _open)
                Close();
        };

        var popup = Popup.Copy(_open);
        var list = popup.GetBelow<ListView>() ?? throw new InvalidOperationException($"The popup of {this} has no list.");
        list.Show<Toggle>(_options.Length, Fill);
        Place(popup.Box!, list);
        list.ScrollTo(Value);
    }

    public void Close()
    {
        _open.OrNone()?.Destroy();
        _open = null;
    }

    protected override void OnCreated() => Show();

    protected override void OnDisabled()
    {
        Close();
        base.OnDisabled();
    }

    protected override void OnPointer(PointerEvent e)
    {
        if (e.Kind == PointerKind.Click)
            Open();
    }

    private void Fill(Toggle cell, int index)
    {
        cell.Caption = _options[index];
        cell.SetSilently(index == Value);
        cell.Changed = _ =>
        {
            Close();
            Value = index;
        };
    }

    /// <summary>Puts the list below the control, or above it where there is more room.</summary>
    private void Place(Box popup, ListView list)
    {
        var (screen, own) = (_open!.Box!.Rect, Box.Rect);
        var toScreen = Object.World * _open.ToLocal;
        var low = Vector3.Transform(new Vector3(own.Min, 0), toScreen);
        var high = Vector3.Transform(new Vector3(own.Max, 0), toScreen);
        // The list takes no more room than its options.
        var wanted = MathF.Min(popup.Size.Y, popup.Size.Y - list.Box.Size.Y + list.View.Content!.Size.Y);
        var (above, below) = (screen.Max.Y - high.Y, low.Y - screen.Min.Y);
        var opensUp = below < wanted && above > below;
        var height = MathF.Min(wanted, opensUp ? above : below);
        popup.AnchorMin = popup.AnchorMax = new Vector2(0.5f);
        popup.Pivot = new Vector2(0, opensUp ? 0 : 1);
        popup.Size = new Vector2(MathF.Max(high.X - low.X, popup.Size.X), height);
        popup.PlaceInParent = new Vector2(low.X, opensUp ? high.Y : low.Y);
    }

    private void Set(int value, bool raises)
    {
        var before = Value;
        _value = value;
        if (before == Value)
            return;
        Show();
        if (raises)
            Guard.Raise(this, Changed, Value);
    }

    private void Show()
    {
        if (CaptionText.Alive())
            CaptionText.Content = Value >= 0 ? _options[Value] : "";
    }
}
