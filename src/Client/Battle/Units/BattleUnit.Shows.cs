/*
 * Plays on screen what has already happened to a unit: its health, buff icons, rising numbers, the
 * effects at the start of a turn, and emotes. The methods read the hero's values and hand them to
 * the bars, so the rules must have been applied before. At a turn's start, ShowChangeTurn runs
 * ShowChangeTurnCor, which plays the buff effect, then the recovery, then the damage, the last two
 * through ShowSkillValueCor. The amounts are those that ApplyTurnStart has stored.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Shows of what the rules have done already. Each tells of its end once, also when it is cut off.</remarks>
public partial class BattleUnit
{
    private const uint BuffEffect = 9999991, DebuffEffect = 9999992, MixedEffect = 9999993;

    /// <summary>
    /// The cast keeps the fraction that a division of whole numbers would drop: 30 of 120 gives
    /// 0.25. No hero, or a maximum of 0, gives 0.
    /// </summary>
    private float HpRate => m_BHero is { TotalHPMax: > 0 } hero ? Math.Clamp((float)hero.m_HP / hero.TotalHPMax, 0, 1) : 0;

    /// <summary>Shows the buffs that the unit has now.</summary>
    public void UpdateBuff()
    {
        if (_bars == null || m_BHero is not { } hero)
            return;
        _bars.ShowBuffCounts(hero.GetAliveBuffS().Count(buff => !buff.IsDebuff), hero.GetAliveBuffS().Count(buff => buff.IsDebuff));
        SetImportantBuffs();
    }

    public void SetImportantBuffs()
    {
        if (IsOnStage && m_BHero is { } hero)
            _bars?.ShowLocks([.. hero.GetImportantBuffs().Select(buff => buff.BuffType)]);
    }

    public void ResetHpBar() => _bars?.ShowHp(HpRate);

    public void CloseAoyiBar() => _bars?.ShowAoyiBar(null);

    public void ShowUpdateHp(bool IsAtk, Action? OnEnd)
    {
        ShowInfo();
        // Without bars there is no animation to wait for, so OnEnd is called at once; a caller
        // that goes on from it would otherwise be stuck.
        if (_bars != null)
            _bars.AnimateHp(IsAtk, HpRate, OnEnd);
        else
            OnEnd?.Invoke();
    }

    /// <summary>Lets the number of a hit or a healing rise, and the icons of buffs after it.</summary>
    /// <param name="subDamage">Has no number; without it and the main one, only the icons show.</param>
    public IEnumerator ShowSkillValueCor(
        bool isShowInfoObj, AtkType atkType, long mainDamage, long subDamage, float elementRate, bool isCrit, Action<BattleUnit>? OnEnd, IEnumerable<BBuff>? buffs)
    {
        // The finally also runs after the early yield break, so OnEnd comes even when nothing can
        // be shown.
        try
        {
            if (_bars == null || !_values.Alive())
                yield break;
            m_InfoObj?.Active = isShowInfoObj && WantsInfo;
            // With both amounts at 0 or less the type becomes None, which moves no bar and leaves
            // the icons. A subDamage alone keeps the type.
            var type = mainDamage > 0 || subDamage > 0 ? atkType : AtkType.None;
            // The bar moves only the way that fits the type. This matters at a turn's start, when
            // the health is already the net of both amounts: with 30 healed and 10 hurt, the bar
            // rises with the healing, and the damage that follows shows its number without moving
            // it.
            if (type == AtkType.Dmg ? HpRate < _bars.oldHpRate : type == AtkType.Cure && HpRate > _bars.oldHpRate)
                ShowUpdateHp(type == AtkType.Dmg, null);
            yield return _values!.Show(type, mainDamage, elementRate, isCrit, [.. (buffs ?? []).Select(buff => buff.XmlData?.Icon).OfType<string>()]);
            // HpRate is worked out anew here, so a change of health during the wait is taken in.
            _bars.SettleHp(HpRate);
        }
        finally
        {
            OnEnd?.Invoke(this);
        }
    }

    public void ShowChangeTurn(BattleBase battleBase, TimeLineEditorParameter TimeLineParamter, Action<BattleUnit>? OnEnd)
    {
        // OnEnd is called on just one of the two ways: by the routine when it ends, or here when
        // there is nothing to start.
        if (m_BHero != null && IsOnStage)
            StartRoutine(ShowChangeTurnCor(battleBase, TimeLineParamter, OnEnd));
        else
            OnEnd?.Invoke(this);
    }

    /// <summary>Shows what lies on the unit, and what it has given and taken at the beginning of this turn.</summary>
    public IEnumerator ShowChangeTurnCor(BattleBase battleBase, TimeLineEditorParameter TimeLineParamter, Action<BattleUnit>? OnEnd)
    {
        try
        {
            // Copied before the first wait, since ForgetTurnStart may set both to 0 while the show
            // runs.
            var (healed, hurt) = (TurnStartRecovery, TurnStartDamage);
            var buffs = m_BHero?.GetAliveBuffS().OrderBy(buff => buff.XID).ToList() ?? [];
            if (_bars == null || (buffs.Count == 0 && healed < 1 && hurt < 1))
                yield break;
            if (buffs.Count > 0)
                yield return UnitHasBuffAnim(buffs.Exists(buff => !buff.IsDebuff), buffs.Exists(buff => buff.IsDebuff), battleBase, TimeLineParamter);
            // The inner shows get null for OnEnd, because the finally below reports the end for
            // the whole sequence.
            if (healed > 0)
                yield return ShowSkillValueCor(true, AtkType.Cure, healed, 0, 0, false, null, buffs);
            if (hurt > 0)
                yield return ShowSkillValueCor(true, AtkType.Dmg, hurt, 0, 1, false, null, buffs);
            ShowInfo();
        }
        finally
        {
            OnEnd?.Invoke(this);
        }
    }

    /// <summary>Plays the effect of buffs, of debuffs or of both over the unit.</summary>
    public IEnumerator UnitHasBuffAnim(bool haveBuff, bool haveDeBuff, BattleBase battleBase, TimeLineEditorParameter TimeLineParamter)
    {
        var id = haveBuff && haveDeBuff ? MixedEffect : haveBuff ? BuffEffect : DebuffEffect;
        // With neither flag the path is the bare folder, and the id chosen above goes unused.
        var path = TimeLineEditor.SkillFolder + (haveBuff || haveDeBuff ? TimeLineEditor.PathOf(id) : "");
        var request = Asset.LoadAsync<Template>(path);
        yield return request;
        var director = TimeLineEditor.Create(request.Result, Object, $"狀態特效不存在: {path}");
        try
        {
            (director.SkillSettingHasMoveToCastPos, director.EndReset) = (false, false);
            director.SetData(TimeLineParamter, HeroId, null, this, [], m_Pos, battleBase);
            director.Play(IsHideUnitInfo: false);
            // A director that has stopped running counts as finished too, or the turn would wait
            // for an end that never comes.
            yield return Wait.Until(() => director.IsTimeLineEnd || !director.IsRunning);
        }
        finally
        {
            // Removes the copy also when the wait is cut off or the setup throws.
            director.OrNone()?.Object.Destroy();
        }
    }

    /// <summary>
    /// The sprite is looked up by the emote's name. Without an atlas the bubble is still opened,
    /// with null for its picture.
    /// </summary>
    public void ShowEmote(DialogEmote emote, bool bAnim, Atlas? emotionAtlas) => _bubble?.Open(emotionAtlas?[$"{emote}"], bAnim);

    public void CloseEmote(bool bAnim) => _bubble?.Close(bAnim);
}
