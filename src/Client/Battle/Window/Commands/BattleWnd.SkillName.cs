using System.Numerics;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

// What is seen while a skill plays: its name on a strip, which also tells news, and the count of its hits.
public sealed partial class BattleWnd
{
    // The middle of the strip. News stand above the panels, which are there again when a command has ended.
    private const float SkillHeight = 58;
    private const float NewsHeight = 176;

    private static readonly Curve ComeStayAndGo = Curve.Parse("0 0|0.16 1|0.84 1|1 0");

    [Wired] private TweenAlpha m_SkillTipTwnA = null!;
    [Wired] private Text m_SkillTipVal = null!;
    [Wired] private ComboHitAnim m_ComboAnim = null!;

    public void ShowSkillTip(UseSkillData useSkillData)
    {
        if (useSkillData is { useSkill: { } skill, attacker: { m_BHero.bExist: true } attacker })
            ShowSkillTip(attacker, skill, useSkillData.cBsktype);
    }

    public void ShowSkillTip(BattleUnit attacker, SkillSetting skill, BSKType bskType)
    {
        OpenTurnCameraBtn(false);
        MenuBarPosAnim(false);
        ShowStrip(skill.Name, skill.GetShowElement(attacker.m_BHero!.Element) switch
        {
            HeroElement.Earth => new Color(1, 0.565f, 0.341f),
            HeroElement.Water => new Color(0.22f, 0.898f, 1),
            HeroElement.Fire => new Color(1, 0.318f, 0.318f),
            HeroElement.Air => new Color(0.51f, 1, 0.404f),
            HeroElement.Light => new Color(1, 0.847f, 0.278f),
            HeroElement.Dark => new Color(1, 0.161f, 1),
            _ => Color.White,
        });
    }

    /// <summary>Tells who has come, and what was found.</summary>
    private void ShowNews(string words, float seconds) => ShowStrip(words, Color.White, seconds, NewsHeight);

    private void ShowStrip(string words, Color color, float seconds = 1.5f, float height = SkillHeight)
    {
        m_SkillTipTwnA.Object.Box!.AnchoredPosition = new Vector2(0, height);
        (m_SkillTipVal.Content, m_SkillTipVal.Color, m_SkillTipTwnA.duration) = (words, color, seconds);
        // The player's skill is named when it is confirmed and again when it begins: it stays instead of blinking.
        var isShown = m_SkillTipTwnA is { IsRunning: true, value: >= 1 };
        m_SkillTipTwnA.Object.Active = true;
        m_SkillTipTwnA.animationCurve = ComeStayAndGo;
        m_SkillTipTwnA.ResetToPlay();
        if (isShown)
            (m_SkillTipTwnA.tweenFactor, m_SkillTipTwnA.value) = (ComeStayAndGo.Keys[1].Time, 1);
    }

    private void HideSkillTip() => m_SkillTipTwnA.Object.Active = false;
}
