namespace BattleSpace;

/// <remarks>What a cell can be marked as. A change shows at once; setting what is set costs nothing.</remarks>
public partial class BattleCell
{
    private const Marks Births = Marks.PlayerEdit | Marks.PlayerEditFocus | Marks.EnemyEdit;

    private const Marks Ranges = Marks.Move | Marks.MoveFar | Marks.Atk | Marks.Skill | Marks.SkillFar | Marks.Cure | Marks.CureFar
        | Marks.Danger | Marks.EnemyDanger | Marks.EnemyVeryDanger;

    private Marks _marks;

    /// <summary>What a move here does to the chosen unit's action points: 0 or less.</summary>
    public int m_NowCostRAP { get; set; }

    [Flags]
    private enum Marks
    {
        PlayerEdit = 1 << 0,
        PlayerEditFocus = 1 << 1,
        EnemyEdit = 1 << 2,
        EditPartyTip = 1 << 3,
        Move = 1 << 4,
        MoveFar = 1 << 5,
        Atk = 1 << 6,
        Skill = 1 << 7,
        SkillFar = 1 << 8,
        Cure = 1 << 9,
        CureFar = 1 << 10,
        Danger = 1 << 11,
        EnemyDanger = 1 << 12,
        EnemyVeryDanger = 1 << 13,
        PlayerEventPos = 1 << 14,
        EnemyEventPos = 1 << 15,
        Lock = 1 << 16,
        Hide = 1 << 17,
        Hover = 1 << 18,
    }

    // Birth cells, in deployment.
    public bool IsPlayerEdit { get => Has(Marks.PlayerEdit); set => Set(Marks.PlayerEdit, value); }
    public bool IsPlayerEditFocus { get => Has(Marks.PlayerEditFocus); set => Set(Marks.PlayerEditFocus, value); }
    public bool IsEnemyEdit { get => Has(Marks.EnemyEdit); set => Set(Marks.EnemyEdit, value); }

    /// <summary>The cell can take the unit that is being placed.</summary>
    public bool IsEditPartyTip { get => Has(Marks.EditPartyTip); set => Set(Marks.EditPartyTip, value); }

    // Ranges. What is far takes a further move, and counts as in range too.
    public bool IsMove { get => Has(Marks.Move | Marks.MoveFar); set => Set(Marks.Move, value); }
    public bool IsMoveFar { get => Has(Marks.MoveFar); set => Set(Marks.MoveFar, value); }
    public bool IsSkill { get => Has(Marks.Skill | Marks.SkillFar); set => Set(Marks.Skill, value); }
    public bool IsSkillFar { get => Has(Marks.SkillFar); set => Set(Marks.SkillFar, value); }
    public bool IsCure { get => Has(Marks.Cure | Marks.CureFar); set => Set(Marks.Cure, value); }
    public bool IsCureFar { get => Has(Marks.CureFar); set => Set(Marks.CureFar, value); }
    public bool IsAtk { get => Has(Marks.Atk); set => Set(Marks.Atk, value); }

    /// <summary>A planned attack aims here.</summary>
    public bool IsDanger { get => Has(Marks.Danger); set => Set(Marks.Danger, value); }

    // An enemy can strike here once, or twice.
    public bool IsEnemyDanger { get => Has(Marks.EnemyDanger); set => Set(Marks.EnemyDanger, value); }
    public bool IsEnemyVeryDanger { get => Has(Marks.EnemyVeryDanger); set => Set(Marks.EnemyVeryDanger, value); }

    // Something happens when a unit of that side comes here.
    public bool IsPlayerEventPos { get => Has(Marks.PlayerEventPos); set => Set(Marks.PlayerEventPos, value); }
    public bool IsEnemyEventPos { get => Has(Marks.EnemyEventPos); set => Set(Marks.EnemyEventPos, value); }

    public bool IsLock { get => Has(Marks.Lock); set => Set(Marks.Lock, value); }

    /// <summary>A hidden cell shows nothing. In a battle it can't be clicked ever after, only dragged, unless <see cref="IsTaken"/>.</summary>
    public bool IsHide
    {
        get => Has(Marks.Hide);
        set
        {
            Set(Marks.Hide, value);
            if (value && !m_bEditor)
                StopTakingClicks();
        }
    }

    public bool IsHover
    {
        get => Has(Marks.Hover);
        set
        {
            _marks = With(Marks.Hover, value);
            if (m_bEditor)
                m_FocusWCell.Active = value || HasArrow;
        }
    }

    private bool IsBlank => IsHide && !IsTaken();

    public bool IsCanClick => m_bEditor || Has(Ranges | Marks.PlayerEdit | Marks.EnemyEdit);

    /// <summary>Takes ranges and the path away. Locks and events stay.</summary>
    /// <param name="bClearContainEdit">Birth marks too.</param>
    /// <param name="bClearContainFocus">Focus markers too.</param>
    public void ClearCell(bool bClearContainEdit = true, bool bClearContainFocus = true)
    {
        if (!IsRunning)
            return;
        m_NowCostRAP = 0;
        _marks &= ~(Ranges | Marks.EditPartyTip | (bClearContainEdit ? Births : 0));
        IsHover = false;
        if (bClearContainFocus)
            HideFocus();
        UpdateCell();
    }

    /// <summary>Takes ranges and birth marks away.</summary>
    public void ClearAllFlag()
    {
        if (!IsRunning)
            return;
        m_NowCostRAP = 0;
        Set(Ranges | Births, false);
    }

    public void SetPlayerBirth() => SetOnly(Marks.PlayerEdit);

    public void SetEnemyBirth() => SetOnly(Marks.EnemyEdit);

    public void SetOtherBirth() => SetOnly(Marks.Cure);

    private void SetOnly(Marks mark)
    {
        ClearAllFlag();
        Set(mark, true);
    }

    private bool Has(Marks any) => (_marks & any) != 0;

    private Marks With(Marks marks, bool isSet) => isSet ? _marks | marks : _marks & ~marks;

    private void Set(Marks marks, bool isSet)
    {
        _marks = With(marks, isSet);
        UpdateCell();
    }
}
