using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using GameCore.CharactersGameCore;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Vyr.Engine;
using Vyr.Net;

namespace Client.Tests;

/// <summary>
/// The real connection, whose answers take a chosen span of the game's time however busy the machine is. What is on its
/// way when the line drops is lost.
/// </summary>
internal sealed class SlowLine(IProtocolClient line, Func<float> lag) : IProtocolClient
{
    private const string Mark = "Is that all?";

    private readonly Queue<(ProtocolClientEvent Event, double Due)> _underWay = [];
    private bool _awaitsAnswers = true;

    public ProtocolClientType ClientType => line.ClientType;

    public bool Connected => line.Connected;

    public bool IsBusy => _awaitsAnswers || _underWay.Count > 0;

    /// <summary>Takes the place of the game's connection, unless one has it already.</summary>
    public static void Lay(Network network, Func<float> lag)
    {
        if (network.Client is { Connected: true } line and not SlowLine)
            typeof(Network).GetProperty(nameof(Network.Client))!.SetValue(network, new SlowLine(line, lag));
    }

    public void Drop()
    {
        if (!Connected)
            return;
        Gather();
        _underWay.Clear();
        line.Dispose();
    }

    public bool TryGetEvent([MaybeNullWhen(false)] out ProtocolClientEvent clientEvent)
    {
        Gather();
        clientEvent = _underWay.TryPeek(out var next) && next.Due <= Clock.UnscaledTime ? _underWay.Dequeue().Event : null;
        return clientEvent != null;
    }

    public void SendProtocol(ProtocolBase protocol)
    {
        line.SendProtocol(protocol);
        _awaitsAnswers = protocol is not C2M_DisconnectClient;
    }

    public void Send(byte[] data) => line.Send(data);

    public Task ConnectAsync(string host, int port) => line.ConnectAsync(host, port);

    public void Dispose() => line.Dispose();

    /// <summary>The server answers in order, so an echo tells when it has answered everything before it.</summary>
    private void Gather()
    {
        if (_awaitsAnswers && Connected)
            line.SendProtocol(new C2M_Echo { Content = Mark });
        var due = Clock.UnscaledTime + (_awaitsAnswers ? lag() : 0);
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(1))
        {
            while (line.TryGetEvent(out var happened))
            {
                if (happened is ProtocolClientReceiveEvent { Protocol: M2C_Echo { Content: Mark } })
                    _awaitsAnswers = false;
                else
                    _underWay.Enqueue((happened, due));
            }

            _awaitsAnswers &= Connected;
            if (!_awaitsAnswers)
                return;
            Assert.True(waited.Elapsed.TotalSeconds < 60, "The server is silent.");
        }
    }
}
