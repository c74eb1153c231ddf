/*
 * Puts a hero's face together from sprites and keeps it moving. SetHero has to come first, since
 * it sets the folder from which Show loads the pieces. Show stores the sprites for open and shut
 * eyes and for the silent and talking mouth, and the two routines for blinking and talking swap
 * between them. Because they read these fields anew at each swap, a changed expression takes
 * effect without restarting them.
 */
using System.Collections;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>A hero's half figure with a face put together from pieces: it shows feelings, blinks and talks.</summary>
public sealed class HeroFace : Component
{
    private const float BlinkTime = 0.12f;
    private const float MouthTime = 0.14f;

    [Wired] private Image Figure = null!;
    [Wired] private Image Eyes = null!;
    [Wired] private Image Mouth = null!;
    [Wired] private Image Brows = null!;
    [Wired] private Image[] Extra = null!;

    private string _folder = "";
    private Sprite? _open;
    private Sprite? _shut;
    private Sprite? _silent;
    private Sprite? _talking;
    private bool _talks;

    public void SetHero(HeroSetting hero)
    {
        _folder = $"HeroDialog/{hero.GetPicId}/";
        Figure.Load($"{_folder}Hero_{hero.GetPicId}");
        Show(hero, ExpressionType.Normal);
    }

    /// <summary>Takes on an expression; what it doesn't name stays as it was.</summary>
    public void Show(HeroSetting hero, ExpressionType type)
    {
        // A hero without this expression keeps the present face.
        if (Array.Find(hero.ExpressionGroups ?? [], group => group.ExpressType == type) is not { } group)
            return;
        // An empty name gives null, so the earlier sprite is kept and the routines still have
        // something to show.
        _open = Piece(group.EyePic1) ?? _open;
        _shut = Piece(group.EyePic2) ?? _shut;
        _silent = Piece(group.MouthPic1) ?? _silent;
        _talking = Piece(group.MouthPic2) ?? _talking;
        Eyes.Show(_open);
        Mouth.Show(_silent);
        // Brows and extras are not remembered: an empty name passes null on, so the last
        // expression's piece doesn't linger.
        Brows.Show(Piece(group.BrowPic));
        Extra[0].Show(Piece(group.SpecialPic1));
        Extra[1].Show(Piece(group.SpecialPic2));
    }

    /// <summary>Moves the mouth until it is told to stop.</summary>
    public void Talk(bool talks)
    {
        // A repeated call must not start a second mouth routine beside the first.
        if (_talks == talks)
            return;
        _talks = talks;
        if (talks)
            StartRoutine(MoveMouth());
    }

    protected override void OnEnabled()
    {
        // Were this still true from before, the next Talk(true) would return at once and the mouth
        // would stay still.
        _talks = false;
        StartRoutine(Blink());
    }

    private Sprite? Piece(string name) => name.Length == 0 ? null : Asset.Load<Sprite>(_folder + name);

    private IEnumerator Blink()
    {
        while (true)
        {
            // The pause is drawn in tenths of a second: 20 gives 2 seconds, 45 gives 4.5.
            yield return Wait.Seconds(Probability.GetRandomInt(20, 60) / 10f);
            Eyes.Show(_shut);
            yield return Wait.Seconds(BlinkTime);
            Eyes.Show(_open);
        }
    }

    private IEnumerator MoveMouth()
    {
        for (var open = true; _talks; open = !open)
        {
            Mouth.Show(open ? _talking : _silent);
            yield return Wait.Seconds(MouthTime);
        }

        // The loop may end on the open mouth, so it is closed here.
        Mouth.Show(_silent);
    }
}
