/*
 * Carries one portrait's settings from DialogScript, which reads and writes them, to
 * DialogCharaSetObj.
 */
namespace Assets.Modules.Dialog;

/// <summary>One portrait figure of a step.</summary>
public class DialogHeroInfo
{
    public uint uDialogHeroInfoId;
    public uint uDialogHeroId;
    public bool bSetBlockAlpha;
    /// <summary>
    /// True draws the portrait in white, false in the listeners' grey.
    /// </summary>
    public bool bHeroShadow;
    /// <summary>
    /// Index into DialogCharaSetObj.Places: 6 is the middle, and so is anything above 12.
    /// </summary>
    public byte cHeroPosType;

    /// <summary>Drawing order among the figures.</summary>
    public int nDepth;

    public byte cHeroReverseType;
    public int nOffsetX;
    public int nOffsetY;
    public byte cHeroExpressionType;
    public byte cDebutFuncType;
    public bool bDebutSideLeft;
    public string pDebutSEId = "";
    public byte cReActionFuncType;
    public byte cReActionHeroPosType;
    public string pReActionSEId = "";
    public byte cExitFuncType;
    public bool bExitSideLeft;
    public string pExitSEId = "";
}
