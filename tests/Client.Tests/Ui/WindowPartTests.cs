/*
 * Checks three building blocks of windows: a group that reuses its cells, a number made of digit
 * pictures, and a popup that fades. The content folder is an asset source during each test, and
 * Dispose removes it.
 */
using Engine.Tests;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Ui;

public sealed class WindowPartTests : EngineTest
{
    private readonly ContentFolder content = new(ContentFolder.FindRoot()!);

    public WindowPartTests() => Asset.AddSource(content);

    [Fact]
    public void CellsAreUsedAgain()
    {
        var template = new LayoutTemplate("Row.xml", "Row", """<row><CellGroup/><template name="Cell"><text/></template></row>""");
        var group = template.Copy<CellGroup>();
        group.Show<Text, string>(["a", "b", "c"], (cell, word) => cell.Content = word);
        group.Show<Text, string>(["d"], (cell, word) => cell.Content = word);
        // The second call fills the first cell again and switches off the other two, which keep
        // their old words; no cell is destroyed or added.
        Assert.Equal(["d", "b", "c"], group.Object.Children.Select(cell => cell.Get<Text>()!.Content));
        Assert.Equal([true, false, false], group.Object.Children.Select(cell => cell.Active));
    }

    [Fact]
    public void ANumberStandsInPictures()
    {
        var number = new SceneObject("Number").Add<DigitImages>();
        number.Show(120);
        // Digits stand 26 apart, counted from the left.
        Assert.Equal([0, 26, 52], number.Object.Children.Select(digit => digit.LocalPosition.X));
        number.Show(7);
        // The two digits left over from 120 are still children, so the inactive ones are filtered
        // out.
        Assert.Equal(["w_number_7"], number.Object.Children.Where(digit => digit.Active).Select(digit => digit.Get<Image>()!.Sprite!.Name));
    }

    [Fact]
    public void APopupRunsItsEndOnce()
    {
        var ended = 0;
        var fade = new SceneObject("Popup").Add<PopupFade>();
        Step(10);
        Assert.Equal(1, fade.Get<CanvasGroup>()!.Alpha);
        fade.Close(() => ended++);
        // The popup is already closing, so this second callback is dropped.
        fade.Close(() => ended++);
        Step(10);
        Assert.Equal(1, ended);
        Assert.False(fade.Alive());
    }

    public override void Dispose()
    {
        Asset.RemoveSource(content);
        base.Dispose();
    }
}
