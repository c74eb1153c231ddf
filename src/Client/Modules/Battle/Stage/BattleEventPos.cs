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

    public enum EventType : byte
    {
        Player_Reinforce = 0,
        Enemy_Reinforce = 1,
        Other_Reinforce = 2,
        EventPos = 3,
        Add_BattleObj = 4,
    }
}
