using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>Fills the rows that every window before a battle has.</summary>
public static class StageCells
{
    /// <summary>From this many cells on, a row reaches the right half of the screen, and tips open on the left.</summary>
    private const int LongRow = 5;

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    /// <summary>For a group of <see cref="FinObj"/>.</summary>
    public static void ShowConditions(this CellGroup rows, IReadOnlyList<string> texts) =>
        // The game data part their lists at blanks, so the words of one text are joined by blanks that don't break.
        rows.Show<FinObj, string>(texts, (row, text) => row.SetData(text.Replace('\u00A0', ' ')));

    /// <summary>For a group of <see cref="OptionObj"/>.</summary>
    public static void ShowGoals(this CellGroup rows, StageSetting stage, StageData? record) =>
        rows.Show<OptionObj, StageGoal>(stage.GetGoals(Settings, record), (row, goal) => row.SetData(goal.Setting, goal.IsPassed));

    /// <summary>For a group of <see cref="MonsterInfoObj"/>.</summary>
    public static void ShowEnemies(this CellGroup cells, IEnumerable<uint> enemyIds)
    {
        List<EnemySetting> enemies = [.. enemyIds.Select(Settings.Enemys.Find).OfType<EnemySetting>()];
        cells.Show<MonsterInfoObj, EnemySetting>(enemies, (cell, enemy) =>
        {
            cell.SetData(enemy);
            cell.OfferTip(enemies.Count < LongRow);
        });
    }

    /// <summary>The same for the enemies of a dungeon, with the health that they have left.</summary>
    public static void ShowEnemies(this CellGroup cells, IEnumerable<DungeonData> records)
    {
        List<DungeonData> known = [.. records.Where(record => Settings.Enemys.Find(record.EnemyId) != null)];
        cells.Show<MonsterInfoObj, DungeonData>(known, (cell, record) =>
        {
            cell.SetData(Settings.Enemys.Find(record.EnemyId));
            cell.AddDungeonData(record);
            cell.OfferTip(known.Count < LongRow);
        });
    }

    /// <summary>For a group of <see cref="DropItemObj"/>. A stage that names drops to show keeps those of its groups secret.</summary>
    public static void ShowDrops(this CellGroup cells, StageSetting stage)
    {
        var drops = stage.DropGroups.SelectMany(group => group.DropProbs);
        List<ItemSetting> items = stage.dropShows.Length > 0 ? [] : [.. drops.Select(drop => FindItem(drop.uItemId)).OfType<ItemSetting>()];
        cells.Show<DropItemObj, ItemSetting>(items, (cell, item) =>
        {
            cell.SetData(item);
            cell.OfferTip(items.Count < LongRow);
        });
    }

    private static ItemSetting? FindItem(uint id)
    {
        var item = Settings.Items.Find(id);
        if (item == null)
            EngineLog.Error($"Item setting not found , Item Id = {id}");
        return item;
    }
}
