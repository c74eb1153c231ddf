/*
 * Turns the permission text into bits per rank and back, and tests a rank against it. GetAuthor
 * gives the leader FULL without reading the text, and 0 to a rank without an entry.
 */
using System.Globalization;

namespace GameCore.GuildsGameCore;

/// <summary>What the ranks may do: a text of "rank-bits" entries joined by "/".</summary>
public partial class GuildData
{
    /// <summary>Leaders and applicants have no entry: the ones may do everything, the others nothing.</summary>
    public static Dictionary<byte, uint> TransAuthor(string? author)
    {
        var permissions = new Dictionary<byte, uint>();
        foreach (var entry in (author ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            // Entries that do not parse, or whose rank is not above Leader, are skipped; parts
            // after the second are ignored.
            if (entry.Split('-') is [var rank, var bits, ..]
                && byte.TryParse(rank, CultureInfo.InvariantCulture, out var type) && type > (byte)MemberType.Leader
                && uint.TryParse(bits, CultureInfo.InvariantCulture, out var flags))
            {
                // A repeated rank keeps its last entry.
                permissions[type] = flags;
            }
        }
        return permissions;
    }

    /// <summary>
    /// Writes entries unfiltered, so one for Leader is dropped on reading back.
    /// </summary>
    public static string TransAuthor(IReadOnlyDictionary<byte, uint>? permissions) =>
        string.Join('/', (permissions ?? new Dictionary<byte, uint>()).Select(entry => $"{entry.Key}-{entry.Value}"));

    public static uint GetAuthor(string? author, MemberType memberType) =>
        memberType == MemberType.Leader ? (uint)AUTHOR_FLAG.FULL : TransAuthor(author).GetValueOrDefault((byte)memberType);

    public static bool HasAuthor(uint bits, AUTHOR_FLAG mask) => hasFlag(bits, (uint)mask);

    public static bool HasAuthor(string? author, MemberType memberType, AUTHOR_FLAG mask) => HasAuthor(GetAuthor(author, memberType), mask);

    public bool hasAuthor(MemberType memberType, AUTHOR_FLAG mask) => HasAuthor(Author, memberType, mask);

    /// <summary>
    /// One shared bit is enough: 6 against mask 10 is true, through bit 2.
    /// </summary>
    public static bool hasFlag(uint flag, uint mask) => (flag & mask) != 0;

    /// <summary>
    /// Clearing mask 2 from 6 leaves 4.
    /// </summary>
    public static uint setFlag(uint flag, uint mask, bool enable) => enable ? flag | mask : flag & ~mask;
}
