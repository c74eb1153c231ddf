using System.Numerics;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <remarks>What the battle tells its window, or a tool.</remarks>
public partial class BattleBase
{
    public event Action<BattleCell>? OnClickbattleCell;

    /// <summary>A cell or what lies around the board is dragged.</summary>
    public event Action<Vector2>? OnDragbattleCell;

    public event Action<Battle3DMap?>? OnDragOverbattleCell;

    /// <summary>True when pressed, false when released.</summary>
    public event Action<BattleCell, bool>? OnPressbattleCell;

    public event Action<BattleCell>? OnLongPressBattleCell;

    /// <summary>A click beside the cells.</summary>
    public event Action? OnClickLowerBox;

    /// <summary>A unit is dragged in deployment, with the pointer there.</summary>
    public event Action<BattleUnit, Vector2>? OnBattleUnitDraging;

    /// <summary>It is let go, with the pointer there.</summary>
    public event Action<BattleUnit, Vector2>? OnBattleUnitDragEnd;

    public event Action<BattleUnit>? OnBattleUnitClickForPrepare;

    /// <summary>The battle itself has changed <see cref="ctrlState"/> and waits for an answer.</summary>
    public event Action? OnCtrlStateChange;

    /// <summary>True when the player's turn ends, false when a new round begins.</summary>
    public event Action<bool>? LockBattleWnd;

    /// <summary>A skill's timeline and aftermath are over.</summary>
    public event Action? OnUpdateBattleWndInfo;

    /// <summary>The AI has picked the unit that acts next.</summary>
    public event Action<BattleUnit>? OnSetBattleWndInfoUnit;

    /// <summary>A skill is about to play.</summary>
    public event Action<BattleUnit, SkillSetting, BSKType>? OnUnitSkillPos;

    /// <summary>A cut-in covers the board, and names the skill itself.</summary>
    public event Action? OnCutIn;

    /// <summary>The walking unit has reached a cell, with the action points that it would have left there.</summary>
    public event Action<BattleUnit, int>? UpdateSkillBtns;

    public event Action? OnUpdateEndMoveBtn;

    /// <summary>Automatic play has ended; the player goes on with this unit.</summary>
    public event Action<BattleUnit>? OnClickPlayerUnit;

    /// <summary>An action of the AI has ended.</summary>
    public event Action? CheckBattleEventAndEditorEventForUnit;

    /// <summary>The AI waits for the stage's events.</summary>
    public event Action? WaitPlayBattleEvent;

    public event Action<BattleChessStep>? OnSaveChessStep;

    /// <summary>A capture was tried: the enemy's id and the chance per mille.</summary>
    public event Action<uint, int>? onAddCaptured;

    public void AddCaptured(uint enemyId, int prob) => onAddCaptured?.Invoke(enemyId, prob);
}
