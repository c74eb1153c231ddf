/*
 * Names the eight values that LoadData writes and ToData reads, so an implementer gets both copies
 * without code of its own.
 */
namespace GameCore.AccountsGameCore;

/// <summary>The account as the rules see it.</summary>
public interface IAccountBase
{
    Guid Id { get; set; }
    string Name { get; set; }
    PermissionType Permission { get; set; }
    DateTime LoginTime { get; set; }
    DateTime LogoutTime { get; set; }
    DateTime LockTime { get; set; }
    DateTime SlientTime { get; set; }
    DateTime DaliyResetTime { get; set; }
}
