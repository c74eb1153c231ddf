/*
 * Sets the password for handing over an account once LeadManagerBase has accepted its length and
 * its form. The client gets the account's id and code at login and after each accepted password,
 * but not the password.
 */
using GameCore.LeadGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Lead;

/// <summary>Lets a player choose the password that moves the account to another device.</summary>
public class LeadModule(GameSettingContext settings) : Module
{
    private readonly LeadManagerBase _rules = new(settings);

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadLead { LeadData = GetData(player) }];

    public M2C_SetUpLead SetPassword(C2M_SetUpLead request, Player player)
    {
        // Length comes first, so a password that fails both checks is reported as a length error.
        if (!_rules.CheckPasswordLength(request.Password))
            return new() { Result = M2C_SetUpLead.ResultType.PasswordLengthError };
        if (!_rules.CheckPasswordRule(request.Password))
            return new() { Result = M2C_SetUpLead.ResultType.PasswordRuleError };
        player.HandOver.SetPassword(request.Password);
        return new() { UpdateData = GetData(player) };
    }

    private static LeadData GetData(Player player) => new() { AccountId = player.Id, LeadCode = player.HandOver.Code };
}
