/*
 * Takes the player from a quest to the screen where it can be done, chosen by the quest's type.
 * The caller passes leave, which closes the asking window and then runs the step it is given;
 * paths that open a window on top, or find the way barred, don't call it. GotoEventQuestPlace
 * handles a few types in its own way and hands the rest to GotoQuestPlace. Without a MainScreen
 * nothing happens.
 */
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using GameCore;
using GameCore.QuestsGameCore;
using HeroSpace;
using MapSpace;
using MonsterSpace;
using Vyr.Hub;

namespace Vyr.Quests;

/// <summary>Leads to where a quest can be done.</summary>
public static class QuestGuide
{
    private const uint StageClosedString = 3103;

    /// <summary>
    /// Each type listed here has a case in GotoQuestPlace, so a new one needs both. The list also
    /// bears on claiming: QuestJudge.CanClaim lets an event quest without a record be claimed by
    /// its progress only if its type is not in this list.
    /// </summary>
    public static bool IsShowGoTo(QuestType type) => type is
        QuestType.ConsignQuestItem or QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit or QuestType.DefeatEnemy
        or QuestType.DefeatTargetAreaEnemy or QuestType.UpGradeBadge or QuestType.UpGradeHeroSkill or QuestType.UpHeroLevel
        or QuestType.FeedMonster or QuestType.DrawHeroTimes or QuestType.TotalHeroFiveStar or QuestType.TargetCharaLevel
        or QuestType.ClearDailyStage or QuestType.ClearStageArea or QuestType.MonsterPvpBattleTimes or QuestType.MonsterPvpBattleWinTimes
        or QuestType.MonsterLvUpCount or QuestType.ClearHistoryStage or QuestType.EquipmentStrengthenCount or QuestType.MonsterGeneUnlcokCount
        or QuestType.MonsterGeneStrengthenCount or QuestType.HistoryRate or QuestType.HistoryRateFinish or QuestType.TalkToNPC;

    /// <param name="leave">Closes the window that asks and then does what it is given.</param>
    public static void GotoQuestPlace(QuestSetting quest, Action<Action> leave)
    {
        // If VillageLaunchWnd takes the quest, that settles it, whatever its type.
        if (MainScreen.Instance is not { } screen || VillageLaunchWnd.OpenFromList(quest))
            return;
        switch (quest.QuestType)
        {
            // Catches only stages that are still closed; open ones go on to the next case.
            case QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit when !IsOpen(quest.QuestCondition.Target1):
                AlertMessage.Create(StageClosedString);
                break;
            // Opens without leave, so the quest list is not closed from here.
            case QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit or QuestType.ConsignQuestItem or QuestType.DefeatEnemy
                or QuestType.DefeatTargetAreaEnemy or QuestType.ClearStageArea:
                QuestWayWnd.Open(quest);
                break;
            case QuestType.TalkToNPC:
                GoToNpc(quest.QuestCondition.Target1, leave);
                break;
            case QuestType.UpGradeBadge:
                leave(screen.OpenWarehouseWndForQuest);
                break;
            case QuestType.UpGradeHeroSkill or QuestType.UpHeroLevel or QuestType.TotalHeroFiveStar:
                leave(() => screen.OpenHeroWndForQuest(GetHeroPage(quest.QuestType), 0));
                break;
            case QuestType.TargetCharaLevel or QuestType.EquipmentStrengthenCount:
                // Unlike the case above, which passes 0, these types hand on Target1 to name the
                // hero. TargetCharaLevel leads to the Strengthen page, EquipmentStrengthenCount to
                // Equip.
                leave(() => screen.OpenHeroWndForQuest(GetHeroPage(quest.QuestType), quest.QuestCondition.Target1));
                break;
            case QuestType.FeedMonster or QuestType.MonsterLvUpCount or QuestType.MonsterGeneUnlcokCount or QuestType.MonsterGeneStrengthenCount:
                leave(() => screen.OpenMonsterWndForQuest(GetMonsterPage(quest.QuestType)));
                break;
            case QuestType.DrawHeroTimes:
                leave(() => TopStatusBar.Instance?.OpenDrawCard(0));
                break;
            // The type is matched before the guard runs, so the gate is asked only for quests that
            // need it. If it refuses, no other case matches, leave isn't called and the asking
            // window stays open. The two cases below work the same way.
            case QuestType.ClearDailyStage when SystemGate.MayEnter(SysValSetting.ID.Daily_Stage_Open_Need_MainTrigger, SharedStrings.OpensWithStory):
                leave(() => screen.MapWnd?.ClickShowStagePage(ShortCutMode.DaliyStage));
                break;
            case QuestType.MonsterPvpBattleTimes or QuestType.MonsterPvpBattleWinTimes
                when SystemGate.MayEnter(SysValSetting.ID.MonsterPVP_Open_Need_MainTrigger, SharedStrings.ArenaClosed):
                leave(screen.OpenPvpWndForQuest);
                break;
            case QuestType.ClearHistoryStage or QuestType.HistoryRate or QuestType.HistoryRateFinish
                when SystemGate.MayEnter(SysValSetting.ID.History_Open_Need_MainTrigger, SharedStrings.OpensLater):
                leave(screen.OpenHistoryWndForQuest);
                break;
        }
    }

