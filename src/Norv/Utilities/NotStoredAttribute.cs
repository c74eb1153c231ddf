namespace Norv.Utilities;

/// <summary>Marks a public field that lives in memory only.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStoredAttribute : Attribute;
