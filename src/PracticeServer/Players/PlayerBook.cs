/*
 * Keeps the known players in memory by account name, beside the connections of those signed in.
 * Players are read from the store at the start and written back by Save; Restore drops the memory
 * and reads again. Connections live in a table of their own, so they outlast a Restore.
 */
using PracticeServer.Connections;

namespace PracticeServer.Players;

/// <summary>Every player that this server knows, and the connections of those who are here.</summary>
public sealed class PlayerBook
{
    private readonly PlayerStore _store;
    private readonly GameSettingContext _settings;
    /// <summary>
    /// Ordinal: names that differ in case are different accounts.
    /// </summary>
    private readonly Dictionary<string, Player> _players = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Connection> _connections = new(StringComparer.Ordinal);

    public PlayerBook(PlayerStore store, GameSettingContext settings)
    {
        _store = store;
        _settings = settings;
        Restore();
    }

    public IEnumerable<Player> All => _players.Values;

    public SharedRecord Shared { get; private set; } = null!;

    public Player? Find(string accountName) => _players.GetValueOrDefault(accountName);

    /// <summary>
    /// Walks through the players, as the table is keyed by account.
    /// </summary>
    public Player? Find(Guid characterId) => All.FirstOrDefault(player => player.Id == characterId);

    public Connection? GetConnection(Player player) => _connections.GetValueOrDefault(player.AccountName);

    /// <summary>
    /// Replaces a player of the same name, and reaches the store only with Save.
    /// </summary>
    public Player Add(PlayerRecord record) => _players[record.AccountName] = new Player(record, _settings);

    /// <summary>
    /// Writes the shared record too, whichever players are given.
    /// </summary>
    public void Save(params IEnumerable<Player> players) => _store.Save(Shared, players.Select(player => player.ToRecord()));

    /// <summary>Forgets what was changed since the last save.</summary>
    public void Restore()
    {
        _players.Clear();
        // Builds new Player objects; references from before are stale and have to be looked up
        // again.
        foreach (var record in _store.ReadPlayers())
            Add(record);
        Shared = _store.ReadShared();
    }

    public void SetConnection(Player player, Connection connection) => _connections[player.AccountName] = connection;

    public void RemoveConnection(Connection connection)
    {
        // After a reconnect the entry may already belong to a newer connection, which the closing
        // of the old one must not remove.
        if (connection.AccountName is { } account && _connections.GetValueOrDefault(account) == connection)
            _connections.Remove(account);
    }

    /// <summary>Tells a player something that another one caused; who is away hears it at the next login.</summary>
    public void Push(Player player, ProtocolBase message)
    {
        if (GetConnection(player) is { } connection)
            connection.Deliver(connection.Pack(message));
    }
}
