namespace GameCore.TalkRelatedGameCore;

/// <summary>The steps of the main tutorial, in their order.</summary>
public enum TutorialGroup
{
    None = 0,
    Battle1 = 1,
    Battle2 = 2,
    Battle3 = 3,
    Draw_Card = 4,
    Battle4 = 5,
    Map_Event_Point = 6,
    Battle5 = 7,
    Hero_Level_Up = 8,
    Continue_Login = 9,
    Mail = 10,
}
