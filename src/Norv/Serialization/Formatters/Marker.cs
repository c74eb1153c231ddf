namespace Norv.Serialization.Formatters;

/// <summary>What tells an absent value from a present one.</summary>
internal static class Marker
{
    /// <summary>Stands where a field or an element would have its type code.</summary>
    public const uint NoValue = 0xFFFFFFFF;

    /// <summary>Stands in place of an array's element count.</summary>
    public const uint NoArray = 0xFFFFFFFF;

    public const byte Present = 0x00;
    public const byte None = 0xFF;
}
