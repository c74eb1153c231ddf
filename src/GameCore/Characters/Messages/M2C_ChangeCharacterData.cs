/*
 * Answers C2M_ChangeCharacterData with the outcome, the kind of change and a character record that
 * may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class M2C_ChangeCharacterData : ProtocolBase
{
    public ResultType Result;
    public ChangeDataType ChangeType;
    public CharacterData? CharacterData;

    /// <summary>
    /// Success is 0, so a message whose Result was never set reads as a success.
    /// </summary>
    public enum ResultType : byte
    {
        Success = 0,
        DataError = 1,
        CharaName_LengthFalse = 2,
        CharaName_Illegal = 3,
        MainFlag_PreNotClear = 4,
    }
}
