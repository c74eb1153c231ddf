/*
 * Plays the fusion scene as a coroutine. SetData finds the kinds of the three monsters, fills four
 * figures, waits until they are loaded, then starts the animator and ends when its progress
 * reaches 1. The public On methods are the single beats of the show, with their hops, effects and
 * sounds. OnReveal relies on _rare, which SetData stores before the animator starts.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The show of a fusion: two monsters hop into the cauldron, and the new one flies out.</summary>
[Window("GUI/Fusion/MonsterFusionAni")]
public sealed class MonsterFusionAni : Popup
{
    private const string ShowState = "MonAniP1";
    private const float HurriedSpeed = 2.2f;

    [Wired(".")] private Animator Animator = null!;
    [Wired] private ImageHeroAni LeftMaterial = null!;
    [Wired] private ImageHeroAni RightMaterial = null!;
    [Wired] private ImageHeroAni Result = null!;
    [Wired] private ImageHeroAni ResultFly = null!;
    [Wired] private Particles EffectArea = null!;
    [Wired] private Particles Splash = null!;
    [Wired] private Particles Burst = null!;
    [Wired] private Image Rare = null!;
    [Wired] private Text ResultName = null!;

    private MonsterRare _rare;

    /// <summary>The choices of "Fusion scenes" in the options.</summary>
    private enum Length
    {
        Whole,
        Short,
        None,
    }

    /// <summary>Plays the show to its end, where its last picture stays until the window is closed.</summary>
    /// <param name="OnLoadEnd">Runs when the figures are there, unless there is no show.</param>
    public IEnumerator SetData(MonsterData? result, MonsterData? material1, MonsterData? material2, Action? OnLoadEnd)
    {
        var length = (Length)Service<PlayerSetting>().DetailsInForce.SkipFusionAnim;
        // The tests run from left to right and stop at the first that fails, so with the scenes
        // off nothing is looked up, and at most one missing kind is logged.
        if (length == Length.None || result == null || material1 == null || material2 == null
            || FindKind(result) is not { } kind || FindKind(material1) is not { } left || FindKind(material2) is not { } right)
            yield break;

        Result.SetData(kind);
        LeftMaterial.SetData(left);
        RightMaterial.SetData(right);
        ResultFly.SetData(kind);
        _rare = kind.Rare;
        ResultName.Content = kind.Name;
        Rare.Load(ItemExtensions.FrameFolder + kind.RarePicName());
        yield return Wait.Until(() => Result.IsLoadEnd && LeftMaterial.IsLoadEnd && RightMaterial.IsLoadEnd && ResultFly.IsLoadEnd);

        OnLoadEnd?.Invoke();
        // The flying figure gets its jump before the animator starts, while the two materials get
        // theirs at their own hops.
        Leap(ResultFly);
        // At 2.2 the show takes 1 / 2.2, about 45 % of its whole time.
        Animator.Speed = length == Length.Short ? HurriedSpeed : 1;
        Animator.Play(ShowState);
        EffectArea.Play();
        // Waiting for progress instead of a fixed time fits either speed.
        yield return Wait.Until(() => Animator.Progress >= 1);
    }

    public void OnLeftHop() => Leap(LeftMaterial);

    public void OnRightHop() => Leap(RightMaterial);

    public void OnSplash()
    {
        Splash.Play();
        PlaySound("system/fusion_splash");
    }

    public void OnBoil() => PlaySound("system/fusion_boil");

    public void OnBurst() => Splash.Play();

    public void OnReveal()
    {
        Burst.Play();
        // SR and whatever ranks above it in the enum get the rare sound.
        PlaySound(_rare >= MonsterRare.SR ? "system/draw_unit_rare" : "system/draw_unit_normal");
    }

    private static void Leap(ImageHeroAni figure)
    {
        figure.IsShowShadow = false;
        figure.SetAniState(ImageHeroAni.AniState.Jump_Loop);
    }

    /// <summary>
    /// Callers leave role out: it is filled with the source text of the argument, so
    /// FindKind(material1) logs "material1's setting data is null".
    /// </summary>
    private static MonsterSetting? FindKind(MonsterData monster, [CallerArgumentExpression(nameof(monster))] string role = "")
    {
        var kind = monster.GetSetting(Settings);
        if (kind == null)
            EngineLog.Error($"{role}'s setting data is null,setting id = {monster.SettingId}");
        return kind;
    }
}
