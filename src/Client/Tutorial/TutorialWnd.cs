using System.Collections;
using Assets.Modules.Characters;
using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;

namespace Vyr.Tutorial;

/// <summary>
/// The overlay that leads the player through a tutorial, step by step: it dims the screen, frames what is to be pressed,
/// and lets a hero explain it. One at a time.
/// </summary>
[Window("GUI/Tutorial/TutorialWnd")]
public sealed partial class TutorialWnd : Window
{
    /// <summary>The arena opens this step over its own window.</summary>
    private const uint StepInsideArena = 10824;

    private readonly Queue<TutorialSetting> TutorialSettings = [];
    private uint StartTutorialId;
    private Action? FinishAction;
    private TutorialSetting? NowTutorialSetting;

    /// <summary>The step was handed to a window already.</summary>
    private bool SetEvent;

    public static TutorialWnd? Instance => WindowHost.Find<TutorialWnd>();

    public TutorialKind Kind { get; private set; }

    public uint TutorialGroupId { get; private set; }

    /// <summary>The step on the screen; 0 for none.</summary>
    public uint TutorialId => NowTutorialSetting?.Id ?? 0;

    private Character Character { get; } = Service<Character>();

    /// <summary>Opens the overlay and ends when it has begun. While there is one already, nothing happens.</summary>
    /// <param name="startTutorialId">0 to begin with the group's first step.</param>
    /// <param name="finishAction">Runs when the group has ended.</param>
    public static IEnumerator CreateSingleton(SceneObject parent, TutorialKind kind, uint tutorialGroupId, uint startTutorialId, Action? finishAction)
    {
        if (Instance != null)
            yield break;
        yield return WindowHost.OpenAsync<TutorialWnd>(parent, overlay =>
        {
            overlay.Kind = kind;
            overlay.TutorialGroupId = tutorialGroupId;
            overlay.StartTutorialId = startTutorialId;
            overlay.FinishAction = finishAction;
        });
        yield return null;
    }

    /// <summary>Shows the next step, or ends the group.</summary>
    public void NextGuide()
    {
        if (_progress != Progress.Running)
            return;
        RestartWait();
        if (TutorialSettings.TryDequeue(out NowTutorialSetting))
        {
            SetEvent = false;
            SetData(NowTutorialSetting);
            return;
        }

        OnlyNoAlphaMask();
        UpdateTutorialFlag();
    }

    /// <summary>Shows the step again that was handed to a window, which could not do it.</summary>
    public void RepeatGuide()
    {
        if (NowTutorialSetting == null || !SetEvent)
            return;
        SetEvent = false;
        SetData(NowTutorialSetting);
    }

    private void ForgetFinish() => FinishAction = null;

    /// <summary>Closes the overlay as if it had never been there.</summary>
    public void DrawCardEndThenSkipTutorial()
    {
        FinishAction = null;
        DestroyWnd();
    }

    protected override void OnCreated()
    {
        ClickFrameBtn.Clicked = ClickPageBtn.Clicked = CheckEvent;
        OnlyNoAlphaMask();
        Listen(Character.ChangeRefused, type =>
        {
            if (type is ChangeDataType.SetTutorialFlag or ChangeDataType.SetDispersionTutorialFlag)
                UpdateTutorialFlagRefused();
        });
    }

    protected override void OnStart()
    {
        foreach (var step in Settings.TutorialS
            .Where(step => step.Kind == Kind && step.GroupId == TutorialGroupId && step.Id >= StartTutorialId).OrderBy(step => step.Id))
            TutorialSettings.Enqueue(step);
        if (TutorialHosts.OfGroup(Kind, TutorialGroupId) is not TutorialHost.None and var host)
            TutorialHosts.Find(host)?.SetTutorialDefault(Kind, TutorialGroupId);
        else if (!BeginsWithItsWindow)
            NextGuide();
    }

    protected override void OnUpdate()
    {
        LeaveOutWhatIsClosed();
        FollowFramed();
        CountWait();
    }

    /// <summary>Some windows call for the first step when they have shown themselves.</summary>
    private bool BeginsWithItsWindow => Kind == TutorialKind.Dispersion && (DispersionTutorialGroup)TutorialGroupId switch
    {
        DispersionTutorialGroup.Village or DispersionTutorialGroup.Warehouse or DispersionTutorialGroup.Quest => true,
        DispersionTutorialGroup.MonsterPVP => StartTutorialId == StepInsideArena,
        _ => false,
    };

    /// <summary>A press on the frame or the page: the step is done, or its window does it.</summary>
    private void CheckEvent()
    {
        // The second half of a double click was meant for the text before this one.
        if (Pointer.IsRepeatedClick)
            return;
        if (NowTutorialSetting is not { } step)
        {
            EngineLog.Warning("Tutorial CheckEvent, NowTutorialSetting is null.");
            return;
        }

        var kind = TutorialHosts.OfStep(step.Id);
        if (kind != TutorialHost.None && SetEvent)
            return;
        if (TutorialHosts.Find(kind) is not { } host)
        {
            // Nobody can do it, and the player must not wait before a covered screen.
            NextGuide();
            return;
        }

        SetEvent = true;
        OnlyNoAlphaMask();
        host.SetTutorialEvent(step);
    }

    private void DestroyWnd()
    {
        Object.Destroy();
        FinishAction?.Invoke();
    }
}
