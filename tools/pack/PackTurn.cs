using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// Lets one packer at a time work in a folder. A packer can outlive the start that it was packing for, and two at once
/// would leave files that neither's record knows.
/// </summary>
internal static class PackTurn
{
    public static IDisposable WaitFor(string target)
    {
        // With its dot, no server gives it out.
        var file = Path.Combine(Directory.CreateDirectory(target).FullName, ".lock");
        for (var isFirstTry = true; ; isFirstTry = false, Thread.Sleep(100))
        {
            try
            {
                return LockFile.Take(file);
            }
            catch (IOException error) when (LockFile.IsTaken(error))
            {
                if (isFirstTry)
                    EngineLog.Info("The content is being packed already. Waiting until that is done.");
            }
        }
    }
}
