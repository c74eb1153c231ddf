using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;

namespace GameCore.Tests.Sample;

/// <summary>Whether the sample stays worth playing from the first level to the last: how long fights take and what growing costs.</summary>
public class SampleBalanceTests
{
    private static readonly GameSettingContext Settings = SampleData.Settings;

    private static IEnumerable<HeroSetting> Playable => Settings.Heros.Where(hero => hero.SortNum != 0);

    /// <summary>
    /// Counted in normal attacks between a hero and a wild monster that has the same level; skills do half as much again. How whole
    /// battles go is measured by fighting them.
    /// </summary>
    [Fact]
    public void FightsAreNeitherShortNorLong()
    {
        var enemies = Settings.Enemys.Where(enemy => enemy is { IsBoss: false, MonsterId: not 0 }).ToArray();
        var fights = Playable.SelectMany(hero => enemies.Select(enemy => CountAttacks(GetStats(hero, (int)enemy.level), hero.DmgType, enemy))).ToArray();
        CheckSpread(fights.Select(fight => fight.ToWin), 1, 2, 5, 14);
        CheckSpread(fights.Select(fight => fight.ToLose), 3, 6, 12, 30);
    }

    /// <summary>Counted in battles of their own level; those of the story pay twice that and more, so that a new player keeps up with it.</summary>
    [Fact]
    public void LevelsTakeMoreAndMoreBattles()
    {
        var last = 0f;
        for (var level = 2; level <= 60; level++)
        {
            var battles = Settings.Exps.Find((uint)level)!.CharExp / (10f + 3 * level);
            Assert.InRange(battles, last, 20);
            last = battles;
        }
    }

    [Fact]
    public void TheStoryGrowsWithThePlayer()
    {
        var story = Settings.Stages.Where(stage => stage is { StageType: StageType.Main_Simple, Chapter: >= 0 }).ToArray();
        Assert.All(story.Zip(story.Skip(1)), pair => Assert.InRange(pair.Second.RecommendLv - pair.First.RecommendLv, 1, 3));
        Assert.All(Settings.Stages, stage => Assert.True(stage.LimitLv <= stage.RecommendLv, $"{stage} {stage.Name} opens later than it is meant to be played"));
    }

    [Fact]
    public void PoolsOfDrawsAddUp() =>
        Assert.All(Settings.DrawCardGroupProbability.Values, pool => Assert.Equal(1000, pool.Weights.Sum()));

    private static void CheckSpread(IEnumerable<float> counts, float least, float low, float high, float most)
    {
        var sorted = counts.Order().ToArray();
        Assert.InRange(sorted[0], least, low);
        Assert.InRange(sorted[sorted.Length / 2], low, high);
        Assert.InRange(sorted[^1], high, most);
    }

    private static (float ToWin, float ToLose) CountAttacks(
        (float Hp, float Attack, float Physical, float Magic) hero, DamageType dmgType, EnemySetting enemy)
    {
        var level = (int)enemy.level;
        var defence = dmgType == DamageType.Magic
            ? Grow(enemy.MagicDef, enemy.GrowMagicDef, level) : Grow(enemy.PhysicalDef, enemy.GrowPhysicalDef, level);
        var attack = Grow(enemy.Atk, enemy.GrowAtk, level) * (enemy.OutputPower + enemy.GrowOutputPower * level);
        return (
            Grow(enemy.HP, enemy.GrowHp, level) * defence / hero.Attack,
            hero.Hp * (enemy.DmgType == DamageType.Magic ? hero.Magic : hero.Physical) / attack);
    }

    private static (float Hp, float Attack, float Physical, float Magic) GetStats(HeroSetting hero, int level)
    {
        var status = Settings.HeroStatus.Find(hero.AllStatusId[0])!;
        var equips = Enum.GetValues<EquipClass>().Select(slot => BestEquip(hero, slot, level)).ToArray();
        var power = equips.Sum(equip => equip.Setting.AddPower + equip.Setting.PowerGrowth * equip.Step);
        return (
            Grow(status.BaseHp, status.GrowHp, level) + equips.Sum(equip => equip.Setting.AddHp + equip.Setting.HpGrowth * equip.Step),
            (Grow(status.BaseAtk, status.GrowAtk, level) + equips.Sum(equip => equip.Setting.AddAtk + equip.Setting.AtkGrowth * equip.Step)) * power,
            Grow(status.BasePhysicalDef, status.GrowPhysicalDef, level) + equips.Sum(equip => equip.Setting.AddPhysicalDef + equip.Setting.PhysicalDefGrowth * equip.Step),
            Grow(status.BaseMagicDef, status.GrowMagicDef, level) + equips.Sum(equip => equip.Setting.AddMagicDef + equip.Setting.MagicDefGrowth * equip.Step));
    }

    /// <summary>What a player who keeps up wears: a piece for each third of the levels, strengthened step by step.</summary>
    private static (HeroEquipSetting Setting, int Step) BestEquip(HeroSetting hero, EquipClass slot, int level)
    {
        var kind = hero.GetCombine(slot, Settings)!.EquipType;
        var pieces = Settings.HeroEquips.Where(equip => equip.EquipType == kind && equip.PreLevel <= level).ToArray();
        var next = Settings.HeroEquips.Where(equip => equip.EquipType == kind && equip.PreLevel > level).Select(equip => equip.PreLevel).DefaultIfEmpty(60).Min();
        var piece = pieces[^1];
        return (piece, (level - piece.PreLevel) * piece.UpLimit / (next - piece.PreLevel));
    }

    private static float Grow(float start, float growth, int level) => start + growth * (level - 1);
}
