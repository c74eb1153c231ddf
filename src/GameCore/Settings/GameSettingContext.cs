/*
 * Holds the game-data tables, one property for each, and acts at the end of loading.
 * OnLoadFinished has the filled tables checked and then builds the indexes, which live in this
 * same object. Callers read rows by id from the tables and by other keys from the indexes. The
 * indexes only follow from the tables, so a table changed afterwards leaves them as they were
 * until they are cleared and built again.
 */
using GameCore.ActivityLoginGiftGameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.DrawCardGameCore;
using GameCore.GuildsGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillGameCore;
using GameCore.SystemEffectGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;

namespace GameCore;

/// <summary>All game-data tables and the indexes derived from them.</summary>
public partial class GameSettingContext(SettingContextOptions<GameSettingContext> options) : SettingContext(options)
{
    /// <summary>
    /// The null! only quiets the compiler: no initializer here fills the tables, so read them only
    /// once loading has set them. A SettingDictionary has one row under an id, and Find gives null
    /// for an id without a row.
    /// </summary>
    public SettingDictionary<uint, StringSetting> Strings { get; set; } = null!;
    public SettingDictionary<uint, ReservedSetting> Reserved { get; set; } = null!;
    public SettingDictionary<uint, FilterSetting> Filter { get; set; } = null!;
    public SettingDictionary<uint, TipsSetting> Tips { get; set; } = null!;
    public SettingDictionary<uint, DialogSetting> Dialog { get; set; } = null!;
    public SettingDictionary<uint, ReviewSetting> ReviewS { get; set; } = null!;
    /// <summary>
    /// Ids carry the order of the story: StoryWalk takes the steps by ascending id and treats a
    /// step as ahead while its id is greater than the one reached, so renumbering rows changes what
    /// it reports.
    /// </summary>
    public SettingDictionary<uint, MainFlagSetting> MainFlag { get; set; } = null!;
    public SettingDictionary<uint, TutorialSetting> TutorialS { get; set; } = null!;
    public SettingDictionary<uint, ItemSetting> Items { get; set; } = null!;
    public SettingDictionary<uint, SpecialValueSetting> SpecialValues { get; set; } = null!;
    public SettingDictionary<uint, BadgeSetting> Badges { get; set; } = null!;
    public SettingDictionary<uint, BadgeGroupSetting> BadgeGroups { get; set; } = null!;
    public SettingDictionary<uint, BadgeMainAbleSetting> BadgeMainAbles { get; set; } = null!;
    public SettingDictionary<uint, BadgeTitleSetting> BadgeTitles { get; set; } = null!;
    public SettingDictionary<uint, BadgeTitleCombineSetting> BadgeTitleCombines { get; set; } = null!;
    public SettingDictionary<uint, HeroSetting> Heros { get; set; } = null!;
    public SettingDictionary<uint, HeroStatusSetting> HeroStatus { get; set; } = null!;
    public SettingDictionary<uint, HeroRelationshipSetting> HeroRelationship { get; set; } = null!;
    public SettingDictionary<uint, HeroEquipSetting> HeroEquips { get; set; } = null!;
    public SettingDictionary<uint, HeroEquipCombineSetting> HeroEquipCombines { get; set; } = null!;
    /// <summary>
    /// A SettingGroup keeps several rows under one key, where a SettingDictionary keeps one.
    /// </summary>
    public SettingGroup<uint, HeroItemBonusSettings> HeroItemBonus { get; set; } = null!;
    public SettingDictionary<uint, MonsterSetting> Monsters { get; set; } = null!;
    public SettingDictionary<uint, MonsterFusionSetting> MonsterFusions { get; set; } = null!;
    /// <summary>
    /// Monsters refer to these rows by Group, not by Id, so moving a gene to another group changes
    /// what monsters can draw.
    /// </summary>
    public SettingDictionary<uint, MonsterGeneSetting> MonsterGenes { get; set; } = null!;
    public SettingGroup<uint, IAPSetting> IAPs { get; set; } = null!;
    public SettingDictionary<uint, ShopSetting> Shops { get; set; } = null!;
    public SettingGroup<uint, DrawCardSetting> DrawCard { get; set; } = null!;
    public SettingGroup<uint, SystemEffectSetting> SystemEffects { get; set; } = null!;
    /// <summary>
    /// PreId names the stages to be won first and must not lead back to the stage itself: if 5
    /// waits for 6 and 6 for 5, StoryWalk reports the ring once, at its lowest id, 5.
    /// </summary>
    public SettingDictionary<uint, StageSetting> Stages { get; set; } = null!;
    public SettingDictionary<uint, StageAreaSetting> StageAreas { get; set; } = null!;
    public SettingDictionary<uint, StageOpinionSetting> StageOpinions { get; set; } = null!;
    public SettingDictionary<uint, EventPointSetting> EventPoints { get; set; } = null!;
    public SettingDictionary<uint, DungeonSetting> Dungeons { get; set; } = null!;
    public SettingDictionary<uint, BattleCharacterModelSetting> ModelSettings { get; set; } = null!;
    public SettingGroup<uint, BattleAiSetting> BattleAis { get; set; } = null!;
    public SettingDictionary<uint, BattleObjSetting> BattleObjs { get; set; } = null!;
    public SettingDictionary<uint, EnemySetting> Enemys { get; set; } = null!;
    public SettingDictionary<uint, BattleEventSetting> BattleEvents { get; set; } = null!;
    public SettingDictionary<uint, BuffSetting> Buffs { get; set; } = null!;
    public SettingDictionary<uint, SkillSetting> Skills { get; set; } = null!;
    public SettingDictionary<uint, VillageSetting> Villages { get; set; } = null!;
    public SettingDictionary<uint, VillageDialogSetting> VillageDialogs { get; set; } = null!;
    public SettingDictionary<uint, QuestSetting> Quests { get; set; } = null!;
    /// <summary>
    /// BuildIndexes calls SetDateTime on each row before it hands the table to
    /// MultiQuestGroupRelation, so these rows are not finished when they are merely loaded.
    /// </summary>
    public SettingDictionary<uint, MultiQuestGroupSetting> MultiQuestGroups { get; set; } = null!;
    public SettingDictionary<uint, WarHonorRewardSetting> WarHonorRewards { get; set; } = null!;
    public SettingDictionary<uint, WarRankRewardSetting> WarRankRewards { get; set; } = null!;
    public SettingDictionary<uint, MonsterPvpHierarchyRewardSetting> MonsterPvpHierarchyRewards { get; set; } = null!;
    public SettingDictionary<uint, MonsterPvpHonorCalcSetting> MonsterPvpHonorCalcS { get; set; } = null!;
    public SettingDictionary<uint, MonsterPvpAccumulationRewardSetting> MonsterPvpAccumulationRewards { get; set; } = null!;
    public SettingDictionary<uint, WeeklyActivitySetting> WeeklyActivitys { get; set; } = null!;
    public SettingDictionary<uint, ActivityQuestSetting> ActivityQuest { get; set; } = null!;
    public SettingDictionary<uint, ActivityLoginGiftSetting> ActivityLoginGift { get; set; } = null!;
    public SettingDictionary<uint, ActivityShopSetSetting> ActivityShopSets { get; set; } = null!;
    public SettingDictionary<uint, ExpSetting> Exps { get; set; } = null!;
    /// <summary>
    /// The rows by id; BuildIndexes derives SysVal, DefaultRefreshTime and BadgeValueGroupDatas
    /// from them.
    /// </summary>
    public SettingDictionary<uint, SysValSetting> SysValS { get; set; } = null!;

    /// <summary>Shows the ids of strings in place of their texts.</summary>
    public static bool DebugMode { get; set; }

    public override void OnLoadFinished()
    {
        // The check comes before the indexes, so it must work from the tables alone, as StoryWalk
        // does. If it throws, nothing is derived. BuildIndexes can throw a SettingDataException
        // too, when a monster names a gene group twice, and the indexes filled up to then stay
        // filled.
        SettingDataCheck.Check(this);
        BuildIndexes();
    }
}
