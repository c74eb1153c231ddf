/*
 * Keeps HeroData records keyed by their own Guid Id and hands single or batch updates to the
 * inherited Set.
 */
namespace GameCore.HerosGameCore;

public class HeroManagerBase : GuidDataManagerBase<HeroData>
{
    protected override Guid GetGuidKey(HeroData data) => data.Id;

    public void UpdateHero(HeroData? hero) => Set(hero);

    public void UpdateHero(HeroData[]? heros) => Set(heros);
}
