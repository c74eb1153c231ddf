namespace Assets.Modules.Battle;

/// <summary>A scripted event on the board.</summary>
public partial class BattleEventPos
{
    // Only true during a battle.
    public bool isExecute;
    public bool isReadyToTrigger;

    public int nIndex;
    public GridPos vPos;
    public EventType cEventType;
    public EventCondition cEventCondition;
    public EvensPosForce cEvensPosForce;

    /// <summary>The facing of reinforcements.</summary>
    public MoveDirect aDefaultMD = MoveDirect.RIGHT;

    /// <summary>Decimals; what they mean depends on type and condition.</summary>
    public string[] pParam = ["", "", "", ""];

    public uint uTriggerDialog;
    public uint uCompleteQuest;
    public GridPos aTriggerUnitPos;

    /// <summary>It brings a unit, for whichever side.</summary>
    public bool IsReinforcement() => cEventType < EventType.EventPos;

    public enum EventType : byte
    {
        Player_Reinforce = 0,
        Enemy_Reinforce = 1,
        Other_Reinforce = 2,
        EventPos = 3,
        Add_BattleObj = 4,
    }

    /// <summary>When an event of the board happens.</summary>
    public enum EventCondition : byte
    {
        Round = 0,
        AllEnemyNum = 1,
        AllPlayerNum = 2,
        EnemyHPRate = 3,
        PlayerEnemyHpRate = 4,
        PlayerHeroHpRate = 5,

        /// <summary>Together with another event.</summary>
        ForID = 6,
    }

    /// <summary>Whose units set an event cell off.</summary>
    public enum EvensPosForce : byte
    {
        ForPlayer = 0,
        ForEnemy = 1,
        ForAll = 2,
    }
}
