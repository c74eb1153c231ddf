namespace Norv.Settings;

/// <summary>Rows share an id. The table has all others, and the first of these.</summary>
public sealed class DoubledIdException(string ids) : ArgumentException($"More than one row has the id {ids}.");
