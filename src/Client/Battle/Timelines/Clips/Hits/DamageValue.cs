/*
 * Lays out a damage number from digit sprites, adds marks and a hit count, then animates and fades
 * it. SetData starts Jump, which waits for the delay, lets LayOut build and place everything, and
 * then plays the animation. Whatever is laid out must also join Sprites, because SetAlpha fades
 * only that list. Running totals and misses stop after the layout and don't fade here. Every
 * update corrects mirroring and the side on which the number stands.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>A number that jumps and fades, with its marks. Lengths are hundredths of a cell.</summary>
public sealed class DamageValue : Component
{
    private const int DigitWidth = 41;
    private const int MarkStep = 51;
    private const float LeftEdge = -550;
    private static readonly Color CriticalColor = new(1, 0.92156863f, 0.015686275f);

    [Wired] public Atlas NumberAtlas = null!;
    public int BaseOrder = 11;

    /// <summary>Keeps the number readable under a mirrored parent.</summary>
    public bool FlipX;

    [Wired] private SceneObject NumberParent = null!, HitParent = null!;
    [Wired] private SpriteView Miss = null!, Crit = null!, Total = null!, Weak = null!, Guard = null!, Normal = null!;
    [Wired] private SpriteView HitWord = null!, HitBackground = null!;
    [Wired] private SpriteView? NoEffect, BuffMessage, Fast, Slow;
    [Wired(".")] private Animator ValueAnimator = null!;
    [Wired(nameof(HitParent))] private Animator HitAnimator = null!;

    // Everything that fades together.
    private readonly List<SpriteView> Sprites = [];
    private bool Started;

    public DamageValueInfo? Info { get; private set; }

    /// <summary>
    /// Before OnStart this only stores the info; OnStart then passes it in again, so data set early
    /// still gets its jump.
    /// </summary>
    public void SetData(DamageValueInfo? info)
    {
        Info = info;
        if (info == null || !Started)
            return;
        HitParent.Active = false;
        foreach (var mark in (SpriteView?[])[Miss, Crit, Total, Weak, Guard, Normal, NoEffect, BuffMessage, Fast, Slow])
            mark?.Object.Active = false;
        StartRoutine(Jump(info));
    }

    public Sprite? GetNumberSprite(char digit) => NumberAtlas["BattleW_R_" + digit];

    public void DeleteObj() => Object.Destroy();

    protected override void OnStart()
    {
        Started = true;
        SetData(Info);
    }

    protected override void OnUpdate()
    {
        // This must come before KeepLeft, which reads the sign of the local scale that is changed
        // here.
        if (FlipX && Object.Scale.X < 0)
            Object.LocalScale *= new Vector3(-1, 1, 1);
        KeepLeft();
    }

    private static bool IsRunningTotal(DamageValueInfo info) => info is { IsTotal: true, IsFinalShow: false };

    private IEnumerator Jump(DamageValueInfo info)
    {
        yield return Wait.Seconds(info.DelayTime);
        LayOut(info);
        if (IsRunningTotal(info))
            HitAnimator.Enabled = true;
        if (IsRunningTotal(info) || info.IsMiss)
            yield break;

        ValueAnimator.Enabled = true;
        ValueAnimator.Play(info.JumpDirection switch
        {
            DamageValueInfo.Direction.LEFT => "DamageValueLeft",
            DamageValueInfo.Direction.RIGHT => "DamageValueRight",
            _ => "DamageValueUp",
        });
        var length = ValueAnimator.Length;
        for (var passed = 0f; passed < length; passed += Clock.Delta)
        {
            // A final number stays clear for longer: halfway through, its alpha is still about
            // 0.996, against 0.5 for the others.
            SetAlpha(1 - MathF.Pow(passed / length, info.IsFinalShow ? 8 : 1));
            yield return null;
        }

        // The loop's last step comes before the full length, so some alpha could be left over.
        SetAlpha(0);
    }

    private void SetAlpha(float alpha) => Sprites.ForEach(sprite => sprite.Color = sprite.Color.WithAlpha(alpha));

    private void LayOut(DamageValueInfo info)
    {
        var digits = 0;
        if (info.IsMiss)
            Show(Miss, 0);
        else if (info.Effect == BonusEffect.None)
            digits = LayOutValue(info);
        if (!info.IsFinalShow)
            return;
        // The place is kept between LeftEdge and a limit that depends on the digits: four digits
        // give 3 * 51 + 137 = 290. A miss or a bonus effect has 0 digits and only the left limit.
        var x = Math.Max(Object.Position.X, LeftEdge);
        Object.Position = Object.Position with { X = digits == 0 ? x : Math.Min(x, (digits - 1) * MarkStep + 137) };
    }

    /// <returns>The digits that it takes room for.</returns>
    private int LayOutValue(DamageValueInfo info)
    {
        var text = info.Value.ToString(CultureInfo.InvariantCulture);
        // Short numbers take the room of three digits, so 7 is placed like 700.
        var digits = Math.Max(3, text.Length);
        // A running total draws no value, yet its length still decides where the hit count goes.
        if (!IsRunningTotal(info))
            AddDigits(text, NumberParent, new Vector3(DigitWidth, 0, 0.01f), new Vector3(100, 100, 1), info.IsCrit ? CriticalColor : Color.White);
        // Longer numbers start further left: three digits shift by -0.205, five by -0.615.
        Object.LocalPosition += new Vector3((digits - 2) * -0.205f, 0.5f, 0);
        KeepLeft();

        var end = (digits - 1) * MarkStep;
        if (info.IsTotal)
            LayOutHits(info, end);
        var isFinalTotal = info is { IsTotal: true, IsFinalShow: true };
        var raise = info.IsTotal ? 2 : 0;
        // A final total shows either Crit or Total. Otherwise Crit appears only with the first
        // hit, and the element's mark only with a first hit that isn't a total.
        if (info.IsCrit && (isFinalTotal || info.Hit == 1))
            Show(Crit, raise);
        if (!info.IsCrit && isFinalTotal)
            Show(Total, raise);
        if (isFinalTotal || info is { Hit: 1, IsTotal: false })
        {
            var mark = info.ElementRate > 0 ? Weak : info.ElementRate < 0 ? Guard : Normal;
            // Normal stands one digit's width before the number, the other two behind it: for five
            // digits, end is 204 and the mark is at 286.
            mark.Object.LocalPosition = new Vector3(mark == Normal ? -DigitWidth : end + 82, 0, 0);
            Show(mark, raise);
        }

        return digits;
    }

    private void LayOutHits(DamageValueInfo info, int end)
    {
        if (!info.IsFinalShow)
        {
            Object.LocalPosition += new Vector3(-0.6f, 0.12f, 0);
            Show(HitBackground, 0);
        }

        HitParent.Active = true;
        HitParent.LocalPosition = new Vector3(end + 97, info.IsFinalShow ? 0.8f : -0.7f, 0);
        // The step runs to the left, so the digits are reversed first: 12 becomes "21", with the 2
        // at 0 and the 1 at -0.31.
        AddDigits(string.Concat(info.Hit.ToString(CultureInfo.InvariantCulture).Reverse()), HitParent, new Vector3(-0.31f, 0, -0.01f), Vector3.One, Color.White);
        Sprites.Add(HitWord);
    }

    private void AddDigits(string text, SceneObject parent, Vector3 step, Vector3 scale, Color color)
    {
        for (var i = 0; i < text.Length; i++)
        {
            var digit = new SceneObject(text[i].ToString(), parent) { Layer = Object.Layer, LocalPosition = step * i, LocalScale = scale }.Add<SpriteView>();
            (digit.Sprite, digit.Order, digit.Color) = (GetNumberSprite(text[i]), BaseOrder, color);
            Sprites.Add(digit);
        }
    }

    private void Show(SpriteView mark, int raise)
    {
        mark.Object.Active = true;
        mark.Order += raise;
        Sprites.Add(mark);
    }

    // The digits run to the right of the object's place, as the player sees them.
    private void KeepLeft()
    {
        // Equal signs mean that the place is on the wrong side: scale 1 at x 0.4 moves to -0.4,
        // while a mirrored scale of -1 keeps 0.4.
        if (Object.LocalScale.X * Object.LocalPosition.X > 0)
            Object.LocalPosition *= new Vector3(-1, 1, 1);
    }
}
