using System.Collections;
using Assets.Modules.Battle;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

// What can be done with the monster besides growing it. Chosen experience items are used first.
public sealed partial class MonsterFunctionPage
{
    [Wired] private Button MonsterDetailBtn = null!;
    [Wired] private Button RenameBtn = null!;
    [Wired] private MonsterLockBtn LockBtn = null!;
    [Wired] private Button FusionBtn = null!;
    [Wired] private Button ReleaseBtn = null!;
    [Wired(".")] private TweenAlpha Fade = null!;
    [Wired(".")] private CanvasGroup Group = null!;

    /// <summary>Runs when the page has faded out. Gets the monster, or none if it is locked.</summary>
    public Action<BHero?>? OnClickFusionBtn { get; set; }

    /// <summary>Gets a monster that may be released.</summary>
    public Action<BHero>? OnClickReleaseBtn { get; set; }

    protected override void OnEnabled()
    {
        Group.IsInteractable = true;
        Fade.ResetToPlay();
    }

    private void StartButtons()
    {
        MonsterDetailBtn.Clicked = () => WithMonster(MonsterDetailWnd.Create);
        RenameBtn.Clicked = () => WithMonster(monster => MonsterRenameWnd.Create(monster, name =>
            Ask<M2C_MonsterRename>(() => m_MonsterManager.SendMonsterRename(monster.Id, name))));
        LockBtn.Pressed = SendChosen;
        FusionBtn.Clicked = () => WithMonster(monster =>
        {
            // Who is away is told of here. A locked monster only stays out of the cauldron, which others may want.
            if (monster.MayLeave() || monster.IsLocked())
                StartRoutine(LeaveForFusion(monster.IsLocked() ? null : monster));
        });
        ReleaseBtn.Clicked = () =>
        {
            if (Shown?.MayLeave() == true)
                WithMonster(monster => OnClickReleaseBtn?.Invoke(monster));
        };
    }

    private void WithMonster(Action<BHero> act)
    {
        SendChosen();
        if (Shown != null)
            act(Shown);
    }

    private void ReloadLock(BHero monster)
    {
        LockBtn.SetData(monster);
        // Greyed, but still to be pressed: the tip says why not.
        ReleaseBtn.FixedState = monster.IsFree() ? null : ControlState.Disabled;
    }

    private IEnumerator LeaveForFusion(BHero? monster)
    {
        Group.IsInteractable = false;
        Fade.ResetToPlay(false);
        yield return Wait.While(() => Fade.IsRunning);
        OnClickFusionBtn?.Invoke(monster);
    }
}
