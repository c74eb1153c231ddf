/*
 * Holds what the guild tests share: a prepared player, ways into a guild and lookups in lists. The
 * constructor brings the player back with a changed record; a test then calls OpenGuild, or Found,
 * which opens the window itself. ApplyTo needs the window open already, and Turn needs a guild
 * page on screen. The lookups read text from rows by the name of the object that shows it.
 */
using Assets.Modules.Guilds;
using GameCore.GuildsGameCore;
using GuildSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Social;

/// <summary>A player whom the story has brought to the guilds, and who is far enough to found one.</summary>
public abstract class GuildTest : SignedInScreenTest
{
    protected GuildTest() => ComeBackWith(record => (record.Character.Level, record.Character.MainTalkFlag, record.Character.Name) = (12, 105, "Annabel"));

    protected static GuildData? Own => Get<GuildManager>().GetSelfGuild();

    protected static void OpenGuild()
    {
        MainScreen.Instance!.MoveRight();
        Player.Press<ScrectAreaWnd>("GuildBtn");
        Player.Await<GuildWnd>();
    }

    protected static void Found(string name, bool isFree)
    {
        OpenGuild();
        Player.PressTab(Spot.In<NotHaveGuildPage>("TabBox"), (int)NotHaveGuildPage.PageType.CreateGuild);
        Player.Type<CreateGuildPage>("InputName", name);
        // The form starts out free to join, so the switch is pressed only when approval is wanted.
        if (!isFree)
            Player.Press<CreateGuildPage>("NeedAgreeToggle");
        // Pressed twice to show that an impatient player still founds one guild.
        Player.PressTwice<CreateGuildPage>("CreateBtn");
        Assert.Equal("A guild is born! Congratulations!", Player.ReadMessage());
    }

    protected static void ApplyTo(string guild)
    {
        Player.Press(Row<GuildListObj>("GuildName", guild), "ApplyBtn");
        Player.Press<GuildApplyWnd>("ApplyBtn");
        Player.Await<GuildInfoPage>();
    }

    /// <summary>Pages count a press only a moment after the last one.</summary>
    protected static void Turn(GuildInfoPage.PageType page)
    {
        Player.Pass(0.3f);
        Player.PressTab(Spot.In<GuildInfoPage>("TabBox"), (int)page);
    }

    protected static void Turn(string button)
    {
        Player.Pass(0.3f);
        Player.Press<GuildInfoPage>(button);
    }

    /// <summary>Waits for the row in which a text says something.</summary>
    protected static T Row<T>(string text, string words)
        where T : Component => Player.Await<T>(row => Words(row, text) == words, $"{text} is {words}");

    /// <summary>
    /// Takes the rows present at this moment and does not wait, so callers wrap it in WaitFor when
    /// a change is still on its way.
    /// </summary>
    protected static string[] Column<T>(string text)
        where T : Component => [.. Player.All<T>().Select(row => Words(row, text))];

    protected static void Confirm(string question)
    {
        // Markup is stripped, so questions are compared by their words alone.
        Assert.Equal(question, TextMarkup.Strip(Player.Read<AlertYesNo>("Message")));
        Player.Press<AlertYesNo>("OKClickBtn");
    }

    private static string Words(Component row, string text) => Spot.In(row, text).Target!.Get<Text>()!.Content;
}
