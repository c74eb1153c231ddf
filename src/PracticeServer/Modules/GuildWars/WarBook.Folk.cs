using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Players;

namespace PracticeServer.Modules.GuildWars;

// The honor that nobody has played for, so that a lone player has mates and rivals.
public sealed partial class WarBook
{
    private const uint DailyHonorPerLevel = 6;

    /// <summary>How much of a stage made-up players take. The rest, and its reward, is left to real ones.</summary>
    private const double FolkShare = 0.6;

    /// <summary>Guilds that are met nowhere but in the ranking.</summary>
    private static readonly (string Name, int Members, uint DailyHonor)[] FarGuilds =
        [("Iron Geese", 27, 610), ("Moth Court", 19, 395), ("Saltbeards", 12, 205), ("Late Risers", 5, 45)];

    private IEnumerable<GuildWarData> GetFarGuilds() => FarGuilds.Select((guild, place) =>
        Enter(new(place + 1, 0, 0, new byte[8]), guild.Name, guild.Members, guild.DailyHonor * (ulong)War.Days, GuildWarData.DataType.Computer));

    /// <summary>Each made-up member fights once a day, at one stage after the other.</summary>
    private void LetFolkFight(DateTime now)
    {
        for (; War.Days <= (now - War.Start).Days; War.Days++)
        {
            StageSetting[] stages = [.. settings.Stages.Where(IsWarStage)];
            foreach (var guild in guilds.All)
            {
                foreach (var (place, member) in guilds.GetPlayers(GuildBook.GetMembers(guild)).Where(member => Residents.IsResident(member.AccountName)).Index())
                {
                    var honor = DailyHonorPerLevel * (ulong)member.Character.Level;
                    var open = Array.FindAll(stages, stage => (guild.FindWarStage(stage.Id)?.Honor ?? 0) + honor <= stage.GuildWarMaxHonor * FolkShare);
                    if (open.Length > 0)
                        AddHonor(guild, member.Id, open[(War.Days + place) % open.Length].Id, honor);
                }
            }
        }
    }
}
