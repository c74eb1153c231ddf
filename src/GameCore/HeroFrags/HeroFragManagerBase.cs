namespace GameCore.HeroFragsGameCore;

/// <summary>Fragments by hero kind. A stack that was used up stays, with a count of 0.</summary>
public class HeroFragManagerBase : UintDataManagerBase<HeroFragData>
{
    protected override uint GetUintKey(HeroFragData data) => data.HeroId;

    public void UpdateHeroFrag(HeroFragData? frag) => Set(frag);

    public void UpdateHeroFrag(HeroFragData[]? frags) => Set(frags);
}
