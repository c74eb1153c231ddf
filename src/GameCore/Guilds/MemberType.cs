namespace GameCore.GuildsGameCore;

/// <summary>A member's rank.</summary>
public enum MemberType : byte
{
    /// <summary>An applicant, no member yet.</summary>
    Joiner = 0,

    Leader = 1,
    ViceLeader = 2,
    Officer = 3,
    Member = 4,
    Inviteder = 5,
}
