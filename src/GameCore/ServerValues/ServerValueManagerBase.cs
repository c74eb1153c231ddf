/*
 * Keeps switches by type, bonuses by id and activities by type, and answers what is on at a given
 * time. LoadData replaces all three stores; the Add, Update and Delete methods change one of them
 * through the shared helpers Add, Set and Delete. CheckSwitchOnOff reads a single switch, while
 * both GetServerSet overloads add up the matching bonuses in Sum.
 */
using GameCore.MapGameCore;

namespace GameCore.ServerValuesGameCore;

/// <summary>What the server turns on and off while the game runs: systems, timed bonuses and activities.</summary>
public class ServerValueManagerBase
{
    protected Dictionary<ServerSwitchData.Type, ServerSwitchData> ServerSwitchs { get; } = [];
    protected Dictionary<uint, ServerSetData> ServerSets { get; } = [];
    protected Dictionary<byte, ServerValueData> ServerValues { get; } = [];

    /// <summary>
    /// Each store is cleared before it is filled, since Add throws on a key that is already there.
    /// A null array leaves its store empty.
    /// </summary>
    public virtual void LoadData(ServerSwitchData[]? switches, ServerSetData[]? sets, ServerValueData[]? values)
    {
        ServerSwitchs.Clear();
        AddServerSwitch(switches);
        ServerSets.Clear();
        AddServerSet(sets);
        ServerValues.Clear();
        AddServerValue(values);
    }

    /// <summary>
    /// For new switches only: a type that is already stored throws an ArgumentException. Use
    /// UpdateServerSwitch where the entry may exist.
    /// </summary>
    public virtual void AddServerSwitch(ServerSwitchData?[]? switches) => Add(ServerSwitchs, switches, data => data.type);

    public virtual void UpdateServerSwitch(ServerSwitchData?[]? switches) => Set(ServerSwitchs, switches, data => data.type);

    public virtual ServerSwitchData? GetServerSwitch(ServerSwitchData.Type type) => ServerSwitchs.GetValueOrDefault(type);

    /// <summary>
    /// A switch that was never sent counts as off, as does any value other than 1.
    /// </summary>
    public virtual bool CheckSwitchOnOff(ServerSwitchData.Type type) => GetServerSwitch(type)?.Switch == 1;

    public virtual void AddServerSet(ServerSetData?[]? sets) => Add(ServerSets, sets, data => data.Id);

    public virtual void UpdateServerSet(ServerSetData?[]? sets) => Set(ServerSets, sets, data => data.Id);

    /// <summary>
    /// Only the Id of each entry matters; its other fields may be out of date.
    /// </summary>
    public virtual void DeleteServerSet(ServerSetData?[]? sets) => Delete(ServerSets, sets, data => data.Id);

    public virtual void AddServerValue(ServerValueData?[]? values) => Add(ServerValues, values, data => data.type);

    public virtual void UpdateServerValue(ServerValueData?[]? values) => Set(ServerValues, values, data => data.type);

    public virtual void DeleteServerValue(ServerValueData?[]? values) => Delete(ServerValues, values, data => data.type);

    /// <summary>
    /// The result is a live view of the store, so changing the store while enumerating it can
    /// throw.
    /// </summary>
    public IEnumerable<ServerSwitchData> GetAllServerSwitch(Func<ServerSwitchData, bool> filter) => ServerSwitchs.Values.Where(filter);

    public IEnumerable<ServerSetData> GetAllServerSet(Func<ServerSetData, bool> filter) => ServerSets.Values.Where(filter);

    public IEnumerable<ServerValueData> GetAllServerValue(Func<ServerValueData, bool> filter) => ServerValues.Values.Where(filter);

    public ServerValueData? GetServerValue(ServerValueData.Type type) => ServerValues.GetValueOrDefault((byte)type);

    /// <summary>The open bonuses of a type, added up. Callers take 0 for no bonus.</summary>
    public double GetServerSet(ServerSetData.Type type, DateTime now) => Sum(type, now, _ => true);

    /// <summary>
    /// Counts only bonuses whose StageFlag has the bit of this kind of stage; the overload without
    /// a stage ignores the flag.
    /// </summary>
    public double GetServerSet(ServerSetData.Type type, StageType stageType, DateTime now) => Sum(type, now, set => set.IsFor(stageType));

    /// <summary>
    /// Without a match the result is 1 for StageApBonus and 0 for the other types. Two open
    /// StageApBonus entries of 0.25 and 0.5 give 0.75.
    /// </summary>
    private double Sum(ServerSetData.Type type, DateTime now, Func<ServerSetData, bool> filter)
    {
        // The array is kept so that its length can be tested: one open StageApBonus of value 0
        // gives 0, whereas none at all gives 1.
        var values = ServerSets.Values
            .Where(set => set.SetType == (byte)type && set.IsOpen(now) && filter(set))
            .Select(set => set.Value).ToArray();
        // The cost of a stage is multiplied by this one as it is.
        return values.Length == 0 && type == ServerSetData.Type.StageApBonus ? 1 : values.Sum();
    }

    /// <summary>
    /// Null arrays and null entries are skipped. If a key is taken, the entries before it have
    /// already been stored when the exception is thrown.
    /// </summary>
    private static void Add<TKey, TData>(Dictionary<TKey, TData> store, TData?[]? datas, Func<TData, TKey> key)
        where TKey : notnull
        where TData : class
    {
        foreach (var data in (datas ?? []).OfType<TData>())
            store.Add(key(data), data);
    }

    /// <summary>
    /// Adds or replaces; within one array the last entry with a key wins.
    /// </summary>
    private static void Set<TKey, TData>(Dictionary<TKey, TData> store, TData?[]? datas, Func<TData, TKey> key)
        where TKey : notnull
        where TData : class
    {
        foreach (var data in (datas ?? []).OfType<TData>())
            store[key(data)] = data;
    }

    /// <summary>
    /// Keys that are not stored are ignored.
    /// </summary>
    private static void Delete<TKey, TData>(Dictionary<TKey, TData> store, TData?[]? datas, Func<TData, TKey> key)
        where TKey : notnull
        where TData : class
    {
        foreach (var data in (datas ?? []).OfType<TData>())
            store.Remove(key(data));
    }
}
