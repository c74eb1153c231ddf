using System.Collections;
using GameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>A hero's large portrait, wherever one is shown. Each expression says whether it is a skeletal figure or a picture.</summary>
public sealed class CommonHeroPicSet : Component
{
    public const string Layout = "GUI/Figures/CommonHeroPicSet";

    private const float Lift = 500;
    private const float Scale = 1.5f;
    private const float ExceedLift = 300;

    [Wired(".")] public HeroLook Look = null!;

    private Type m_Type;
    private HeroSetting? _hero;
    private FromType _from;
    private Routine? _load;

    public enum Type
    {
        Pic = 0,
        Spine = 1,
    }

    /// <summary>Where it is shown. A figure is drawn and clipped with its window, so only its placement depends on it.</summary>
    public enum FromType : byte
    {
        Normal = 0,
        Tutorial = 1,
        HeroInfoPage = 2,
        HeroExceedAni = 3,
        PersonalRecordDetail = 4,
        NoGuild = 5,
        OtherRecordDetail = 6,
    }

    public Image HeroImage => Look.Body;

    /// <summary>Shows the hero once the pictures are there; the last call wins. A figure of the same hero is left as it is.</summary>
    /// <param name="withBody">False changes only the face of a picture that is shown.</param>
    /// <param name="ready">Runs when the portrait has been drawn anew; not if that failed or wasn't needed.</param>
    public void SetPic(
        HeroSetting hero, ExpressionType expression = ExpressionType.Normal, bool withBody = true, Action? ready = null, FromType from = FromType.Normal)
    {
        _from = from;
        if (Choose(hero, expression) is not { } group)
            return;
        if (m_Type == Type.Pic)
            Start(DrawPicture(hero, group, withBody, ready));
        else if (Look.FigureHero?.Id != hero.Id)
            Start(DrawFigure(hero, group, from, ready));
    }

    /// <summary>For those who hold the atlas: a picture shows at once, and a figure of the same hero takes on the expression.</summary>
    public void SetPic(HeroSetting hero, ExpressionType expression, Atlas? atlas)
    {
        if (Choose(hero, expression) is not { } group)
            return;
        if (m_Type == Type.Spine)
            Start(DrawFigure(hero, group, FromType.Normal, Look.Blink));
        else if (atlas != null)
            Look.ShowLayers(atlas, hero, group);
    }

    /// <summary>Changes the face of the hero who was set last, in either form.</summary>
    public void SetExpression(ExpressionType expression)
    {
        if (_hero is { } hero && Choose(hero, expression) is { } group)
            Start(m_Type == Type.Spine ? DrawFigure(hero, group, _from, null) : DrawPicture(hero, group, true, null));
    }

    public void ClearSpine()
    {
        _load?.Stop();
        Look.RemoveFigure();
    }

    public void SetEyeAction() => Look.Blink();

    protected override void OnDestroyed() => _load?.Stop();

    // Windows fill their portraits while these are hidden.
    private void Start(IEnumerator load) => _load = Routine.StartFree(load);

    private ExpressionGroup? Choose(HeroSetting hero, ExpressionType expression)
    {
        _load?.Stop();
        _hero = hero;
        Look.PlaceLayers(hero);
        var group = hero.FindExpression(expression);
        if (group == null)
        {
            group = hero.ExpressionGroups.FirstOrDefault();
            EngineLog.Warning(group == null ? "HeroSetting (0) No Expression" : "SetNormalHero Use Not Exist Expression");
        }

        if (group != null)
            m_Type = group.IsSpine == Solution.YES ? Type.Spine : Type.Pic;
        return group;
    }

    private IEnumerator DrawPicture(HeroSetting hero, ExpressionGroup group, bool withBody, Action? ready)
    {
        Look.RemoveFigure();
        var load = AssetLoader.LoadAsync<Atlas>(hero.DialogAtlasPath());
        yield return load;
        if (load.GetAsset() is not { } atlas)
        {
            EngineLog.Error($"{hero.Index} Don't Have SpriteAtlas");
            yield break;
        }

        Look.ShowLayers(atlas, hero, group, withBody);
        ready?.Invoke();
    }

    private IEnumerator DrawFigure(HeroSetting hero, ExpressionGroup group, FromType from, Action? ready)
    {
        var load = AssetLoader.LoadAsync<Template>(hero.SpinePath());
        yield return load;
        var (lift, scale) = from == FromType.HeroExceedAni ? (ExceedLift, 1) : (Lift, Scale);
        if (!Look.ShowFigure(load.GetAsset(), hero, lift, scale))
            yield break;
        Look.Wear(group);
        ready?.Invoke();
    }
}
