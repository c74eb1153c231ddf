using GameCore.ActivityLoginGiftGameCore;
using GameCore.BadgesGameCore;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.ExploresGameCore;
using GameCore.FatigueGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using GameCore.PvpGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillFragsGameCore;
using PracticeServer.Modules.Pvp;

namespace PracticeServer.Players;

/// <summary>Everything that is saved of a player. What a saved file lacks keeps these beginnings.</summary>
public class PlayerRecord
{
    public string AccountName = "";

    /// <summary>Digest of the key that the last login gave out.</summary>
    public string ReconnectKeyDigest = "";
    public uint WorldChannel = 1;

    /// <summary>Whether the last login was the first of the day, until the client asks for something or has shown what the day brings.</summary>
    public bool BeginsDay;

    /// <summary>When the player came last, with a login or with a request. Old records only know the login.</summary>
    public DateTime? LastSeen;

    /// <summary>How far the local time of the last login was ahead of universal time; unknown in old records.</summary>
    public TimeSpan? UtcOffset;
    public CharacterData Character = new();
    public CoinData Coins = new();
    public FatigueData Fatigue = new();
    public ItemData[] Items = [];
    public ItemLog[] ItemLogs = [];
    public HeroData[] Heros = [];
    public HeroEquipData[] HeroEquips = [];
    public HeroFragData[] HeroFrags = [];
    public SkillFragData[] SkillFrags = [];
    public BadgeData[] Badges = [];
    public MonsterData[] Monsters = [];
    public MonsterLogData[] MonsterLogs = [];
    public FusionLogData[] FusionLogs = [];
    public ExploreData[] Explores = [];
    public ShopData[] Shops = [];
    public IAPShopData[] IAPShops = [];
    public IAPShopPopRecordData[] IAPShopPopRecords = [];
    public ActivityLoginGiftData[] LoginGifts = [];
    public MailData[] Mails = [];

    /// <summary>When the last day began for the player, mails from before this moment had ended.</summary>
    public DateTime OldestMail;
    public StageData[] Stages = [];
    public ActivityQuestData[] ActivityQuests = [];
    public DungeonData[] Dungeon = [];
    public QuestData[] Quests = [];
    public MultiQuestGroupData[] MultiQuestGroups = [];

    /// <summary>Gift codes that were redeemed.</summary>
    public string[] UsedCodes = [];
    public HandOver HandOver = new();
    public RunningBattle? Battle;
    public DrawProposal? DrawProposal;

    /// <summary>What the last summons, battle or sweep has brought, until the client says that the player has seen it.</summary>
    public string Unseen = "";

    /// <summary>The client asks for that answer until it comes, even from a server that has been restarted.</summary>
    public bool IsUnseenAskedFor;
    public MonsterPvpPlayerData Pvp = new();
    public MonsterPvpResult[] PvpResults = [];
    public ArenaDues ArenaDues = new();

    public static PlayerRecord Create(string accountName, DateTime now)
    {
        var id = Guid.NewGuid();
        return new()
        {
            AccountName = accountName,
            Character = new() { Id = id, Level = 1, CreateTime = now, LevelUpTime = now, InviteId = id.ToString("N")[..8].ToUpperInvariant() },
            Coins = new() { UniqueId = id },
            Fatigue = new() { UniqueId = id, APTime = now, BPTime = now },
        };
    }
}
