using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>One square of the board. It shows what it is told and reports the pointer; it knows no rules.</summary>
public partial class BattleCell : Component
{
    // In design units, of which 100 make one unit of the world.
    public const int FLOOR_SIZE = 200;
    public const float FLOOR_WIDTH = FLOOR_SIZE;
    public const float FLOOR_HEIGHT = FLOOR_SIZE;

    private readonly List<BBuff> m_FieldBuff = [];
    private Camera? m_BCamera;
    private bool m_bEditor;
    private Atlas? m_BattleSquareAtlas;

    /// <summary>What the tools write on the cell.</summary>
    [Wired] public Text m_CellInfo { get; private set; } = null!;

    public GridPos m_Pos { get; set; }

    /// <summary>Whether somebody is there. Those who fly may stand on a hidden cell.</summary>
    public Func<bool> IsTaken { get; set; } = () => false;

    /// <summary>Closed on all sides, to those who fly too. Only tools show it.</summary>
    public bool m_AllLock { get; set; }

    public void Init(int x, int y, bool bEditor, Camera aCamera, Atlas battleSquareAtlas)
    {
        m_BattleSquareAtlas = battleSquareAtlas;
        m_bEditor = bEditor;
        m_BCamera = aCamera;
        m_Pos = new GridPos(x, y);
        SetPosition(x, y);
        ListenToPointer();
        ClearCell(true, true);
        UpdateCell();
        m_CellInfo.Object.Active = bEditor;
    }

    public void SetPosition(int x, int y) => Object.LocalPosition = new Vector3((x - 1) * FLOOR_WIDTH, (y - 1) * FLOOR_HEIGHT, 0) / 100;

    /// <summary>Shows with the next <see cref="UpdateCell"/>.</summary>
    public void SetEditor(bool bEditor) => m_bEditor = bEditor;

    public bool IsInView(Vector3 worldPos) => m_BCamera?.ToViewport(worldPos) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <summary>The direction in which one cell mostly lies from another; false when they are the same.</summary>
    public static bool ConvertToMoveDirect(GridPos vFromPos, GridPos vTargetPos, out MoveDirect dir)
    {
        var way = vTargetPos - vFromPos;
        dir = Math.Abs(way.x) > Math.Abs(way.y)
            ? way.x > 0 ? MoveDirect.RIGHT : MoveDirect.LEFT
            : way.y >= 0 ? MoveDirect.UP : MoveDirect.DOWN;
        return vFromPos != vTargetPos;
    }

    /// <summary>The buffs that lie on the square, for those who stand on it.</summary>
    public IReadOnlyList<BBuff> GetFieldBuff() => m_FieldBuff;

    /// <summary>Lays a buff on the square, once.</summary>
    public void UpdateFieldBuff(BBuff buff)
    {
        if (!m_FieldBuff.Contains(buff))
            m_FieldBuff.Add(buff);
    }

    /// <summary>Takes away all of this kind that the same unit has laid.</summary>
    public void DeleteFieldBuff(BBuff buff) => m_FieldBuff.RemoveAll(laid => laid.UserGid == buff.UserGid && laid.XID == buff.XID);

    public void ClearFieldBuff() => m_FieldBuff.Clear();
}
