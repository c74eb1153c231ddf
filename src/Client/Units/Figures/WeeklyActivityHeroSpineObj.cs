using System.Collections;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>The host of an event's page, who says the page's line on arriving and at each touch.</summary>
public sealed class WeeklyActivityHeroSpineObj : TalkingHero
{
    public const string Layout = "GUI/Figures/WeeklyActivityHeroSpineObj";

    private readonly List<uint> Dailogs = [];
    private uint FIRSTVOICE = Greeting;

    /// <summary>Lets the hero host the page with that line. Hero 0 leaves the place empty.</summary>
    public void Host(uint heroId, uint dialogNumber, ExpressionType expression)
    {
        Object.Active = heroId != 0;
        if (heroId == 0)
            return;
        SetData(heroId);
        SetDialog(dialogNumber, expression);
    }

    /// <summary>To be called in the same frame as <see cref="TalkingHero.SetData"/>.</summary>
    /// <param name="dialogNumber">Counted among the hero's own lines.</param>
    public void SetDialog(uint dialogNumber, ExpressionType expression)
    {
        FIRSTVOICE = dialogNumber;
        Dailogs.Add(dialogNumber);
        NowExpressionType = expression;
    }

    protected override IEnumerator LoadSpine(HeroSetting hero)
    {
        var load = AssetLoader.LoadAsync<Template>(hero.SpinePath());
        // Even a figure that is at hand waits for the page to name its line.
        yield return null;
        yield return load;
        if (Look.ShowFigure(load.GetAsset(), hero))
            Greet(OwnLine(FIRSTVOICE));
        else
            EngineLog.Warning("Load spine fail. path = " + hero.SpinePath());
    }

    protected override (DialogSetting? Line, int Position) ChooseAnswer()
    {
        var position = LookChance.Below(Dailogs.Count);
        return (Look.Figure == null ? null : OwnLine(Dailogs.ElementAtOrDefault(position)), position);
    }
}
