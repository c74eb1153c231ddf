using GameCore;

namespace Assets.Modules.Battle;

/// <summary>Readers of the parameters. They answer 0 where a parameter has another meaning or is no number.</summary>
public partial class BattleEventPos
{
    /// <summary>What <see cref="GetConHpRateParam"/> answers for conditions that watch no hit points: a rate that none falls below.</summary>
    private const float NoHpRate = -0.09f;

    private bool WatchesHpRate => cEventCondition is EventCondition.EnemyHPRate or EventCondition.PlayerEnemyHpRate or EventCondition.PlayerHeroHpRate;

    /// <summary>The row of the reinforcement.</summary>
    public uint GetParamHeroID() => cEventType is EventType.Player_Reinforce or EventType.Enemy_Reinforce or EventType.Other_Reinforce ? Read(1) : 0;

    public uint GetParamBattleObjID() => cEventType is EventType.EventPos or EventType.Add_BattleObj ? Read(1) : 0;

    /// <summary>The row of what a chest holds.</summary>
    public uint GetParamContentsID() => cEventType is EventType.EventPos or EventType.Add_BattleObj ? Read(2) : 0;

    /// <summary>The number of units left at which the event happens.</summary>
    public uint GetConAllEnemyOrPlayerNumParam() => cEventCondition is EventCondition.AllEnemyNum or EventCondition.AllPlayerNum ? Read(0) : 0;

    public float GetConHpRateParam()
    {
        if (!WatchesHpRate)
            return NoHpRate;
        return NumberText.TryParse(pParam.ElementAtOrDefault(0), out float percent) ? percent / 100 : 0;
    }

    /// <summary>The row of the unit whose hit points are watched.</summary>
    public uint GetConFocusHeroOrEnemyID() => WatchesHpRate ? Read(2) : 0;

    public uint GetBattleEventConnectID() => cEventCondition == EventCondition.ForID ? Read(0) : 0;

    /// <summary>The battle event that a unit of the player sets off.</summary>
    public uint GetPlayerEventID() => cEventType == EventType.EventPos && cEvensPosForce is EvensPosForce.ForPlayer or EvensPosForce.ForAll ? Read(0) : 0;

    /// <summary>The battle event that an enemy sets off.</summary>
    public uint GetEnemyEventID() => cEventType == EventType.EventPos && cEvensPosForce is EvensPosForce.ForEnemy or EvensPosForce.ForAll ? Read(0) : 0;

    /// <summary>Percent; 0 means that every battle has the event.</summary>
    public uint GetAppearProb() => cEventType is EventType.EventPos or EventType.Add_BattleObj ? Read(3) : 0;

    private uint Read(int index) => uint.TryParse(pParam.ElementAtOrDefault(index), out var value) ? value : 0;
}
