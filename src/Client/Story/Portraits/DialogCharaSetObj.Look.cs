using System.Collections;
using Assets.Modules.Dialog;
using GameCore;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Story;

/// <content>Who is seen and with what face.</content>
public sealed partial class DialogCharaSetObj
{
    private Routine? _look;

    public bool m_preloading { get; private set; }

    public void ShowSpine()
    {
        if (Look.Figure != null)
            Group.Alpha = 1;
    }

    public void SetEyeAction()
    {
        Look.Blinks = true;
        if (Look.Figure != null)
            Look.Blink();
    }

    public void CloseEyeAction() => Look.Blinks = false;

    public void SetMouthAction() => Look.Talks = true;

    public void CloseMouthAction() => Look.Talks = false;

    /// <summary>Fetches a hero's figure before a talk needs it. Its clips come with it and need no warming of their own.</summary>
    public IEnumerator PreLoadAllSpineAnim(uint heroId)
    {
        m_preloading = true;
        try
        {
            if (Settings.Heros.Find(heroId) is { ExpressionGroups.Length: > 0 } hero)
                yield return AssetLoader.LoadAsync<Template>(hero.SpinePath());
        }
        finally
        {
            m_preloading = false;
        }
    }

    /// <summary>An expression that the hero lacks leaves the look as it is.</summary>
    private IWaitable? StartLook(HeroSetting hero, DialogHeroInfo info, bool withBody)
    {
        if (hero.ExpressionGroups.Length == 0)
            EngineLog.Warning("HeroSetting (0) No Expression");
        if (hero.FindExpression((ExpressionType)info.cHeroExpressionType) is not { } group)
            return null;
        _look?.Stop();
        return _look = Routine.StartFree(group.IsSpine == Solution.YES ? SetDialogHeroSpine(hero, group) : SetDialogHeroPic(hero, group, withBody));
    }

    private IEnumerator SetDialogHeroPic(HeroSetting hero, ExpressionGroup group, bool withBody)
    {
        var load = AssetLoader.LoadAsync<Atlas>(hero.DialogAtlasPath());
        yield return load;
        if (load.GetAsset() is { } atlas)
            Look.ShowLayers(atlas, hero, group, withBody);
        else
            EngineLog.Error($"{hero.Index} Don't Have Spine and SpriteAtlas");
    }

    private IEnumerator SetDialogHeroSpine(HeroSetting hero, ExpressionGroup group)
    {
        var load = AssetLoader.LoadAsync<Template>(hero.SpinePath());
        yield return load;
        if (!Look.ShowFigure(load.GetAsset(), hero))
            yield break;
        Object.Active = PicBlock.Object.Active = true;
        if (Look.Wear(group) && Look.Figure is { } figure)
        {
            // Each hero begins at a point of their own, so that two don't breathe as one.
            var tenths = (int)(figure.LengthOf(figure.ClipOn(HeroLook.BodyTrack)) * 10);
            figure.Seek(HeroLook.BodyTrack, tenths == 0 ? 0 : new MersenneTwister((int)hero.Id).Next(0, tenths) / 10f);
        }

        SetDepth();
    }
}
