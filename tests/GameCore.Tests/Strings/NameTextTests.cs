/*
 * Checks that NameText.Tidy removes invisible characters, turns a no-break space into a plain one
 * and joins letters with their combining accents, while visible Korean, Vietnamese and emoji stay
 * as they are.
 */
namespace GameCore.Tests.Strings;

public class NameTextTests
{
    [Theory]
    [InlineData("\u200B\u2060\uFEFF", "")]
    [InlineData("\u3164\u2800\uFE0F\U000E0100\u0001", "")]
    [InlineData("W\u200Dren", "Wren")]
    [InlineData("The\u00A0Reed", "The Reed")]
    [InlineData("Rene\u0301", "Ren\u00E9")]
    [InlineData("Vi\u00EA\u0323t", "Vi\u1EC7t")]
    [InlineData("김철수_Việt👍", "김철수_Việt👍")]
    public void NamesKeepOnlyWhatIsSeen(string name, string kept) => Assert.Equal(kept, NameText.Tidy(name));
}
