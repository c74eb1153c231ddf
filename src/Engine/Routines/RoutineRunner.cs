namespace Vyr.Engine;

/// <summary>Resumes routines at their moments, in the order in which they were started.</summary>
internal static class RoutineRunner
{
    private static readonly List<Routine> Running = [];

    public static void Run(Routine routine)
    {
        routine.Advance();
        if (routine.IsRunning)
            Running.Add(routine);
    }

    public static void Resume(RoutinePhase phase)
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = Running[i];
            if (routine.IsRunning && routine.Phase == phase && CanGoOn(routine, isFrame: true))
                routine.Advance();
        }

        Running.RemoveAll(static routine => !routine.IsRunning);
    }

    /// <summary>Resumes those whose load, request or other routine has ended.</summary>
    public static void ResumeAnswered()
    {
        // The end of one may be what another waits for.
        while (Running.Find(static routine => routine.IsRunning && CanGoOn(routine, isFrame: false)) is { } answered)
            answered.Advance();
        Running.RemoveAll(static routine => !routine.IsRunning);
    }

    public static void StopAll()
    {
        foreach (var routine in Running.ToArray())
            routine.Stop();
        Running.Clear();
    }

    private static bool CanGoOn(Routine routine, bool isFrame)
    {
        try
        {
            return isFrame ? routine.IsDue() : routine.IsAnswered();
        }
        catch (Exception error)
        {
            Guard.Report("Routine's condition", error);
            routine.Stop();
            return false;
        }
    }
}
