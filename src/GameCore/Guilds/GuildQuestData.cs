/*
 * Holds a guild's state in one quest: its step, up to four goal counters and its times. The
 * counters live in FinCntS, and the numbered properties reach them through GetFinCnt and
 * SetFinCnt, which cope with a null or short array.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

public class GuildQuestData : ProtocolBase
{
    public const byte STEP_ACCEPT = 0;
    public const byte STEP_COMPLETE = 1;
    public const byte STEP_FINISH = 2;
    public const byte STEP_UNACCEPT = 3;
    public const int MAX_FIN_LENGTH = 4;

    public Guid GID;
    public uint QuestID;
    /// <summary>
    /// One of the STEP_ constants. A new record starts at 0, which is STEP_ACCEPT, so STEP_UNACCEPT
    /// must be set expressly.
    /// </summary>
    public byte Step;

    /// <summary>The progress of each goal.</summary>
    public uint[]? FinCntS = new uint[MAX_FIN_LENGTH];

    /// <summary>Ticks.</summary>
    public long Accept;

    /// <summary>Ticks.</summary>
    public long Finish;

    public uint FinishCnt;

    public uint uFinCnt1
    {
        get => GetFinCnt(0);
        set => SetFinCnt(0, value);
    }

    public uint uFinCnt2
    {
        get => GetFinCnt(1);
        set => SetFinCnt(1, value);
    }

    public uint uFinCnt3
    {
        get => GetFinCnt(2);
        set => SetFinCnt(2, value);
    }

    public uint uFinCnt4
    {
        get => GetFinCnt(3);
        set => SetFinCnt(3, value);
    }

    /// <summary>
    /// Gives 0 for a null array and for an index outside it.
    /// </summary>
    public uint GetFinCnt(int index) => (FinCntS ?? []).ElementAtOrDefault(index);

    public void SetFinCnt(int index, uint value)
    {
        // Copies into a new array of exactly four, so a null or short one is filled up with zeros:
        // setting index 2 to 7 in [5] gives [5, 0, 7, 0].
        uint[] counts = [.. Enumerable.Range(0, MAX_FIN_LENGTH).Select(GetFinCnt)];
        // Another index changes no counter, though the array is still replaced by the copy.
        if (index is >= 0 and < MAX_FIN_LENGTH)
            counts[index] = value;
        FinCntS = counts;
    }
}
