namespace DrawCardSpace;

/// <summary>The draw buttons of the window. Messages number the same draws differently.</summary>
public enum DrawType : byte
{
    ONE_DRAW = 0,
    MULTI_DRAW = 1,
    SP_ONE_DRAW = 2,
}
