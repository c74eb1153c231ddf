using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <summary>The numbers of a buff, as a unit's totals read them.</summary>
public class BBuffAttr
{
    public BuffType Type;
    public AbleConvertFrom AbleConvertFrom;
    public AbleConvertTo AbleConvertTo;
    public float ableConvertRatioFrom;
    public float ableConvertRatioTo;

    /// <summary>A share: 0.2 is a fifth more.</summary>
    public float fScale;

    public float fAdd;

    public BBuffAttr Clone() => (BBuffAttr)MemberwiseClone();
}
