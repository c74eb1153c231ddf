namespace Assets.Modules.Battle;

/// <summary>A battle object without its row, to be stored.</summary>
public record BattleObjData(int nIndex, GridPos pos, uint objID, bool bCasting, bool bCasted);
