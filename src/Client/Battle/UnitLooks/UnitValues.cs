using System.Collections;
using System.Numerics;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The numbers, words and icons that rise from a unit. Each show has a group of its own, so several can run at once.</summary>
public sealed class UnitValues : Component
{
    private const float LowestLine = -20;
    private const float LineGap = 20;
    private const float GroupScale = 1.5f;

    /// <summary>How far a show stands above one that began before it.</summary>
    private const float GroupGap = 36;

    // In shares of the screen's height: the highest place at which all lines can be read, and where the unit itself is out of sight.
    private const float HighestSeen = 0.87f, OutOfSight = 1.25f;

    private static readonly Wait Pause = Wait.Seconds(0.05f);

    [Wired] private Template ValueGroupPrefab = null!;
    [Wired] private Template MainValuePrefab = null!;
    [Wired] private Template MainCriticalValuePrefab = null!;
    [Wired] private Template StateTextPrefab = null!;
    [Wired] private Template CriticalTextPrefab = null!;
    [Wired] private Template StateIconGroupPrefab = null!;
    [Wired] private Template StateIconPrefab = null!;
    [Wired] private Atlas IconBuffAtlas = null!;

    public TextGradient? GreenToDark { get; set; }

    public TextGradient? RedToDark { get; set; }

    public TextGradient? BlueToDark { get; set; }

    public TextGradient? WhiteToDark { get; set; }

    /// <param name="type">None shows only the icons.</param>
    /// <param name="elementRate">Above 1 the unit is weak against the hit, below 1 it resists.</param>
    public IEnumerator Show(AtkType type, long value, float elementRate, bool isCrit, IReadOnlyList<string> icons)
    {
        var place = new Vector3(0, Object.Children.Count * GroupGap, 0);
        var show = new Lines(Copy(ValueGroupPrefab, Object));
        (show.Group.LocalPosition, show.Group.LocalScale) = (place, new Vector3(GroupScale));
        KeepInSight(show.Group);
        try
        {
            if (type == AtkType.Cure)
                yield return ShowNumber(show, MainValuePrefab, value, GreenToDark, "Recover-Normal");
            else if (type == AtkType.Dmg)
                yield return ShowHit(show, value, elementRate, isCrit);
            if (icons.Count > 0 && this.Alive())
                yield return ShowIcons(show, icons);
            if (show.Length > 0)
                yield return Wait.Seconds(show.Length);
            if (show.Group.OrNone()?.Get<TweenAlpha>() is not { } fade)
                yield break;
            fade.ResetToPlay();
            yield return Wait.While(() => fade.IsRunning);
        }
        finally
        {
            show.Group.OrNone()?.Destroy();
        }
    }

    /// <summary>The camera stays with the attacker, so a far target may stand at the screen's upper edge.</summary>
    private void KeepInSight(SceneObject group)
    {
        if (Get<Canvas>()?.Camera is { } camera && camera.ToViewport(Object.Position) is { Y: > HighestSeen and < OutOfSight } seen)
            group.Position -= Vector3.Transform(Vector3.UnitY, camera.Object.Rotation) * (seen.Y - HighestSeen) * camera.HeightAt(seen.Z);
    }

    private IEnumerator ShowHit(Lines show, long value, float elementRate, bool isCrit)
    {
        var colors = elementRate > 1 ? RedToDark : elementRate < 1 ? BlueToDark : WhiteToDark;
        if (value >= 1)
            yield return ShowNumber(show, isCrit ? MainCriticalValuePrefab : MainValuePrefab, value, colors, isCrit ? "Damage-Critical" : "Damage-Normal");
        if (!this.Alive() || (elementRate == 1 && !isCrit))
            yield break;
        var word = Write(show, elementRate == 1 ? CriticalTextPrefab : StateTextPrefab, "StateText-Normal");
        word.Content = elementRate > 1 ? "Weak" : elementRate < 1 ? "Resist" : "Critical";
        if (elementRate != 1)
            word.Gradient = colors;
        if (show.Height != LowestLine)
            show.Height += LineGap + word.FontSize / 2;
        word.Object.Parent!.LocalPosition = new Vector3(0, show.Height, 0);
        show.Height += word.FontSize / 2;
        yield return Pause;
    }

    private IEnumerator ShowNumber(Lines show, Template template, long value, TextGradient? colors, string clip)
    {
        var number = Write(show, template, clip);
        (number.Content, number.Gradient) = ($"{value}", colors);
        show.Height += number.FontSize / 2;
        number.Object.Parent!.LocalPosition = new Vector3(0, show.Height, 0);
        yield return Pause;
    }

    private IEnumerator ShowIcons(Lines show, IReadOnlyList<string> names)
    {
        var row = Copy(StateIconGroupPrefab, show.Group);
        var icons = names.Select(name => IconBuffAtlas[name]).OfType<Sprite>().Select(sprite => AddIcon(row, sprite)).ToList();
        if (icons.Count > 0 && show.Height != 0)
            show.Height += icons[0].Box.Size.Y / 2;
        row.LocalPosition = new Vector3(0, show.Height, 0);
        foreach (var icon in icons.TakeWhile(icon => icon.Alive()))
        {
            icon.Object.Active = true;
            show.Play(icon.Object.Parent!, "StateIcon");
            yield return Pause;
        }
        yield return null;
    }

    /// <summary>It keeps its place in the row while it is still hidden.</summary>
    private Image AddIcon(SceneObject row, Sprite sprite)
    {
        var slot = Copy(StateIconPrefab, row);
        var icon = slot.GetBelow<Image>(includeInactive: true)!;
        icon.Show(sprite, isResized: true, shows: false);
        slot.Box!.Size = sprite.Size;
        return icon;
    }

    private Text Write(Lines show, Template template, string clip)
    {
        var line = Copy(template, show.Group);
        show.Play(line, clip);
        return line.GetBelow<Text>(includeInactive: true)!;
    }

    private SceneObject Copy(Template template, SceneObject parent)
    {
        var copy = template.Copy(parent);
        copy.SetLayerOfAll(Object.Layer);
        return copy;
    }

    /// <summary>One show, growing upwards.</summary>
    private sealed class Lines(SceneObject group)
    {
        public SceneObject Group => group;

        /// <summary>Where the next line stands.</summary>
        public float Height { get; set; } = LowestLine;

        /// <summary>Of the clip that began last; the show waits for it.</summary>
        public float Length { get; private set; }

        public void Play(SceneObject line, string clip)
        {
            var animator = line.Get<Animator>()!;
            animator.Play(clip);
            Length = animator.LengthOf(clip);
        }
    }
}
