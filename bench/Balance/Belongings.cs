using Assets.Modules.Characters;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Norv.Services;

namespace Bench.Balance;

/// <summary>What players have when a stage is due to them: heroes and monsters of its level, and a weapon that has kept up.</summary>
internal static class Belongings
{
    /// <summary>The gift of the first day, and who comes with the first draws.</summary>
    public static readonly uint[] UsualHeroes = [10001, 10002, 10003, 10004, 10008, 10010];

    /// <summary>A shield, a bow and a tinker, whom everybody has; the fourth makes room for one of them.</summary>
    private static readonly uint[] Companions = [10003, 10004, 10008, 10010];

    private static readonly uint[] Monsters = [30001, 30002, 30003];

    public static uint[] WithCompanions(uint hero) => [hero, .. Companions.Where(other => other != hero).Take(3)];

    public static void Give(GameSettingContext settings, IReadOnlyList<uint> heroes, int level, bool withMonsters, bool isStory)
    {
        var player = Get<Character>().Id;
        List<HeroData> records =
        [
            .. from id in heroes
               let hero = settings.Heros.Find(id)!
               select new HeroData(Guid.NewGuid(), player, id, HeroGrowth.GetFirstStar(hero.Rare)) { Level = level },
        ];
        Get<HeroManager>().LoadData(records);
        Get<HeroEquipManager>().LoadData(records.Select(record => MakeWeapon(settings, record, isStory)));
        Get<MonsterManager>().LoadData(from id in withMonsters ? Monsters : [] select new MonsterData(Guid.NewGuid(), player, id) { Level = level, Star = 1, Gene = 101 });
    }

    /// <summary>
    /// The ore of the story lasts for a step in four levels; who comes back for more has had the time to gather twice as much.
    /// The next piece of the line follows when the one before is at its limit.
    /// </summary>
    private static HeroEquipData MakeWeapon(GameSettingContext settings, HeroData hero, bool isStory)
    {
        var piece = hero.GetSetting(settings)!.GetCombine(EquipClass.Weapon, settings)!.GetDefaultEquip(settings)!;
        var steps = hero.Level / (isStory ? 4 : 2);
        while (steps > piece.UpLimit && settings.HeroEquips.FirstOrDefault(next => next.PreEquip == piece.Id && next.PreLevel <= hero.Level) is { } better)
            (piece, steps) = (better, steps - piece.UpLimit);
        return new()
        {
            Id = Guid.NewGuid(), CharacterId = hero.CharacterId, HeroId = hero.Id,
            EquipClass = (byte)EquipClass.Weapon, EquipId = piece.Id, Step = Math.Min(steps, piece.UpLimit), IsEquiped = true,
        };
    }

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}
