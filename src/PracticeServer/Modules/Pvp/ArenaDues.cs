namespace PracticeServer.Modules.Pvp;

/// <summary>What the arena remembers of a player beside the record that the client sees.</summary>
public class ArenaDues
{
    /// <summary>The rows of the tiers whose first reward has been paid.</summary>
    public uint[] PaidTiers = [];

    /// <summary>The end of the season in which the player has fought, until its reward is sent.</summary>
    public DateTime? SeasonEnd;

    /// <summary>From when on a made-up player attacks again.</summary>
    public DateTime NextVisit;
}
