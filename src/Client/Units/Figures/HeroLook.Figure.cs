using System.Numerics;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <content>The skeletal form: an expression names the clips of its tracks.</content>
public sealed partial class HeroLook
{
    public const int BodyTrack = 0;
    public const int EyeTrack = 1;
    public const int MouthTrack = 2;

    /// <summary>How far above their place figures stand, unless a portrait says otherwise.</summary>
    private const float UsualLift = 180;

    private const int FirstOtherTrack = 3;
    private const string IdleMark = "wt";
    private const string UsualIdle = "wt01";

    [Wired] private SceneObject FigureArea = null!;

    private string m_EyeAnim = "";
    private string m_EyeAnimA = "";
    private string m_MouthAnim = "";
    private string m_MouthAnimA = "";
    private bool _isBlinking;

    public SkeletonView? Figure { get; private set; }

    /// <summary>Whose figure is shown.</summary>
    public HeroSetting? FigureHero { get; private set; }

    /// <summary>Takes the body's clip out of those that an expression names; the usual one if there is none.</summary>
    public static string TakeIdle(List<string> clips)
    {
        var idle = clips.FindLast(name => name.Contains(IdleMark, StringComparison.Ordinal)) ?? UsualIdle;
        clips.Remove(idle);
        return idle;
    }

    /// <summary>Shows the hero's figure in place of what was there; one that is there already stays as it is.</summary>
    /// <returns>False if the template is missing or holds no figure: nothing has changed then.</returns>
    public bool ShowFigure(Template? template, HeroSetting hero, float lift = UsualLift, float scale = 1)
    {
        if (FigureHero?.Id != hero.Id)
        {
            var copy = template?.Copy(FigureArea);
            if (copy?.Get<SkeletonView>() is not { } figure)
            {
                copy?.Destroy();
                return false;
            }

            RemoveFigure();
            (Figure, FigureHero, figure.Color) = (figure, hero, Color);
            figure.Object.SetLayer(Object.Layer);
            figure.Completed += EndBlink;
        }

        Figure!.Object.LocalPosition = new Vector3(hero.SpineOffsetX, hero.SpineOffsetY + lift, 0);
        Figure.Object.LocalScale = new Vector3(scale, scale, 1);
        foreach (var layer in _layers)
            layer.CloseImage();
        return true;
    }

    public void RemoveFigure()
    {
        Figure?.Object.Destroy();
        (Figure, FigureHero) = (null, null);
    }

    /// <summary>Lets the figure take on an expression. Eyes and mouth that it doesn't name stay; without one, only the body idles.</summary>
    /// <returns>Whether the body's clip began anew.</returns>
    public bool Wear(ExpressionGroup? group)
    {
        if (Figure is not { } figure)
            return false;
        List<string> others = group == null ? [] : [.. new[] { group.BrowPic, group.SpecialPic1, group.SpecialPic2 }.Where(name => name.Length > 0).Distinct()];
        var idle = TakeIdle(others);
        for (var track = FirstOtherTrack; track < SkeletonView.TrackCount; track++)
            figure.Clear(track);
        foreach (var (place, name) in others.Index())
            Loop(FirstOtherTrack + place, name);
        if (group != null)
            WearFace(group);
        if (figure.ClipOn(BodyTrack) == idle)
            return false;
        Loop(BodyTrack, idle);
        return true;
    }

    private void WearFace(ExpressionGroup group)
    {
        Take(ref m_EyeAnim, group.EyePic1);
        Take(ref m_EyeAnimA, group.EyePic2);
        Take(ref m_MouthAnim, group.MouthPic1);
        Take(ref m_MouthAnimA, group.MouthPic2);
        _isBlinking = false;
        Loop(EyeTrack, m_EyeAnim);
        PlayMouth();

        static void Take(ref string name, string given) => name = given.Length > 0 ? given : name;
    }

    private void PlayMouth() => Loop(MouthTrack, Talks && m_MouthAnimA.Length > 0 ? m_MouthAnimA : m_MouthAnim);

    private void PlayBlink()
    {
        _isBlinking = m_EyeAnim.Length > 0 && m_EyeAnimA.Length > 0;
        if (_isBlinking)
            Figure!.Play(EyeTrack, m_EyeAnimA, loops: false);
    }

    private void EndBlink(int track)
    {
        if (track != EyeTrack || !_isBlinking)
            return;
        _isBlinking = false;
        Loop(EyeTrack, m_EyeAnim);
    }

    private void Loop(int track, string clip)
    {
        if (clip.Length > 0)
            Figure?.Play(track, clip);
    }
}
