/*
 * Adapts the shared experience page to heroes by naming the item function that feeds them, the
 * experience column to read and the request to send.
 */
using Assets.Modules.Heros;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;

namespace HeroSpace;

/// <summary>The tab on which a hero gains levels.</summary>
public sealed class StrengthenHeroPage : ExpPage
{
    protected override ItemFunction Food => ItemFunction.CharacterEXP;

    /// <inheritdoc cref="ExpPage.PlayBar"/>
    public void PlayAddExpAni(HeroData? grown, Action levelUp)
    {
        // Without a grown hero no bar is played, and levelUp is not passed on either.
        if (grown != null)
            PlayBar(grown.Level, grown.Exp, levelUp);
    }

    protected override uint GetNeed(ExpSetting row) => row.HeroExp;

    protected override void SendItems(Guid unit, List<ItemCnt> items) =>
        Ask<M2C_StrengthenHero>(() => Service<HeroManager>().SendStrengthenHero(unit, items));
}
