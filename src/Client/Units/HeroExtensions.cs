/*
 * Builds asset paths and atlas picture names from a hero's settings, and puts two kinds of sign on
 * an Image. Three different keys are in use: GetPicId for heads, cards and the moving portrait,
 * Index for the story pictures, and GetSdId for what SDFigures locates. They must not be swapped,
 * as each has to match how its own assets are named. The path methods only put strings together
 * and don't check that the asset exists.
 */
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Where a hero's pictures and figures lie, and what they are called in their atlases.</summary>
public static partial class HeroExtensions
{
    /// <summary>
    /// Goes to Ranked.Name for both the rarity sign and the head frame, so a change here affects
    /// both sets of pictures.
    /// </summary>
    private const int RankCount = 6;

    /// <summary>
    /// Takes the file name from IconName, so path and picture name change together: a GetPicId of
    /// 12 gives "Assets/Bundles/HeroHead/HeroHead_12.png".
    /// </summary>
    public static string IconPath(this HeroSetting hero) => $"Assets/Bundles/HeroHead/{hero.IconName()}.png";

    public static string IconName(this HeroSetting hero) => $"HeroHead_{hero.GetPicId}";

    public static string Icon2Path(this HeroSetting hero) => $"Assets/Bundles/HeroHead2/HeroHead2_{hero.GetPicId}.png";

    public static string CardPath(this HeroSetting hero) => $"Assets/Bundles/HeroCard/{hero.CardName()}.png";

    public static string CardName(this HeroSetting hero) => $"HeroCard_{hero.GetPicId}";

    /// <summary>The moving portrait.</summary>
    public static string SpinePath(this HeroSetting hero) =>
        $"Assets/Bundles/HeroSpine/{hero.GetPicId}/{hero.GetPicId}{AssetExtension.Template}";

    /// <summary>The figure of the moving portrait.</summary>
    public static string SkeletonPath(this HeroSetting hero) => $"Assets/Bundles/HeroSpine/{hero.GetPicId}/bones";

    /// <summary>The faces that the hero makes in stories.</summary>
    public static string DialogAtlasPath(this HeroSetting hero) =>
        $"Assets/Bundles/HeroDialog/{hero.Index}/{hero.Index}{AssetExtension.Atlas}";

    /// <summary>
    /// The first matching group wins, empty entries are passed over, and the result is null when
    /// none matches.
    /// </summary>
    public static ExpressionGroup? FindExpression(this HeroSetting hero, ExpressionType expression) =>
        Array.Find(hero.ExpressionGroups, group => group?.ExpressType == expression);

    public static string DialogBodyPath(this HeroSetting hero) => $"Assets/Bundles/HeroDialog/{hero.Index}/Hero_{hero.Index}.png";

    public static string SDPath(this HeroSetting hero) => SDFigures.PathOf(hero.GetSdId);

    public static string SDControllerPath(this HeroSetting hero) => SDFigures.ControllerPathOf(hero.GetSdId);

    /// <summary>
    /// For callers that have only the figure's number and no hero settings.
    /// </summary>
    public static string SDControllerPath(uint sdId) => SDFigures.ControllerPathOf(sdId);

    public static string ElementPicName(this HeroSetting hero) => GUIExtensions.ElementPicName(hero.Element);

    /// <summary>The sign of the hero's rarity; nothing for an unknown one.</summary>
    public static string RarePicName(this HeroSetting hero) => hero.RarePicName((int)hero.Rare);

    /// <summary>
    /// The given star replaces the hero's own rarity; the hero itself isn't read.
    /// </summary>
    public static string RarePicName(this HeroSetting hero, int star) => Ranked.Name("herorare_", star, RankCount);

    /// <summary>The frame around the hero's head.</summary>
    public static string RareBlockName(this HeroSetting hero) => hero.RareBlockName((int)hero.Rare);

    public static string RareBlockName(this HeroSetting hero, int star) => Ranked.Name("icon_herorank_", star, RankCount);

    /// <summary>
    /// The name comes from the element alone, so the caller must bring the atlas that holds those
    /// pictures.
    /// </summary>
    public static void ShowAttrPic(this Image image, HeroElement element, Atlas atlas) =>
        image.SetImage(atlas[GUIExtensions.ElementPicName(element)], false);

    public static void ShowTypeAttrPic(this Image image, DamageType damageType, Atlas atlas) =>
        image.SetImage(atlas[GUIExtensions.TypeAttrPicName(damageType)], false);

    /// <summary>The drawn hero.</summary>
    public static HeroSetting? GetSetting(this DrawCardResultData card, GameSettingContext settings) => settings.Heros.Find(card.HeroId);
}
