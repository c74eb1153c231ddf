/*
 * Fills one row of the bonus list with name, description and time left. SetData shows the largest
 * unit that is not zero, and only the way through ShowSeconds can set the seconds field to 1 or
 * more, which makes OnUpdate rewrite the text until less than a second is left.
 */
using GameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>A bonus of the server with the time that it has left; the last minute is counted down.</summary>
public sealed class EventListObj : GameComponent
{
    private const uint SecondsString = 51;
    private const uint MinutesString = 52;
    private const uint HoursString = 53;
    private const uint DaysString = 54;
    private const uint TimeLeftString = 603;

    // The first of the texts for each kind of bonus.
    private const uint NameString = 651;
    private const uint InfoString = 671;

    [Wired] private Text EventName = null!;
    [Wired] private Text EventInfo = null!;
    [Wired] private Text EventTime = null!;
    [Wired] private SceneObject TimeArea = null!;

    private readonly ServerTimeManager serverTimeManager = Service<ServerTimeManager>();
    private DateTime EndTime;
    /// <summary>
    /// The whole seconds last shown, and the switch for OnUpdate, which does nothing below 1.
    /// </summary>
    private int seconds = -1;

    public void SetData(ServerSetData set)
    {
        // The type is an offset into both runs of texts: type 3 takes name 654 and description
        // 674.
        EventName.Content = Settings.GetString(NameString + set.SetType);
        EventInfo.Content = Settings.Strings.Format(InfoString + set.SetType, set.Value);
        EndTime = set.EndTime;
        // Stops a countdown left from an earlier bonus if the cell is filled again.
        seconds = -1;
        // Without an end there is nothing to count.
        TimeArea.Active = EndTime.Ticks != 0;
        if (TimeArea.Active)
            ShowTimeLeft(EndTime - serverTimeManager.ServerTime);
    }

    protected override void OnUpdate()
    {
        if (seconds >= 1)
            ShowSeconds(EndTime - serverTimeManager.ServerTime);
    }

    private void ShowTimeLeft(TimeSpan left)
    {
        // Units are cut, not rounded: 1 day and 23 hours shows as 1 day. A time already past falls
        // through to the seconds.
        if (left.Days >= 1)
            Show(left.Days, DaysString);
        else if (left.Hours >= 1)
            Show(left.Hours, HoursString);
        else if (left.Minutes >= 1)
            Show(left.Minutes, MinutesString);
        else
            ShowSeconds(left);
    }

    private void ShowSeconds(TimeSpan left)
    {
        // The cast cuts towards zero, so 0.9 seconds shows 0 and ends the countdown; a negative
        // rest is shown as 0 too.
        seconds = (int)left.TotalSeconds;
        Show(Math.Max(seconds, 0), SecondsString);
    }

    private void Show(int number, uint unit) => EventTime.Content = Settings.Strings.Format(TimeLeftString, number, Settings.GetString(unit));
}
