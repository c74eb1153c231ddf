/*
 * Checks the byte form, the checksum and the reading of a battle log. A log is made with a seed,
 * filled by Add or FromTransmissionData, and compared through its steps and its CheckSum.
 */
using GameCore.BattleGameCore;

namespace GameCore.Tests.Battle;

public class BattleStepTests
{
    private static readonly Guid Unit = Guid.Parse("00112233-4455-6677-8899-aabbccddeeff");

    [Fact]
    public void ALogHasItsByteForm()
    {
        var log = new BattleStepCollection(7);
        // An empty log is just its count, four zero bytes.
        Assert.Equal(new byte[4], log.ToTransmissionData());
        Assert.Equal(0, log.CheckSum);

        log.Add(Unit, BattleCommand.Skill, 0x0102, 3, 4, 5, 6);

        // Little-endian: count 1, step number 0, command 5 in one byte, then 0x0102 as 2, 1, 0, 0.
        // Of the coordinates 3, 4, 5, 6 the first is written last. The 36 is the length of the id
        // text that follows.
        byte[] numbers = [1, 0, 0, 0, 0, 0, 0, 0, 5, 2, 1, 0, 0, 4, 0, 0, 0, 5, 0, 0, 0, 6, 0, 0, 0, 3, 0, 0, 0, 36];
        Assert.Equal([.. numbers, .. "00112233-4455-6677-8899-aabbccddeeff"u8], log.ToTransmissionData());
        Assert.Equal("#0 Skill (3, 4) -> (5, 6)", log.Single().ToString());
    }

    [Fact]
    public void TheServerFindsTheSameChecksumOnlyForTheSameStepsAndSeed()
    {
        var log = Log(7, (1, 2), (3, 4));
        var copy = new BattleStepCollection(7);
        copy.FromTransmissionData(log.ToTransmissionData());

        Assert.Equal(log, copy);
        Assert.Equal(log.CheckSum, copy.CheckSum);
        // Differs from the log in the seed, the order, one target and the number of steps, in
        // turn.
        Assert.Distinct([log.CheckSum, Log(8, (1, 2), (3, 4)).CheckSum, Log(7, (3, 4), (1, 2)).CheckSum, Log(7, (1, 2), (3, 5)).CheckSum, Log(7, (1, 2)).CheckSum]);
    }

    [Fact]
    public void ALogThatClaimsMoreStepsThanItHoldsIsRefused()
    {
        var data = Log(7, (1, 2)).ToTransmissionData();
        // Overwrites the count in the first four bytes while the data still holds one step.
        BitConverter.TryWriteBytes(data, int.MaxValue);
        var copy = new BattleStepCollection(7);
        Assert.Throws<EndOfStreamException>(() => copy.FromTransmissionData(data));
        // The step read before the data ran out stays in the log.
        Assert.Single(copy);
    }

    private static BattleStepCollection Log(int seed, params (int X, int Y)[] targets)
    {
        var log = new BattleStepCollection(seed);
        foreach (var (x, y) in targets)
            log.Add(Unit, BattleCommand.Atk, 9, 1, 1, x, y);
        return log;
    }
}
