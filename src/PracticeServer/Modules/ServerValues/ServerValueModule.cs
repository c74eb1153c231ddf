using GameCore.ServerValuesGameCore;
using PracticeServer.Modules.GuildWars;
using PracticeServer.Modules.Pvp;
using PracticeServer.Players;

namespace PracticeServer.Modules.ServerValues;

/// <summary>Every system of the game is open here, and monsters are friendlier at weekends.</summary>
public class ServerValueModule(Arena arena, WarBook war, PracticeServerOptions options) : Module
{
    /// <summary>Added to the chance of catching a monster.</summary>
    private const double WeekendCapture = 0.2;

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadServerValue
        {
            ServerSets = GetSets(player.Now),
            // A switch that is on closes its system, but for this one.
            ServerSwitchs = options.CheatMode ? [new ServerSwitchData { type = ServerSwitchData.Type.CheatMode, Switch = 1 }] : [],
            ServerValues =
            [
                new ServerValueData(ServerValueData.Type.MonsterPvp, 1) { StrVal = string.Join('/', arena.GetBonusMonsters(player.Now)) },
                GuildWarModule.GetValue(war.IsOpen(player.Now)),
            ],
        },
    ];

    /// <summary>What the running events add up to, as players are shown it.</summary>
    public static double GetBonus(ServerSetData.Type type, DateTime now) =>
        GetSets(now).Where(set => set.SetType == (byte)type && set.IsOpen(now)).Sum(set => set.Value);

    private static ServerSetData[] GetSets(DateTime now) => [GetWeekend(now)];

    /// <summary>The weekend that runs, else the next one: players may stay signed in until then.</summary>
    private static ServerSetData GetWeekend(DateTime now)
    {
        var daysToSunday = (7 - (int)now.DayOfWeek) % 7;
        var end = now.Date.AddDays(daysToSunday + 1);
        return new()
        {
            Id = 1,
            SetType = (byte)ServerSetData.Type.MonsterCaptureBonus,
            StageFlag = byte.MaxValue,
            Value = WeekendCapture,
            StartTime = end.AddDays(-2),
            EndTime = end,
        };
    }
}
