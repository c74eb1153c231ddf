namespace Norv.Serialization;

/// <summary>Marks a field whose value must not show in logs: passwords, keys. It still travels like any other.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SecretAttribute : Attribute;
