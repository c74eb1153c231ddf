using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A battle of the world: when it is open, what it costs, where it is fought and what it pays.</summary>
[XmlSettingFile("stage.xml")]
public class StageSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("stage_area_id")] public uint StageAreaId;
    [XmlAttribute("can_retreat")] public Solution CanRetreat;
    [XmlAttribute("priority")] public uint Priority;

    /// <summary>A stage that is switched off is never open.</summary>
    [XmlAttribute("open")] public bool Open;
    [XmlAttribute("stage_type")] public StageType StageType;

    /// <summary>The chapter within the area; a negative one stands in no list of chapters.</summary>
    [XmlAttribute("chapter")] public int Chapter;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("short_name")] public string ShortName = "";
    [XmlAttribute("battle_bgm")] public string BattleBGM = "";
    [XmlAttribute("limit_lv")] public int LimitLv;
    [XmlAttribute("recommend_lv")] public int RecommendLv;
    [XmlAttribute("cost_ap")] public int CostAp;
    [XmlAttribute("cost_bp")] public int CostBp;
    [XmlAttribute("launch_time_limit")] public uint LaunchTimeLimit;
    [XmlAttribute("icon")] public string Icon = "";
    [XmlAttribute("launchpic")] public string LaunchPic = "";

    /// <summary>Stages that must be cleared first.</summary>
    [XmlAttribute("pre_id")] public uint[] PreId = [];
    [XmlAttribute("pre_mainflag_id")] public uint PreMainflagId;
    [XmlAttribute("pre_quest_id")] public uint PreQuestId;
    [XmlAttribute("guild_war_max_honor")] public uint GuildWarMaxHonor;
    [XmlAttribute("guild_war_reward")] public uint[] GuildWarReward = [];
    [XmlAttribute("guild_war_all_kill_reward")] public uint[] GuildWarAllKillReward = [];

    /// <summary>The item that a launch costs.</summary>
    [XmlAttribute("activity_item_id_required")] public uint ActivityItemId;
    [XmlAttribute("activity_number_of_items_required")] public uint ActivityItemCount;

    /// <summary>The file of the battle map.</summary>
    [XmlAttribute("battle_info")] public string BattleInfo = "";

    /// <summary>The file that places units and events on it.</summary>
    [XmlAttribute("stage_info")] public string StageInfo = "";
    [XmlAttribute("default_pos")] public string DefaultPos = "";

    /// <summary>The challenge conditions, in their order on the screen.</summary>
    [XmlAttribute("opinion")] public uint[] Opinions = [];
    [XmlAttribute("roundlimit")] public uint RoundLimit;
    [XmlAttribute("lock_hero")] public string Lock_Hero = "";
    [XmlAttribute("helping_hero")] public uint[] helping_hero = [];
    [XmlAttribute("win_text")] public string[] WinTexts = [];
    [XmlAttribute("fault_text")] public string[] FaultTexts = [];
    [XmlAttribute("alert_monster")] public uint[] AlertMonsters = [];
    [XmlAttribute("reward_item")] public uint[] RewardItems = [];
    [XmlAttribute("start_time")] public string StartTime = "";
    [XmlAttribute("end_time")] public string EndTime = "";

    /// <summary>Days of the week from 1, Monday, on; Sunday is 7 or 0.</summary>
    [XmlAttribute("open_cycle")] public uint[] openCycles = [];
    [XmlAttribute("open_time")] public string OpenTime = "";
    [XmlAttribute("close_time")] public string CloseTime = "";
    [XmlAttribute("first_open_talk")] public string firstOpenTalk = "";
    [XmlAttribute("first_pass_talk")] public string firstPassTalk = "";
    [XmlAttribute("char_exp_reward")] public int CharExp;
    [XmlAttribute("hero_exp_reward")] public int HeroExp;

    /// <summary>Takes the place of the drop groups' items where drops are shown.</summary>
    [XmlAttribute("drop_show")] public uint[] dropShows = [];
    [XmlAttribute("drop_prob1")] public string DropProb1 = "";
    [XmlAttribute("drop_count_prob1")] public string DropCountProb1 = "";
    [XmlAttribute("drop_prob2")] public string DropProb2 = "";
    [XmlAttribute("drop_count_prob2")] public string DropCountProb2 = "";
    [XmlAttribute("drop_prob3")] public string DropProb3 = "";
    [XmlAttribute("drop_count_prob3")] public string DropCountProb3 = "";
    [XmlAttribute("drop_prob4")] public string DropProb4 = "";
    [XmlAttribute("drop_count_prob4")] public string DropCountProb4 = "";
    [XmlAttribute("drop_prob5")] public string DropProb5 = "";
    [XmlAttribute("drop_count_prob5")] public string DropCountProb5 = "";
    [XmlAttribute("linked_quests")] public string pLinked_Quests = "";
    [XmlAttribute("posx")] public float fPosX;
    [XmlAttribute("posy")] public float fPosY;
    [XmlAttribute("posz")] public float fPosZ;
    [XmlAttribute("rotex")] public float fRoteX;

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<uint> uLockHeros { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<DayOfWeek> OpenCycleArray { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<uint> uLinkedQuests { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<DropGroup> DropGroups { get; private set; } = [];

    /// <summary>Whether this kind of stage may stand outside the areas of the world map.</summary>
    [XmlIgnore]
    public bool CanNonStageArea => StageType is StageType._Difficult or StageType.Quest_Stage or StageType.Chara_Dialog
        or StageType.Chara_Frag or StageType.PVP or StageType.Dungeon;

    public bool OnLoadFinished()
    {
        DropGroups =
        [
            .. new[]
            {
                GetDropGroup(1, DropProb1, DropCountProb1),
                GetDropGroup(2, DropProb2, DropCountProb2),
                GetDropGroup(3, DropProb3, DropCountProb3),
                GetDropGroup(4, DropProb4, DropCountProb4),
                GetDropGroup(5, DropProb5, DropCountProb5),
            }.OfType<DropGroup>(),
        ];
        OpenCycleArray = [.. openCycles.Where(day => day <= 7).Select(day => (DayOfWeek)(day % 7))];
        uLinkedQuests = IdText.Parse(pLinked_Quests);
        uLockHeros = IdText.Parse(Lock_Hero);
        return Id != 0;
    }

    /// <summary>Whether the stage's dates, weekdays and times of day include a moment.</summary>
    public bool CheckInOpenTime(DateTime now)
    {
        if (!GameSettingContext.TryGetParseDateTime(StartTime, out var start) || now < start)
            return false;
        if (!GameSettingContext.TryGetParseDateTime(EndTime, out var end) || (end != default && end < now))
            return false;
        if (OpenCycleArray.Count > 0 && !OpenCycleArray.Contains(now.DayOfWeek))
            return false;
        if (!GameSettingContext.TryGetParseTimeSpan(OpenTime, out var open) || now.TimeOfDay < open)
            return false;
        return GameSettingContext.TryGetParseTimeSpan(CloseTime, out var close) && (close <= TimeSpan.Zero || now.TimeOfDay <= close);
    }

    /// <summary>Items without counts, or counts without items, drop nothing.</summary>
    private static DropGroup? GetDropGroup(int index, string items, string counts)
    {
        var dropProbs = DropText.Parse(items, static (item, prob) => new DropProbF(item, prob));
        var countProbs = DropText.Parse(counts, static (count, prob) => new DropCountProbF(count, prob));
        return dropProbs.Length > 0 && countProbs.Length > 0 ? new DropGroup(index, dropProbs, countProbs) : null;
    }

    public override string ToString() => $"[stage#{Id} ]";
}
