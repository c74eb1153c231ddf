/*
 * Caches values in a dictionary whose entries point at nodes of a linked list ordered by use. Get
 * moves a hit to the end of the list and on a miss asks Create; Put replaces. Both add through Add
 * and then call TrimToSize, which drops entries from the front until Size fits. Add and Take are
 * the only places that change the map, the membership of entries and Size, which keeps the three
 * in step.
 */
namespace Norv.Utilities;

/// <summary>Keeps the entries used last, up to a total size. Subclasses say how entries are made, measured and released.</summary>
public class LruCache<TKey, TValue>
    where TKey : class
    where TValue : class
{
    private readonly Dictionary<TKey, LinkedListNode<Element>> CacheMap = [];

    /// <summary>Least recently used first.</summary>
    private readonly LinkedList<Element> LruList = new();

    public LruCache(int maxSize)
    {
        CheckMaxSize(maxSize);
        MaxSize = maxSize;
    }

    public int PutCount { get; private set; }

    public int EvictionCount { get; private set; }

    public int CreateCount { get; private set; }

    public int HitCount { get; private set; }

    public int MissCount { get; private set; }

    public int MaxSize { get; private set; }

    public int Size { get; private set; }

    public TValue? Get(TKey key)
    {
        ArgumentNullException.ThrowIfNull(key);
        if (CacheMap.TryGetValue(key, out var node))
        {
            HitCount++;
            LruList.Remove(node);
            LruList.AddLast(node);
            return node.Value.Value;
        }
        MissCount++;
        // Create must not store the same key itself, since Add throws on a key that is already
        // there.
        if (Create(key) is not { } value)
            return null;
        CreateCount++;
        Add(key, value);
        // An entry larger than MaxSize is evicted at once, along with the others, yet the caller
        // still gets its value.
        TrimToSize(MaxSize);
        return value;
    }

    /// <summary>Gives the value that was replaced, if any.</summary>
    public TValue? Put(TKey key, TValue value)
    {
        ArgumentNullException.ThrowIfNull(key);
        ArgumentNullException.ThrowIfNull(value);
        // The old entry leaves first, so that its size is not counted beside the new one and Add
        // finds the key free.
        var old = Take(key);
        PutCount++;
        Add(key, value);
        if (old != null)
            EntryRemoved(false, key, old, value);
        TrimToSize(MaxSize);
        return old;
    }

    public TValue? Remove(TKey key)
    {
        ArgumentNullException.ThrowIfNull(key);
        var value = Take(key);
        if (value != null)
            EntryRemoved(false, key, value, null);
        return value;
    }

    public void Resize(int maxSize)
    {
        CheckMaxSize(maxSize);
        MaxSize = maxSize;
        TrimToSize(maxSize);
    }

    public void TrimToSize(int maxSize)
    {
        while (true)
        {
            // Sizes that differ between adding and removing show up here as a negative Size or as
            // a remainder in an empty cache.
            if (Size < 0 || (CacheMap.Count == 0 && Size != 0))
                throw new InvalidOperationException(GetType().Name + ".SizeOf() is reporting inconsistent results!");
            if (Size <= maxSize || LruList.First is not { } eldest)
                return;
            var (key, value) = eldest.Value;
            // The entry is gone from the cache before EntryRemoved hears of it, so a lookup there
            // misses.
            Take(key);
            EvictionCount++;
            EntryRemoved(true, key, value, null);
        }
    }

    /// <summary>
    /// A limit of -1 lies below any valid Size, so even entries of size 0 are removed.
    /// </summary>
    public void EviceAll() => TrimToSize(-1);

    public int SafeSizeOf(TKey key, TValue value)
    {
        var size = SizeOf(key, value);
        return size >= 0 ? size : throw new InvalidOperationException("SizeOf result must > 0");
    }

    public override string ToString()
    {
        var lookups = (long)HitCount + MissCount;
        // The long factor keeps the product from overflowing; 3 hits and 1 miss give 75.
        var hitRate = lookups == 0 ? 0 : 100L * HitCount / lookups;
        return $"[LruCache: {{ PutCount = {PutCount}, EvictionCount = {EvictionCount}, CreateCount = {CreateCount}, " +
            $"HitCount = {HitCount}, MissCount = {MissCount}, MaxSize = {MaxSize}, Size = {Size}, hitRate = {hitRate} }}]";
    }

    /// <summary>Makes the value of a missing key, or none.</summary>
    protected virtual TValue? Create(TKey key) => null;

    /// <summary>
    /// Called on adding and again on removal, so it must give the same number for an entry as long
    /// as that is cached.
    /// </summary>
    protected virtual int SizeOf(TKey key, TValue value) => 1;

    protected virtual void EntryRemoved(bool evicted, TKey key, TValue oldValue, TValue? newValue)
    {
    }

    private static void CheckMaxSize(int maxSize)
    {
        if (maxSize <= 0)
            throw new ArgumentException("maxSize <= 0", nameof(maxSize));
    }

    private void Add(TKey key, TValue value)
    {
        CacheMap.Add(key, LruList.AddLast(new Element(key, value)));
        Size += SafeSizeOf(key, value);
    }

    private TValue? Take(TKey key)
    {
        if (!CacheMap.Remove(key, out var node))
            return null;
        LruList.Remove(node);
        Size -= SafeSizeOf(node.Value.Key, node.Value.Value);
        return node.Value.Value;
    }

    private sealed record Element(TKey Key, TValue Value);
}
