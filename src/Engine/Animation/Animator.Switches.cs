namespace Vyr.Engine;

/// <content>The switches that a controller's changes depend on.</content>
public sealed partial class Animator
{
    private readonly HashSet<string> _switches = new(StringComparer.Ordinal);
    private readonly HashSet<string> _triggers = new(StringComparer.Ordinal);

    public void SetSwitch(string name, bool isOn)
    {
        if (isOn)
            _switches.Add(name);
        else
            _switches.Remove(name);
    }

    public bool GetSwitch(string name) => _switches.Contains(name);

    /// <summary>Turns a switch on until a change has made use of it.</summary>
    public void Trigger(string name)
    {
        _switches.Add(name);
        _triggers.Add(name);
    }

    /// <summary>Asked in every frame, so it makes no garbage.</summary>
    private bool AllHold(IReadOnlyList<(string Switch, bool IsOn)> conditions)
    {
        for (var i = 0; i < conditions.Count; i++)
        {
            if (GetSwitch(conditions[i].Switch) != conditions[i].IsOn)
                return false;
        }
        return true;
    }

    private string? Choose(AnimatorState state, bool ended)
    {
        foreach (var change in state.Changes)
        {
            if ((change.WaitsForEnd && !ended) || !AllHold(change.Conditions))
                continue;
            foreach (var (name, _) in change.Conditions)
            {
                if (_triggers.Remove(name))
                    _switches.Remove(name);
            }

            return change.Next;
        }

        return null;
    }
}
