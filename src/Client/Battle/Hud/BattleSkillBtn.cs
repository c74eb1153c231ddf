/*
 * Shows one skill on a button and tells whether the unit can pay for it now. SetData takes the
 * skill and the current points, picks background, icon and countdown, and asks CanUse whether to
 * darken the button. A special skill gets a gauge instead of a countdown, and ShowAoyi switches
 * its effects between charging and ready. ShowPress relies on the state that SetData left behind.
 */
using System.Numerics;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Ui;

namespace BattleSpace;

/// <summary>One skill of the chosen unit: dark while it can't be used, and for the special skill a gauge that fills.</summary>
public sealed class BattleSkillBtn : Component
{
    private const uint TurnsLeft = 5026;
    /// <summary>
    /// Both the size of a common background and the way the gauge's level travels.
    /// </summary>
    private const float Side = 100;

    [Wired] public Button m_Btn = null!;
    [Wired] public SceneObject m_MaskArea = null!;
    [Wired] private SceneObject m_MaxAoyi = null!;
    [Wired] private Image m_BG = null!;
    [Wired] private Image m_Pic = null!;
    [Wired] private Text m_CDText = null!;
    [Wired] private SceneObject? m_SelectObj = null;
    [Wired] private Image m_Mask = null!;
    [Wired] private Image m_BadgeIcon = null!;
    [Wired] private SceneObject? m_AoyiParticleMask = null;
    [Wired] private SceneObject? m_AoyiParticleCharge = null;
    [Wired] private SceneObject? m_AoyiParticleFull = null;
    [Wired] private SceneObject? m_AoyiParticleFullLoop = null;
    [Wired] private SceneObject? m_AoyiParticlePress = null;

    public Sprite? BadgeSkillBG { get; set; }

    public Sprite? HeroSkillBG { get; set; }

    public Sprite? SpSkillBG { get; set; }

    public BSkill? m_BSkill { get; private set; }

    /// <summary>
    /// The value is kept even where the button has no object to mark it.
    /// </summary>
    public bool bSelected
    {
        get;
        set
        {
            field = value;
            m_SelectObj?.Active = value;
        }
    }

    /// <summary>A skill may never take the last hit point.</summary>
    public bool CanUse(int nRAP, int nAoyiPower, BHero hero) =>
        m_BSkill is { xmlData: not null, nCD: < 1 } skill && !hero.CannotAction && !hero.CannotSkill
        && ActionCost.Of(hero, skill, nRAP) is var cost && cost.IsCovered(nRAP, nAoyiPower, 0) && cost.Hp < hero.m_HP;

    /// <param name="badge">The badge that gives the skill, if one does.</param>
    public void SetData(GameSettingContext Settings, BHero hero, BSkill? bskill, int nRAP, int nAoyi, BadgeSetting? badge, Atlas? badgeAtlas)
    {
        // Cleared first, since neither the early return nor the path of a common skill sets these
        // effects again.
        ShowAoyi(isCharging: false, isReady: false);
        m_AoyiParticlePress?.Active = false;
        var isOfBadge = bskill?.cBSKType is BSKType.BadgeSkill1 or BSKType.BadgeSkill2;
        // A badge skill takes its icon's name from the badge, so it can't be shown without one.
        if (bskill?.xmlData == null || (isOfBadge && badge == null))
            return;
        // Must be stored before CanUse is called below, which reads it.
        m_BSkill = bskill;
        var isSpecial = bskill.cBSKType == BSKType.SPSKill;
        if (isSpecial || isOfBadge || bskill.cBSKType == BSKType.HeroSKill)
        {
            m_BG.Show(isSpecial ? SpSkillBG : isOfBadge ? BadgeSkillBG : HeroSkillBG);
            m_BG.Box.Size = isSpecial && SpSkillBG != null ? SpSkillBG.Size : new Vector2(Side);
        }
        m_BadgeIcon.Show(isOfBadge ? badgeAtlas?[badge!.PicName] : null);
        m_Pic.Load(bskill.IconPath, isResized: !isOfBadge);
        m_CDText.Content = isSpecial || bskill.nCD == 0 ? "" : Settings.Strings.Format(TurnsLeft, bskill.nCD);
        var isReady = CanUse(nRAP, nAoyi, hero);
        if (!isSpecial)
        {
            // A common skill has no gauge: its mask covers the whole picture or is off.
            m_Mask.FillAmount = 1;
            m_MaskArea.Active = !isReady;
            return;
        }

        var need = ActionCost.Of(hero, bskill, nRAP).LeastAoyi;
        // The share still lacking: 30 of 120 gives 1 - 0.25 = 0.75. The comparison also keeps a
        // need of 0 out of the division, as long as nAoyi isn't negative.
        var missing = nAoyi < need ? 1 - (float)nAoyi / need : 0;
        m_Mask.FillAmount = missing;
        m_MaskArea.Active = !isReady;
        ShowAoyi(!isReady, isReady);
        // Moves the charging effect with the gauge, from -50 when empty to 50 when full; with 0.75
        // missing it stands at -25.
        if (!isReady && m_AoyiParticleCharge is { } level)
            level.LocalPosition = level.LocalPosition with { Y = Side / 2 - missing * Side };
    }

    /// <summary>A special skill that is ready answers a press with sparks.</summary>
    public void ShowPress()
    {
        // The full loop is on only while ShowAoyi was last told that the skill is ready, so it
        // serves as the flag here.
        if (m_AoyiParticlePress == null || m_AoyiParticleFullLoop is not { Active: true })
            return;
        // Off and on again, so that a second press restarts sparks that are still active.
        m_AoyiParticlePress.Active = false;
        m_AoyiParticlePress.Active = true;
    }

    /// <summary>
    /// With both flags false everything is hidden. The particle objects are optional, while
    /// m_MaxAoyi must be wired.
    /// </summary>
    private void ShowAoyi(bool isCharging, bool isReady)
    {
        m_AoyiParticleMask?.Active = isCharging;
        m_AoyiParticleCharge?.Active = isCharging;
        m_AoyiParticleFull?.Active = isReady;
        m_AoyiParticleFullLoop?.Active = isReady;
        m_MaxAoyi.Active = isReady;
    }
}
