/*
 * Checks the lookup and filling of texts and the word filters, on small tables written in place. A
 * text that is missing or can't be filled must yield something to show instead of an exception.
 * The filter tests first ask whether a text is refused and then let the matching method replace
 * the words in it by reference.
 */
using Norv.Loggers;

namespace GameCore.Tests.Strings;

public class StringTableTests
{
    /// <summary>
    /// The tests rest on the gaps in these rows: text 8 is empty and 9 is absent, 20 lacks a brace,
    /// 21 asks for a second value, and the filter has no id 2.
    /// </summary>
    private readonly GameSettingContext settings = TestGameData.Load(
        ("string.xml", "<string id='7' text='{0:0.0} left'/><string id='8' text=''/><string id='20' text='Lv.{0'/><string id='21' text='Lv.{1}'/><string id='203' text='Gold'/>"),
        ("filter.xml", "<filter id='1' text='ab'/><filter id='3' text='cd'/>"),
        ("reserved.xml", "<reserved id='1' text='admin'/>"));

    [Fact]
    public void MissingTextsShowTheirNumber()
    {
        // The settings hand out an empty text as it is, whereas Strings puts the number in its
        // place. With values to fill in, Strings.Format appends them, which gives "string#9 1,a".
        Assert.Equal("", settings.GetString(8));
        Assert.Equal("string#8", settings.Strings.GetString(8));
        Assert.Equal("1.5 left", settings.Strings.Format(7, 1.5));
        Assert.Equal("string#9 1,a", settings.Strings.Format(9, 1, "a"));
        Assert.Equal("Gold", settings.GetUnitString(StringSetting.UNIT.MONEY));
    }

    /// <summary>One lost brace must not take a window with it.</summary>
    [Fact]
    public void ATextThatCannotBeFilledIsShownAsItStandsAndNamedOnce()
    {
        var lines = new List<string>();
        // Other tests log at the same time.
        void Take(LogRecord record) => lines.AddRange(record.Content.StartsWith("string.xml") ? [record.Content] : []);
        // The logger is shared by the whole process, so Take must be detached again below.
        Logger.Instance.AttachTarget(Take);

        // Row 20 is filled twice but may be logged only once. The missing row 9 gives an empty
        // text here and no line in the log.
        Assert.Equal("Lv.{0", settings.Strings.Format(20, 5));
        Assert.Equal("Lv.{0", settings.Format(20, 5));
        Assert.Equal("Lv.{1}", settings.Format(21, 5));
        Assert.Equal("", settings.Format(9, 5));

        Logger.Instance.DetachTarget(Take);
        Assert.Equal(["string.xml #20: \"Lv.{0\" can't be filled. It gets one value, {0}.", "string.xml #21: \"Lv.{1}\" can't be filled. It gets one value, {0}."], lines);
    }

    [Fact]
    public void WordsBehindAGapAreNotFiltered()
    {
        // "cd" has id 3 behind the missing id 2, so it is neither found nor replaced.
        var text = "xxcd";
        Assert.False(settings.IsFilterWord(text));
        settings.ReplaceFilterWord(ref text);
        Assert.Equal("xxcd", text);

        text = "xabx";
        Assert.True(settings.IsFilterWord(text));
        settings.ReplaceFilterWord(ref text);
        // The two letters of "ab" become a single star, so the text gets shorter.
        Assert.Equal("x*x", text);
        Assert.True(settings.IsReservedWord("the admin"));
    }

    [Theory]
    [InlineData("a b", false, true, false)]
    [InlineData("a-b", false, false, true)]
    [InlineData("a\\b", true, true, true)]
    [InlineData("英雄", false, false, false)]
    public void SpecialWords(string text, bool always, bool extended, bool symbols)
    {
        // The backslash is refused in each mode, the space only with the first switch on, and the
        // hyphen only with the second.
        Assert.Equal(always, settings.IsSpecialWord(text, false, false));
        Assert.Equal(extended, settings.IsSpecialWord(text, true, false));
        Assert.Equal(symbols, settings.IsSpecialWord(text, false, true));

        // With both switches on, whatever one of the three checks refused is replaced, so '!'
        // appears exactly when one of them was true.
        settings.ReplaceSpecialWord(ref text, true, true, '!');
        Assert.Equal(always || extended || symbols, text.Contains('!'));
    }

    /// <summary>
    /// The last two cases catch common shortcuts: char.IsDigit and \d accept full-width digits, and
    /// a pattern ending in $ also matches before a final line break.
    /// </summary>
    [Theory]
    [InlineData("Abc123", true)]
    [InlineData("", false)]
    [InlineData("a_b", false)]
    [InlineData("１２", false)]
    [InlineData("abc\n", false)]
    public void LettersAndDigits(string text, bool accepted) => Assert.Equal(accepted, settings.IsAlphabetAndNumber(text));
}
