using System.Security.Cryptography;
using GameCore.CharactersGameCore;
using GameCore.LeadGameCore;
using PracticeServer.Modules;
using PracticeServer.Players;

namespace PracticeServer.Connections;

/// <summary>Lets clients in: by account name, or by the key of their last login when a line has dropped.</summary>
public sealed class LoginDesk(
    PlayerBook players, StartingKit startingKit, IProtocolSerializer serializer, GameSettingContext settings, IEnumerable<Module> modules,
    PracticeServerOptions options)
{
    private const int MaxAccountNameLength = 128;

    private readonly Dictionary<string, Session> _sessions = new(StringComparer.Ordinal);

    public void SignIn(Connection connection, C2M_ClientLogin request, DateTime now)
    {
        var refusal = Check(request);
        if (refusal != ClientLoginResult.None)
        {
            connection.Send(new M2C_ClientLogin { Result = refusal, ServerTime = now });
            connection.Close();
            return;
        }

        var player = players.Find(request.AccountName);
        var result = request.Reconnect ? ClientLoginResult.SuccessReconnect
            : player == null ? ClientLoginResult.SuccessNew : ClientLoginResult.Success;
        player ??= CreatePlayer(request.AccountName, now);
        player.BeginRequest(now);
        player.MoveTo(options.UtcOffset);
        // Whoever has asked for nothing since may never have received the login with which the day began.
        player.BeginsDay = !request.Reconnect && (player.BeginsDay || IsOver(player.Character.LoginTime, now));
        var before = _sessions.GetValueOrDefault(player.AccountName);
        var missed = request.Reconnect && connection.Note is { } note ? before?.FindMissed(note.Received) : null;
        foreach (var module in modules)
        {
            if (!request.Reconnect)
                module.StartAnew(player);
            else if (missed == null)
                module.GoOnWithoutAnswers(player);
        }
        CountDay(player);
        // A line that was restored over night leaves the player where yesterday still shows. The day's login is still to come.
        if (!request.Reconnect)
            player.Character.LoginTime = now;
        foreach (var module in modules)
            module.SignIn(player);

        if (request.BeforeWorldChatChannelId != 0 && request.BeforeWorldChatChannelId <= settings.SysVal.Chat.ChatChannelMaxCount)
            player.WorldChannel = request.BeforeWorldChatChannelId;
        // A reconnect whose answer is lost as well must be able to come again.
        var key = request.Reconnect ? request.ReconnectKey : Guid.NewGuid();
        player.ReconnectKeyDigest = GetDigest(key);

        var reply = new M2C_ClientLogin
        {
            Result = result,
            AccountName = player.AccountName,
            CharacterData = player.Character,
            ServerTime = now,
            ReconnectKey = key,
            FirstLoginToday = player.BeginsDay,
            UseWorldChatChannelId = player.WorldChannel,
        };
        var frames = GetLoginData(player).Prepend(reply).Select(connection.Pack).ToArray();
        players.Save([player, .. player.Changes.OtherPlayers]);
        TakeOver(player, connection, isSameClient: request.Reconnect);
        var missedFrames = GoOn(player, connection, missed, request.Reconnect, frames.Length);
        foreach (var frame in missedFrames.Concat(frames))
            connection.Send(frame);
    }

    public IEnumerable<ProtocolBase> GetLoginData(Player player) => modules.SelectMany(module => module.GetLoginData(player));

    /// <summary>Comes with each login and each request, so that no day is lost to those who leave the game open.</summary>
    public void CountDay(Player player)
    {
        var (character, now, last) = (player.Character, player.Now, player.LastSeen);
        // A clock that is put back by up to a day makes none count twice.
        if (now < last && now >= last.AddDays(-1))
            return;
        player.LastSeen = now;
        if (!IsOver(last, now))
            return;
        character.TotalLoginCount++;
        character.CycleLoginCount++;
        character.ContinueLoginCount = IsOver(last.AddDays(1), now) ? 1 : character.ContinueLoginCount + 1;
        foreach (var module in modules)
            module.BeginDay(player);
    }

    /// <summary>Tells a new device which account it may go on with. Comes before the login.</summary>
    public M2C_LeadAccount FindAccount(C2M_LeadAccount request)
    {
        var player = players.All.FirstOrDefault(player => player.HandOver.Matches(request.LeadCode ?? "", request.Password ?? ""));
        return player == null
            ? new() { Result = M2C_LeadAccount.ResultType.LeadCodeOrPasswordError }
            : new() { AccountName = player.AccountName };
    }

    private ClientLoginResult Check(C2M_ClientLogin request)
    {
        if (request.ProtocolHash != serializer.ProtocolHash)
            return ClientLoginResult.RejectProtocolMismatch;
        if (string.IsNullOrWhiteSpace(request.AccountName) || Residents.IsResident(request.AccountName))
            return request.Reconnect ? ClientLoginResult.RejectReconnectWithEmptyAccount : ClientLoginResult.RejectLoadAccountDataFail;
        if (request.AccountName.Length > MaxAccountNameLength)
            return ClientLoginResult.RejectLoadAccountDataFail;
        if (!request.Reconnect)
            return ClientLoginResult.None;
        if (players.Find(request.AccountName) is not { } player)
            return ClientLoginResult.RejectLoadAccountDataFail;
        // A newer login has given out another key.
        return player.ReconnectKeyDigest == GetDigest(request.ReconnectKey) ? ClientLoginResult.None : ClientLoginResult.RejectIsOtherLogin;
    }

    private Player CreatePlayer(string accountName, DateTime now)
    {
        var player = players.Add(PlayerRecord.Create(accountName, now));
        player.BeginRequest(now);
        startingKit.Give(player);
        return player;
    }

    private bool IsOver(DateTime day, DateTime now) => now >= Settings.GetNextDailyRefreshTime(day, settings.DefaultRefreshTime);

    /// <summary>Goes on with the session of a dropped line, or begins one.</summary>
    /// <returns>What the client has missed, and a note on what has arrived here. All this comes before the answer to the login.</returns>
    private IEnumerable<byte[]> GoOn(Player player, Connection connection, byte[][]? missed, bool isReconnect, int loginMessages)
    {
        if (missed == null)
            _sessions[player.AccountName] = new(isReconnect ? SessionNote.Unknown : 0);
        connection.Session = _sessions[player.AccountName];
        return [.. missed ?? [], connection.Pack(new M2C_Echo { Content = $"{new SessionNote(connection.Session.Received, loginMessages)}" })];
    }

    /// <summary>A player is on one device at a time; the other one is told why it has to go.</summary>
    private void TakeOver(Player player, Connection connection, bool isSameClient)
    {
        if (players.GetConnection(player) is { } other && other != connection)
        {
            if (!isSameClient)
                other.Send(new M2C_Disconnect { Reason = DisconnectClientReason.OtherClientLogin });
            other.Close();
            other.AccountName = null;
        }
        players.RemoveConnection(connection);
        connection.AccountName = player.AccountName;
        players.SetConnection(player, connection);
    }

    private static string GetDigest(Guid key) => Convert.ToHexString(SHA256.HashData(key.ToByteArray()));
}
