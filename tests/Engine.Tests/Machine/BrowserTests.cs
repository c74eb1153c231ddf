/*
 * Checks that Browser.Open answers false for file addresses, bare paths, scripts and null.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class BrowserTests
{
    [Theory]
    [InlineData("file:///bin/sh")]
    [InlineData("/bin/sh")]
    [InlineData("javascript:alert(1)")]
    [InlineData(null)]
    public void OnlyPagesAreOpened(string? address) => Assert.False(Browser.Open(address));
}
