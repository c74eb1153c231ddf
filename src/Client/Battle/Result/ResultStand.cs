/*
 * Puts one fighter of a party on a stand and lets the figure cheer or wait, as SetData is told.
 */
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>One who fought against another player, on a stand of its own.</summary>
public sealed class ResultStand : GameComponent
{
    [Wired] private Image Stand = null!;
    [Wired] private ImageHeroAni Figure = null!;

    public Sprite? HeroStand { get; set; }

    public Sprite? MonsterStand { get; set; }

    public void SetData(BHero unit, bool isCheering)
    {
        // Both sprites are read only here, so they have to be set before this call; any type but
        // Hero gets MonsterStand.
        Stand.Sprite = unit.dataType == BHero.DataType.Hero ? HeroStand : MonsterStand;
        // The first that is set wins: hero, then monster, and the enemy when both are null.
        if (unit.xmlHero != null)
            Figure.SetData(unit.xmlHero);
        else if (unit.xmlMonster != null)
            Figure.SetData(unit.xmlMonster);
        else
            Figure.SetData(unit.xmlEnemy);
        Figure.SetAniState(isCheering ? ImageHeroAni.AniState.Victory : ImageHeroAni.AniState.Wait);
    }

    protected override void OnCreated() => Figure.IsShowShadow = false;
}
