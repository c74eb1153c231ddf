/*
 * Compares the game's own serializer with MessagePack on two messages, a small one and one with
 * 500 heroes, and prints a row for each. Run takes the rival's actions from MessagePackTwin,
 * prepares its own writer and bytes, and lets Duel.Fight set each pair against each other, so the
 * preparation stays outside the compared actions.
 */
using GameCore.HerosGameCore;
using Norv.Network.Protocols;
using Norv.Serialization;

namespace Bench.Wire;

/// <summary>Writes and reads messages against MessagePack with the same records.</summary>
internal static class WireBench
{
    private const int HeroCount = 500;

    public static void Run()
    {
        Console.WriteLine("Messages against MessagePack: time (below 1 is faster) and bytes allocated by each");
        Console.WriteLine($"{"",-20}{"write",8}{"bytes",18}{"read",8}{"bytes",18}");
        foreach (var message in Messages())
        {
            var (theirWrite, theirRead) = MessagePackTwin.Of(message);
            var serializer = new ObjectSerializer();
            var writer = new ByteWriter();
            var data = serializer.Serialize(message);
            var write = Duel.Fight(Write, theirWrite);
            var read = Duel.Fight(() => serializer.Deserialize(data, 0), theirRead);
            Console.WriteLine(
                $"{message.GetType().Name,-20}{write.Ratio,8:F2}{$"{write.OurBytes} : {write.TheirBytes}",18}"
                + $"{read.Ratio,8:F2}{$"{read.OurBytes} : {read.TheirBytes}",18}");

            void Write()
            {
                // The writer is reused and reset before each message, as the rival does with its
                // buffer.
                writer.Reset();
                serializer.Serialize(writer, message);
            }
        }
    }

    /// <summary>
    /// Run pulls these one at a time, so the heroes are only made after the small message has been
    /// compared.
    /// </summary>
    private static IEnumerable<ProtocolBase> Messages()
    {
        yield return new C2M_StrengthenHero { HeroID = Guid.NewGuid(), ItemCnts = [new(1, 2)] };
        yield return new M2C_LoadHero { Datas = Enumerable.Range(0, HeroCount).Select(MakeHero).ToArray() };
    }

    /// <summary>
    /// Values vary with the number: hero 123 has level 23, 4551 experience and 4 as its last
    /// constructor argument.
    /// </summary>
    private static HeroData MakeHero(int number)
    {
        var hero = new HeroData(Guid.NewGuid(), Guid.NewGuid(), (uint)number, 1 + (number % 5))
        {
            Level = number % 100,
            Exp = (uint)(number * 37),
            LevelUpTime = new DateTime(2024, 1, 1).AddHours(number),
            CreateTime = new DateTime(2023, 1, 1).AddHours(number),
            UpdateTime = new DateTime(2024, 6, 1).AddHours(number),
        };
        // Needs hero.Id, so it has to follow the construction.
        hero.SkillDatas = Enumerable.Range(1, 3).Select(skill => new HeroSkillData(hero.Id, (uint)skill, (uint)(skill * 10))).ToArray();
        return hero;
    }
}
