/*
 * Opens the connection as a coroutine, from a server list entry, a host and port, or a Uri.
 * Connect picks the entry through FindServer, and both ConnectServer overloads wrap their address
 * in an IConnectAction, so that InternalConnectServer can run and log either in the same way. That
 * method closes the old connection, waits for the connector and stores its client in Client. The
 * path setting has to be loaded before Connect runs.
 */
using System.Collections;
using Norv.Loggers;
using Norv.Net.Sockets;

namespace Vyr.Net;

public partial class Network
{
    /// <summary>Connects to an entry of the server list. Failures are logged and leave <see cref="Connected"/> false.</summary>
    public IEnumerator Connect(int selectServer)
    {
        // Being in an iterator, this throws when the coroutine is first advanced, not when Connect
        // is called.
        var pathSetting = GData.Instance.GetRequiredService<ServerOption>().PathSettingData
            ?? throw new InvalidOperationException("Load connection FromPathSetting require call after LoadPathSetting");
        if (FindServer(pathSetting.ServerLinks, selectServer) is not { } server)
            yield break;
        yield return ConnectServer(server.Host, server.Port, server.UseWss);
        Logger.Instance.Notice(Connected ? "LoginMap connected" : "LoginMap not connected");
    }

    public IEnumerator ConnectServer(Uri uri) => InternalConnectServer(new UriConnectAction(uri));

    public IEnumerator ConnectServer(string host, int port, bool wss) =>
        InternalConnectServer(new HostPortConnectAction(host, port, wss));

    /// <summary>
    /// Returns null after logging which check failed. The cast to uint lets one comparison catch
    /// both ends: -1 becomes 4294967295, which is beyond any array length.
    /// </summary>
    private static ServerOption.PathSetting.ServerLink? FindServer(ServerOption.PathSetting.ServerLink[]? links, int index)
    {
        if (links == null || links.Length == 0)
            Logger.Instance.Error("Load connection FromPathSetting server links is empty.");
        else if ((uint)index >= (uint)links.Length)
            Logger.Instance.Error("Load connection FromPathSetting server links index is overrange.");
        else if (links[index] == null)
            Logger.Instance.Error("Load connection FromPathSetting server link data is null.");
        else
            return links[index];
        return null;
    }

    private IEnumerator InternalConnectServer(IConnectAction action)
    {
        Logger.Instance.Notice("InternalConnectServer {0}", action.Info);
        Close();
        var connector = GData.Instance.GetRequiredService<ProtocolClientConnector>();
        yield return action.Connect(connector);
        // The error is looked at first, so a client that comes along with one is not taken over.
        // On failure Client keeps its former value, already closed above.
        if (connector.Error != null)
        {
            Logger.Instance.Error("Connect fail: {0}", connector.Error);
        }
        else if (connector.Client != null)
        {
            Logger.Instance.Notice("Connect done");
            Client = connector.Client;
        }
        else
        {
            Logger.Instance.Error("Connect client null");
        }
    }

    private interface IConnectAction
    {
        string Info { get; }

        IEnumerator Connect(ProtocolClientConnector connector);
    }

    private sealed record HostPortConnectAction(string Host, int Port, bool UseWss) : IConnectAction
    {
        /// <summary>
        /// The anonymous type supplies the log format, such as { Host = a, Port = 80, UseWss = True
        /// }.
        /// </summary>
        public string Info => new { Host, Port, UseWss }.ToString()!;

        public IEnumerator Connect(ProtocolClientConnector connector) => connector.Connect(Host, Port, UseWss);
    }

    private sealed record UriConnectAction(Uri Uri) : IConnectAction
    {
        public string Info => new { Uri }.ToString()!;

        public IEnumerator Connect(ProtocolClientConnector connector) => connector.Connect(Uri);
    }
}
