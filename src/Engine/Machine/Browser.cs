using System.ComponentModel;
using System.Diagnostics;

namespace Vyr.Engine;

public static class Browser
{
    /// <summary>
    /// Shows a page in the player's browser. Only http and https: the system would also start programs, and addresses
    /// come from servers.
    /// </summary>
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps))
        {
            EngineLog.Warning($"'{address}' is no page to open.");
            return false;
        }

        try
        {
            using var browser = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is Win32Exception or FileNotFoundException or PlatformNotSupportedException)
        {
            EngineLog.Warning($"No browser opens {uri}. {error.Message}");
            return false;
        }
    }
}
