namespace Vyr.Engine;

/// <summary>Is on or off, and changes when it is clicked. In a <see cref="ToggleGroup"/>, one at a time is on.</summary>
public sealed class Toggle : Control
{
    private bool _isOn;

    /// <summary>Called with the new value whenever it has changed.</summary>
    public Action<bool>? Changed { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, raises: true);
    }

    /// <summary>The words of the texts named "Caption" and "OnCaption" below the toggle.</summary>
    public string Caption
    {
        get => CaptionText?.Content ?? "";
        set
        {
            if (CaptionText != null)
                CaptionText.Content = value;
            if (OnCaptionText != null)
                OnCaptionText.Content = value;
        }
    }

    [Wired("Caption")]
    public Text? CaptionText { get; set; }

    [Wired("OnCaption")]
    public Text? OnCaptionText { get; set; }

    /// <summary>What shows only while it is on: a check mark, the bright side of a tab.</summary>
    [Wired]
    public SceneObject? On { get; set; }

    /// <summary>What shows only while it is off.</summary>
    [Wired]
    public SceneObject? Off { get; set; }

    /// <summary>The nearest group above.</summary>
    public ToggleGroup? Group { get; private set; }

    /// <summary>Sets the value without a word to anyone.</summary>
    public void SetSilently(bool value) => Set(value, raises: false);

    internal void Set(bool value, bool raises)
    {
        if (_isOn == value)
            return;
        _isOn = value;
        Show();
        if (value)
            Group?.SwitchOffOthers(this, raises);
        if (!raises)
            return;
        Guard.Raise(this, Changed, value);
        Group?.Tell();
    }

    /// <summary>Makes room for another toggle of the group, which then tells the group's handlers.</summary>
    internal void SwitchOff(bool raises)
    {
        _isOn = false;
        Show();
        if (raises)
            Guard.Raise(this, Changed, false);
    }

    protected override void OnCreated()
    {
        Show();
        Group = Object.Parent?.GetAbove<ToggleGroup>();
        Group?.Join(this);
    }

    protected override void OnDestroyed() => Group.OrNone()?.Leave(this);

    protected override void OnPointer(PointerEvent e)
    {
        if (e.Kind != PointerKind.Click || (_isOn && Group is { CanBeEmpty: false }))
            return;
        IsOn = !_isOn;
    }

    private void Show()
    {
        if (On.Alive())
            On.Active = _isOn;
        if (Off.Alive())
            Off.Active = !_isOn;
    }
}
