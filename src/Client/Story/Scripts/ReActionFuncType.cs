/*
 * Gives the values of DialogHeroInfo.cReActionFuncType; a portrait plans no reaction for 0.
 */
namespace Assets.Modules.Dialog;

public enum ReActionFuncType : byte
{
    None = 0,
    Shock = 1,
    Scare = 2,
    Shake = 3,
    Move = 4,
    LeftAvoid = 5,
    Hurt = 6,
    Attack = 7,
    SlowMove = 8,
    RightAvoid = 9,
    DownAvoid = 10,
    Nod = 11,
    ShakeHead = 12,
    CatWalk = 13,
}
