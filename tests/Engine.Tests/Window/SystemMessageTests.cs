/*
 * Checks where SystemMessage.BreakLines breaks text: lines hold up to 90 characters.
 */
using Vyr.Engine;

namespace Engine.Tests;

public class SystemMessageTests
{
    private static readonly string Word = new('w', 44), Path = new('p', 200);

    /// <summary>
    /// Two words and a space with one more letter make 44 + 1 + 45 = 90 and fit; a second letter
    /// makes 91 and breaks. The path of 200 has no space and is cut into 90, 90 and 20.
    /// </summary>
    public static TheoryData<string, string> Texts => new()
    {
        { $"{Word} {Word}w\n{Word} {Word}w", $"{Word} {Word}w\n{Word} {Word}w" },
        { $"{Word} {Word}ww and more", $"{Word}\n{Word}ww and more" },
        { $"{Word} {Word}w {Word} {Word}w {Word}", $"{Word} {Word}w\n{Word} {Word}w\n{Word}" },
        { $"In {Path}", $"In\n{Path[..90]}\n{Path[..90]}\n{Path[..20]}" },
    };

    [Theory]
    [MemberData(nameof(Texts))]
    public void LongLinesAreBrokenBetweenWords(string text, string shown) => Assert.Equal(shown, SystemMessage.BreakLines(text));
}
