using GameCore.BattleGameCore;

namespace Vyr.Units;

/// <summary>Where an enemy's figure lies. Enemies look and sound like the hero or monster whose picture they have.</summary>
public static partial class EnemyExtensions
{
    public static string IconPath(this EnemySetting enemy) =>
        string.Format(enemy.dataType == EnemySetting.DataType.Hero ? Constants.HEROHEAD_SOURCE_PATH : Constants.ENEMYHEAD_SOURCE_PATH, enemy.picId);

    public static string SDPath(this EnemySetting enemy) => SDFigures.PathOf(enemy.picId);

    public static string SDControllerPath(this EnemySetting enemy) => SDFigures.ControllerPathOf(enemy.picId);

    public static string ElementPicName(this EnemySetting enemy) => GUIExtensions.ElementPicName(enemy.Element);

    /// <summary>What the enemy says as it falls.</summary>
    public static uint GetDeadDialogID(this EnemySetting enemy) => unchecked(enemy.picId * 10000 + 24);
}
