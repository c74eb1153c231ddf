using System.Collections;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>The player's chosen hero as a large figure that greets them and answers a touch.</summary>
public sealed class HeroSpineObj : TalkingHero
{
    private const uint StandIn = 10001;
    private const int MostLoads = 3;

    /// <summary>Answers from the last ones on are for those who have listened to this many.</summary>
    private const int LinesBeforeMore = 5;

    private static readonly uint[] Answers = [7, 8, 9, 10, 11, 12, 13];

    private readonly MersenneTwister _random = new();

    /// <summary>Chooses what is said next, where the hero's own lines don't fit; 0 for nothing.</summary>
    public Func<uint>? ChooseLine { get; set; }

    /// <summary>Worn whatever is said, in place of the hero's own expressions.</summary>
    public ExpressionGroup? FixedExpression { get; set; }

    protected override ExpressionGroup? Expression => FixedExpression ?? base.Expression;

    public void SetSpineLayer(SortingLayer layer) => Look.Figure?.SortingLayer = layer;

    public void SetSpineOrder(int order) => Look.Figure?.Order = order;

    protected override IEnumerator LoadSpine(HeroSetting hero)
    {
        var greeting = NextLine(Greeting);
        if (greeting != null)
            SetTalk(greeting);
        for (var loads = 1; loads <= MostLoads; loads++)
        {
            var load = AssetLoader.LoadAsync<Template>(hero.SpinePath());
            yield return load;
            if (Look.ShowFigure(load.GetAsset(), hero))
            {
                Greet(hero == Hero || ChooseLine != null ? greeting : StandInGreeting(hero));
                yield break;
            }

            hero = Settings.Heros.Find(StandIn) ?? hero;
        }
    }

    protected override (DialogSetting? Line, int Position) ChooseAnswer()
    {
        var position = _random.Next(0, DialogTimes < LinesBeforeMore ? LinesBeforeMore : Answers.Length);
        return (NextLine(Answers[position]), position);
    }

    private DialogSetting? StandInGreeting(HeroSetting standIn)
    {
        Hero = standIn;
        return OwnLine(Greeting);
    }

    private DialogSetting? NextLine(uint ownNumber) => ChooseLine == null ? OwnLine(ownNumber) : Settings.Dialog.Find(ChooseLine());
}
