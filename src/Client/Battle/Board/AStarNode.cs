namespace Assets.Modules.Battle;

/// <summary>A cell as the search for a way to a single goal sees it.</summary>
public class AStarNode
{
    /// <summary>The cell that the way comes from.</summary>
    public AStarNode? Father;

    public int G_cost;
    public int H_cost;
    public int F_cost;
    public int nPosX;
    public int nPosY;
    public bool bInClose;
    public bool bInOpen;

    public GridPos Pos => new(nPosX, nPosY);

    /// <summary>Forgets the search before.</summary>
    public void Reset() => (Father, G_cost, H_cost, F_cost, bInClose, bInOpen) = (null, 0, 0, 0, false, false);
}
