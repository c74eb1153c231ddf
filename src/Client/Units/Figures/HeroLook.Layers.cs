/*
 * Draws a hero as stacked pictures, for when there is no skeletal Figure. ShowLayers fills the
 * layers from an atlas; after that OnUpdate calls MoveLayers each frame while Figure is null. Eyes
 * and mouth are pairs of pictures that Swap shows one at a time, and two countdowns decide when
 * each pair changes.
 */
using System.Numerics;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Units;

/// <content>The form in layers: an expression names pictures of the hero's atlas.</content>
public sealed partial class HeroLook
{
    private const float ClosedEyeTime = 0.12f;
    private const float ClosedMouthTime = 0.05f;

    [Wired] public Image Body = null!;
    [Wired] public Box Face = null!;
    [Wired] private Image Brow = null!;
    [Wired] private Image Eye1 = null!;
    [Wired] private Image Eye2 = null!;
    [Wired] private Image Mouth1 = null!;
    [Wired] private Image Mouth2 = null!;
    [Wired] private Image Special1 = null!;
    [Wired] private Image Special2 = null!;

    private float _untilEyesOpen;
    private float _untilMouthMoves;

    /// <summary>Puts the body at a place, beside the hero's own offset, and the face where it belongs on it.</summary>
    public void PlaceLayers(HeroSetting hero, Vector2 place = default, float scale = 1)
    {
        Body.Object.LocalPosition = new Vector3(hero.PicOffsetX + place.X, place.Y, 0);
        Body.Object.LocalScale = new Vector3(scale, scale, 1);
        Face.AnchoredPosition = new Vector2(hero.FacePicOffsetX, hero.FacePicOffsetY);
    }

    /// <param name="withBody">False leaves a body that is shown already.</param>
    public void ShowLayers(Atlas atlas, HeroSetting hero, ExpressionGroup group, bool withBody = true)
    {
        RemoveFigure();
        // The order must match _layers as OnCreated fills it, since names and layers are paired by
        // index; index 0 is the body.
        string[] names = [$"Hero_{hero.Index}", group.BrowPic, group.EyePic1, group.EyePic2, group.MouthPic1, group.MouthPic2, group.SpecialPic1, group.SpecialPic2];
        // A hidden body is loaded even when withBody is false, so the face never stands alone.
        for (var i = withBody || !Body.Object.Active ? 0 : 1; i < names.Length; i++)
            _layers[i].SetImage(atlas[names[i]]);
        CloseEyes(false);
        OpenMouth(false);
    }

    private static void Swap(Image usual, Image other, bool showsOther)
    {
        // Without a second picture the usual one stays, so a blink then changes nothing; with
        // neither, both are hidden.
        other.Object.Active = showsOther && other.Sprite != null;
        usual.Object.Active = !other.Object.Active && usual.Sprite != null;
    }

    private void MoveLayers()
    {
        // The countdown runs only while the closed eyes are shown.
        if (Eye2.Object.Active && (_untilEyesOpen -= Clock.Delta) <= 0)
            CloseEyes(false);
        if (Talks && (_untilMouthMoves -= Clock.Delta) <= 0)
            OpenMouth(!Mouth2.Object.Active);
    }

    private void CloseEyes(bool closes)
    {
        Swap(Eye1, Eye2, closes);
        _untilEyesOpen = ClosedEyeTime;
    }

    private void OpenMouth(bool opens)
    {
        Swap(Mouth1, Mouth2, opens);
        // An open mouth lasts 0.1 to 0.25 seconds, a closed one 0.05.
        _untilMouthMoves = opens ? LookChance.Between(0.1f, 0.25f) : ClosedMouthTime;
    }
}
