/*
 * Handles what lies on the floor of the battlefield, from a unit reaching it to the place being
 * spent. CheckFloorObjStandEvent and SetCollectQuestEventPos put places into
 * m_FloorObjTriggeringEventList, and EventPosTriggering later plays and empties that list as a
 * coroutine. Each place goes to PickUp or OpenBox, and a run that succeeds ends in FinishFloorObj,
 * which sets isExecute so that the place is not queued again. A chest that cannot be resolved
 * leaves early, stays unexecuted and can be queued anew.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using Norv.Utilities;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleEventPos;
using static BattleSpace.BattleBase;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace BattleSpace;

// Finds and chests that a unit has reached.
public sealed partial class BattleWnd
{
    private const uint MoneyItem = 1;
    private const uint FoundString = 5116;
    private const float PauseBeforeEvents = 0.43f;
    private const float RewardRiseTime = 2;
    private const float FindTime = 3;

    private static readonly Wait Delay3Sec = Wait.Seconds(3);
    private static readonly Wait DelayHafeSec = Wait.Seconds(0.5f);

    [Wired] private Template DropObjPrefab = null!;

    // Around who gets something, and at the chest.
    [Wired] private Template? TreasureGetParticle;
    [Wired] private Template? TreasureGetParticle2;

    private readonly List<BattleEventPos> m_FloorObjTriggeringEventList = [];

    /// <summary>A find can be queued again and again until it is played, but counts once.</summary>
    private readonly HashSet<BattleEventPos> _creditedFinds = [];

    /// <summary>Queues the find below the unit that has acted, and the chests below and beside it.</summary>
    public void CheckFloorObjStandEvent()
    {
        // Also drops finds queued elsewhere but not yet played. They can come back while isExecute
        // is false, and _creditedFinds keeps their quest from counting twice.
        m_FloorObjTriggeringEventList.Clear();
        if (m_battleBase.m_NowFocusUnit is not { IsAlive: true } unit)
            return;
        foreach (var place in m_AllBattleEventList.Where(place => place is { isExecute: false, cEventType: EventType.EventPos or EventType.Add_BattleObj }))
        {
            // A place reserved for one side ignores the other: a Player unit on a ForEnemy place
            // gets nothing.
            if ((unit.UnitType, place.cEvensPosForce) is (UnitType.Player, EvensPosForce.ForEnemy) or (UnitType.Enemy, EvensPosForce.ForPlayer))
                continue;
            // A find needs distance 0, a chest accepts 0 or 1. A place without a row gives null
            // here and matches neither case.
            switch (FindBattleObj(place)?.ObjType, SkillAreas.VerticalDistance(unit.m_Pos, place.vPos))
            {
                case (BattleObjType.CollectQuest, 0):
                    SetCollectQuestEventPos(place);
                    break;
                case (BattleObjType.Box, <= 1):
                    // OpenBox runs later and looks for the receiver on this cell, so it has to be
                    // stored with the place now.
                    place.aTriggerUnitPos = unit.m_Pos;
                    m_FloorObjTriggeringEventList.Add(place);
                    break;
            }
        }
    }

    /// <summary>A find that names no quest that exists is left lying.</summary>
    public void SetCollectQuestEventPos(BattleEventPos eventPos)
    {
        if (FindBattleObj(eventPos) is not { } row)
            return;
        if (row.Param != NoQuest)
        {
            // Leaving here queues nothing and keeps isExecute false. A row marked NoQuest skips
            // this block and is queued without credit.
            if (!uint.TryParse(row.Param, out var questId) || Settings.Quests.Find(questId) == null)
                return;
            // The credit is given on queueing, not on pick-up. A find queued three times adds 1,
            // since Add returns true the first time alone.
            if (_creditedFinds.Add(eventPos))
                CreditQuest(questId);
        }
        if (!m_FloorObjTriggeringEventList.Contains(eventPos))
            m_FloorObjTriggeringEventList.Add(eventPos);
    }

    /// <summary>The pause after a move or an action: events, finds and chests, then the talks that have gathered.</summary>
    public IEnumerator EventPosTriggering(Action? OnEventEnd)
    {
        // From the first moment, or the end of the turn could cut a chest off.
        m_battleBase.SetCtrlState(CtrlState.FloorObjTriggering);
        if ((IsControllableTurn && !m_IsAutoMode) || m_FloorObjTriggeringEventList.Count > 0 || m_EventDialogList.Count > 0)
            yield return Wait.Seconds(PauseBeforeEvents);
        yield return PlayBattleEventTrigger(bAfter: false);

        // Works on a copy, because the list may change while a routine yields and that would break
        // the enumeration.
        foreach (var place in m_FloorObjTriggeringEventList.ToList())
        {
            if (m_battleBase.GetBattleFloorObj(place) is { } thing)
                yield return StartRoutine(thing.m_ObjData.ObjType == BattleObjType.Box ? OpenBox(place, thing) : PickUp(place, thing));
        }
        m_FloorObjTriggeringEventList.Clear();

        // Has to follow the floor objects: FinishFloorObj may add a talk, which is then played in
        // this same pause.
        foreach (var talk in m_EventDialogList.ToList())
            yield return ShowBattleEventDialog(talk);
        m_EventDialogList.Clear();
        // Reset before the callback, or None would overwrite a state that the callback sets.
        m_battleBase.SetCtrlState(CtrlState.None);
        OnEventEnd?.Invoke();
    }

    private static SceneObject PutAbove(Template template, SceneObject parent)
    {
        var copy = template.Copy(parent);
        copy.SetLayerOfAll(parent.Layer);
        copy.LocalPosition = Vector3.Zero;
        return copy;
    }

    private BattleObjSetting? FindBattleObj(BattleEventPos place)
    {
        var row = Settings.BattleObjs.Find(place.GetParamBattleObjID());
        if (row == null)
            EngineLog.Warning("BattleObjSetting null");
        return row;
    }

    private IEnumerator PickUp(BattleEventPos place, BattleFloorObj thing)
    {
        if (thing.m_ObjData.ObjType == BattleObjType.CollectQuest)
        {
            m_battleBase.BreakFloorObj(place.nIndex);
            var sparkles = TreasureGetParticle == null ? null : PutAbove(TreasureGetParticle, thing.Object);
            if (!thing.bAlWaysSHow())
                thing.Lift();
            TellFind(thing.m_ObjData.Name);
            yield return Delay3Sec;
            sparkles?.Destroy();
        }
        yield return FinishFloorObj(place, thing);
    }

    /// <summary>Nothing else draws from the chests' stream, so the server can tell from their order what they held.</summary>
    private IEnumerator OpenBox(BattleEventPos place, BattleFloorObj box)
    {
        // The third parameter of the place is the chest's row in SpecialValues.
        if (!uint.TryParse(place.pParam.ElementAtOrDefault(2), out var id))
            yield break;
        if (Settings.SpecialValues.Find(id) is not { } content)
        {
            EngineLog.Warning($"specialValue null : {id}");
            yield break;
        }

        // One index serves all the parallel arrays: if 2 is drawn, the chest holds TargetTypes[2],
        // TargetIds[2] and TargetNums[2]. The draw precedes the lookups below, so moving it behind
        // them would change how many numbers the stream gives out.
        var index = Probability.CumulativeDistribution(BattleManager.BoxRandom, content.TargetProbs);
        var kind = content.TargetTypes!.ElementAtOrDefault(index);
        if (kind is ObjType.Item or ObjType.Money)
        {
            // Money has no id of its own in the chest's row; it is shown as the item MoneyItem,
            // with the amount from TargetNums.
            if (Settings.Items.Find(kind == ObjType.Money ? MoneyItem : content.TargetIds![index]) is not { } item)
            {
                EngineLog.Warning($"itemSetting null : {index}");
                yield break;
            }
            if (m_battleBase.GetAliveBattleUnitByPos(place.aTriggerUnitPos) is not { } finder)
            {
                EngineLog.Warning($"unit null : {place.aTriggerUnitPos}");
                yield break;
            }
            yield return StartRoutine(ShowReward(box, finder, item, content.TargetNums![index]));
        }
        else if (kind == ObjType.Enemy)
        {
            // The side is named outright, because the place's own type is that of a floor object
            // and tells no side.
            TellArrival(place, BattleEventPos.EventType.Enemy_Reinforce, content.TargetIds![index]);
            m_battleBase.AddEventEnemy(place, content.TargetIds[index]);
        }
        // Reached with any other kind too: such a chest breaks and is finished without a reward.
        m_battleBase.BreakFloorObj(place.nIndex);
        m_TempGetBoxs.Add(id);
        yield return FinishFloorObj(place, box);
    }

    private IEnumerator ShowReward(BattleFloorObj box, BattleUnit finder, ItemSetting item, int count)
    {
        var sparkles = TreasureGetParticle == null ? null : PutAbove(TreasureGetParticle, finder.Object);
        // The reward is shown on the bars, even if the player's options keep them away otherwise.
        finder.m_InfoObj?.Active = true;
        var reward = PutAbove(DropObjPrefab, finder.m_InfoObj!);
        reward.GetBelow<DropObj>()!.SetData(item, count, false, false, false);
        reward.SetLayerOfAll(finder.m_InfoObj!.Layer);
        // Not waited for, so the chest opens while the reward is on show.
        StartRoutine(box.OpenBoxAnim(TreasureGetParticle2));
        TellFind(item.ItemName);
        yield return Wait.Seconds(RewardRiseTime);
        reward.Destroy();
        finder.ShowInfo();
        // The rest of the three seconds, here 3 - 2 = 1, so the sparkles last as long as the news
        // of FindTime. RewardRiseTime must not exceed 3.
        yield return Wait.Seconds(3 - RewardRiseTime);
        sparkles?.Destroy();
    }

    private void TellFind(string name) => ShowNews(Settings.Format(FoundString, name), FindTime);

    /// <summary>
    /// The common end of finds and chests. Objects that are to stay visible are not hidden, but
    /// they are spent all the same.
    /// </summary>
    private IEnumerator FinishFloorObj(BattleEventPos place, BattleFloorObj thing)
    {
        yield return DelayHafeSec;
        if (!thing.bAlWaysSHow())
            thing.Object.Active = false;
        QueueTalkOf(place);
        place.isExecute = true;
    }
}
