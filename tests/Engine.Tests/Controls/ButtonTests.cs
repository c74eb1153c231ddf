/*
 * Checks when a button counts a click, which look it takes on and what it keeps from a button that
 * lies under it. AddButton puts a button with an image on the window and makes its Clicked raise
 * _clicks, which the buttons of a test share. The tests drive the pointer with Press, DragTo,
 * Release and Click, which run the frames themselves, then compare count and state. Of two buttons
 * at the same place, the one added later lies on top.
 */
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class ButtonTests : ControlTest
{
    private int _clicks;

    private Button AddButton(float x, float y, SceneObject? parent = null)
    {
        var thing = Add("Button", x, y, 100, 40, parent);
        thing.Add<Image>();
        var button = thing.Add<Button>();
        button.Clicked = () => _clicks++;
        return button;
    }

    [Fact]
    public void Clicks_count_only_when_pressed_and_released_on_the_button()
    {
        AddButton(0, 0);
        Click(10, 5);
        Assert.Equal(1, _clicks);
        Press(10, 5);
        DragTo(300, 5);
        Release();
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Without_leave_to_react_it_shows_so_and_keeps_the_click_to_itself()
    {
        // Both buttons raise the same count, so zero shows that the click neither worked on the
        // upper one nor fell through to the lower one.
        var behind = AddButton(0, 0);
        var button = AddButton(0, 0);
        button.IsInteractable = false;
        Click(0, 0);
        Assert.Equal(0, _clicks);
        Assert.Equal(ControlState.Disabled, button.State);

        button.IsInteractable = true;
        Window.Add<CanvasGroup>().IsInteractable = false;
        Click(0, 0);
        Assert.Equal((0, ControlState.Disabled), (_clicks, behind.State));
    }

    [Fact]
    public void Clicking_on_does_not_press_what_comes_to_light()
    {
        AddButton(0, 0);
        var (cover, seen) = (AddButton(0, 0), 0);
        // The first click keeps the cover (1 < 2) and the second hides it. Clicks three and four
        // fall on the bare button too soon after it came to light, so _clicks stays 0 until 15
        // more steps have passed.
        cover.Clicked = () => cover.Object.Active = ++seen < 2;
        for (var click = 0; click < 4; click++)
            Click(0, 0);
        Assert.Equal((2, 0), (seen, _clicks));
        Step(15);
        Click(0, 0);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_click_right_after_a_change_of_view_means_what_has_gone()
    {
        var behind = AddButton(0, 0);
        var cover = AddButton(0, 0);
        cover.Clicked = null;
        Click(0, 0);
        Step(30);
        cover.Object.Active = false;
        // Hiding the cover alone is 30 steps away from the last click, so it is the change of view
        // that makes the next click at this place void. A click elsewhere, at (0, 100), counts at
        // once.
        Pointer.ChangeView();
        Click(0, 0);
        Assert.Equal(0, _clicks);
        AddButton(0, 100);
        Click(0, 100);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_bare_touch_area_stays_unseen_when_it_is_pressed()
    {
        var button = AddButton(0, 0);
        var image = button.Get<Image>()!;
        button.PressedSprite = Sprite.Plain;
        Press(0, 0);
        Assert.Null(image.StateSprite);
        // The press is still held here, so one step is enough to show the pressed sprite once the
        // image has a sprite of its own.
        image.Sprite = Sprite.Plain;
        Step();
        Assert.Same(Sprite.Plain, image.StateSprite);
    }

    [Fact]
    public void The_look_follows_the_pointer()
    {
        var button = AddButton(0, 0);
        button.PressedScale = 0.9f;
        var seen = new List<ControlState> { button.State };
        Press(0, 0);
        seen.Add(button.State);
        Step(20);
        Assert.Equal(0.9f, button.Object.LocalScale.X, 3);
        Release();
        seen.Add(button.State);
        InputFeed.MoveTo(new(300, 300));
        Step(20);
        seen.Add(button.State);
        Assert.Equal([ControlState.Normal, ControlState.Pressed, ControlState.Over, ControlState.Normal], seen);
        Assert.Equal(1, button.Object.LocalScale.X);
    }

    [Fact]
    public void A_button_that_looks_switched_off_has_its_own_ink_and_takes_clicks()
    {
        var button = AddButton(0, 0);
        var caption = Add("Caption", 0, 0, 80, 20, button.Object).Add<Text>();
        (caption.Color, caption.OutlineWidth) = (Color.White, 2);
        (button.CaptionText, button.DisabledSprite, button.DisabledInk) = (caption, Sprite.Plain, Color.Black);
        button.FixedState = ControlState.Disabled;
        Click(0, 0);
        Assert.Equal((1, Color.Black, 0f), (_clicks, caption.Color, caption.OutlineWidth));
        button.FixedState = null;
        Step();
        Assert.Equal((Color.White, 2f), (caption.Color, caption.OutlineWidth));
    }
}
