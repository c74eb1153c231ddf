namespace Vyr.Activities;

public enum WeeklyActivityQuestObjState
{
    None = 0,

    /// <summary>The reward was claimed.</summary>
    Down = 1,

    /// <summary>The reward waits.</summary>
    Finish = 2,
    unFinish = 3,
}
