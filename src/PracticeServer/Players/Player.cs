/*
 * Joins a player's stored record with the managers that apply the game's rules to it. The
 * constructor loads the record's lists into the managers, and ToRecord writes them back for
 * saving; single values such as coins, character or battle are read and written in the record
 * directly. BeginRequest has to run before a request is handled, as it sets the time and renews
 * the purse, the changes and the deeds. Modules report deeds with Note, and quests add them up
 * with CountDeeds. MoveTo adjusts stored times when the player's UTC offset differs at login.
 */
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
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillFragsGameCore;
using GameCore.SystemEffectGameCore;
using PracticeServer.Modules.Pvp;

namespace PracticeServer.Players;

/// <summary>A player as the rules see it.</summary>
public sealed class Player
{
    /// <summary>
    /// The one record behind this player. Between saves its lists may lag behind the managers, so
    /// read those through the managers.
    /// </summary>
    private readonly PlayerRecord _record;
    /// <summary>
    /// Deeds of the current request only; they are not part of the record.
    /// </summary>
    private readonly List<Deed> _deeds = [];

    /// <summary>
    /// Managers are created first and loaded afterwards. A new list needs a line here and one in
    /// ToRecord: without the first it starts empty, without the second its changes are not saved.
    /// </summary>
    public Player(PlayerRecord record, GameSettingContext settings)
    {
        _record = record;
        Items = new(settings);
        Badges = new(settings);
        Monsters = new(settings);
        MonsterLogs = new(settings);
        Shops = new(settings);
        IAPShops = new(settings);
        // Gets the IAPShops manager itself, which therefore has to be created before it. It has no
        // data of its own to load.
        Effects = new(settings, IAPShops);
        Stages = new(settings);
        ActivityQuests = new(settings);
        // Receives the player while it is still being built: Fatigue is not set yet and no list is
        // loaded.
        Quests = new PlayerQuests(this, settings);
        Fatigue = new(settings);
        // ToRecord has no line for fatigue, and MoveTo changes _record.Fatigue. The manager
        // therefore has to work on the record's own object, not on a replacement.
        Fatigue.LoadFatigueData(record.Fatigue);
        Items.LoadData(record.Items);
        ItemLogs.LoadData(record.ItemLogs);
        Heros.LoadData(record.Heros);
        HeroEquips.LoadData(record.HeroEquips);
        HeroFrags.LoadData(record.HeroFrags);
        SkillFrags.LoadData(record.SkillFrags);
        Badges.LoadData(record.Badges);
        Monsters.LoadData(record.Monsters);
        MonsterLogs.LoadData(record.MonsterLogs);
        FusionLogs.LoadData(record.FusionLogs);
        Explores.LoadData(record.Explores);
        Shops.LoadData(record.Shops);
        IAPShops.LoadData(record.IAPShops);
        IAPShopPopRecords.LoadData(record.IAPShopPopRecords);
        LoginGifts.LoadData(record.LoginGifts);
        Mails.LoadData(record.Mails);
        Stages.LoadData(record.Stages);
        ActivityQuests.LoadData(record.ActivityQuests);
        Dungeon.LoadData(record.Dungeon);
        Quests.LoadData(record.Quests);
        MultiQuestGroups.LoadData(record.MultiQuestGroups);
        // Gives Changes a value before the first request. It reads the coins, so _record has to be
        // set by then. Purse stays null until BeginRequest.
        Changes = new(this);
    }

    public string AccountName => _record.AccountName;
    /// <summary>
    /// The character's id, not the account name; PlayerBook can find a player by either.
    /// </summary>
    public Guid Id => Character.Id;
    public CharacterData Character => _record.Character;
    public CoinData Coins => _record.Coins;
    public FatigueManagerBase Fatigue { get; }
    public ItemManagerBase Items { get; }
    public ItemLogManagerBase ItemLogs { get; } = new();
    public HeroManagerBase Heros { get; } = new();
    public HeroEquipManagerBase HeroEquips { get; } = new();
    public HeroFragManagerBase HeroFrags { get; } = new();
    public SkillFragManagerBase SkillFrags { get; } = new();
    public BadgeManagerBase Badges { get; }
    public MonsterManagerBase Monsters { get; }
    public MonsterLogManagerBase MonsterLogs { get; }
    public FusionLogManagerBase FusionLogs { get; } = new();
    public ExploreManagerBase Explores { get; } = new();
    public ShopManagerBase Shops { get; }
    public IAPShopManagerBase IAPShops { get; }
    public IAPShopPopRecordManagerBase IAPShopPopRecords { get; } = new();

