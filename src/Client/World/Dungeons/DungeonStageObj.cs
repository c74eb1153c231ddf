/*
 * Shows one floor of a run and reports a tap on it. SetData is told which floor is next and which
 * is the boss, since both depend on the whole list, while the cleared mark comes from the floor
 * itself.
 */
using Vyr.Engine;

namespace MapSpace;

/// <summary>The marker of a floor.</summary>
public sealed class DungeonStageObj : Component
{
    [Wired] private Button m_Btn = null!;
    [Wired] private Text FloorName = null!;
    [Wired] private SceneObject m_Next = null!;
    [Wired] private SceneObject m_Boss = null!;
    [Wired] private SceneObject m_Clear = null!;

    public DungeonFloor? Floor { get; private set; }

    public void SetData(DungeonFloor floor, bool isNext, bool isBoss, Action<DungeonFloor> onClick)
    {
        Floor = floor;
        FloorName.Content = $"{floor.Number}. {floor.Stage.Name}";
        (m_Next.Active, m_Boss.Active, m_Clear.Active) = (isNext, isBoss, floor.IsCleared);
        m_Btn.Clicked = () => onClick(floor);
    }
}
