using GameCore.CharactersGameCore;
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>A member's request for fragments of a hero; each character has one at most.</summary>
public class GuildRequestData : ProtocolBase
{
    public Guid CharacterId;
    public Guid GID;
    public string Name = "";
    public int Level;

    /// <summary>A <see cref="GuildsGameCore.MemberType"/>.</summary>
    public byte MemberType;

    public uint MainHero;

    /// <summary>The item id of the fragment.</summary>
    public uint RequestCharaFrag;

    public int RequestNum;
    public int GetNum;

    /// <summary>Who gave how many; see <see cref="TransToReceiveFromStr"/>.</summary>
    public string ReceiveFromList = "";

    /// <summary>Those who gave.</summary>
    public CharacterData[] CharacterDatas = [];

    public DateTime FinishTime;

    public GuildRequestData()
    {
    }

    public GuildRequestData(GuildRequestData other) => RecordCopy.Fill(this, other);

    /// <summary>Pairs of a character id and a count, each joined by "#", separated by "/".</summary>
    public static string TransToReceiveFromStr(IReadOnlyDictionary<Guid, int>? receivedFrom) =>
        string.Join('/', (receivedFrom ?? new Dictionary<Guid, int>()).Select(entry => $"{entry.Key}#{entry.Value}"));

    /// <summary>The counts by the text of the giver's id. What can't be read is skipped.</summary>
    public static Dictionary<string, uint> TransReceiveFrom(string? receiveFromList)
    {
        var counts = new Dictionary<string, uint>();
        foreach (var entry in (receiveFromList ?? "").Split('/'))
        {
            if (entry.Split('#') is [var giver, var number, ..] && uint.TryParse(number, out var count))
                counts[giver] = count;
        }
        return counts;
    }
}
