/*
 * Runs up to two routines that each load the same effect timeline and play one copy for each
 * defender, a frame apart. Begin does nothing unless somebody evaded and there is a battle. Finish
 * stops the routines, so defenders not reached by then get no copy.
 */
using System.Collections;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Marks those that were hit with an effect of its own, when others evaded. Each flag stands for one copy.</summary>
public sealed class ActiveSkillEffectTimeline : SkillClip
{
    private const uint Effect = 6010107;

    public bool m_WithSkillEffect1 = true;
    public bool m_WithSkillEffect2 = true;

    private Routine? _first, _second;

    protected override void Begin()
    {
        if (Director.MissDefenders.Count == 0 || Battle is not { } battle)
            return;
        _first = m_WithSkillEffect1 ? Load() : null;
        _second = m_WithSkillEffect2 ? Load() : null;

        Routine Load() => battle.StartRoutine(LoadEffectTimeLine(battle, Director.Defenders, TimeLineEditor.SkillFolder + TimeLineEditor.PathOf(Effect)));
    }

    protected override void Finish()
    {
        // This ends only the loading and creating; copies that already play aren't touched here.
        _first?.Stop();
        _second?.Stop();
    }

    private IEnumerator LoadEffectTimeLine(BattleBase battle, IEnumerable<DefenderInfo> targets, string path)
    {
        var load = Asset.LoadAsync<Template>(path);
        yield return load;
        // A failed load ends the routine quietly, without any effect.
        if (load.Result == null)
            yield break;
        foreach (var target in targets)
        {
            var effect = TimeLineEditor.Create(load.Result, battle.Object);
            (effect.isEditor, effect.Attacker, effect.SkillCenter) = (Director.isEditor, Director.Attacker, Director.SkillCenter);
            // Each copy gets a single defender, so its clips act on that one alone.
            effect.Defenders.Add(target);
            effect.Play();
            yield return null;
        }
    }
}
