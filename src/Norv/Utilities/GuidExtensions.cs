/*
 * Decodes the version and the timestamp of a Guid from its byte array. TryGetDateTimeOffset does
 * the work; the other getters convert its result, and those without Try throw FormatException when
 * the version is not time-based.
 */
using System.Buffers.Binary;

namespace Norv.Utilities;

/// <summary>Reads the time out of time-based identifiers.</summary>
public static class GuidExtensions
{
    /// <summary>
    /// ToByteArray stores the third group low byte first, so its high byte, with the version in the
    /// upper four bits, comes at index 7.
    /// </summary>
    private const int VersionByte = 7;

    // Time-based identifiers count from the first day of the Gregorian calendar.
    private static readonly long GregorianTicks = new DateTimeOffset(1582, 10, 15, 0, 0, 0, TimeSpan.Zero).Ticks;

    public static GuidVersion GetUuidVersion(this Guid guid) => (GuidVersion)(guid.ToByteArray()[VersionByte] >> 4);

    public static bool TryGetDateTimeOffset(this Guid guid, out DateTimeOffset value)
    {
        value = DateTimeOffset.MinValue;
        if (guid.GetUuidVersion() != GuidVersion.TimeBased)
            return false;
        var bytes = guid.ToByteArray();
        // Without the version bits, the first eight bytes are a little-endian count of
        // 100-nanosecond steps, the same unit as ticks.
        bytes[VersionByte] &= 0x0F;
        value = new DateTimeOffset(BinaryPrimitives.ReadInt64LittleEndian(bytes) + GregorianTicks, TimeSpan.Zero);
        return true;
    }

    public static bool TryGetDateTime(this Guid guid, out DateTime value)
    {
        var found = guid.TryGetDateTimeOffset(out var offsetValue);
        value = offsetValue.DateTime;
        return found;
    }

    public static DateTimeOffset GetDateTimeOffset(this Guid guid) =>
        guid.TryGetDateTimeOffset(out var value) ? value : throw new FormatException("This guid not time based.");

    /// <summary>
    /// The UTC time, but with Kind Unspecified, unlike GetUtcDateTime.
    /// </summary>
    public static DateTime GetDateTime(this Guid guid) => guid.GetDateTimeOffset().DateTime;

    public static DateTime GetLocalDateTime(this Guid guid) => guid.GetDateTimeOffset().LocalDateTime;

    public static DateTime GetUtcDateTime(this Guid guid) => guid.GetDateTimeOffset().UtcDateTime;
}
