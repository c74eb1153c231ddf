/*
 * Copies the eight shared values between a live account and its data record, one by one, so a
 * value added to both types must be added to both methods too.
 */
namespace GameCore.AccountsGameCore;

public static class IAccountBaseExtensions
{
    public static void LoadData(this IAccountBase account, AccountData data)
    {
        account.Id = data.Id;
        account.Name = data.Name;
        account.Permission = data.Permission;
        account.LoginTime = data.LoginTime;
        account.LogoutTime = data.LogoutTime;
        account.LockTime = data.LockTime;
        account.SlientTime = data.SlientTime;
        account.DaliyResetTime = data.DaliyResetTime;
    }

    /// <summary>
    /// Coindata and FatigueData stay null in the result, since the interface has neither.
    /// </summary>
    public static AccountData ToData(this IAccountBase account) => new()
    {
        Id = account.Id,
        Name = account.Name,
        Permission = account.Permission,
        LoginTime = account.LoginTime,
        LogoutTime = account.LogoutTime,
        LockTime = account.LockTime,
        SlientTime = account.SlientTime,
        DaliyResetTime = account.DaliyResetTime,
    };
}
