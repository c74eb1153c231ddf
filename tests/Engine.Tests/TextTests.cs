/*
 * Measures, wraps, draws and hit-tests text through the Text component. Make gives each test a
 * text in a box of known size, which the test then changes before it asks again. Places use a y
 * axis that grows upwards, so a lower line has a smaller Y. CountingPainter replaces real drawing
 * with a count.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public class TextTests : EngineTest
{
    private static Text Make(string content, float width = 300, float height = 100)
    {
        var thing = new SceneObject("text");
        thing.Add<Box>().SizeDelta = new Vector2(width, height);
        var text = thing.Add<Text>();
        text.Content = content;
        return text;
    }

    [Fact]
    public void Longer_texts_and_larger_fonts_need_more_room()
    {
        var text = Make("Hero");
        var (width, height) = (text.PreferredWidth, text.PreferredHeight);
        text.Content = "Hero of the valley";
        Assert.True(text.PreferredWidth > width * 2);
        // The longer text still counts as one line, so its preferred height must stay exactly the
        // same.
        Assert.Equal(height, text.PreferredHeight);
        text.FontSize = 48;
        Assert.True(text.PreferredHeight > height * 1.9f);
    }

    [Theory]
    [InlineData("one two three four five six seven eight")]
    [InlineData("遠征隊在黎明之前離開了村莊，沒有人回頭。")]
    [InlineData("Donaudampfschifffahrtsgesellschaftskapitän")]
    public void Long_texts_wrap_at_the_width_and_keep_every_character(string content)
    {
        var text = Make(content);
        // At a width of 10000 the content takes a single line, so this is the height of one line
        // and the measure for the wrapped heights below.
        var one = text.HeightAt(10000);
        Assert.True(text.HeightAt(150) >= one * 2);
        text.Wrap = false;
        Assert.Equal(one, text.HeightAt(150));
        // Every character can still be reached.
        Assert.Equal(content.Length, text.IndexAt(new Vector2(10000, -10000)));
    }

    /// <summary>
    /// The accent U+0301 has no width but is a picture of its own, which makes two. The zero-width
    /// space and the soft hyphen add none.
    /// </summary>
    [Theory]
    [InlineData("e", 1)]
    [InlineData("e\u0301", 2)]
    [InlineData("e\u200B\u00AD", 1)]
    public void Accents_without_a_width_are_drawn_and_letters_that_nobody_sees_are_not(string content, int drawn)
    {
        var painter = new CountingPainter();
        Make(content).Draw(painter);
        Assert.Equal(drawn, painter.Pictures);
    }

    [Fact]
    public void No_click_and_no_end_of_a_line_parts_a_letter_from_its_accent()
    {
        var text = Make("e\u0301");
        // The point lies just left of the end, in the middle of the line. An answer of 1 would put
        // the cursor between the letter and its accent.
        Assert.Equal(2, text.IndexAt(text.PlaceOf(2) + new Vector2(-1, text.LineHeight / 2)));

        // What must not begin a line takes the letter before along, with its accent.
        var wrapped = Make("中中\u0301,", Make("中中").PreferredWidth + 1);
        // The width holds two letters but not the comma. The comma may not begin a line, so the
        // letter at index 1 goes down with it.
        Assert.True(wrapped.PlaceOf(1).Y < wrapped.PlaceOf(0).Y);
    }

    [Fact]
    public void Markup_takes_no_room_and_can_be_switched_off()
    {
        var plain = Make("Fire").PreferredWidth;
        var text = Make("<color=#FF8800>Fi</color>re");
        Assert.Equal(plain, text.PreferredWidth);
        text.HasMarkup = false;
        Assert.True(text.PreferredWidth > plain * 3);
        // Tags that are not understood, such as a colour that is no hex number, stay in the text
        // as they are.
        Assert.Equal("a <b> <color=red>", TextMarkup.Strip("a <b> <color=red>"));
        Assert.NotEqual("x", TextMarkup.Strip(TextMarkup.Escape("<color=#112233>x</color>")));
    }

    [Fact]
    public void Places_and_indexes_of_characters_agree()
    {
        var text = Make("first line\nsecond", 400, 200);
        // The loop includes the index behind the last character, and index 10, the line break,
        // which has its place at the end of the first line.
        for (var index = 0; index <= text.Content.Length; index++)
        {
            var place = text.PlaceOf(index);
            Assert.Equal(index, text.IndexAt(place + new Vector2(0.1f, text.LineHeight / 2)));
        }
    }

    [Fact]
    public void Text_too_long_for_its_box_shrinks_as_far_as_it_may()
    {
        var text = Make("A name that is much too long for the small label", 160, 40);
        text.SmallestSize = 10;
        // The upper bound of 20 lies below the normal size of 24, so the text must really have
        // shrunk.
        Assert.InRange(text.ShownSize, 10, 20);
        text.Content = "Short";
        Assert.Equal(24, text.ShownSize);
    }

    private sealed class CountingPainter : Painter
    {
        public int Pictures { get; private set; }

        public override void Draw(Picture picture, Rect source, Rect target, Color color) => Pictures++;

        public override void Draw(Picture picture, ReadOnlySpan<Vertex> corners) => Pictures++;
    }
}
