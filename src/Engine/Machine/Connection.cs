using System.Net.NetworkInformation;

namespace Vyr.Engine;

public static class Connection
{
    /// <summary>Whether the address can be tried at all: this machine always can, others need a network.</summary>
    public static bool CanReach(string? address) =>
        (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsLoopback) || NetworkInterface.GetIsNetworkAvailable();
}
