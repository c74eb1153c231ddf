/*
 * Tests, sets and clears bits in byte, ushort and uint values; the setters change the caller's
 * variable through ref, and ClearFlag is SetFlag with on false.
 */
namespace Norv.Utilities;

/// <summary>Flags kept in plain numbers.</summary>
public static class BitMask
{
    /// <summary>
    /// All bits of the mask must be set: flags 6 with mask 3 gives 2, hence false. A mask of 0
    /// gives true.
    /// </summary>
    public static bool HasFlag(byte flags, byte mask) => (flags & mask) == mask;

    public static bool HasFlag(ushort flags, ushort mask) => (flags & mask) == mask;

    public static bool HasFlag(uint flags, uint mask) => (flags & mask) == mask;

    /// <summary>
    /// The operators widen to int, so the result is cast back.
    /// </summary>
    public static void SetFlag(ref byte flags, byte mask, bool on) => flags = on ? (byte)(flags | mask) : (byte)(flags & ~mask);

    public static void SetFlag(ref ushort flags, ushort mask, bool on) => flags = on ? (ushort)(flags | mask) : (ushort)(flags & ~mask);

    public static void SetFlag(ref uint flags, uint mask, bool on) => flags = on ? flags | mask : flags & ~mask;

    public static void ClearFlag(ref byte flags, byte mask) => SetFlag(ref flags, mask, false);

    public static void ClearFlag(ref ushort flags, ushort mask) => SetFlag(ref flags, mask, false);

    public static void ClearFlag(ref uint flags, uint mask) => SetFlag(ref flags, mask, false);
}
