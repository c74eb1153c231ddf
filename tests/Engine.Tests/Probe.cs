/*
 * Lets tests follow a component's life: every step goes through Note into one log shared by all
 * probes.
 */
using Vyr.Engine;

namespace Engine.Tests;

/// <summary>Writes down which of its steps ran.</summary>
internal sealed class Probe : Component
{
    public static List<string> Log { get; } = [];

    public Action<string>? Then { get; set; }

    protected override void OnCreated() => Note("created");

    protected override void OnEnabled() => Note("enabled");

    protected override void OnStart() => Note("start");

    protected override void OnUpdate() => Note("update");

    protected override void OnDisabled() => Note("disabled");

    protected override void OnDestroyed() => Note("destroyed");

    private void Note(string step)
    {
        // Logged before Then runs, so the step is on record even if Then throws, and steps that
        // Then sets off come after it.
        Log.Add($"{Object.Name} {step}");
        Then?.Invoke(step);
    }
}
