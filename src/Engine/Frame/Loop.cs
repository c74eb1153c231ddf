namespace Vyr.Engine;

/// <summary>
/// One frame after the other. The host calls <see cref="Step"/> for each; a test calls it by hand, without window,
/// GPU or sound device.
/// </summary>
public static class Loop
{
    private static readonly Action<Component> RunUpdate = component => component.RunUpdate();
    private static readonly Action<Component> RunFixedStep = component => component.RunFixedStep();
    private static double _fixedRest;

    /// <summary>Hands the devices' input of the frame to <see cref="InputFeed"/>; its events are sent right after.</summary>
    public static event Action? Input;

    /// <summary>Lays out what changed, before "end of frame" waits resume.</summary>
    public static event Action? Layout;

    /// <summary>Raised when all objects of the run are gone. Its listeners are forgotten with it.</summary>
    public static event Action? Ended;

    /// <summary>
    /// Raised when the player closes the window. A listener that has something to ask first calls <see cref="StayOpen"/>, and
    /// <see cref="Quit"/> after the answer.
    /// </summary>
    public static Signal Closing { get; } = new();

    /// <summary>True from the moment the program was asked to end.</summary>
    public static bool IsQuitting { get; private set; }

    internal static List<Component> Starts { get; } = [];

    internal static StepList Updates { get; } = new();

    internal static StepList FixedSteps { get; } = new();

    /// <summary>Runs a frame that comes the given seconds after the last one.</summary>
    public static void Step(float seconds = 1f / Clock.TargetRate)
    {
        Clock.Advance(seconds);
        MainThread.RunPosted();
        Scenes.ApplyChanges();
        Raise(Input);
        InputFeed.Deliver();
        RunStarts();
        for (_fixedRest += Clock.Delta; _fixedRest >= Clock.FixedStep; _fixedRest -= Clock.FixedStep)
        {
            FixedSteps.Run(RunFixedStep);
            RoutineRunner.Resume(RoutinePhase.FixedStep);
        }

        Updates.Run(RunUpdate);
        RoutineRunner.Resume(RoutinePhase.Frame);
        Settle();
        RoutineRunner.Resume(RoutinePhase.EndOfFrame);
        // What end-of-frame code changed must be in place when the frame is drawn.
        Settle();
    }

    /// <summary>Between two frames: takes up what others have finished, and lets the routines go on that waited for it.</summary>
    public static void TakeAnswers()
    {
        if (!MainThread.RunPosted())
            return;
        RoutineRunner.ResumeAnswered();
        // The next frame begins with the player's input, which may meet what is new.
        Settle();
    }

    /// <summary>Asks the program to end after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>The player closes the window: the program ends, unless a listener of <see cref="Closing"/> holds it.</summary>
    public static void Close()
    {
        Quit();
        Closing.Raise();
    }

    /// <summary>For listeners of <see cref="Closing"/>: the program goes on.</summary>
    public static void StayOpen() => IsQuitting = false;

    /// <summary>Ends the run: destroy steps of everything, survivors included. Afterwards a new run can begin.</summary>
    public static void End()
    {
        Scenes.Reset();
        RoutineRunner.StopAll();
        // Destroy steps store options too.
        Preferences.Flush();
        Raise(Ended);
        Ended = null;
        Starts.Clear();
        Updates.Clear();
        FixedSteps.Clear();
        Clock.Reset();
        MainThread.Clear();
        InputFeed.Reset();
        Screen.Reset();
        Fog.Reset();
        _fixedRest = 0;
        IsQuitting = false;
    }

    /// <summary>Starts what was just made and lays it out.</summary>
    private static void Settle()
    {
        RunStarts();
        Raise(Layout);
    }

    private static void RunStarts()
    {
        // Starts may make further objects, whose starts belong to this moment too.
        for (var i = 0; i < Starts.Count; i++)
            Starts[i].RunStart();
        Starts.Clear();
    }

    private static void Raise(Action? step) => Guard.Raise("Frame", step);
}
