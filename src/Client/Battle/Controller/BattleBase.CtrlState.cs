namespace BattleSpace;

public partial class BattleBase
{
    /// <summary>What the battle is doing or waiting for.</summary>
    public enum CtrlState : byte
    {
        /// <summary>The player may pick a unit.</summary>
        None = 0,

        /// <summary>The party is placed on the birth cells.</summary>
        PrepareToSetPlayerUnit = 1,

        BattleStart = 2,
        ViewMove = 3,
        Moving = 4,

        /// <summary>The move is done; an attack or the end is awaited.</summary>
        MovingCheck = 5,

        // A target is chosen and waits to be confirmed.
        ATKCheck = 6,
        SkillCheck = 7,

        SelectSkill = 8,
        ViewSkill = 9,
        ViewSpread = 10,

        /// <summary>The centre of a spread is chosen and waits to be confirmed.</summary>
        SpreadCheck = 11,

        Skilling = 12,

        /// <summary>An action and its aftermath are over.</summary>
        SkillTimeLineEnd = 13,

        /// <summary>The AI has moved a unit; floor objects and stage events come before it goes on.</summary>
        AutoCheckFloorObjIng = 14,

        FloorObjTriggering = 15,
        ChangeTurning = 16,
        BattleEnd = 17,
    }
}
