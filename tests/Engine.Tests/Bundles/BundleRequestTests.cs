/*
 * Checks that BundleRequest fetches a bundle, compares it with its hash and keeps it in
 * BundleCache. A local server answers with whatever _served holds and counts the requests in
 * _asked, which shows whether a bundle came from the cache or the server.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class BundleRequestTests : EngineTest
{
    private static readonly byte[] Bytes = BundleFormat.Write(new(false, [new BundleEntry("Bundles/a.txt", () => new BundleBlock(4, "text"u8.ToArray()))]));

    private readonly TempFolder _cache = new();
    private readonly TestServer _server;
    private byte[] _served = Bytes;
    private int _asked;

    public BundleRequestTests()
    {
        BundleCache.Folder = _cache.Root;
        _server = new TestServer(_ =>
        {
            // _served is read when a request arrives, so a test can swap the version between two
            // fetches.
            _asked++;
            return Task.FromResult(_served);
        });
    }

    [Fact]
    public void ABundleIsFetchedOnceForEachVersion()
    {
        var hash = BundleHash.Of(Bytes);
        Assert.NotNull(Fetch(hash).Bundle);
        Assert.NotNull(Fetch(hash).Bundle);
        Assert.Equal(1, _asked);
        // The cache files the bundle under the unescaped last part of the address, so a%20b
        // becomes "a b".
        Assert.Equal([hash], BundleCache.VersionsOf("a b"));

        _served = BundleFormat.Write(new(true, []));
        Assert.True(Fetch(BundleHash.Of(_served)).Bundle!.HoldsScenes);
        // The new version takes the place of the old one instead of joining it.
        Assert.Equal([BundleHash.Of(_served)], BundleCache.VersionsOf("a b"));
    }

    [Fact]
    public void WhatDoesNotMatchItsHashIsNotKept()
    {
        var request = Fetch(BundleHash.Of("other"u8));
        Assert.Null(request.Bundle);
        Assert.Null(request.Error);
        Assert.Empty(BundleCache.VersionsOf("a b"));
        // Without a hash there is nothing to compare: the bundle is given out but not kept, as the
        // empty folder below shows.
        Assert.NotNull(Fetch(default).Bundle);
        _served = "<html>"u8.ToArray();
        Assert.Null(Fetch(default).Bundle);
        Assert.Empty(Directory.GetFiles(_cache.Root));
    }

    public override void Dispose()
    {
        _server.Dispose();
        _cache.Dispose();
        base.Dispose();
    }

    private BundleRequest Fetch(BundleHash hash)
    {
        var request = BundleRequest.Get(_server.Root + "linux/a%20b?v=" + hash, hash);
        StepUntilDone(request);
        return request;
    }
}
