using GameCore.BattleGameCore;

namespace Assets.Modules.Battle;

/// <summary>What a battle object acts on.</summary>
public record BattleObjTarget(int nIndex, int nTarget, GridPos pos, BattleObjSetting xmlData);
