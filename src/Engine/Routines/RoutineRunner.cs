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
            if (routine.IsRunning && routine.Phase == phase && IsDue(routine))
                routine.Advance();
        }

        Running.RemoveAll(static routine => !routine.IsRunning);
    }

    public static void StopAll()
    {
        foreach (var routine in Running.ToArray())
            routine.Stop();
        Running.Clear();
    }

    private static bool IsDue(Routine routine)
    {
        try
        {
            return routine.IsDue();
        }
        catch (Exception error)
        {
            Guard.Report("Routine's condition", error);
            routine.Stop();
            return false;
        }
    }
}
