using GameCore.DrawCardGameCore;

namespace DrawCardSpace;

/// <summary>The draw buttons of the window. Messages number the same draws differently.</summary>
public enum DrawType : byte
{
    ONE_DRAW = 0,
    MULTI_DRAW = 1,
    SP_ONE_DRAW = 2,
}

internal static class DrawTypes
{
    public static DrawCardType ToMessage(this DrawType type) => type switch
    {
        DrawType.MULTI_DRAW => DrawCardType.MULTI_DRAW,
        DrawType.SP_ONE_DRAW => DrawCardType.SP_ONE_DRAW,
        _ => DrawCardType.ONE_DRAW,
    };
}
