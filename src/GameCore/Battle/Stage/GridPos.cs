namespace Assets.Modules.Battle;

/// <summary>A cell of a battle board. Cells are numbered from 1.</summary>
public record struct GridPos
{
    public static readonly GridPos None = new(-1, -1);

    public int x;
    public int y;

    public GridPos(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public static GridPos operator +(GridPos a, GridPos b) => new(a.x + b.x, a.y + b.y);

    public static GridPos operator -(GridPos a, GridPos b) => new(a.x - b.x, a.y - b.y);
}
