/*
 * Runs DrawingCheck over a temporary folder of SVG files and compares the mistakes it reports. The
 * files mix real mistakes with things that must pass in silence, so the test fails for a missing
 * report as well as for one too many.
 */
using Vyr.Engine;

namespace Engine.Tests.Drawing;

public sealed class DrawingCheckTests : EngineTest
{
    private readonly TempFolder _content = new();

    [Fact]
    public void WhatNothingIsDrawnFromIsNamedWithItsLine()
    {
        _content.Write("Bundles/Icons/Coin.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="8" height="8" data-border="1 1 1 1" role="img" aria-label="Coin">
              <path d="M0 0L8 8Z" fill="#33263A" stroke="none" tabindex="0"/>
              <pth d="M0 0L8 8Z"/>
              <circle r="4" fil="#33263A"/>
            </svg>
            """);
        _content.Write("Bundles/Icons/._Coin.svg", "no drawing");
        // A document type and the elements and attributes of a foreign namespace bring no report.
        _content.Write("Bundles/Icons/Made elsewhere.svg", """
            <!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 1.1//EN" "http://www.w3.org/Graphics/SVG/1.1/DTD/svg11.dtd">
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:pen="http://pen.example" width="8" height="8" xml:space="preserve" pen:zoom="2">
              <pen:view pen:page="A4"/>
              <path d="M0 0L8 8Z" pen:nodes="cc"/>
            </svg>
            """);
        _content.Write("Drawings/Drafts/coats.parts.svg", "<svg>\n<g></svg>");

        // Ordinal order puts "Bundles" before "Drawings", so the file that is not well-formed
        // comes last. Its message is compared by its beginning alone.
        var mistakes = DrawingCheck.Run(new ContentFolder(_content.Root)).Order(StringComparer.Ordinal).ToArray();

        Assert.Equal(["Bundles/Icons/Coin.svg, line 3: there is no shape <pth>.", "Bundles/Icons/Coin.svg, line 4: <circle> takes no fil."], mistakes[..^1]);
        Assert.StartsWith("Drawings/Drafts/coats.parts.svg, line 2: ", mistakes[^1]);
    }

    public override void Dispose()
    {
        // The folder goes first, since the base fails the test by an exception if errors were
        // logged.
        _content.Dispose();
        base.Dispose();
    }
}
