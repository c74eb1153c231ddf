/*
 * Translates the window's draws to message values by name; any value not listed becomes ONE_DRAW.
 */
using GameCore.DrawCardGameCore;

namespace DrawCardSpace;

internal static class DrawTypes
{
    public static DrawCardType ToMessage(this DrawType type) => type switch
    {
        DrawType.MULTI_DRAW => DrawCardType.MULTI_DRAW,
        DrawType.SP_ONE_DRAW => DrawCardType.SP_ONE_DRAW,
        _ => DrawCardType.ONE_DRAW,
    };
}
