/*
 * Turns a forecast into the two large halves and two lists of small cards. Show fills in the
 * content but starts no movement; Slide plays the two position tweens and the fade together, in or
 * out. Whether the skill does damage decides the bar colours, the marks and the frames on the
 * right, as well as whether elements are compared at all.
 */
using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Shows a <see cref="Forecast"/>: who acts on the left, the main target on the right, all others above them.</summary>
public sealed class ForecastPanel : Component
{
    private const float CardHeight = 70;
    private const int CardsSeen = 5;

    [Wired(".")] private TweenAlpha m_PreviewTweenAlpha = null!;
    [Wired] private TweenPosition m_PreviewHPTweenLeft = null!;
    [Wired] private TweenPosition m_PreviewHPTweenRight = null!;
    [Wired] private ForecastSide m_PreviewLeftObj = null!;
    [Wired] private ForecastSide m_PreviewRightObj = null!;
    [Wired] private SceneObject m_PreviewRightInfoCounterIcon = null!;
    [Wired] private SceneObject m_PreviewRightInfoEnemyMark = null!;
    [Wired] private SceneObject m_PreviewRightFightIcon1 = null!;
    [Wired] private SceneObject m_PreviewRightFightIcon2 = null!;
    [Wired] private ScrollView m_PreviewLeftSubView = null!;
    [Wired] private ScrollView m_PreviewRightSubView = null!;

    /// <summary>
    /// Goes by the direction of the fade and not by its progress, so a panel that is still sliding
    /// has already changed its answer.
    /// </summary>
    public bool IsOpen => m_PreviewTweenAlpha.IsForward;

    public void Show(Forecast forecast)
    {
        var target = forecast.Target.Unit;
        // Lent heroes are made like enemies, and the arena's opponents like friends; what is done to them tells them apart.
        var isAttack = forecast.Skill.xmlData!.Atktype == AtkType.Dmg;
        // CompareTo turns the scale into a sign: 1.5 gives above 0, 0.5 below 0, and exactly 1
        // gives 0. A skill that does no damage counts as even.
        var advantage = isAttack ? forecast.ElementScale.CompareTo(1) : 0;
        m_PreviewLeftObj.Show(forecast.Attacker, advantage, "BattleHeroTableHP4");
        // The same advantage is negated for the target, so that when one half shows the up arrow
        // the other shows the down arrow.
        m_PreviewRightObj.Show(forecast.Target, -advantage, isAttack
            ? target.IsBoss ? "BattleHeroTableHP6" : "BattleHeroTableHP3"
            : target.bIsCanControl ? "BattleHeroTableHP4" : "BattleHeroTableHP5");
        // A skill on the target's side stands for its counterattack, hence the icon.
        m_PreviewRightInfoCounterIcon.Active = forecast.Target.Skill != null;
        ShowPreviewRight(isAttack);

        CardsOf(m_PreviewLeftSubView, forecast.Supporters.Count).Show(forecast.Supporters, (SubTargetObj card, (BattleUnit Unit, int Height) helper) => card.SetData(helper.Unit, helper.Height));
        // These cards are given no counter skill, so neither the counter mark nor a critical
        // chance appears on them.
        CardsOf(m_PreviewRightSubView, forecast.Others.Count).Show(forecast.Others, (SubTargetObj card, (DefenderInfo Result, int HpAfter, int Height) other) =>
        {
            card.SetData(other.Result, other.HpAfter, forecast.Skill, null, other.Height);
            card.ShowSide(isAttack);
        });
    }

    public void ShowPreviewRight(bool bIsEnemy)
    {
        m_PreviewRightInfoEnemyMark.Active = m_PreviewRightFightIcon1.Active = bIsEnemy;
        m_PreviewRightFightIcon2.Active = !bIsEnemy;
        m_PreviewRightObj.ShowSide(bIsEnemy);
    }

    public void Slide(bool isIn)
    {
        foreach (var tween in (UITweener[])[m_PreviewHPTweenLeft, m_PreviewHPTweenRight, m_PreviewTweenAlpha])
            tween.ResetToPlay(isIn);
    }

    /// <summary>A list is no higher than its cards, so that the board above it can be tapped.</summary>
    private static CellGroup CardsOf(ScrollView list, int count)
    {
        list.Object.Active = count > 0;
        // Three cards make the list 210 high; eight are capped at five, which makes 350, and the
        // rest are reached by scrolling.
        list.Box.Size = list.Box.Size with { Y = CardHeight * Math.Min(count, CardsSeen) };
        // With a count of 0 the list has just been switched off, so the search must include
        // inactive objects to find the group and let it be shown empty.
        return list.Object.GetBelow<CellGroup>(includeInactive: true)!;
    }
}
