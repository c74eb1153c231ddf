/*
 * Opens a popup that sets the old and the new level beside the maximum AP of each, then plays an
 * effect with the hero's picture. Create opens the window, fills the digits through SetData and
 * starts PlayAnim, in that order. OnCreated hides MainArea and PlayAnim shows it again, so the
 * figures are in place before the player sees them.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Fatigue;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Hub;

/// <summary>Tells the player of a new level, and of the stamina that comes with it.</summary>
[Window("GUI/Common/PlayerLvUpWnd")]
public sealed class PlayerLvUpWnd : Popup
{
    private const float LeadTime = 0.1f;

    [Wired] private SceneObject MainArea = null!;
    [Wired] private SceneObject AnimeArea = null!;
    [Wired] private DigitImages LvFromArea = null!;
    [Wired] private DigitImages LvToArea = null!;
    [Wired] private DigitImages APFromArea = null!;
    [Wired] private DigitImages APToArea = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Template LevelUpAnimPrefab = null!;

    private Action? ClickAction;
    private Routine? _play;

    public static PlayerLvUpWnd? Create(SceneObject? parent, int oldCharLevel, int newCharLevel, Action? okFunc)
    {
        // If no window opens, the caller gets null and okFunc is not run here.
        if (WindowHost.Open<PlayerLvUpWnd>(parent) is not { } window)
            return null;
        window.SetData(oldCharLevel, newCharLevel, okFunc);
        window.PlayLevelUpAnim();
        return window;
    }

    public void PlayLevelUpAnim()
    {
        // Stops a run still in progress, so that two routines cannot both fill AnimeArea.
        _play?.Stop();
        _play = StartRoutine(PlayAnim());
    }

    protected override void OnCreated()
    {
        MainArea.Active = false;
        OKClickBtn.Clicked = () =>
        {
            // The callback runs first, while this window is still open.
            ClickAction?.Invoke();
            Close();
        };
    }

    protected override void OnStart() => PlaySound("system/tip_information");

    private void SetData(int oldLevel, int newLevel, Action? okFunc)
    {
        ClickAction = okFunc;
        LvFromArea.Show(oldLevel);
        LvToArea.Show(newLevel);
        var stamina = Service<FatigueManager>();
        APFromArea.Show(stamina.GetMaxAP(oldLevel));
        APToArea.Show(stamina.GetMaxAP(newLevel));
    }

    private IEnumerator PlayAnim()
    {
        MainArea.Active = true;
        yield return Wait.Seconds(LeadTime);
        // Removes the effect of an earlier run, which would otherwise stay under the new copy.
        AnimeArea.DestroyChildren();
        var effect = LevelUpAnimPrefab.Copy<LevelUpAnim>(AnimeArea);
        // If no hero setting matches the id, the effect plays without a picture.
        if (Settings.Heros.Find(Service<Character>().SetHeroSettingId) is { } hero)
            Layouts.Open<CommonHeroPicSet>(CommonHeroPicSet.Layout, effect.Guest).SetPic(hero, hero.ExceedExpression);
        effect.Object.SetLayer(Object.Layer);
        var animator = effect.Get<Animator>()!;
        animator.SetSwitch("Print_Loop", true);
        animator.Play("LevelUp_Begin");
    }
}
