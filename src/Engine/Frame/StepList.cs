namespace Vyr.Engine;

/// <summary>Components that take part in a step, in the order of joining. May change while it is walked.</summary>
internal sealed class StepList
{
    private readonly List<Component?> _members = [];
    private readonly Dictionary<Component, int> _places = [];
    private int _gaps;

    public void Add(Component component)
    {
        // An object that is switched off and on again by its own enabled step joins twice.
        if (_places.TryAdd(component, _members.Count))
            _members.Add(component);
    }

    public void Remove(Component component)
    {
        if (!_places.Remove(component, out var place))
            return;
        _members[place] = null;
        _gaps++;
    }

    /// <summary>Runs the step for the members of this moment; those that join meanwhile wait for the next walk.</summary>
    public void Run(Action<Component> step)
    {
        var count = _members.Count;
        for (var i = 0; i < count && i < _members.Count; i++)
        {
            if (_members[i] is { } member)
                step(member);
        }

        if (_gaps > 32 && _gaps > _members.Count / 2)
            Close();
    }

    public void Clear()
    {
        _members.Clear();
        _places.Clear();
        _gaps = 0;
    }

    private void Close()
    {
        _members.RemoveAll(member => member == null);
        for (var i = 0; i < _members.Count; i++)
            _places[_members[i]!] = i;
        _gaps = 0;
    }
}
