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
}
