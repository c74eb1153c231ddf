using Vyr.Engine;

namespace Engine.Tests.Drawing;

public sealed class DrawingCheckTests : EngineTest
{
    private readonly TempFolder _content = new();

    [Fact]
    public void WhatNothingIsDrawnFromIsNamedWithItsLineOrItsRow()
    {
        _content.Write("Bundles/Icons/Coin.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="8" height="8" data-border="1 1 1 1">
              <path d="M0 0L8 8Z" fill="#33263A" stroke="none"/>
              <pth d="M0 0L8 8Z"/>
              <path d="M0 0L8 q Z"/>
              <circle r="4" fill="#33263"/>
              <circle r="4" fil="#33263A"/>
              <circle r="4" opacity="65"/>
              <feFuncA offset="2"/>
            </svg>
            """);
        _content.Write("Bundles/Icons/._Coin.svg", "no drawing");
        _content.Write("Bundles/Icons/Made elsewhere.svg", """
            <!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 1.1//EN" "http://www.w3.org/Graphics/SVG/1.1/DTD/svg11.dtd">
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:pen="http://pen.example" width="8" height="8" xml:space="preserve" pen:zoom="2">
              <pen:view pen:page="A4"/>
              <path d="M0 0L8 8Z" pen:nodes="cc"/>
            </svg>
            """);
        _content.Write("Drawings/Hats/all.series.xml", """
            <series>
              <rows name="all"><row id="1" cloth="#33263A"/><row id="2" cloth="#FFD16"/></rows>
              <drawing path="Bundles/Hats/{id}" each="all" part="hat" size="8 8" view="0 0 8 8"/>
            </series>
            """);
        _content.Write("Drawings/Hats/hats.parts.svg", """<svg xmlns="http://www.w3.org/2000/svg"><circle id="hat" r="4" fill="{cloth}"/></svg>""");
        _content.Write("Drawings/Drafts/coats.parts.svg", "<svg>\n<g></svg>");

        var mistakes = DrawingCheck.Run(new ContentFolder(_content.Root));

        Assert.StartsWith("Drawings/Drafts/coats.parts.svg, line 2: ", mistakes[0]);
        Assert.Equal(
        [
            "Bundles/Icons/Coin.svg, line 3: there is no shape <pth>.",
            "Bundles/Icons/Coin.svg, line 4: the path 'M0 0L8 q Z' can't be read to its end.",
            "Bundles/Icons/Coin.svg, line 5: fill: '#33263' can't be read.",
            "Bundles/Icons/Coin.svg, line 6: <circle> takes no fil.",
            "Bundles/Icons/Coin.svg, line 7: opacity=\"65\" is more than 1, which is all. Is a point missing?",
            "Drawings/Hats/all.series.xml, line 2, row 2: fill: '#FFD16' can't be read.",
        ], mistakes[1..]);
    }

    public override void Dispose()
    {
        _content.Dispose();
        base.Dispose();
    }
}
