using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>Celebrates a quest that was reported, until the player taps. Its animation calls the steps.</summary>
[Window("GUI/Quest/QuestCompleteAnim", Stacks = true)]
public sealed class QuestCompleteAnim : Window
{
    private const string BeginState = "MissionComplete_Begin", EndState = "MissionComplete_End";

    [Wired(".")] private Animator Animator = null!;
    [Wired] private Particles BParticle = null!;
    [Wired] private Particles FParticle = null!;
    [Wired] private Button EndAnimBtn = null!;

    /// <summary>The opening part plays, which no tap cuts short.</summary>
    private bool bAmin = true;

    public Action? OnEndAnim { get; set; }

    /// <param name="ended">Runs when the effect is over, or at once if it can't be shown.</param>
    /// <param name="parent">Instead of the layer of pop-ups.</param>
    public static void Play(Action? ended, SceneObject? parent = null)
    {
        if (WindowHost.Open<QuestCompleteAnim>(parent) is { } effect)
            effect.OnEndAnim = ended;
        else
            ended?.Invoke();
    }

    public void OnAnimBegin()
    {
        bAmin = true;
        FParticle.Play();
        BParticle.Play();
        PlaySound("system/mission_complete");
    }

    [Awaited(BeginState)]
    public void OnAnimEnd() => bAmin = false;

    [Awaited(EndState)]
    public void OnAnimFinish()
    {
        OnEndAnim?.Invoke();
        Object.Destroy();
    }

    protected override void OnCreated() => EndAnimBtn.Clicked = EndAnim;

    private void EndAnim()
    {
        if (bAmin)
            return;
        EndAnimBtn.Enabled = false;
        Animator.Play(EndState);
    }
}
