/*
 * Checks text entry: focus, caret, keys, clipboard, limits and the open text of an input method.
 * AddField makes a field that reports to _heard, where changes stand as plain text and the end of
 * writing as "end" with the last text, so one list shows the order of both. Type feeds keys and
 * text as one frame's input. Write and Leave give and take the focus without a click, while
 * InputFeed.Compose sets the open text that is shown but not yet part of Text.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class InputFieldTests : ControlTest
{
    private readonly List<string> _heard = [];

    private InputField AddField(string text = "", float y = 0)
    {
        var thing = Add("field", 0, y, 200, 40);
        thing.Add<TouchArea>();
        var field = thing.Add<InputField>();
        field.SetSilently(text);
        field.Changed = _heard.Add;
        field.Ended = last => _heard.Add($"end {last}");
        return field;
    }

    /// <summary>
    /// Queues keys and strings in the order given and handles them in one step. The keys are let go
    /// only after that step, so a modifier such as LeftControl holds for the whole call, and a key
    /// named twice counts twice. Anything but a Key or a string fails on the cast.
    /// </summary>
    private static void Type(params object[] inputs)
    {
        foreach (var input in inputs)
        {
            if (input is Key key)
                InputFeed.Press(key);
            else
                InputFeed.Type((string)input);
        }

        Step();
        foreach (var key in inputs.OfType<Key>())
            InputFeed.Release(key);
        Step();
    }

    [Fact]
    public void Takes_what_is_typed_from_the_click_to_the_enter_key()
    {
        var field = AddField();
        Type("lost");
        Click(0, 0);
        Type("ab");
        // Setting the text it already has is no change, so "ab" is heard once.
        field.Text = "ab";
        // The text goes from "abc" to "ab", the caret moves between the two letters, and "x" makes
        // "axb" before Enter ends the writing.
        Type("c", Key.Backspace, Key.Left, "x", Key.Enter);
        Type("lost");
        Assert.Equal("axb", field.Text);
        Assert.Equal(["ab", "abc", "ab", "axb", "end axb"], _heard);
        Assert.Null(InputField.Current);
    }

    /// <summary>As after a frame that took long.</summary>
    [Fact]
    public void What_was_typed_before_a_click_stands_where_the_caret_was()
    {
        InputField[] fields = [AddField(), AddField(y: 50)];
        // Nothing steps until all input is queued, so one frame has to sort it by order: "lost"
        // comes before any click and "end" after a click on empty ground, and both are dropped.
        InputFeed.Type("lost");
        foreach (var (word, y) in new[] { ("code", 0), ("word", 50), ("end", 200) })
        {
            InputFeed.MoveTo(new Vector2(0, y));
            InputFeed.Press();
            InputFeed.Release();
            InputFeed.Type(word);
        }

        Step();
        Assert.Equal(["code", "word"], fields.Select(field => field.Text));
        Assert.Equal(["code", "end code", "word", "end word"], _heard);
    }

    [Fact]
    public void The_tab_key_goes_round_the_fields_that_are_not_covered()
    {
        InputField[] fields = [AddField(), AddField(y: 50), AddField(y: 100), AddField(y: 150)];
        // The cover lies over the second field, so Tab goes from the first to the third. From the
        // last field it wraps to the first, and with shift it goes back again.
        Add("cover", 0, 50, 200, 40).Add<TouchArea>();
        Click(0, 0);
        Type("code", Key.Tab, "word");
        Type(Key.Tab, "last");
        Assert.Equal(["code", "", "word", "last"], fields.Select(field => field.Text));
        Type(Key.Tab);
        Assert.True(fields[0].IsWriting);
        Type(Key.LeftShift, Key.Tab);
        Assert.True(fields[3].IsWriting);
    }

    [Fact]
    public void Text_being_put_together_is_seen_but_not_yet_part_of_the_text()
    {
        var field = AddField("我");
        field.Write();
        Type(Key.End);
        InputFeed.Compose("ni hao");
        Step();
        Assert.Equal(("我", "我ni hao"), (field.Text, field.LineText!.Content));
        // Backspace comes while a text is open, so it takes nothing from the finished "我".
        Type(Key.Backspace, "你好");
        Assert.Equal(("我你好", "我你好"), (field.Text, field.LineText.Content));
    }

    /// <summary>Each step is an open or a finished text of the method; the last open one stays when the field is left.</summary>
    [Theory]
    [InlineData("녕, 하", "open 녕", "word 녕", "open ", "word ,", "word  ", "open 하")]
    [InlineData("，世界", "open 世界", "word ，")]
    [InlineData("，你好", "open 你好", "word ，", "word 你好", "open ")]
    [InlineData("好!", "open 好", "word 好", "word !")]
    public void A_sign_may_come_before_the_open_word_and_another_text_ends_it(string expected, params string[] steps)
    {
        var field = AddField();
        field.Write();
        foreach (var step in steps)
        {
            // Both prefixes are five characters long, so step[5..] is the text itself; a bare
            // "open " passes an empty text, which closes the open one.
            if (step.StartsWith("open ", StringComparison.Ordinal))
                InputFeed.Compose(step[5..]);
            else
                InputFeed.Type(step[5..]);
            Step();
        }

        Assert.Equal(expected, field.LineText!.Content);
        // Leaving makes a text that is still open part of Text: with "世界" open and "，" typed, the
        // field shows "，世界" and keeps it.
        field.Leave();
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void A_click_takes_what_is_being_put_together_once_and_only_there()
    {
        // The click on the second field makes the first take its open "수". The method then types
        // the same "수" as it is switched off, and that one must be dropped: it may neither double
        // the end of "김철수" nor land in the second field. The "수" typed two steps later is real
        // input and has to arrive.
        InputField[] fields = [AddField(), AddField(y: 50)];
        // As the Korean method does when it is stopped.
        InputMethod.Switch = isOn =>
        {
            if (!isOn)
                InputFeed.Type("수");
        };
        try
        {
            fields[0].Write();
            Type("김철");
            InputFeed.Compose("수");
            Step();
            Click(0, 50);
            Step();
            Type("수");
        }
        finally
        {
            // Switch is static, so a handler left in place would type into later tests.
            InputMethod.Switch = null;
        }

        Assert.Equal(["김철수", "수"], fields.Select(field => field.Text));
        Assert.Equal(["김철", "김철수", "end 김철수", "수"], _heard);
    }

    /// <summary>An empty text is no help; a space and a sign come as they are from everybody.</summary>
    [Fact]
    public void The_method_helps_until_a_letter_comes_as_it_is()
    {
        (Action Input, bool IsHelped)[] steps =
        [
            (() => InputFeed.Type("a"), false), (() => InputFeed.Compose(""), false),
            (() => InputFeed.Compose("한"), true), (() => InputFeed.Type("한"), true), (() => InputFeed.Type(" "), true), (() => InputFeed.Type("b"), false),
        ];
        // Each step builds on the state the last one left: the space keeps the help that "한"
        // brought, and "b" ends it. The answer is there without a frame in between.
        foreach (var (input, isHelped) in steps)
        {
            input();
            Assert.Equal(isHelped, InputMethod.IsHelping);
        }
    }

    [Fact]
    public void Words_that_were_pasted_from_several_lines_stay_parted()
    {
        var field = AddField();
        field.Write();
        // A run of breaks such as "\r\n" becomes one space, and the breaks at both ends go.
        Clipboard.Text = "\tone\r\ntwo\tthree\n";
        Type(Key.LeftControl, Key.V);
        Assert.Equal("one two three", field.Text);
    }

    [Fact]
    public void Limits_count_utf16_units_and_never_part_a_character()
    {
        var field = AddField();
        field.Limit = 4;
        field.Write();
        // The control character is dropped, and the emoji needs two units where one is left (3 + 2
        // > 4), so it is refused whole. After the Backspace it fits, and Left and Delete then
        // treat it as one character.
        Type("ab\u0007c😀");
        Assert.Equal("abc", field.Text);
        Type(Key.Backspace, "😀", Key.Left, Key.Delete, "d");
        Assert.Equal("abd", field.Text);
        field.Text = "too long";
        Assert.Equal("too ", field.Text);
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("0123456789", false)]
    public void Words_are_counted_from_half_the_limit_on_and_numbers_never(string? allowed, bool isCounted)
    {
        var field = AddField();
        (field.Limit, field.Allowed, field.RoomText) = (4, allowed, new SceneObject("Room", field.Object).Add<Text>());
        field.Write();
        Type("1");
        Assert.False(field.RoomText.Object.Active);
        // Two of four is half the limit, where the count comes into view. With a set of allowed
        // characters it stays hidden, though its content is still kept up to date.
        Type("2");
        Assert.Equal((isCounted, "2/4"), (field.RoomText.Object.Active, field.RoomText.Content));
        field.Leave();
        Assert.False(field.RoomText.Object.Active);
    }

    [Fact]
    public void Copies_cuts_and_pastes_but_gives_no_password_away()
    {
        var field = AddField("one two");
        field.Write();
        Type(Key.End);
        Type(Key.LeftControl, Key.LeftShift, Key.Left, Key.X);
        Assert.Equal(("one ", "two"), (field.Text, Clipboard.Text));
        Type(Key.LeftControl, Key.V, Key.V);
        Assert.Equal("one twotwo", field.Text);

        field.IsPassword = true;
        // Copy and cut both do nothing in a password field: the text stays, and the clipboard
        // still holds the "two" from before.
        Type(Key.LeftControl, Key.A, Key.C, Key.X);
        Assert.Equal(("one twotwo", "two", "••••••••••"), (field.Text, Clipboard.Text, field.LineText!.Content));
        // All is still selected, so the open text stands in for the ten dots and is itself shown
        // as two.
        InputFeed.Compose("你好");
        Step();
        Assert.Equal("••", field.LineText.Content);
    }

    [Fact]
    public void Keeps_the_caret_in_view_and_finds_characters_by_place()
    {
        var field = AddField(string.Concat(Enumerable.Repeat("long text ", 10)));
        field.Write();
        Type(Key.End);
        // The field spans x -100 to 100 and the text is far wider, so the text has to shift for
        // the caret to stay inside.
        Assert.InRange(field.CaretPlace.X, 50, 100);
        Type(Key.Home);
        Assert.InRange(field.CaretPlace.X, -100, -80);
        // Two quick clicks take a word.
        Click(-60, 0);
        Click(-60, 0);
        Type("new");
        Assert.StartsWith("new text long", field.Text);
    }
}
