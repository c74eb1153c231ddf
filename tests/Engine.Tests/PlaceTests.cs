/*
 * Checks the geometry of objects and boxes: angles, directions, parents, and how a box's size and
 * anchored position go with its object's local position.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public class PlaceTests : EngineTest
{
    [Theory]
    [InlineData(0, 90, 0)]
    [InlineData(45, 270, 90)]
    [InlineData(30, 225, 0)]
    [InlineData(315, 90, 270)]
    public void Angles_are_read_back(float x, float y, float z) =>
        Assert.Equal(new Vector3(x, y, z), Angles.Of(Angles.ToRotation(x, y, z)));

    [Fact]
    public void Turning_about_y_goes_from_forward_to_the_right()
    {
        var turned = new SceneObject("Turned") { LocalAngles = new Vector3(0, 90, 0) };
        Assert.True(Vector3.Distance(Vector3.UnitX, turned.Forward) < 1e-5);
        // Two units ahead of a parent that faces along X is (2, 0, 0) in the world. Taking the
        // parent away keeps that place and turn, so the local values become the world's.
        var child = new SceneObject("Child", turned) { LocalPosition = new Vector3(0, 0, 2) };
        Assert.True(Vector3.Distance(new Vector3(2, 0, 0), child.Position) < 1e-5);
        child.SetParent(null);
        Assert.True(Vector3.Distance(new Vector3(2, 0, 0), child.LocalPosition) < 1e-5);
        Assert.True(MathF.Abs(child.LocalAngles.Y - 90) < 0.01f);
    }

    [Fact]
    public void A_spanned_box_follows_its_parent()
    {
        var window = new SceneObject("Window").Add<Box>();
        window.Size = new Vector2(400, 300);
        var inner = new SceneObject("Inner", window.Object).Add<Box>();
        inner.Fill(left: 10, right: 20, top: 30, bottom: 40);
        // The width is 400 - 10 - 20 = 370 and the height 300 - 30 - 40 = 230. The middle moves by
        // half the difference of opposite margins: (10 - 20) / 2 = -5 and (40 - 30) / 2 = 5.
        Assert.Equal(new Vector2(370, 230), inner.Size);
        Assert.Equal(new Vector3(-5, 5, 0), inner.Object.LocalPosition);

        window.Size = new Vector2(800, 300);

        // The margins stay, so the width grows with the parent to 800 - 30 = 770.
        Assert.Equal(new Vector2(770, 230), inner.Size);
        inner.Object.LocalPosition = Vector3.Zero;
        // Moving the object moves the box: in the parent's middle its anchored position is zero.
        Assert.Equal(Vector2.Zero, inner.AnchoredPosition);
    }

    [Fact]
    public void An_object_keeps_its_place_when_it_gets_a_box()
    {
        var placed = new SceneObject("Placed") { LocalPosition = new Vector3(26, 0, 1) };
        // The box takes x and y from the place the object already had.
        Assert.Equal(new Vector2(26, 0), placed.Add<Box>().AnchoredPosition);
    }
}
