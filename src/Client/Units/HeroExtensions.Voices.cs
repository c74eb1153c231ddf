/*
 * Turns a hero and an occasion into the string that stands for the hero's voice line. Each method
 * reads only the hero's Id and hands it to Voices.Of with the Voices constant for its occasion, so
 * the form of the string is decided there and not here. Nothing is played or remembered, so the
 * methods can be called in any order.
 */
using GameCore.HerosGameCore;

namespace Vyr.Units;

/// <remarks>What a hero says, by occasion.</remarks>
public static partial class HeroExtensions
{
    /// <summary>
    /// Though it is called like a member, this is a static method: a null hero gets in and fails
    /// only at hero.Id, before Voices.Of runs. The other methods behave alike.
    /// </summary>
    public static string GetFirstDrawCardVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.FirstDrawCard);

    public static string GetFirstDrawCardVoice2(this HeroSetting hero) => Voices.Of(hero.Id, Voices.FirstDrawCard2);

    public static string GetBattleReadyVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.BattleReady);

    /// <summary>
    /// Nothing is drawn by lot here: a caller that wants variety must itself switch between this
    /// and GetHeroAtkVoice2.
    /// </summary>
    public static string GetHeroAtkVoice1(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Atk1);

    public static string GetHeroAtkVoice2(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Atk2);

    public static string GetBadgeSkillForAllyVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.BadgeSkillForAlly);

    public static string GetBadgeSkillForEnemyVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.BadgeSkillForEnemy);

    public static string GetHeroSkill1Voice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Skill1);

    public static string GetHeroSkill2Voice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Skill2);

    public static string GetHeroAoyiVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Aoyi);

    public static string GetHeroTacticVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Tactic);

    public static string GetHeroDeadVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Dead);

    public static string GetHeroBattleWinVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.BattleWin);

    public static string GetHeroBattleLoseVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.BattleLose);

    public static string GetHeroLevelUpVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.LevelUp);

    public static string GetHeroExceed1Voice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Exceed1);

    public static string GetHeroExceed2Voice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Exceed2);

    public static string GetHeroHurtVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Hurt);

    public static string GetHeroStandByVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.StandBy);

    public static string GetHeroBufftVoice(this HeroSetting hero) => Voices.Of(hero.Id, Voices.Buffed);
}
