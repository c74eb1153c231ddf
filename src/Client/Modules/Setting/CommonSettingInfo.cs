namespace Assets.Modules.Setting;

/// <summary>Options that hold whether the player uses the simple or the detailed ones. Stored as JSON by field name.</summary>
public class CommonSettingInfo
{
    public const string PlayerPrefPath = "COMMON_SETTING_INFO";

    public bool DetailSettingMode;

    // Stored for other versions of the game; the detailed options have both.
    public bool LightBattleMode;
    public bool FastBattleMode;

    public bool BGMMute;
    public bool SEMute;
    public bool VoiceMute;
    public List<OrderSetData> HeroOrderSetDatas = [];
    public bool HeroSetBadge;
    public int SelectHeroSortType;
    public int SelectHeroSortUp;
    public List<OrderSetData> MonsterOrderSetDatas = [];
    public int MonsterFusionSortType;
    public int MonsterFusionSortUp;
    public int MonsterFusionResultSortType;
    public int MonsterFusionResultSortUp;
    public int BadgeSortType;
    public int BadgeSortUp;
    public int ItemSortType;
    public bool ItemSortUp;
    public int GuildMemberSortType;
    public int GuildMemberSortUp;
    public int GuildJoinerSortType;
    public int GuildJoinerSortUp;

    // Where the world map left the player.
    public byte StayRemainsPointType;
    public uint StayStageAreaId;

    public string DefaultSetHero = "";
    public string DefaultSetMonster = "";
    public int EditPartyElementFilter;
    public int EditPartyHeroSortType = 1;
    public int EditPartyHeroSortUp = 1;
    public int PvpEditPartyElementFilter = 1;
    public int PvpEditPartyHeroSortType = 1;
    public int PvpEditPartyHeroSortUp;
    public bool InBattlePerformanceDebug;
}
