using Assets.Modules.Battle;
using BattleSpace;

namespace Assets.Modules.Dialog;

/// <summary>One small figure of a step that stands on a battle map.</summary>
public class DialogSDHeroInfo
{
    /// <summary>Names the figure across the steps.</summary>
    public string pSDHeroInfoId = "";

    public uint uSDHeroId;
    public GridPos vPos;
    public GridPos vTargetPos;
    public byte cMovingMode;

    /// <summary>Cells to visit in order; when there are any they stand in for the single target.</summary>
    public List<GridPos> vTargetPosList = [];

    public MoveDirect aMove;
    public BattleUnit.State xSDState;
    public string pOrderAnim = "";
    public bool bOnce;
    public string pActionSE = "";
    public byte cShowAction;
    public byte cMoodType;
    public byte cShowMood;
}
