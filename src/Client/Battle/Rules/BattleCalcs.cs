using BattleSpace;
using GameCore;

namespace Assets.Modules.Battle;

/// <summary>
/// What skills do. The same seeds must give the same battle, so the order of draws, the sums in floats and every cut
/// to a whole number are rules. A forecast draws nothing.
/// </summary>
/// <remarks>A skill runs through them in this order: effects before the damage, the damage, the hit, effects after it.</remarks>
public partial class BattleCalcs(BattleContext context)
{
    private const uint FirstBattleTutorial = 1;
    private const uint CaptureTutorial = 7;

    public GameSettingContext Setting => context.Settings;

    public BattleManager Manager => context.Manager;

    /// <summary>What a unit gains for its special gauge by a normal attack, and by any other skill.</summary>
    public int AtkRecoverAP { get; } = context.Settings.TryGetSysVal(SysValSetting.ID.AtkRecoverAp, out int attack) ? attack : 1;

    public int SkillRecoverAP { get; } = context.Settings.TryGetSysVal(SysValSetting.ID.SkillRecoverAp, out int skill) ? skill : 1;

    private bool IsTutorialBattle1 => context.TutorialGroup() == FirstBattleTutorial;

    private bool IsTutorialBattle5 => context.TutorialGroup() == CaptureTutorial;

    /// <summary>The turns in which a side acts.</summary>
    public static BattleBase.TurnType UnitTypeToTurnType(UnitType unitType) => unitType switch
    {
        UnitType.Other => BattleBase.TurnType.OTHER,
        UnitType.Enemy => BattleBase.TurnType.ENEMY,
        _ => BattleBase.TurnType.PLAYER,
    };

    public static UnitType TurnTypeToUnitType(BattleBase.TurnType turnType, out BHero.DataType dataType)
    {
        (var unitType, dataType) = turnType switch
        {
            BattleBase.TurnType.PLAYER => (UnitType.Player, BHero.DataType.Hero),
            BattleBase.TurnType.PLAYERPET => (UnitType.Player, BHero.DataType.Monster),
            BattleBase.TurnType.ENEMY => (UnitType.Enemy, BHero.DataType.Enemy),
            _ => (UnitType.None, BHero.DataType.Hero),
        };
        return unitType;
    }

    private static float GetFloat(GameSettingContext settings, SysValSetting.ID id) => settings.TryGetSysVal(id, out float value) ? value : 0;
}
