using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>One square of the board.</summary>
public partial class BattleCell : Component
{
    private readonly List<BBuff> m_FieldBuff = [];

    public GridPos m_Pos { get; set; }

    /// <summary>The buffs that lie on the square, for those who stand on it.</summary>
    public IReadOnlyList<BBuff> GetFieldBuff() => m_FieldBuff;

    /// <summary>Lays a buff on the square, once.</summary>
    public void UpdateFieldBuff(BBuff buff)
    {
        if (!m_FieldBuff.Contains(buff))
            m_FieldBuff.Add(buff);
    }

    public void ClearFieldBuff() => m_FieldBuff.Clear();
}
