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

        return Start(uri.AbsoluteUri);
    }

    /// <summary>Begins a letter in the player's mail program.</summary>
    public static bool WriteMail(string address, string subject, string text) =>
        // An address can't bring other fields with it, such as further receivers or files.
        Start($"mailto:{Uri.EscapeDataString(address).Replace("%40", "@")}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}");

    private static bool Start(string address)
    {
        try
        {
            using var program = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is Win32Exception or FileNotFoundException or PlatformNotSupportedException)
        {
            EngineLog.Warning($"Nothing opens {address}. {error.Message}");
            return false;
        }
    }
}
