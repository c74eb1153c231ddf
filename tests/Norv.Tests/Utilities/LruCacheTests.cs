/*
 * Checks which entry the cache gives up when full, what it reports about entries that leave and
 * how it counts hits. The nested Cache holds two entries and writes each call of EntryRemoved into
 * a list.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class LruCacheTests
{
    private readonly Cache _cache = new(2);

    [Fact]
    public void The_least_recently_used_entry_is_evicted()
    {
        _cache.Put("a", "1");
        _cache.Put("b", "2");
        // Reading 'a' makes it the more recent one, so 'b' has to go when 'c' arrives.
        _cache.Get("a");
        _cache.Put("c", "3");
        Assert.Null(_cache.Get("b"));
        Assert.Equal("1", _cache.Get("a"));
        Assert.Equal("3", _cache.Get("c"));
        Assert.Equal(["b=2 evicted"], _cache.Removed);
        // The reads of 'a' twice and 'c' once are the hits and 'b' the miss: 3 of 4 is 75 percent.
        Assert.EndsWith("HitCount = 3, MissCount = 1, MaxSize = 2, Size = 2, hitRate = 75 }]", _cache.ToString());
    }

    [Fact]
    public void A_replaced_or_removed_entry_is_reported()
    {
        _cache.Put("a", "1");
        Assert.Equal("1", _cache.Put("a", "2"));
        Assert.Equal("2", _cache.Remove("a"));
        // A replacement passes the new value on, while a removal passes null, which leaves nothing
        // after 'for'.
        Assert.Equal(["a=1 for 2", "a=2 for "], _cache.Removed);
        Assert.Equal(0, _cache.Size);
    }

    private sealed class Cache(int maxSize) : LruCache<string, string>(maxSize)
    {
        public readonly List<string> Removed = [];

        protected override void EntryRemoved(bool evicted, string key, string oldValue, string? newValue) =>
            Removed.Add($"{key}={oldValue} {(evicted ? "evicted" : "for " + newValue)}");
    }
}
