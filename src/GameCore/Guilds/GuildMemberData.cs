using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>A member of a guild, or an applicant. Times are ticks.</summary>
public class GuildMemberData : ProtocolBase
{
    public Guid CharacterId;
    public Guid GID;

    /// <summary>A <see cref="MemberType"/>.</summary>
    public byte m_MemberType;

    public long JoinTime;
    public uint Flag;

    /// <summary>What the member has contributed.</summary>
    public long Point;

    /// <summary>See <see cref="FincntS"/>.</summary>
    public string Fincnt = "";

    /// <summary>The time of the newest post that the member has read.</summary>
    public long ReadMagTime;

    public string Name = "";
    public int Level;
    public long LoginTime;

    /// <summary>Before the login while the member is online.</summary>
    public long LogoutTime;

    public uint mainHeroSettingId;
    public ulong TotalPower;
    public ulong WarHonor;

    /// <summary>The honor at the member's last look at the rewards.</summary>
    public ulong LastLookWarHonor;

    public uint WarTicketCnt;
    public DateTime NextResetTime;

    // Heroes and monsters that have fought in the war; only the server reads these.
    public string WarLaunchedHero = "";
    public string WarLaunchedMonster = "";

    public GuildMemberData()
    {
    }

    /// <summary>Leaves out what belongs to one war day: the launches left, their reset and the last look at the honor.</summary>
    public GuildMemberData(GuildMemberData other)
    {
        CharacterId = other.CharacterId;
        GID = other.GID;
        m_MemberType = other.m_MemberType;
        JoinTime = other.JoinTime;
        Flag = other.Flag;
        Point = other.Point;
        Fincnt = other.Fincnt;
        ReadMagTime = other.ReadMagTime;
        Name = other.Name;
        Level = other.Level;
        LoginTime = other.LoginTime;
        LogoutTime = other.LogoutTime;
        mainHeroSettingId = other.mainHeroSettingId;
        TotalPower = other.TotalPower;
        WarHonor = other.WarHonor;
        WarLaunchedHero = other.WarLaunchedHero;
        WarLaunchedMonster = other.WarLaunchedMonster;
    }

    public MemberType memberType
    {
        get => (MemberType)m_MemberType;
        set => m_MemberType = (byte)value;
    }

    /// <summary>How often the member has finished what, by id. The text joins "id#count" pairs by "/".</summary>
    public Dictionary<uint, uint> FincntS
    {
        get
        {
            var counts = new Dictionary<uint, uint>();
            foreach (var entry in Fincnt.Split('/', StringSplitOptions.RemoveEmptyEntries))
            {
                if (entry.Split('#') is [var idText, var countText]
                    && uint.TryParse(idText, out var id) && uint.TryParse(countText, out var count) && id != 0 && count != 0)
                {
                    counts[id] = count;
                }
            }
            return counts;
        }
        set => Fincnt = string.Join('/', (value ?? []).Where(entry => entry.Key != 0 && entry.Value != 0).Select(entry => $"{entry.Key}#{entry.Value}"));
    }

    /// <summary>Whether one rank may remove or demote another: a higher rank always, its equals never.</summary>
    public static bool CheckKickType(MemberType myType, MemberType targetType) => targetType switch
    {
        MemberType.ViceLeader => myType is MemberType.Leader,
        MemberType.Officer => myType is MemberType.Leader or MemberType.ViceLeader,
        MemberType.Member => myType is MemberType.Leader or MemberType.ViceLeader or MemberType.Officer,
        _ => false,
    };
}
