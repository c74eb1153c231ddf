using System.Collections;
using Norv.Net.Sockets;

namespace Client.Tests;

/// <summary>Hands out a ready connection, or the reason why there is none.</summary>
public sealed class FakeConnector : ProtocolClientConnector
{
    public FakeConnector(IProtocolClient? client, string? error = null)
        : base(null!)
    {
        Client = client;
        Error = error;
    }

    public override IEnumerator Connect(Uri uri)
    {
        yield return null;
    }

    public override IEnumerator Connect(string host, int port, bool wss)
    {
        yield return null;
    }
}
