/*
 * Fills the part that GuildMemberObj and JoinerObj share from one member record, and works out
 * from the login and logout times whether to show the online mark or the time since the last
 * logout.
 */
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>What rows of members and of applicants have in common: who, how strong, and when last seen.</summary>
public sealed class MemberLine : GameComponent
{
    private const uint HoursString = 4015;
    private const uint DaysString = 4016;
    private const uint MinutesString = 528;
    private const uint NowString = 529;

    [Wired] private MemberPic Head = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Position = null!;
    [Wired] private Text Power = null!;
    [Wired] private SceneObject Online = null!;
    [Wired] private Text LastSeen = null!;

    public void SetData(GuildMemberData member)
    {
        Head.SetData(member);
        Name.Content = member.Name;
        Position.Content = member.memberType.GetString(Settings);
        Power.Content = $"{member.TotalPower}";
        // Somebody is online when the last login is later than the last logout. Equal times count
        // as offline.
        Online.Active = member.LogoutTime < member.LoginTime;
        LastSeen.Object.Active = !Online.Active;
        // A logout later than the server's time would give a negative span, so it is held at zero
        // and reads as just now.
        var away = TimeSpan.FromTicks(Math.Max(0, Service<ServerTimeManager>().ServerTime.Ticks - member.LogoutTime));
        // Only the largest unit is shown and the rest is dropped: 29 hours become 1 day, 59
        // seconds become just now.
        LastSeen.Content = away.Days >= 1 ? $"{away.Days} {Settings.GetString(DaysString)}"
            : away.Hours >= 1 ? $"{away.Hours} {Settings.GetString(HoursString)}"
            : away.Minutes >= 1 ? Settings.Strings.Format(MinutesString, away.Minutes)
            : Settings.GetString(NowString);
    }
}
