namespace Vyr.Engine;

/// <summary>What an animator plays: states, and the changes that lead from one to the next.</summary>
public sealed class AnimatorController
{
    private readonly Dictionary<string, AnimatorState> _states = new(StringComparer.Ordinal);

    internal AnimatorController(string name, IReadOnlyList<AnimatorState> states)
    {
        Name = name;
        Clips = [.. states.Select(state => state.Clip)];
        First = states.Count > 0 ? states[0] : null;
        foreach (var state in states)
        {
            if (!_states.TryAdd(state.Name, state))
                throw new FormatException($"There are two states '{state.Name}'.");
        }
    }

    public string Name { get; }

    /// <summary>Each state's clip; it bears the state's name.</summary>
    public IReadOnlyList<AnimationClip> Clips { get; }

    internal AnimatorState? First { get; }

    internal AnimatorState? Find(string state) => _states.GetValueOrDefault(state);

    public override string ToString() => Name;
}
