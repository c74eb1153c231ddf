using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using Norv.Utilities;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

/// <summary>Made-up players who fill the arena from its lowest tier to its highest, and who attack in their turn.</summary>
public sealed class ArenaRivals(GameSettingContext settings, PlayerBook players, Arena arena, RandomSource random)
{
    private const string AccountPrefix = Residents.AccountPrefix + "arena ";

    /// <summary>Weakest first.</summary>
    private static readonly string[] Names =
    [
        "Pipkin", "Nettle", "Dob", "Sorrel", "Quill", "Hazel", "Fennick", "Juniper", "Barley", "Tamsin", "Orrin", "Thistle",
        "Baldwin", "Elsbeth", "Ragnar", "Runa", "Thorne", "Liesel", "Gideon", "Yara", "Aldous", "Seraphine", "Morwen", "Isolde",
    ];

    /// <summary>Brings in those who are not here yet.</summary>
    public void MoveIn(DateTime now)
    {
        var newcomers = Names.Index().Where(rival => players.Find(AccountPrefix + rival.Item) == null).Select(rival => Create(rival.Item, rival.Index, now)).ToArray();
        if (newcomers.Length > 0)
            players.Save(newcomers);
    }

    /// <summary>
    /// Once a day one of the player's opponents attacks. The fight is not played: the party with more levels wins. Nobody comes
    /// during a fight, whose price has been named.
    /// </summary>
    public void Visit(Player player)
    {
        if (player.Now < player.ArenaDues.NextVisit || player.Battle is { IsOpenArenaFight: true } || !arena.GetRanking().Contains(player)
            || players.All.Where(other => other.AccountName.StartsWith(AccountPrefix, StringComparison.Ordinal) && Arena.IsOpponent(player, other.Id))
                .MinBy(_ => random.Next()) is not { } rival)
            return;
        player.ArenaDues.NextVisit = Settings.GetNextDailyRefreshTime(player.Now, settings.DefaultRefreshTime);
        arena.Settle(rival, player, Levels(rival.Pvp.AtkPartyDatas!) > Levels(player.Pvp.DefPartyDatas!), player.Now);
        player.Changes.OtherPlayers.Add(rival);
    }

    private static int Levels(MonsterPvpPartyData[] party) => party.Sum(member => member.MonsterData!.Level);

    /// <param name="strength">The steps grow with it, so that beginners have several equals and the best one is a legend.</param>
    private Player Create(string name, int strength, DateTime now)
    {
        var rival = players.Add(PlayerRecord.Create(AccountPrefix + name, now));
        var heroes = settings.Heros.Where(hero => hero.SortNum != 0).ToArray();
        (rival.Character.Name, rival.Character.Level, rival.Character.LoginTime) = (name, 3 + (strength * 2), now);
        rival.Character.SetHeroSettingId = heroes.Length == 0 ? 0 : heroes[strength % heroes.Length].Id;
        arena.AddHonor(rival.Pvp, 5 * strength * strength);

        var kinds = settings.Monsters.OrderBy(kind => kind.Rare).ThenBy(kind => kind.Id).ToArray();
        var count = Math.Min(2 + (strength / 2), PvpDefine.MaxMonsterPvpPartyCount);
        var monsters = kinds.Skip(Math.Min(strength * kinds.Length / Names.Length, kinds.Length - count)).Take(count)
            .Select(kind => MonsterCreation.Create(rival.Id, kind, 1 + (strength * strength / 14), settings, random, now)).ToArray();
        rival.Monsters.UpdateMonster(monsters);
        var cells = arena.GetDefenceCells();
        MonsterPvpPartyData[] party = [.. monsters.Select((monster, i) =>
            new MonsterPvpPartyData { MonsterId = monster.Id, PosX = cells.ElementAtOrDefault(i).X, PosY = cells.ElementAtOrDefault(i).Y, ActionOrder = (uint)i + 1 })];
        arena.SetParty(rival, PartyType.Def, party);
        arena.SetParty(rival, PartyType.Atk, party);
        return rival;
    }
}
