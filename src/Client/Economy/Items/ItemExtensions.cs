using GameCore;
using GameCore.ItemsGameCore;

namespace ItemSpace;

/// <summary>Which pictures show an item.</summary>
public static class ItemExtensions
{
    /// <summary>Where the frames of rarities and the like lie.</summary>
    public const string FrameFolder = "Assets/Bundles/GUI_Common/IconBg/";

    public static string IconPath(this ItemSetting item) => $"Assets/Bundles/{item.PicFloder}/{item.PicName}.png";

    /// <summary>The name of the frame that tells the item's rarity.</summary>
    public static string RarityPicName(this ItemSetting item) => item.ItemFunction switch
    {
        ItemFunction.EquipMaterial => $"icon_mbg_{(int)item.Rarity + 1}",
        ItemFunction.EquipDesignPaper => $"icon_pbg_{(int)item.Rarity + 1}",
        _ => $"icon_bg_{(int)item.Rarity + 1}",
    };

    public static string RarityPicPath(this ItemSetting item) => FrameFolder + item.RarityPicName();

    /// <summary>The sign of an ability; none for what has no sign.</summary>
    public static string HeroDetailIconPicName(AbleObj.Able able, DamageType damageType) => able switch
    {
        AbleObj.Able.Hp => "HeroDetailIcon08",
        AbleObj.Able.Atk => damageType == DamageType.Magic ? "HeroDetailIcon02" : "HeroDetailIcon01",
        AbleObj.Able.PhysicalDef => "HeroDetailIcon03",
        AbleObj.Able.MagicDef => "HeroDetailIcon04",
        _ => "",
    };
}
