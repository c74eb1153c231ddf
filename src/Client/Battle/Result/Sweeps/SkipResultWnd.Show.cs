/*
 * Plays a short fight before the loot of a sweep is revealed. ShowSkipRewardObj sets up the
 * fighters, waits for them to load, lets Strike play the blow, then grows the total and shows its
 * drops. At the end it tells of a changed level and an opened shop. It reads _reply, which must be
 * set by then.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Characters;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Units;
using Vyr.World;
using static Vyr.Units.ImageHeroAni;

namespace BattleSpace;

// The player's hero strikes one of the stage's enemies, and the drops appear.
public sealed partial class SkipResultWnd
{
    /// <summary>Who is struck when the stage names nobody.</summary>
    private const uint UsualMonster = 30011;

    private const float StrikeTime = 0.35f;
    private const float ShakeTime = 0.1f;
    private const float ShowSkipResultObjDuration = 0.2f;

    private static readonly Vector3 Shake = new(3, 0, 0);

    [Wired] private ImageHeroAni m_HeroAni = null!;
    [Wired] private ImageHeroAni m_MonsterAni = null!;
    [Wired] private Particles m_Effect = null!;

    private IEnumerator ShowSkipRewardObj(StageSetting stage)
    {
        // Both buttons are locked while the show runs; the finally block frees them even if a step
        // throws.
        ExitBtn.IsInteractable = SkipBtn.IsInteractable = false;
        try
        {
            ShowFighters(stage);
            yield return Wait.Until(() => m_HeroAni.IsLoadEnd && m_MonsterAni.IsLoadEnd);
            yield return Strike();
            m_TotalSkipResultObj.TweenScale(new(0.5f, 0.5f, 1), Vector3.One, ShowSkipResultObjDuration);
            m_TotalSkipResultObj.TweenAlpha(0.5f, 1, ShowSkipResultObjDuration);
            yield return Wait.Seconds(ShowSkipResultObjDuration);
            yield return m_TotalSkipResultObj.ShowDropObjAndAddResource();
        }
        finally
        {
            ExitBtn.IsInteractable = SkipBtn.IsInteractable = true;
        }

        // If either character record is missing, the pattern fails and no level is announced. On a
        // change, PlayerLvUpWnd gets TellOfShop as a callback, in place of the direct call.
        if (_reply is { OldCharacterData.Level: var before, UpdateCharacterData.Level: var after } && before != after)
            PlayerLvUpWnd.Create(null, before, after, TellOfShop);
        else
            TellOfShop();
    }

    private void ShowFighters(StageSetting stage)
    {
        if (Settings.Heros.Find(Service<Character>().SetHeroSettingId) is { } hero)
            m_HeroAni.SetData(hero);
        var enemies = stage.GetEnemyAppearProbs();
        // UsualMonster steps in both when the stage lists no enemies and when the chosen id is
        // unknown.
        if (enemies.Count > 0 && Settings.Enemys.Find(enemies[LookChance.Below(enemies.Count)].uEnemyId) is { } enemy)
            m_MonsterAni.SetData(enemy);
        else if (Settings.Monsters.Find(UsualMonster) is { } monster)
            m_MonsterAni.SetData(monster);
    }

    private IEnumerator Strike()
    {
        // The window has to be there before the blow falls.
        yield return Wait.Seconds(FadeTime);
        m_HeroAni.SetAniState(AniState.Atk);
        yield return Wait.Seconds(StrikeTime);
        var place = m_MonsterAni.Object.LocalPosition;
        m_MonsterAni.SetAniState(AniState.Hurt);
        // The shake swings 3 units to each side of the place read before it began. It loops, so
        // StopTweenPosition has to end it below.
        m_MonsterAni.RunTweenPosition(place - Shake, place + Shake, ShakeTime, 1, style: UITweener.Style.PingPongLoop);
        m_Effect.Play();
        // Waits out the rest of the attack, but at least 0.35 s: a length of 1 s leaves 0.65 s,
        // while one of 0.5 s leaves 0.15 s, which is raised to 0.35 s.
        yield return Wait.Seconds(Math.Max(m_HeroAni.GetAnimationLength(AniState.Atk) - StrikeTime, StrikeTime));
        m_MonsterAni.StopTweenPosition();
        m_MonsterAni.RunTweenAlpha(1, 0, ShowSkipResultObjDuration, 1);
        m_HeroAni.SetAniState(AniState.Victory);
        m_HeroAni.Object.LocalScale = Vector3.One;
    }

    private void TellOfShop()
    {
        if (_reply.OpenLimitShop)
            AlertMessage.Create(BattleResult.LimitShopString);
    }
}
