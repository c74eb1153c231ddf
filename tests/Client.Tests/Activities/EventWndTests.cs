/*
 * Checks the window that lists running events, and the two status bar buttons that come and go
 * with them. The tests load server values whose times are set relative to the server's current
 * time, and only then enter the hub. Helpers build such a value and turn the window's list into
 * short strings to compare.
 */
using Assets.Modules.ServerValues;
using GameCore.ServerValuesGameCore;
using Norv.Services;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Activities;

public sealed class EventWndTests : SignedInScreenTest
{
    [Fact]
    public void RunningBonusesAreListedWithTheirTime()
    {
        // The halves leave room for time that passes during the test: 53.5 hours still show as 2
        // days, 59.5 minutes as 59. Bonus 4 ended a second ago and bonus 5 starts in an hour, so
        // neither may be listed.
        var now = Get<ServerTimeManager>().ServerTime;
        Get<ServerValueManager>().LoadData(null, [
            New(1, ServerSetData.Type.StageMoneyBonus, now.AddHours(53.5)),
            New(2, ServerSetData.Type.BadgeStrengthOddBonus, now.AddMinutes(59.5)),
            New(3, ServerSetData.Type.MonsterCaptureBonus, default),
            New(4, ServerSetData.Type.StageCharExpBonus, now.AddSeconds(-1)),
            New(5, ServerSetData.Type.StageHeroExpBonus, default, start: now.AddHours(1)),
        ], null);
        EnterHub();

        Player.Press<TopStatusBar>("EventBtn");
        var window = Player.Await<EventWnd>();
        Assert.Equal(["Gold rush: 2 d left", "Lucky badges: 59 min left", "Friendly monsters: "], Rows(window));
        // The limit is no count of rows: with 1, two rows stay and the badge bonus goes.
        window.SetData(limit: 1);
        Assert.Equal(["Gold rush: 2 d left", "Friendly monsters: "], Rows(window));
    }

    [Fact]
    public void TheButtonsOfEventsGoWithThem()
    {
        var now = Get<ServerTimeManager>().ServerTime;
        Get<ServerValueManager>().LoadData(null, [New(1, ServerSetData.Type.StageMoneyBonus, now.AddHours(1))], null);
        EnterHub();
        Assert.True(Player.Sees<TopStatusBar>("EventBtn") && Player.Sees<TopStatusBar>("ActivityBtn"));

        // The sample's own event has no end.
        Settings.WeeklyActivitys.Single().Show = false;
        // One hour past the bonus's end. The game then has to run on a little for the bar to
        // follow.
        Get<ServerTimeManager>().ServerTime = now.AddHours(2);
        Player.Pass(1);
        Assert.False(Player.Sees<TopStatusBar>("EventBtn") || Player.Sees<TopStatusBar>("ActivityBtn"));
    }

    private static ServerSetData New(uint id, ServerSetData.Type type, DateTime end, DateTime start = default) =>
        new() { Id = id, SetType = (byte)type, Value = 1.5, StartTime = start, EndTime = end };

    /// <summary>
    /// The time is read only where its area is active, so a bonus without an end gives a row that
    /// stops after the colon.
    /// </summary>
    private static string[] Rows(EventWnd window) =>
    [
        .. window.Object.Find("Content")!.Get<ListView>()!.Cells.Select(shown =>
            $"{Words(shown.Cell, "EventName")}: {(shown.Cell.Find("TimeArea")!.Active ? Words(shown.Cell, "EventTime") : "")}"),
    ];

    private static string Words(SceneObject cell, string text) => cell.Find(text)!.Get<Text>()!.Content;
}
