using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.GuildsGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>The end of a battle, or of one that was skipped.</summary>
public class M2C_BattleFinish : ProtocolBase
{
    public Guid Id;
    public BattleType battleType;

    // Each record as it was before the battle and as it is now.
    public StageData? OldStageData;
    public StageData? UpdateStageData;
    public CharacterData? OldCharacterData;
    public CharacterData? UpdateCharacterData;
    public HeroData[] OldHeros = [];
    public HeroData[] UpdateHeros = [];
    public MonsterData[] OldMonsters = [];
    public MonsterData[] UpdateMonsters = [];
    public CoinData? OldCoinData;
    public CoinData? UpdateCoinData;

    public int GetCharExp;
    public int GetHeroExp;
    public int GetMoney;
    public int GetBadgeProficiency;

    // What the player was after when the stage was skipped, and how many there were before.
    public uint TargetMaterialItemId;
    public int OldTargetMaterialItemCount;

    public bool Skip;
    public uint SkipCount;
    public GetItemData[] GetItemDatas = [];
    public GetItemData[] PvpShowGetItemDatas = [];

    /// <summary>The monsters captured.</summary>
    public uint[] GetNewMonsters = [];

    public bool OpenLimitShop;
    public BattleFinishResult Result;
    public BattleRate Rate;

    /// <summary>The player's membership after a battle of the guild war.</summary>
    public GuildMemberData? GuildMember;

    public EventFinishData[] NewFinishBattleEventQuest = [];

    /// <summary>What single heroes and monsters have learned.</summary>
    public GetIndependentExp[] GetIndependentExp = [];
}
