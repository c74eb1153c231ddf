using Assets.Modules.Monsters;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The tab on which a monster gains levels.</summary>
public sealed class StrengthenMonsterPage : ExpPage
{
    [Wired] private SceneObject ParticleArea = null!;
    [Wired] private Template LevelUpAnimPrefab = null!;

    private LevelUpAnim? m_LvUpAnim;

    protected override ItemFunction Food => ItemFunction.MonsterEXP;

    /// <summary>Lets the bar run from the shown monster to what becomes of it, which the page must be given next.</summary>
    public void PlayAddExpAni(MonsterData? grown)
    {
        if (grown != null)
            PlayBar(grown.Level, grown.Exp, Celebrate);
    }

    protected override void OnDisabled() => m_LvUpAnim.OrNone()?.Object.Destroy();

    protected override uint GetNeed(ExpSetting row) => row.MonsterExp;

    protected override void SendItems(Guid unit, List<ItemCnt> items) =>
        Ask<M2C_StrengthenMonster>(() => Service<MonsterManager>().SendStrengthenMonster(unit, items));

    private void Celebrate()
    {
        m_LvUpAnim.OrNone()?.Object.Destroy();
        m_LvUpAnim = LevelUpAnimPrefab.Copy<LevelUpAnim>(ParticleArea);
        m_LvUpAnim.Object.SetLayer(ParticleArea.Layer);
    }
}
