namespace BattleSpace;

public partial class BattleBase
{
    /// <summary>The highlights of cells. What is far takes a further move.</summary>
    public enum SetCellType : byte
    {
        None = 0,
        MoveNear = 1,
        MoveFar = 2,
        Atk = 3,
        SkillNear = 4,
        Danger = 5,
        Dangerest = 6,
        Cure = 7,
        SkillFar = 8,
        EditParty_Player = 9,
        EditParty_Enemy = 10,
        EditParty_Player_Focus = 11,
        CureFar = 12,
    }
}
