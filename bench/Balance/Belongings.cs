using Assets.Modules.Characters;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using Norv.Services;

namespace Bench.Balance;

/// <summary>What players have when a stage is due to them: heroes and monsters of its level, and a weapon that has kept up.</summary>
internal static class Belongings
{
    /// <summary>The gift of the first day, and who comes with the first draws.</summary>
    public static readonly uint[] UsualHeroes = [10001, 10002, 10003, 10004, 10008, 10010];

    /// <summary>A fighter, a shield and a hammer before a healer.</summary>
    public static readonly uint[] Line = [10001, 10003, 10008, 10002];

    /// <summary>A mage, a bow and a bard, of the same rarities, before the same healer.</summary>
    public static readonly uint[] Afar = [10005, 10004, 10010, 10002];

    /// <summary>A shield, a bow and a tinker, whom everybody has; the fourth makes room for one of them.</summary>
    private static readonly uint[] Companions = [10003, 10004, 10008, 10010];

    private static readonly uint[] Monsters = [30001, 30002, 30003];

    public static uint[] WithCompanions(uint hero) => [hero, .. Companions.Where(other => other != hero).Take(3)];

    public static void Give(GameSettingContext settings, Trial trial, StageSetting stage)
    {
        var player = Get<Character>().Id;
        var level = stage.RecommendLv + trial.LevelsAbove;
        // Whom "Pick for me" takes of equals depends on their ids.
        var ids = new Random(trial.Seed);
        List<HeroData> records =
        [
            .. from id in trial.Heroes
               let hero = settings.Heros.Find(id)!
               select new HeroData(NewId(ids), player, id, HeroGrowth.GetFirstStar(hero.Rare)) { Level = level },
        ];
        Get<HeroManager>().LoadData(records);
        Get<HeroEquipManager>().LoadData(records.Select(record => MakeWeapon(settings, record, isStory: stage.StageType != StageType._Difficult)));
        Get<MonsterManager>().LoadData(
            from id in trial.Question == Question.Alone ? [] : Monsters
            select new MonsterData(NewId(ids), player, id) { Level = level, Star = 1, Gene = 101 });
    }

    private static Guid NewId(Random ids)
    {
        var bytes = new byte[16];
        ids.NextBytes(bytes);
        return new Guid(bytes);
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
