/*
 * Opens a WebSocket client without blocking the caller: the blocking Connect runs on a pool thread
 * while the routine yields null until it is done, then sets Client or Error. The connection is
 * started by the first step of the routine, not by the call that returns it.
 */
using System.Collections;
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

public sealed class WebSocketProtocolClientConnector(IProtocolSerializer serializer) : ProtocolClientConnector(serializer)
{
    public override IEnumerator Connect(Uri uri)
    {
        var client = new WebSocketProtocolClient(Serializer);
        return AfterConnect(client, () => client.Connect(uri));
    }

    public override IEnumerator Connect(string host, int port, bool wss)
    {
        var client = new WebSocketProtocolClient(Serializer);
        return AfterConnect(client, () => client.Connect(host, port, wss));
    }

    private IEnumerator AfterConnect(WebSocketProtocolClient client, Action connect)
    {
        var connecting = Task.Run(connect);
        while (!connecting.IsCompleted)
            yield return null;
        // Handshake failures that the client catches itself do not fault the task; Error takes
        // what Connect throws.
        if (connecting.Exception?.InnerException is { } error)
            Error = string.IsNullOrEmpty(error.Message) ? error.ToString() : error.Message;
        else
            Client = client;
    }
}
