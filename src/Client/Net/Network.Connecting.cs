/*
 * Establishes the connection whose messages OnUpdate later reads. Connect checks the chosen entry
 * of the path setting and hands its address to ConnectServer; a Uri can be given directly instead.
 * Either way InternalConnectServer closes what was open, waits for the connector, and on success
 * sets Client and calls AwaitMessages. Failures there are logged rather than thrown, so callers
 * have to look at Connected afterwards.
 */
using System.Collections;
using Norv.Net.Sockets;
using Vyr.Engine;

namespace Vyr.Net;

public partial class Network
{
    /// <summary>
    /// Close disposes the client but leaves it here, so a value that is not null does not mean
    /// there is a connection; Connected asks the client itself.
    /// </summary>
    public IProtocolClient? Client { get; private set; }

    /// <summary>What a connector is asked to do, and how the log names it.</summary>
    private interface IConnectAction
    {
        string Info { get; }

        IEnumerator Connect(ProtocolClientConnector connector);
    }

    /// <summary>Connects to a server of the path setting. The outcome is <see cref="Connected"/>.</summary>
    public virtual IEnumerator Connect(int selectServer)
    {
        var setting = GData.Instance.GetRequiredService<ServerOption>().PathSettingData
            ?? throw new InvalidOperationException("Load connection FromPathSetting require call after LoadPathSetting");
        // The pattern rejects a null array as well as an empty one.
        if (setting.ServerLinks is not { Length: > 0 } links)
        {
            EngineLog.Error("Load connection FromPathSetting server links is empty.");
            yield break;
        }

        if (selectServer < 0 || selectServer >= links.Length)
        {
            EngineLog.Error("Load connection FromPathSetting server links index is overrange.");
            yield break;
        }

        if (links[selectServer] is not { } link)
        {
            EngineLog.Error("Load connection FromPathSetting server link data is null.");
            yield break;
        }

        yield return ConnectServer(link.Host, link.Port, link.UseWss);
        EngineLog.Info(Connected ? "LoginMap connected" : "LoginMap not connected");
    }

    public IEnumerator ConnectServer(Uri uri) => InternalConnectServer(new UriConnectAction(uri));

    public IEnumerator ConnectServer(string host, int port, bool wss) => InternalConnectServer(new HostPortConnectAction(host, port, wss));

    private IEnumerator InternalConnectServer(IConnectAction action)
    {
        EngineLog.Info($"InternalConnectServer {action.Info}");
        // Closing comes first because Close acts on the current Client; after the assignment below
        // it would dispose the new one.
        Close();
        var connector = GData.Instance.GetRequiredService<ProtocolClientConnector>();
        yield return action.Connect(connector);
        if (connector.Error != null)
        {
            EngineLog.Error($"Connect fail: {connector.Error}");
        }
        else if (connector.Client != null)
        {
            EngineLog.Info("Connect done");
            Client = connector.Client;
            // Marks the new client as not yet drained. MayReceive thus stays true even if the
            // connection ends before OnUpdate has first looked for its messages.
            AwaitMessages();
        }
        else
        {
            EngineLog.Error("Connect client null");
        }
    }

    private sealed record HostPortConnectAction(string Host, int Port, bool UseWss) : IConnectAction
    {
        public string Info => $"{new { Host, Port, UseWss }}";

        public IEnumerator Connect(ProtocolClientConnector connector) => connector.Connect(Host, Port, UseWss);
    }

    private sealed record UriConnectAction(Uri Uri) : IConnectAction
    {
        public string Info => $"{new { Uri }}";

        public IEnumerator Connect(ProtocolClientConnector connector) => connector.Connect(Uri);
    }
}
