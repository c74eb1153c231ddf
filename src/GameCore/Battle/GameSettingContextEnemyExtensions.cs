/*
 * Collects the enemy rows of one group by scanning the whole table on each call; an unknown group
 * gives an empty list.
 */
namespace GameCore.BattleGameCore;

public static class GameSettingContextEnemyExtensions
{
    public static List<EnemySetting> GetEnemysFromGroup(this GameSettingContext settings, uint group) =>
        [.. settings.Enemys.Where(enemy => enemy.Group == group)];
}
