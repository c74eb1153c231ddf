namespace Norv.Utilities;

/// <summary>For files that somebody else may have in use for a moment: virus scanners, backups, a second window.</summary>
internal static class BusyFile
{
    private const int MostAttempts = 20;

    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(50);

    /// <summary>Tries again for a second, as long as the error may pass.</summary>
    public static void Use(Action use, Func<Exception, bool> mayPass)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                use();
                return;
            }
            catch (Exception error) when (attempt < MostAttempts && mayPass(error))
            {
                Thread.Sleep(Pause);
            }
        }
    }
}
