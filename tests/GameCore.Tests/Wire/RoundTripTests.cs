/*
 * Sends one filled record of each message and settings row that the serializer knows through bytes
 * and back. RecordFiller makes the record and compares the copy. Faults are collected rather than
 * thrown, so one run names them together.
 */
using Norv.Network.Protocols;
using Norv.Serialization;
using Norv.Settings;

namespace GameCore.Tests.Wire;

public class RoundTripTests
{
    /// <summary>New records, messages and rows are covered as soon as they exist.</summary>
    [Fact]
    public void EveryRecordAndRowComesBackEqual()
    {
        var serializer = new ObjectSerializer();
        var filler = new RecordFiller(1);
        var types = serializer.Resolver.Types
            .Where(type => typeof(ProtocolBase).IsAssignableFrom(type) || typeof(ISettingEntry).IsAssignableFrom(type))
            .ToList();
        var faults = new List<string>();
        foreach (var type in types)
        {
            var record = filler.Fill(type);
            // Only the three errors caught below become faults of a type; others end the test, as
            // does a record that can't be filled above.
            try
            {
                var copy = serializer.Deserialize(serializer.Serialize(record), 0);
                // The path starts with the type's name, so a fault tells the record and the field.
                if (RecordFiller.FindDifference(record, copy, type.Name) is { } difference)
                    faults.Add($"{difference} changed on its way.");
            }
            catch (Exception error) when (error is NotSupportedException or InvalidCastException or MissingMethodException)
            {
                faults.Add($"{type.Name}: {error.Message}");
            }
        }

        // Without this, a filter that matches no type would pass unnoticed.
        Assert.NotEmpty(types);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
