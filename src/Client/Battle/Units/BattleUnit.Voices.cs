/*
 * Chooses the line that a unit speaks when it is hurt, buffed or standing by, and plays it through
 * the sound service.
 */
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using Vyr.Sound;
using Vyr.Units;

namespace BattleSpace;

/// <remarks>Heroes speak, on either side; monsters don't.</remarks>
public partial class BattleUnit
{
    public SoundManager? SoundManager
    {
        // Fetched at the first read and then kept; a null result is not kept, so the next read
        // asks again.
        get => field ??= GData.Instance.GetService<SoundManager>();
        set;
    }

    public void PlayHurtVoice() => Say(HeroExtensions.GetHeroHurtVoice, EnemyExtensions.GetHeroHurtVoice);

    public void PlayBuffVoice() => Say(HeroExtensions.GetHeroBufftVoice, EnemyExtensions.GetHeroBufftVoice);

    public void PlayStandByVoice() => Say(HeroExtensions.GetHeroStandByVoice, EnemyExtensions.GetHeroStandByVoice);

    /// <summary>
    /// Takes two getters because the two settings differ in type. The hero's are tried first.
    /// </summary>
    private void Say(Func<HeroSetting, string> asHero, Func<EnemySetting, string> asEnemy)
    {
        if (m_BHero?.xmlHero is { } hero)
            SoundManager?.PlayVoice(asHero(hero));
        else if (m_BHero?.xmlEnemy is { dataType: EnemySetting.DataType.Hero } enemy)
            SoundManager?.PlayVoice(asEnemy(enemy));
    }
}
