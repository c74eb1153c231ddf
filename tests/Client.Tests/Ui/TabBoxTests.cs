/*
 * Checks a box of three tabs: which one is selected, which stands in front and which clicks are
 * reported. The constructor builds the tabs under a row before it adds the box, sets the starting
 * selection to 1 and then steps once, so that every test begins with a running box.
 */
using Engine.Tests.Controls;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Client.Tests.Ui;

public sealed class TabBoxTests : ControlTest
{
    private readonly TabBox _box;
    private readonly List<int> _clicked = [];

    public TabBoxTests()
    {
        var grid = Add("grid", 0, 0, 600, 60);
        grid.Add<Row>();
        for (var i = 0; i < 3; i++)
            AddTab(grid, i);
        _box = grid.Add<TabBox>();
        _box.m_BtnGrid = grid.Get<Row>()!;
        _box.m_nSelect = 1;
        _box.OnClickTab += tab => _clicked.Add(tab.m_nIndex);
        Step();
    }

    private CommonTabBtn AddTab(SceneObject grid, int index)
    {
        var thing = Add($"tab{index}", 0, 0, 100, 60, grid);
        thing.Add<TouchArea>();
        var tab = thing.Add<CommonTabBtn>();
        tab.m_nIndex = index;
        tab.m_Btn = thing.Add<Button>();
        tab.m_SelectPic = Add("on", 0, 0, 100, 60, thing).Add<Image>();
        return tab;
    }

    [Fact]
    public void TheSelectedTabStandsInFront()
    {
        Step();
        // The selected tab has the lowest Z, which puts it before both neighbours.
        Assert.Equal([-1, -5, -3], _box.Object.Children.Select(tab => tab.LocalPosition.Z));
        Assert.Equal([false, true, false], _box.Object.Children.Select(tab => tab.Get<TabBtn>()!.m_bSelect));
    }

    [Fact]
    public void OnlyClicksAreTold()
    {
        // Selecting by code is silent, and so is a click on an index that has no tab.
        _box.SetSelect(0);
        _box.ClickTab(7);
        Assert.Empty(_clicked);
        _box.ClickTab(1);
        // The third tab stands between 200 and 300 from the left.
        Click(-50, 0);
        Assert.Equal([1, 2], _clicked);
        Assert.Equal(2, _box.m_nSelect);
    }

    [Fact]
    public void ANewTabReplacesTheOneOfItsIndex()
    {
        var late = AddTab(_box.Object, 9);
        // Init gives the tab index 1 instead of 9, and the box now finds it in place of the old
        // one.
        late.Init("late", 1, _box);
        Assert.Equal(late, _box.GetTab(1));
        late.SetCount(12);
        Assert.Equal(12, late.m_Count);
        _box.DestroyAllTab();
        // The replaced tab is no longer known to the box, so clearing the box leaves its object
        // behind.
        Assert.Equal("tab1", Assert.Single(_box.Object.Children).Name);
    }
}
