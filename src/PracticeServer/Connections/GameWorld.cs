using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.LeadGameCore;
using PracticeServer.Modules;
using PracticeServer.Players;

namespace PracticeServer.Connections;

/// <summary>Answers one request after the other, whichever client it comes from.</summary>
public sealed class GameWorld(PlayerBook players, LoginDesk login, Requests requests, PracticeServerOptions options)
{
    private readonly Lock _lock = new();

    public void Receive(Connection connection, ProtocolBase message)
    {
        lock (_lock)
        {
            if (connection.IsClosed)
                return;
            try
            {
                switch (message)
                {
                    case C2M_ClientLogin request:
                        login.SignIn(connection, request, GetNow());
                        break;
                    case C2M_LeadAccount request:
                        connection.Send(login.FindAccount(request));
                        break;
                    case C2M_Echo echo when SessionNote.Read(echo.Content) is { } note:
                        connection.Note = note;
                        MarkSeen(connection, note);
                        break;
                    case C2M_Echo { Content: BattleNote.Begun }:
                        MarkBegun(connection);
                        break;
                    case C2M_Echo echo when connection.AccountName != null:
                        connection.Send(new M2C_Echo { Content = echo.Content });
                        break;
                    case C2M_DisconnectClient:
                        connection.Close();
                        break;
                    default:
                        Answer(connection, message);
                        break;
                }
            }
            catch (Exception error)
            {
                // The client comes back by itself and receives what was saved last.
                Logger.Instance.Error("{0} failed: {1}", message.GetType().Name, error);
                players.Restore();
                connection.Close();
            }
        }
    }

    public void Leave(Connection connection)
    {
        lock (_lock)
            players.RemoveConnection(connection);
    }

    /// <summary>A note that comes after the login says that the player has seen what was sent last.</summary>
    private void MarkSeen(Connection connection, SessionNote note)
    {
        if (connection.AccountName is not { } account || players.Find(account) is not { } player || note.Received < connection.Session!.SeenAfter)
            return;
        (player.Unseen, player.BeginsDay) = ("", false);
        players.Save(player);
    }

    private void MarkBegun(Connection connection)
    {
        if (connection.AccountName is not { } account || players.Find(account) is not { Battle: { HasBegun: false } battle } player)
            return;
        battle.HasBegun = true;
        players.Save(player);
    }

    private void Answer(Connection connection, ProtocolBase message)
    {
        if (connection.AccountName is not { } account || players.Find(account) is not { } player)
        {
            Logger.Instance.Warning("{0} came before the login.", message.GetType().Name);
            connection.Close();
            return;
        }
        connection.Session!.CountReceived();
        player.BeginRequest(GetNow());
        player.BeginsDay = false;
        login.CountDay(player);
        var replies = requests.Answer(message, player);
        var frames = player.Changes.ToMessages().Concat(replies).Select(connection.Pack).ToArray();
        // Lists that can grow are cut by their modules. Should one outgrow its frame all the same, this fails, and not every later login.
        foreach (var loginData in login.GetLoginData(player))
            connection.Pack(loginData);
        // Nothing is confirmed that a kill could still take back.
        players.Save([player, .. player.Changes.OtherPlayers]);
        foreach (var frame in frames)
            connection.Deliver(frame);
        if (player.Changes.Unseen)
            connection.Session.AwaitLook();
        foreach (var (receiver, push) in player.Changes.Pushes)
            players.Push(receiver, push);
    }

    /// <summary>Clients compare times as they are, so none may name a zone that would convert it.</summary>
    private DateTime GetNow() => DateTime.SpecifyKind(options.Clock(), DateTimeKind.Unspecified);
}
