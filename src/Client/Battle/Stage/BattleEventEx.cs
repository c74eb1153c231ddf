using BattleSpace;
using GameCore.BattleGameCore;

namespace Assets.Modules.Battle;

/// <summary>A battle event as it stands in the running battle.</summary>
public class BattleEventEx
{
    public bool isGetItem;
    public bool isExecute;
    public bool isReadyToTrigger;
    public bool isBonusActive;
    public bool isLock;
    public int nParam;
    public bool StepCheck = true;
    public BattleUnit? checkUnit;
    public BattleUnit? eventUnit;
    public BattleEventSetting? data;
}
