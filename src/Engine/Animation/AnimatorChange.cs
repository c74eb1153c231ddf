namespace Vyr.Engine;

/// <summary>A way from one state to another.</summary>
/// <param name="Next">The state it leads to.</param>
/// <param name="WaitsForEnd">Whether the clip plays to its end first.</param>
/// <param name="Conditions">Switches that must be on, or off where <c>IsOn</c> is false.</param>
internal sealed record AnimatorChange(string Next, bool WaitsForEnd, IReadOnlyList<(string Switch, bool IsOn)> Conditions);
