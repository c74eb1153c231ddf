/*
 * Keeps the mutable state of one board object and turns it into a record that names the settings
 * row only by its id.
 */
using GameCore.BattleGameCore;

namespace Assets.Modules.Battle;

/// <summary>An object on a cell.</summary>
public class BattleObj(int nIndex, GridPos pos, BattleObjSetting xmlData, bool bCasting, bool bCasted)
{
    public int nIndex = nIndex;
    public GridPos pos = pos;
    public BattleObjSetting xmlData = xmlData;
    public bool bCasting = bCasting;
    public bool bCasted = bCasted;
    public List<BattleObjTarget> targetS = [];

    /// <summary>
    /// Reads the fields as they stand now, not the constructor's arguments, and leaves targetS out.
    /// </summary>
    public BattleObjData ToData() => new(nIndex, pos, xmlData.Id, bCasting, bCasted);
}
