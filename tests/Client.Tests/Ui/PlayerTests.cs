/*
 * Checks the Player helper that other tests press through. Obstacles are set up one at a time and
 * WhyNot must name them; presses must arrive by scrolling a list or by projecting a place in the
 * world through the camera. Buttons come from AddButton and share one click counter.
 */
using System.Numerics;
using Engine.Tests.Controls;
using Vyr.Engine;

namespace Client.Tests.Ui;

/// <summary>The driver of all screen tests must not get through where a player would not.</summary>
public sealed class PlayerTests : ControlTest
{
    private int _clicks;

    [Theory]
    [InlineData("hidden", "Window/Buy is hidden")]
    [InlineData("off", "Window/Buy is switched off")]
    [InlineData("covered", "Window/Veil lies on top")]
    [InlineData("faded", "Window is faded out")]
    [InlineData("away", "it lies outside the screen")]
    public void WhatIsInTheWayIsNamed(string state, string obstacle)
    {
        var button = AddButton("Buy", state == "away" ? 2000 : 0, 0);
        button.Object.Active = state != "hidden";
        button.IsInteractable = state != "off";
        // The group is there in all cases, so the alpha of 0 is what makes the difference, and the
        // window is named instead of the button.
        Window.Add<CanvasGroup>().Alpha = state == "faded" ? 0 : 1;
        // The veil is added after the button and so lies above it.
        if (state == "covered")
            Add("Veil", 0, 0, 300, 300).Add<TouchArea>();
        Step();
        Assert.Equal(obstacle, Player.WhyNot(button));
    }

    [Fact]
    public void AButtonFarDownAListIsScrolledTo()
    {
        var view = Add("List", 0, 0, 200, 200);
        view.Add<TouchArea>();
        view.Add<Mask>();
        // The content is 1000 high in a view of 200, so a button at -450 lies well outside the
        // visible -100 to 100 until the list is scrolled.
        var button = AddButton("Last", 0, -450, Add("Content", 0, 0, 200, 1000, view));
        view.Add<ScrollView>();
        Step();
        Assert.False(Player.CanPress(button));
        Player.PressTwice(button);
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void APlaceInTheWorldIsPressedWhereTheCameraShowsIt()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        // From 10 up and 10 back, a pitch of 45 degrees looks straight at the origin.
        camera.IsOrthographic = false;
        (camera.Object.Position, camera.Object.WorldAngles) = (new Vector3(0, 10, -10), new Vector3(45, 0, 0));
        var ground = new SceneObject("Ground").Add<BoxCollider>();
        // Almost no thickness, so a ray meets the ground practically at height 0, where the place
        // lies.
        ground.Size = new Vector3(20, 0.001f, 20);
        Vector3 pressed = default;
        ground.Object.Add<PointerEvents>().Pressed = press =>
        {
            // The screen position is turned back into a ray, which gives the world point that was
            // really pressed, to compare with the one asked for.
            var ray = camera.RayThrough(press.Position);
            pressed = ray.At(ground.DistanceTo(ray)!.Value);
        };
        var place = new Vector3(3, 0, 2);
        Player.Press(Spot.InWorld(place, ground));
        Assert.InRange(Vector3.Distance(place, pressed), 0, 0.01f);

        Add("Veil", 0, 0, 2000, 2000).Add<TouchArea>();
        Assert.Equal("Window/Veil lies on top", Player.WhyNot(Spot.InWorld(place, ground)));
    }

    private Button AddButton(string name, float x, float y, SceneObject? parent = null)
    {
        var thing = Add(name, x, y, 100, 50, parent);
        thing.Add<TouchArea>();
        var button = thing.Add<Button>();
        button.Clicked = () => _clicks++;
        return button;
    }
}
