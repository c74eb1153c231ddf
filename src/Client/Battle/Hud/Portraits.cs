using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Vyr.Runtime;

namespace BattleSpace;

/// <summary>The pictures that stand for a unit in the panels of a battle.</summary>
public static class Portraits
{
    /// <summary>Heroes have a bust, and so have the enemies that are people; monsters have only a head.</summary>
    public static bool HasBust(this BHero unit) =>
        unit.dataType == BHero.DataType.Hero || (unit.dataType == BHero.DataType.Enemy && unit.xmlEnemy?.dataType == EnemySetting.DataType.Hero);

    public static string HeadPath(this BHero unit) => string.Format(unit.HasBust() ? Constants.HEROHEAD_SOURCE_PATH : Constants.ENEMYHEAD_SOURCE_PATH, unit.uPicID);

    /// <summary>The bust, or the head of one who has none.</summary>
    public static string PortraitPath(this BHero unit) => unit.HasBust() ? string.Format(Constants.HEROHEAD2_SOURCE_PATH, unit.uPicID) : unit.HeadPath();
}
