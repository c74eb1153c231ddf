using System.Collections;
using System.Numerics;
using BattleSpace;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>
/// The moments at which hits land: the combo counts, the defenders cry out, a critical hit flashes. The values themselves
/// are shown by the units when the timeline is over.
/// </summary>
public sealed class DamageValueShow : SkillClip
{
    private const string CriticalEffect = "Assets/Particle/10None/10damage_cri_01";

    public bool m_Follow;

    /// <summary>The hits, spread evenly over the clip.</summary>
    public int m_Hit = 1;

    /// <summary>What each of them counts when a value is split over all hits of the timeline.</summary>
    public int m_Weight = 1;

    public bool m_CriShowEffect = true;

    private int m_NowHit;
    private SceneObject? m_TempCri;
    private Routine? _critical;

    /// <summary>Lets the share of these hits jump over every defender.</summary>
    public void JumpHP(int hit)
    {
        Director.CalculationJumpHPWeight(m_Weight, hit);
        foreach (var defender in Director.Defenders)
        {
            if (Director.Stop)
                return;
            var info = new DamageValueInfo
            {
                Effect = defender.Effect,
                Value = defender.GetHurt(m_Weight, hit),
                IsCrit = defender.IsCrit,
                IsMiss = defender.IsMiss,
                Hit = defender.TotalHit,
                JumpDirection = defender.TotalHit == 1 ? DamageValueInfo.Direction.UP : Director.NowDirection,
                // The rules give a factor; a number's mark goes by how far that is from 1.
                ElementRate = defender.Damage is { atkType: AtkType.Dmg } ? defender.ElementRate - 1 : 0,
            };
            if (!defender.Control.Alive() || Director.DamageValuePrefab?.Copy<DamageValue>(defender.Control.Object) is not { } number)
                continue;
            number.Object.SetLayerOfAll(defender.Control.Object.Layer);
            (number.Object.LocalPosition, number.Object.LocalScale) = (new Vector3(0, 0.5f, 0), new Vector3(0.01f));
            number.SetData(info);
            number.FlipX = true;
            Director.Own(number.Object);
        }

        Director.NowDirection = (DamageValueInfo.Direction)(((int)Director.NowDirection + 1) % 3);
    }

    protected override void Record()
    {
        m_NowHit = 0;
        Director.AddJumpHPWeight(m_Weight, m_Hit);
    }

    protected override void Begin()
    {
        if (m_CriShowEffect && Director.Defenders is [{ IsCrit: true, Control: { } unit }, ..])
            _critical ??= Battle?.StartRoutine(ShowCritical(unit));
    }

    protected override void Step()
    {
        var hits = Math.Min((int)(Progress * m_Hit) + 1, m_Hit);
        if (hits <= m_NowHit)
            return;
        Battle?.ShowComboHit(hits - m_NowHit);
        m_NowHit = hits;
        if (Director.Stop)
            return;
        if (Director.XmlSkill?.Atktype == AtkType.Dmg)
        {
            Director.Defenders.ForEach(defender => defender.Control.OrNone()?.PlayHurtVoice());
        }
        else if (Director.XmlSkill?.Atktype == AtkType.Cure)
        {
            foreach (var unit in Units(ActionType.Defender))
                unit.PlayBuffVoice();
        }
    }

    protected override void Finish() => m_NowHit = Math.Max(m_NowHit, m_Hit);

    protected override void Restore()
    {
        Battle?.CloseCombo();
        _critical?.Stop();
        _critical = null;
        m_TempCri?.Destroy();
    }

    private IEnumerator ShowCritical(BattleUnit unit)
    {
        var load = Asset.LoadAsync<Template>(CriticalEffect);
        yield return load;
        if (!unit.Alive())
            yield break;
        m_TempCri = load.Result?.Copy(unit.Object);
        m_TempCri?.SetLayerOfAll(unit.Object.Layer);
    }
}
