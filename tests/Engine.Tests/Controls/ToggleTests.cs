/*
 * Checks when toggles report a change, alone and in a group. AddToggle makes a toggle that writes
 * its name and new value to _heard, and the group test adds the group's own reports to the same
 * list, so the order between them shows as well.
 */
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class ToggleTests : ControlTest
{
    private readonly List<string> _heard = [];

    private Toggle AddToggle(string name, float x, SceneObject? parent = null)
    {
        var thing = Add(name, x, 0, 50, 50, parent);
        thing.Add<TouchArea>();
        var toggle = thing.Add<Toggle>();
        toggle.Changed = value => _heard.Add($"{name} {value}");
        return toggle;
    }

    [Fact]
    public void Only_changes_are_told_and_silent_ones_are_not()
    {
        var toggle = AddToggle("a", 0);
        toggle.On = Add("mark", 0, 0, 10, 10, toggle.Object);
        // The toggle is off already, so this tells nothing. The two reports come from the next
        // line and from the click, which finds it off again after the silent change.
        toggle.IsOn = false;
        toggle.IsOn = true;
        toggle.SetSilently(false);
        Click(0, 0);
        Assert.Equal(["a True", "a True"], _heard);
        Assert.True(toggle.On.Active);
    }

    [Fact]
    public void In_a_group_one_is_on()
    {
        var row = Add("row", 0, 0, 400, 50);
        var group = row.Add<ToggleGroup>();
        // The choice is made before there are toggles and must hold once they are added.
        group.Selected = 1;
        Toggle[] toggles = [AddToggle("a", -100, row), AddToggle("b", 0, row), AddToggle("c", 100, row)];
        group.Changed = index => _heard.Add($"group {index}");
        Assert.Equal(1, group.Selected);

        Click(100, 0);
        // A second click on the chosen toggle neither switches it off nor reports anything.
        Click(100, 0);
        Assert.Equal(["b False", "c True", "group 2"], _heard);
        group.SetSilently(0);
        Assert.Equal([true, false, false], toggles.Select(toggle => toggle.IsOn));
        Assert.Equal(3, _heard.Count);
    }
}
