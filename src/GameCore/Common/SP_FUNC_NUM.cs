namespace GameCore;

/// <summary>The special values that code knows by id.</summary>
public static class SP_FUNC_NUM
{
    public const uint WEEKLY_LOGIN_GIFT = 1;
}
