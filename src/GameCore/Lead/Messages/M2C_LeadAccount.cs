/*
 * Answers a hand-over request with the outcome and an account name, which is an empty string
 * unless set.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.LeadGameCore;

public class M2C_LeadAccount : ProtocolBase
{
    public enum ResultType : byte
    {
        Success = 0,
        LeadCodeOrPasswordError = 1,
        DBSearchError = 2,
        DBSaveFail = 3,
    }

    public ResultType Result;
    [Secret] public string AccountName = "";
}
