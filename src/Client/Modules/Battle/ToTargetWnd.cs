namespace Assets.Modules.Battle;

/// <summary>The window that the main screen opens when a player comes back from a battle.</summary>
public enum ToTargetWnd : byte
{
    None = 0,
    Hero = 1,
    Monster = 2,
    Draw = 3,
    GuildWar = 4,
    Pvp = 5,
    Review = 6,
    Village = 7,
    History = 8,
    Dungeon = 9,
    WeekActivity = 10,
}
