using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using Norv.Utilities;
using PracticeServer.Players;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace PracticeServer.Modules.Battle;

/// <summary>
/// What a victory's report claims, cut down to what the stage holds and the battle's seeds allow.
/// The rest is left out and not refused, so that no doubt costs a player the victory.
/// </summary>
public sealed class BattleClaims
{
    private readonly GameSettingContext _settings;
    private readonly StageContents _stage;
    private readonly C2M_BattleFinish _report;
    private readonly List<uint[]> _places;

    public BattleClaims(GameSettingContext settings, StageContents stage, RunningBattle battle, C2M_BattleFinish report)
    {
        (_settings, _stage, _report) = (settings, stage, report);
        _places = [.. stage.Births, .. stage.Reinforcements.Select(id => new[] { id })];
        // Chests first: some hold an enemy.
        OpenChests(new MersenneTwister(battle.BoxSeed));
        BattleHeroData[] fallen = [.. FindEnemies(unit => unit.Hp <= 0)];
        Fallen = [.. fallen.Select(unit => settings.Enemys.Find(unit.EnemyId)).OfType<EnemySetting>()];
        DrawCaptures(new MersenneTwister(battle.MonsterSeed), [.. fallen]);
    }

    public EnemySetting[] Fallen { get; }

    public List<RewardItem> ChestItems { get; } = [];

    public List<uint> CapturedMonsters { get; } = [];

    /// <summary>How many things were picked up for a quest.</summary>
    public int CountFinds(uint questId)
    {
        var lying = _stage.Objects.Count(thing => thing.Quest == questId
            || (_settings.BattleObjs.Find(thing.ObjId) is { ObjType: BattleObjType.CollectQuest } row && (row.Param == $"{questId}" || thing.Content == questId)));
        return Math.Clamp(_report.CollectData.FirstOrDefault(find => find.uQuestID == questId)?.nCount ?? 0, 0, lying);
    }

    /// <summary>Each enemy gives as much of its honor as it has lost of its health.</summary>
    public int CountWarHonor() => (int)FindEnemies(unit => unit.MaxHp > 0).Sum(unit =>
        (_settings.Enemys.Find(unit.EnemyId)?.GuildWarHonor ?? 0) * (1 - Math.Clamp((double)unit.Hp / unit.MaxHp, 0, 1)));

    /// <summary>As many of each kind as the stage has places for.</summary>
    private IEnumerable<BattleHeroData> FindEnemies(Func<BattleHeroData, bool> counts) =>
        _report.BattleHeroDatas.Where(unit => unit.dataType == (byte)BattleHeroData.DataType.Enemy && counts(unit)).GroupBy(unit => unit.EnemyId)
            .SelectMany(kind => kind.Take(_places.Count(place => place.Contains(kind.Key)))).Take(_places.Count);

    private void OpenChests(RandomSource random)
    {
        var closed = _stage.Objects.Where(thing => _settings.BattleObjs.Find(thing.ObjId) is { ObjType: BattleObjType.Box }).Select(chest => chest.Content).ToList();
        foreach (var id in _report.GetBoxes)
        {
            if (!closed.Remove(id) || _settings.SpecialValues.Find(id) is not { } content)
                continue;
            var index = Probability.CumulativeDistribution(random, content.TargetProbs);
            var kind = content.TargetTypes!.ElementAtOrDefault(index);
            if (kind is ObjType.Item or ObjType.Money)
                ChestItems.Add(new(kind == ObjType.Money ? (uint)ItemDefine.ItemID.Money : content.TargetIds![index], content.TargetNums![index]));
            else if (kind == ObjType.Enemy)
                _places.Add([content.TargetIds![index]]);
        }
    }

    /// <summary>A chance depends on the last blow, which only the client saw; it is believed up to the game's limit.</summary>
    private void DrawCaptures(RandomSource random, List<BattleHeroData> untried)
    {
        _settings.TryGetSysVal(SysValSetting.ID.CaptureLimit, out int limit);
        _settings.TryGetSysVal(SysValSetting.ID.TutorialCapturedEnemy, out uint certain);
        foreach (var check in _report.MonsterCaptured)
        {
            var chance = CapturedCheck.Decode(check.prob);
            var isCaught = Probability.Prob1000(random, check.uEnemyID == certain ? chance : Math.Min(chance, limit));
            if (untried.Find(unit => unit.EnemyId == check.uEnemyID && unit.Captured == isCaught) is not { } prey)
            {
                // A failed try uses its enemy up, or a report could roll until it is lucky.
                untried.Remove(untried.Find(unit => unit.EnemyId == check.uEnemyID)!);
                continue;
            }
            untried.Remove(prey);
            if (isCaught && _settings.Monsters.Find(_settings.Enemys.Find(prey.EnemyId)?.MonsterId ?? 0) is { } monster)
                CapturedMonsters.Add(monster.Id);
        }
    }
}
