using System.Numerics;
using Norv.Utilities;

namespace Assets.Modules.Battle;

/// <summary>A cell of the battle board.</summary>
public class BattlePoint
{
    // The place in the file gives the position.
    [NotStored]
    public GridPos m_Pos;

    public PointType m_PointType = PointType.NORMAL;

    /// <summary>The tilt of the cell's top, in degrees.</summary>
    public Vector3 m_PointRV3;

    /// <summary>Negative for a raised cell; the rules only look at <see cref="GetPointLayer"/>.</summary>
    public float m_PointHeight;

    /// <summary>By <see cref="Point4Way"/>.</summary>
    public WayType[] m_Point4WayType = new WayType[4];

    public bool m_PointHide;

    [NotStored]
    public List<BattleObj> m_BattleObjS = [];

    /// <summary>Objects that reach onto the cell from another one.</summary>
    [NotStored]
    public List<BattleObj> m_ExternalObjS = [];

    public BattlePoint()
    {
    }

    public BattlePoint(int x, int y) => m_Pos = new GridPos(x, y);

    public WayType this[Point4Way way] => (int)way < m_Point4WayType.Length ? m_Point4WayType[(int)way] : WayType.CANTMOVE;

    /// <summary>The way to a side counted from 1.</summary>
    public WayType GetPointType(int nDirent) => nDirent is >= 1 and <= 4 ? this[(Point4Way)(nDirent - 1)] : WayType.CANTMOVE;

    public int GetPointLayer() => (int)MathF.Round(-m_PointHeight, MidpointRounding.AwayFromZero);

    public bool canMove => m_PointType != PointType.LOCK;

    public int moveCost => 1;

    // Cells give no bonus of their own.
    public float atkScaleAdd => 0;
    public float defScaleAdd => 0;

    public string infoData
    {
        get => PointDataToStr();
        set => StrToPointData(value);
    }

    public string PointDataToStr() => RecordText.Write(this);

    /// <summary>Takes over everything but the position and the objects.</summary>
    public void StrToPointData(string text)
    {
        if (!RecordText.TryRead<BattlePoint>(text, out var point, out var error))
            throw new FormatException(error);
        m_PointType = point.m_PointType;
        m_PointRV3 = point.m_PointRV3;
        m_PointHeight = point.m_PointHeight;
        m_Point4WayType = point.m_Point4WayType;
        m_PointHide = point.m_PointHide;
    }

    public void SetDataForCell(float rotationX, float rotationY, float rotationZ, float height)
    {
        m_PointRV3 = new Vector3(rotationX, rotationY, rotationZ);
        m_PointHeight = height;
    }

    public override string ToString() => $"{m_Pos.x},{m_Pos.y}";
}
