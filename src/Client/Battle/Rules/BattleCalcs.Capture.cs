/*
 * Works out the chance of catching a fallen monster from settings, levels, the killing blow and
 * the attacker's buffs, and makes no draw itself.
 */
using BattleSpace;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

public partial class BattleCalcs
{
    /// <summary>How likely a fallen monster is caught, in thousandths.</summary>
    /// <param name="overDmg">The damage beyond its last point of HP, as a share of all HP.</param>
    public int GetCaptureProb(BattleUnit? attacker, BattleUnit? dead, float overDmg)
    {
        // Only a unit with enemy data and a known monster can be caught; all else gives 0.
        if (dead?.m_BHero is not { xmlEnemy: { } enemy } prey || Setting.Monsters.Find(enemy.MonsterId) is not { } monster)
            return 0;
        // The lesson has promised this one, even if a burn fells it.
        if (IsTutorialBattle5 && Setting.TryGetSysVal(SysValSetting.ID.TutorialCapturedEnemy, out uint certain) && certain == prey.uHeroID)
            return Always;
        if (attacker?.m_BHero is not { } user)
            return 0;

        var over = Math.Min(GetWhole(SysValSetting.ID.CaptureOverDmgLimit), (int)(GetWhole(SysValSetting.ID.CaptureOverDmgAdd) * overDmg));
        var rarity = GetWhole(monster.Rare switch
        {
            MonsterRare.R => SysValSetting.ID.CaptureRareR,
            MonsterRare.SR => SysValSetting.ID.CaptureRareSR,
            MonsterRare.SSR => SysValSetting.ID.CaptureRareSSR,
            _ => SysValSetting.ID.CaptureRareN,
        });
        var place = GetWhole(enemy.IsBoss ? SysValSetting.ID.CaptureStageBoss : SysValSetting.ID.CaptureStageNormal);
        var levels = GetWhole(SysValSetting.ID.CaptureLevelParam) * (user.Level - prey.Level);
        var bonus = (int)(context.CaptureBonus * Always);
        // For example, base 300 + over 100 + bonus 50 + levels 20 - rarity 150 - place 70 = 250. A
        // buff with scale 0.5 and add 30 makes it 30 + 1.5 * 250 = 405 thousandths. Levels turn
        // negative against a stronger monster.
        var chance = GetWhole(SysValSetting.ID.CaptureOverDmgBase) + over + bonus + levels - rarity - place;
        user.GetBuffBonus(BuffType.CAPTURE_ADD, out var scale, out var add);
        // The inner Max keeps the upper bound from falling below 0, on which Clamp would throw.
        var result = Math.Clamp((int)(add + (scale + 1) * chance), 0, Math.Max(0, GetWhole(SysValSetting.ID.CaptureLimit)));
        EngineLog.Info($"{nameof(GetCaptureProb)}: {new { over, bonus, levels, rarity, place, chance, scale, add, result }}");
        return result;
    }

    /// <summary>
    /// A missing setting counts as 0, so without CaptureLimit the chance is 0.
    /// </summary>
    private int GetWhole(SysValSetting.ID id) => Setting.TryGetSysVal(id, out int value) ? value : 0;
}
