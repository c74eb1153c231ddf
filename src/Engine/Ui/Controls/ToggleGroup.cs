namespace Vyr.Engine;

/// <summary>Lets one of the toggles below be on at a time: tabs, choices, pages.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _members = [];
    private int _wanted = -1;

    /// <summary>Called with the new index when another toggle went on; -1 when the last one went off.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>Whether a click on the toggle that is on switches it off.</summary>
    public bool CanBeEmpty { get; set; }

    /// <summary>The toggles in the order in which they joined, which is that of the layout.</summary>
    public IReadOnlyList<Toggle> Members => _members;

    /// <summary>The index of the toggle that is on, or -1.</summary>
    public int Selected
    {
        get => _members.FindIndex(member => member.IsOn);
        set => Select(value, raises: true);
    }

    /// <summary>Switches another toggle on without calling handlers.</summary>
    public void SetSilently(int index) => Select(index, raises: false);

    internal void Join(Toggle toggle)
    {
        _members.Add(toggle);
        if (_members.Count - 1 == _wanted)
            Select(_wanted, raises: false);
        else if (toggle.IsOn)
            SwitchOffOthers(toggle, raises: false);
    }

    internal void Leave(Toggle toggle) => _members.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen, bool raises)
    {
        // Handlers may add and remove toggles.
        foreach (var other in _members.ToArray())
        {
            if (other != chosen && other.IsOn)
                other.SwitchOff(raises);
        }
    }

    internal void Tell() => Guard.Raise(this, Changed, Selected);

    private void Select(int index, bool raises)
    {
        // A value from the layout comes before the toggles have joined.
        _wanted = index;
        if (index >= 0 && index < _members.Count)
            _members[index].Set(true, raises);
        else if (index < 0 && Selected is >= 0 and var last)
            _members[last].Set(false, raises);
    }
}
