using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>The two buttons that order a list of people: by what, and in which direction.</summary>
public sealed class MemberOrder : GameComponent
{
    private const uint SortString = 1540;
    private const uint UpString = 1541;
    private const uint DownString = 1542;

    [Wired] private Button SortBtn = null!;
    [Wired] private Button PowerUpDownBtn = null!;
    [Wired] private SceneObject PowerUpDownArrow = null!;

    private SortType[] _offered = [];

    /// <summary>The values are the ids of their names.</summary>
    public enum SortType : uint
    {
        Power = 4030,
        Position = 4031,
        LoginTime = 4093,
    }

    /// <summary>The place of the chosen one among those that are offered.</summary>
    public int NowSort { get; private set; }

    public SortExtensions.PowerUpDown NowPowerUpDown { get; private set; }

    private bool IsUp => NowPowerUpDown == SortExtensions.PowerUpDown.PowerUp;

    /// <summary>"Down" begins with the leader, the strongest or the latest; "up" is the same backwards, also among equals.</summary>
    public static GuildMemberData[] Sort(IEnumerable<GuildMemberData> people, SortType sort, bool isUp)
    {
        var rising = (sort switch
        {
            SortType.Position => people.OrderBy(member => member.m_MemberType),
            SortType.Power => people.OrderBy(member => member.TotalPower),
            _ => people.OrderBy(member => member.LoginTime),
        }).ThenBy(member => member.CharacterId);
        return [.. isUp == (sort == SortType.Position) ? rising.Reverse() : rising];
    }

    public GuildMemberData[] Sort(IEnumerable<GuildMemberData> people) => Sort(people, _offered[NowSort], IsUp);

    /// <param name="sort">As it was stored, like <paramref name="direction"/>.</param>
    public void Offer(SortType[] offered, int sort, int direction, Action changed)
    {
        _offered = offered;
        Choose(Math.Clamp(sort, 0, offered.Length - 1), direction == 0);
        SortBtn.Clicked = () => Choose((NowSort + 1) % offered.Length, IsUp);
        PowerUpDownBtn.Clicked = () => Choose(NowSort, !IsUp);
        SortBtn.Clicked += changed;
        PowerUpDownBtn.Clicked += changed;
    }

    private void Choose(int sort, bool isUp)
    {
        (NowSort, NowPowerUpDown) = (sort, isUp ? SortExtensions.PowerUpDown.PowerUp : SortExtensions.PowerUpDown.PowerDown);
        SortBtn.Caption = Settings.Strings.Format(SortString, Settings.GetString((uint)_offered[sort]));
        PowerUpDownBtn.Caption = Settings.GetString(isUp ? UpString : DownString);
        PowerUpDownArrow.LocalScale = new(isUp ? 1 : -1, 1, 1);
    }
}
