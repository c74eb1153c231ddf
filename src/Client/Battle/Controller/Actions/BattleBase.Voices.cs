/*
 * Picks what a unit says when it is chosen, uses a skill or falls. The three Play methods each
 * settle on a speaker id and a line and end in Say, which hands both to the sound manager and
 * records the hero in m_LastVoiceHeroId. Only the ready line checks that record, so another hero's
 * skill or death line in between lets the same unit answer again, as does ForgetSpeaker.
 */
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;
using Norv.Utilities;
using Vyr.Units;

namespace BattleSpace;

/// <remarks>What units say when they are chosen, use a skill and fall.</remarks>
public partial class BattleBase
{
    /// <summary>Who spoke last, so that nobody says the same twice in a row.</summary>
    public uint m_LastVoiceHeroId { get; set; }

    /// <summary>A unit that is chosen twice in a row answers once.</summary>
    private void PlayReadyVoice(BHero hero)
    {
        if (hero.bIsCanControl && hero.uHeroID != m_LastVoiceHeroId && SpeakerOf(hero) is { } speaker)
            Say(hero, speaker, Voices.BattleReady);
    }

    private void PlaySkillVoice(SkillSetting skill, BSKType kind)
    {
        if (m_NowFocusUnit?.m_BHero is not { } hero)
            return;
        // The hero row comes first. An enemy speaks here only if its dataType is Hero; others stay
        // silent and leave the last speaker as it was.
        if (hero.xmlHero is { } own)
            Say(hero, own.Id, LineOf(skill, kind, own.AtkSkillID, own.AoyiGroupId, own.SkillGroupId1, own.SkillGroupId2));
        else if (hero.xmlEnemy is { dataType: EnemySetting.DataType.Hero } foe)
            Say(hero, foe.picId, LineOf(skill, kind, foe.AtkSkill, foe.SpSkill, foe.SkillId1, foe.SkillId2));
    }

    private void PlayDeadVoice(BattleUnit unit)
    {
        if (unit.m_BHero is not { } hero || SpeakerOf(hero) is not { } speaker)
            return;
        // xmlEnemy cannot be null here: SpeakerOf found a speaker, and the left side has ruled out
        // a hero row.
        var hasLastWords = hero.xmlHero != null || m_Settings.Dialog.Find(hero.xmlEnemy!.GetDeadDialogID()) != null;
        Say(hero, speaker, hasLastWords ? Voices.Dead : null);
    }

    /// <summary>
    /// The first match wins, so the order counts: a TacticsSkill whose group equals special still
    /// gives Aoyi. The attack is matched by Id, the others by GroupID.
    /// </summary>
    private string? LineOf(SkillSetting skill, BSKType kind, uint attack, uint special, uint first, uint second) =>
        skill.Id == attack ? (Probability.Prob100(Context.LooksRandom, 50) ? Voices.Atk1 : Voices.Atk2)
        : skill.GroupID == special ? Voices.Aoyi
        : kind == BSKType.TacticsSkill ? Voices.Tactic
        : skill.GroupID == first ? Voices.Skill1
        : skill.GroupID == second ? Voices.Skill2
        : skill is { dataType: SkillSetting.DataType.Badge, aTarget: SkillEffectTarget.Player } ? Voices.BadgeSkillForAlly
        : skill is { dataType: SkillSetting.DataType.Badge, aTarget: SkillEffectTarget.Enemy } ? Voices.BadgeSkillForEnemy
        : null;

    private static uint? SpeakerOf(BHero hero) => hero.xmlHero?.Id ?? hero.xmlEnemy?.picId;

    private void ForgetSpeaker() => m_LastVoiceHeroId = 0;

    private void Say(BHero hero, uint speaker, string? line)
    {
        if (SoundManager == null)
            return;
        // Recorded even when the line is null, but not without a sound manager.
        m_LastVoiceHeroId = hero.uHeroID;
        if (line != null)
            SoundManager.PlayVoice(Voices.Of(speaker, line));
    }
}