    /// <summary>The same from an event, which doesn't ask first whether a stage or the arena is open, and names no hero for equipment.</summary>
    public static void GotoEventQuestPlace(QuestSetting quest, Action<Action> leave)
    {
        if (MainScreen.Instance is not { } screen)
            return;
        switch (quest.QuestType)
        {
            // Stages skip the IsOpen check here: a closed one gets QuestWayWnd instead of the
            // message, unless VillageLaunchWnd takes the quest first.
            case QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit:
                if (!VillageLaunchWnd.OpenFromList(quest))
                    QuestWayWnd.Open(quest);
                break;
            case QuestType.MonsterPvpBattleTimes or QuestType.MonsterPvpBattleWinTimes:
                leave(screen.OpenPvpWndForQuest);
                break;
            case QuestType.EquipmentStrengthenCount:
                leave(() => screen.OpenHeroWndForQuest(HeroFunctionPage.PageType.Equip, 0));
                break;
            default:
                // VillageLaunchWnd is asked in there, but not for the arena and equipment cases
                // above.
                GotoQuestPlace(quest, leave);
                break;
        }
    }

    /// <summary>Shows the village where somebody lives.</summary>
    public static void GoToNpc(uint npcId, Action<Action> leave)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        // Goes on only if the map window exists with VillageWndAct false, some village has this
        // NPC, and a shown area belongs to that village. Otherwise it returns without calling
        // leave, so the asking window stays open.
        if (MainScreen.Instance is not { MapWnd.VillageWndAct: false } screen
            || settings.Villages.FirstOrDefault(village => village.NpcObjs.Any(npc => npc.Id == npcId)) is not { } village
            || settings.StageAreas.FirstOrDefault(area => area.Show && area.VillageID == village.Id) is not { } home)
            return;
        var open = MapScreen.GetOpenAreas();
        // Tests whether home can be reached: the first other shown area among the open ones serves
        // as the start, and a track from there must exist. If home is the only open area there is
        // no start, and nothing happens.
        if (open.Find(area => area.Show && area != home) is { } start && MapScreen.FindTrack(start, home, open).Count > 0)
            leave(() => screen.MoveToMap(() => screen.MapScreen?.ToStageAreaPoint(home)));
    }

    /// <summary>
    /// UpHeroLevel and TargetCharaLevel take the last arm, as would any type added to the callers
    /// without an arm of its own.
    /// </summary>
    private static HeroFunctionPage.PageType GetHeroPage(QuestType type) => type switch
    {
        QuestType.UpGradeHeroSkill => HeroFunctionPage.PageType.Skill,
        QuestType.TotalHeroFiveStar => HeroFunctionPage.PageType.Exceed,
        QuestType.EquipmentStrengthenCount => HeroFunctionPage.PageType.Equip,
        _ => HeroFunctionPage.PageType.Strengthen,
    };

    /// <summary>
    /// The last arm serves both gene types, unlocking and strengthening.
    /// </summary>
    private static MonsterFunctionPage.PageType GetMonsterPage(QuestType type) => type switch
    {
        QuestType.FeedMonster => MonsterFunctionPage.PageType.Feed,
        QuestType.MonsterLvUpCount => MonsterFunctionPage.PageType.Strengthen,
        _ => MonsterFunctionPage.PageType.Gene,
    };

    /// <summary>
    /// Passes IgnoreLevel as false, so the map manager is not told to overlook the level.
    /// </summary>
    private static bool IsOpen(uint stage) =>
        GData.Instance.GetRequiredService<MapManager>().StageIsOpen(stage, GData.Instance.GetRequiredService<Character>(), IgnoreLevel: false);
}
