using System.Collections;
using System.Numerics;
using Norv.Utilities;

namespace GameCore.BattleGameCore;

/// <summary>
/// The commands of a battle, with a checksum that only those can reproduce who know the seed. The server reads the log
/// that a client sends and refuses the battle when the checksums differ.
/// </summary>
public class BattleStepCollection(int checkSumSeed) : IReadOnlyCollection<BattleStep>
{
    private readonly MersenneTwister Random = new(checkSumSeed);
    private readonly List<BattleStep> Proxy = [];

    public int CheckSum { get; private set; }

    public int Count => Proxy.Count;

    public void Add(Guid target, BattleCommand command, int val, int fromX, int fromY, int toX, int toY)
    {
        AdvanceCheckSum((int)command, val, fromX, fromY, toX, toY);
        Proxy.Add(new BattleStep((uint)Count, command, val, target, new BattleStepCell(fromX, fromY), new BattleStepCell(toX, toY)));
    }

    public byte[] ToTransmissionData()
    {
        using var data = new MemoryStream();
        using var writer = new BinaryWriter(data);
        writer.Write(Count);
        foreach (var step in Proxy)
        {
            writer.Write(step.Sequence);
            writer.Write((byte)step.Command);
            writer.Write(step.CommandValue);
            writer.Write(step.From.y);
            writer.Write(step.To.x);
            writer.Write(step.To.y);
            writer.Write(step.From.x);
            writer.Write(step.TargetUid.ToString());
        }
        return data.ToArray();
    }

    /// <summary>Replaces the steps. The checksum goes on from where it is, so a fresh log is needed to compare it.</summary>
    public void FromTransmissionData(byte[] data)
    {
        Proxy.Clear();
        using var reader = new BinaryReader(new MemoryStream(data));
        var count = reader.ReadInt32();
        if (count < 0)
            throw new InvalidDataException($"A log cannot hold {count} steps.");
        for (; count > 0; count--)
        {
            reader.ReadUInt32();
            var command = (BattleCommand)reader.ReadByte();
            var value = reader.ReadInt32();
            var fromY = reader.ReadInt32();
            var toX = reader.ReadInt32();
            var toY = reader.ReadInt32();
            var fromX = reader.ReadInt32();
            Add(Guid.Parse(reader.ReadString()), command, value, fromX, fromY, toX, toY);
        }
    }

    public IEnumerator<BattleStep> GetEnumerator() => Proxy.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Each value is scaled by a draw of its own, so nobody without the seed can tell what a change does to the sum.</summary>
    private void AdvanceCheckSum(params ReadOnlySpan<int> values)
    {
        var sum = (uint)CheckSum;
        foreach (var value in values)
        {
            var draw = (uint)Random.Next() | 1;
            sum = unchecked((BitOperations.RotateLeft(sum ^ ((uint)value * draw), 13) * 5) + draw);
        }
        CheckSum = unchecked((int)sum);
    }
}