    /// <summary>What period cards add.</summary>
    public SystemEffectManagerBase Effects { get; }
    public ActivityLoginGiftManageBase LoginGifts { get; } = new();
    public MailManagerBase Mails { get; } = new();

    public MapManagerBase Stages { get; }
    public ActivityQuestManagerBase ActivityQuests { get; }
    public DungeonManagerBase Dungeon { get; } = new();
    public QuestManagerBase Quests { get; }
    public MultiQuestGroupManagerBase MultiQuestGroups { get; } = new();
    public HandOver HandOver => _record.HandOver;
    public MonsterPvpPlayerData Pvp => _record.Pvp;
    public ArenaDues ArenaDues => _record.ArenaDues;

    /// <summary>
    /// An array that is replaced as a whole through the setter.
    /// </summary>
    public MonsterPvpResult[] PvpResults
    {
        get => _record.PvpResults;
        set => _record.PvpResults = value;
    }

    /// <summary>The battle that was started last, if any.</summary>
    public RunningBattle? Battle
    {
        get => _record.Battle;
        set => _record.Battle = value;
    }

    /// <summary>
    /// Null while no draw waits for an answer. It lives in the record, so it is saved with the
    /// player.
    /// </summary>
    public DrawProposal? DrawProposal
    {
        get => _record.DrawProposal;
        set => _record.DrawProposal = value;
    }

    /// <inheritdoc cref="PlayerRecord.Unseen"/>
    public string Unseen
    {
        get => _record.Unseen;
        set => _record.Unseen = value;
    }

    /// <inheritdoc cref="PlayerRecord.IsUnseenAskedFor"/>
    public bool IsUnseenAskedFor
    {
        get => _record.IsUnseenAskedFor;
        set => _record.IsUnseenAskedFor = value;
    }

    /// <inheritdoc cref="PlayerRecord.OldestMail"/>
    public DateTime OldestMail
    {
        get => _record.OldestMail;
        set => _record.OldestMail = value;
    }

    /// <summary>
    /// Holds codes as VitemModule normalizes them, in upper case. To add one, assign a new array.
    /// </summary>
    public string[] UsedCodes
    {
        get => _record.UsedCodes;
        set => _record.UsedCodes = value;
    }

    public uint WorldChannel
    {
        get => _record.WorldChannel;
        set => _record.WorldChannel = value;
    }

    /// <inheritdoc cref="PlayerRecord.BeginsDay"/>
    public bool BeginsDay
    {
        get => _record.BeginsDay;
        set => _record.BeginsDay = value;
    }

    /// <inheritdoc cref="PlayerRecord.LastSeen"/>
    public DateTime LastSeen
    {
        // A record without this time falls back to the last login.
        get => _record.LastSeen ?? Character.LoginTime;
        set => _record.LastSeen = value;
    }

    public string ReconnectKeyDigest
    {
        get => _record.ReconnectKeyDigest;
        set => _record.ReconnectKeyDigest = value;
    }

    /// <summary>The moment of the request that is being answered.</summary>
    public DateTime Now { get; private set; }

    /// <summary>What the rules are paid from; notes what they take.</summary>
    public Purse Purse { get; private set; } = null!;

    /// <summary>What the client has to hear of before the reply.</summary>
    public Changes Changes { get; private set; }

    /// <summary>
    /// Depends on the level, so it is worked out on each call and not stored.
    /// </summary>
    public int MaxAP => Fatigue.GetMaxAP(Character.Level);

    /// <summary>Monsters that are away on explorations.</summary>
    public IReadOnlySet<Guid> ExploringMonsters => Explores.GetAll().Select(explore => explore.MonsterId).ToHashSet();

    /// <summary>Tells the quests what the player has done.</summary>
    public void Note(QuestType type, int count = 1, uint target = 0, params uint[] others) => _deeds.Add(new(type, count, target, others));

