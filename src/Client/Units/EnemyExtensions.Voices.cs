/*
 * Gives the voice clip for each occasion on which an enemy speaks. Each method passes the enemy's
 * picId and the constant of its occasion to Voices.Of, so the choice of clip lies there and
 * nothing is kept here. Enemies with the same picture therefore share their voices.
 */
using GameCore.BattleGameCore;

namespace Vyr.Units;

/// <remarks>What an enemy says, by occasion.</remarks>
public static partial class EnemyExtensions
{
    /// <summary>
    /// Goes by picId rather than MonsterId, as the icon and figure paths do, so that voice and
    /// looks belong to the same character.
    /// </summary>
    public static string GetBattleReadyVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.BattleReady);

    public static string GetHeroAtkVoice1(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Atk1);

    public static string GetHeroAtkVoice2(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Atk2);

    public static string GetBadgeSkillForAllyVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.BadgeSkillForAlly);

    public static string GetBadgeSkillForEnemyVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.BadgeSkillForEnemy);

    public static string GetHeroSkill1Voice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Skill1);

    public static string GetHeroSkill2Voice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Skill2);

    /// <summary>
    /// A new occasion needs a constant in Voices and a method of this shape here.
    /// </summary>
    public static string GetHeroAoyiVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Aoyi);

    public static string GetHeroTacticVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Tactic);

    public static string GetHeroDeadVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Dead);

    public static string GetHeroBattleWinVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.BattleWin);

    public static string GetHeroBattleLoseVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.BattleLose);

    public static string GetHeroHurtVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Hurt);

    public static string GetHeroStandByVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.StandBy);

    public static string GetHeroBufftVoice(this EnemySetting enemy) => Voices.Of(enemy.picId, Voices.Buffed);
}
