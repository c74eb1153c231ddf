using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using PracticeServer.Modules.Battle;
using PracticeServer.Players;

namespace PracticeServer.Modules.Dungeons;

/// <summary>The run through a dungeon that a player has open. Its units carry their wounds from floor to floor.</summary>
public sealed class DungeonBook(GameSettingContext settings, PracticeServerOptions options)
{
    /// <summary>Lent allies are filed as enemies, under a number that no enemy of a floor has.</summary>
    private const byte AllyIndex = byte.MaxValue;

    /// <summary>The character notes dungeons by their place in the table.</summary>
    public int GetPlace(DungeonSetting dungeon) => settings.Dungeons.Select(other => other.Id).ToList().IndexOf(dungeon.Id);

    public DungeonSetting? FindOpen(Player player) =>
        player.Character.DungeonCount <= 0 ? null : settings.Dungeons.ElementAtOrDefault(int.Log2(player.Character.DungeonCount));

    public bool IsFloorOfOpenRun(Player player, uint stageId) => FindOpen(player)?.GetAllStageInDungeon().Contains(stageId) == true;

    /// <summary>Who waits on the floors of a new run, all unhurt.</summary>
    public DungeonData[] CreateEnemies(Player player, DungeonSetting dungeon) =>
    [
        .. dungeon.GetAllStageInDungeon().Distinct().Select(settings.Stages.Find).OfType<StageSetting>().SelectMany(floor =>
            StageContents.Read(floor, options.ResourceFolders).Enemies.Where(id => settings.Enemys.Find(id) != null).Select((id, order) => new DungeonData
            {
                Id = Guid.NewGuid(), CharacterId = player.Id, StageGroup = dungeon.Id, StageId = floor.Id, Index = (byte)order,
                Type = (byte)DungeonData.UnitType.Enemy, UnitId = Guid.NewGuid(), EnemyId = id, UpdateTime = player.Now,
            })),
    ];

    /// <summary>The party's wounds, and those of the floor's own enemies.</summary>
    public static DungeonData[] GetWounds(Player player, uint stageId) => [.. player.Dungeon.GetAll(data => !IsEnemy(data) || data.StageId == stageId)];

    public static void NoteWounds(Player player, DungeonSetting dungeon, C2M_BattleFinish battle)
    {
        var enemies = GetWounds(player, battle.uStageID).Where(IsEnemy).ToList();
        // Enemies that fell in an earlier try were not on the board, so the report's numbers skip them.
        int[] orders = [.. Enumerable.Range(0, AllyIndex).Where(order => !enemies.Any(data => data.Index == order && data.HpLost == 100))];
        foreach (var (index, unit) in battle.BattleHeroDatas.Index())
        {
            if (unit.dataType == (byte)BattleHeroData.DataType.PlayerHero)
                Note(unit, DungeonData.UnitType.Hero, unit.HeroId, index, known => known.UnitId == unit.HeroId);
            else if (unit.dataType == (byte)BattleHeroData.DataType.PlayerMonster)
                Note(unit, DungeonData.UnitType.Monster, unit.MonsterId, index, known => known.UnitId == unit.MonsterId);
            else if (battle.pResult == "1" && unit.Index < orders.Length)
                Note(unit, DungeonData.UnitType.Enemy, Guid.NewGuid(), orders[unit.Index], known => enemies.Contains(known) && known.Index == orders[unit.Index]);
        }
        foreach (var ally in battle.AllyHeroDatas)
            Note(ally, DungeonData.UnitType.Enemy, ally.HeroId, AllyIndex, known => known.Index == AllyIndex && known.EnemyId == ally.EnemyId);
        if (battle.pResult == "2")
            player.Dungeon.LoadData([.. player.Dungeon.GetAll(data => !IsEnemy(data) || data.StageId != battle.uStageID)]);

        void Note(BattleHeroData unit, DungeonData.UnitType type, Guid id, int index, Func<DungeonData, bool> isSame)
        {
            var data = player.Dungeon.GetAll().FirstOrDefault(isSame)
                ?? new DungeonData { Id = Guid.NewGuid(), CharacterId = player.Id, UnitId = id, Type = (byte)type, EnemyId = unit.EnemyId };
            data.StageGroup = dungeon.Id;
            data.StageId = battle.uStageID;
            data.Index = (byte)index;
            var lost = unit.MaxHp <= 0 || unit.Hp <= 0 ? 100 : (uint)Math.Clamp(100 - (100L * unit.Hp / unit.MaxHp), 0, 99);
            // A retreat doesn't tell the gauges: they stay as they were when the floor was entered. So nobody is healed with them for nothing.
            if (battle.pResult == "0")
                data.HpLost = Math.Max(data.HpLost, lost);
            else
                (data.HpLost, data.Aoyi, data.Tactic) = (lost, unit.Aoyi, unit.Tactic);
            data.UpdateTime = player.Now;
            player.Dungeon.UpdateDungeon(data);
        }
    }

    private static bool IsEnemy(DungeonData data) => data.Type == (byte)DungeonData.UnitType.Enemy && data.Index != AllyIndex;
}