    /// <summary>
    /// Sums the counts of matching deeds. With deeds of 1 and 3 for target 7 and one of 2 for
    /// target 8, a condition of that type asking for target 7 gets 4, and one with target 0 gets 6.
    /// The deeds stay, so several quests can count the same one.
    /// </summary>
    public int CountDeeds(QuestCondition condition) => _deeds.Where(deed => deed.Meets(condition)).Sum(deed => deed.Count);

    /// <summary>Comes once they have been counted.</summary>
    public void ForgetDeeds() => _deeds.Clear();

    /// <summary>Starts anew to note what a request changes.</summary>
    public void BeginRequest(DateTime now)
    {
        // Stays fixed until the next BeginRequest, so the steps of a request agree on the time
        // even if it runs across midnight.
        Now = now;
        // A new purse starts without noted costs, so those of the last request are not reported
        // again.
        Purse = new(Coins, Items, HeroFrags, SkillFrags, now);
        // Drops the previous notes, so their messages have to be collected before this. The coin
        // snapshot is taken here too.
        Changes = new(this);
        // Deeds that nobody counted must not slip into the next request.
        _deeds.Clear();
    }

    /// <summary>
    /// Comes with a login. Where local time has jumped since the last one, by a journey or with summer time, what takes an hour still takes one.
    /// </summary>
    public void MoveTo(TimeSpan utcOffset)
    {
        // Without a stored offset the shift is zero. From +1 to +2 hours it is one hour: an
        // exploration due at 15:00, with the clock at 14:00, is now due at 16:00 with the clock at
        // 15:00, still an hour away.
        var shift = utcOffset - (_record.UtcOffset ?? utcOffset);
        // Stored only after the shift is worked out, or the difference would be zero. In the next
        // assignment both times are read before either is written, so a LastSeen that falls back
        // to LoginTime moves once, not twice.
        _record.UtcOffset = utcOffset;
        (LastSeen, Character.LoginTime) = (Shift(LastSeen), Shift(Character.LoginTime));
        (_record.Fatigue.APTime, _record.Fatigue.BPTime) = (Shift(_record.Fatigue.APTime), Shift(_record.Fatigue.BPTime));
        // Changes the explorations in place; ToRecord carries them into the record.
        foreach (var explore in Explores.GetAll())
            explore.FinishTime = Shift(explore.FinishTime);

        // What has never happened has no date to shift.
        DateTime Shift(DateTime time) => time == default ? time : time + shift;
    }

    /// <summary>
    /// Refreshes the record's lists from the managers and returns that same record, not a copy. The
    /// arrays are new, but their elements are the objects the managers hold, so later changes to
    /// those show in the record as well.
    /// </summary>
    public PlayerRecord ToRecord()
    {
        _record.Items = [.. Items.GetAll()];
        _record.ItemLogs = [.. ItemLogs.GetAll()];
        _record.Heros = [.. Heros.GetAll()];
        _record.HeroEquips = [.. HeroEquips.GetAll()];
        _record.HeroFrags = [.. HeroFrags.GetAll()];
        _record.SkillFrags = [.. SkillFrags.GetAll()];
        _record.Badges = [.. Badges.GetAll()];
        _record.Monsters = [.. Monsters.GetAll()];
        _record.MonsterLogs = [.. MonsterLogs.GetAll()];
        _record.FusionLogs = [.. FusionLogs.FusionLogs];
        _record.Explores = [.. Explores.GetAll()];
        _record.Shops = [.. Shops.GetAll()];
        _record.IAPShops = [.. IAPShops.GetAll()];
        _record.IAPShopPopRecords = [.. IAPShopPopRecords.GetAll()];
        _record.LoginGifts = [.. LoginGifts.GetAll()];
        _record.Mails = [.. Mails.GetAll()];
        _record.Stages = [.. Stages.GetAll()];
        _record.ActivityQuests = [.. ActivityQuests.GetAll()];
        _record.Dungeon = [.. Dungeon.GetAll()];
        _record.Quests = [.. Quests.GetAll()];
        _record.MultiQuestGroups = [.. MultiQuestGroups.GetAll()];
        return _record;
    }
}
