/*
 * Answers a password setup; the length and rule errors match the two separate checks in
 * LeadManagerBase.
 */
using Norv.Network.Protocols;

namespace GameCore.LeadGameCore;

public class M2C_SetUpLead : ProtocolBase
{
    public enum ResultType : byte
    {
        Success = 0,
        NoCharacter = 1,
        PasswordLengthError = 2,
        PasswordRuleError = 3,
        SetUpPasswordFail = 4,
        DBSaveFail = 5,
    }

    public ResultType Result;
    public LeadData? UpdateData;
}
