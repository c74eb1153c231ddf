namespace Vyr.Engine;

/// <summary>
/// A component that the program looks for in every copy of a template: of the one that a member holds, or of the cell of the
/// list that it refers to.
/// </summary>
public sealed record CopyAsk(Type Owner, string Member, Type Component);
