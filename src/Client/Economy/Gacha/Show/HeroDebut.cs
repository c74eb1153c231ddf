using System.Collections;
using GameCore.HerosGameCore;

namespace DrawCardSpace;

/// <summary>Presents heroes that come without a draw, from fragments or gifts: the same stage, without the circle.</summary>
public sealed class HeroDebut : SummonStage
{
    protected override IEnumerator Open(HeroRare rarest)
    {
        LoadHeroesAhead();
        Part1Ending();
        yield break;
    }
}
