/*
 * Answers C2M_GetAccountInfo with a player's character, total power, guild and stages. Result has
 * to be set on success, since its default is TargetIdError.
 */
using GameCore.CharactersGameCore;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>The profile of another player.</summary>
public class M2C_GetAccountInfo : ProtocolBase
{
    public CharacterData? CharacterData;
    public ulong TotalPower;
    public GuildData? GuildData;
    public StageData[] StageDatas = [];
    public GetAccountInfoResult Result;
}
