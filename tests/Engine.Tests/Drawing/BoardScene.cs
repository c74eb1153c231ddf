/*
 * Builds a scene of 12 by 12 clickable cells, seen by two cameras that share place and angle but
 * draw different layers. The constructor adds cameras, board, world canvas and cells. AddFigure
 * then hangs figures on the same board, and cells and figures both get their places from PlaceOf,
 * so they line up. Pointer handlers on the cells write into Events, which a test reads after it
 * has fed input at points taken from PointOf.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Drawing;

/// <summary>
/// A battle board as the game needs it: flat cells that take the pointer, turned in the world; figures that stand on
/// them and face the camera; bars and names above the figures, which a second camera draws over everything.
/// </summary>
internal sealed class BoardScene
{
    public const int Side = 12;
    public const float CellSize = 2;

    private readonly SceneObject _board;
    private readonly SceneObject _ground;

    public BoardScene()
    {
        Camera = AddCamera("Battle", 0, Layers.Mask(Layers.BattleMap));
        Camera.Background = Color.Parse("#33506B");
        // Clears depth alone, so the first camera's colours stay and what this one draws is not
        // hidden by figures drawn before.
        AddCamera("Info", 1, Layers.Mask(Layers.Special)).Clear = CameraClear.Depth;

        _board = new SceneObject("Board");
        _board.LocalAngles = new Vector3(90, -90, 90);
        _ground = new SceneObject("Ground", _board) { Layer = Layers.BattleMap };
        var canvas = _ground.Add<Canvas>();
        canvas.Kind = CanvasKind.World;
        canvas.Camera = Camera;
        // Whatever stands on it covers it.
        canvas.Order = -100;
        // Counts row by row: i = 37 gives x = 1 and y = 3.
        for (var i = 0; i < Side * Side; i++)
            AddCell(i % Side, i / Side);
    }

    public Camera Camera { get; }

    public List<string> Events { get; } = [];

    /// <summary>Where the middle of a cell is seen on the screen.</summary>
    public Vector2 PointOf(int x, int y)
    {
        var point = Camera.ToScreen(Vector3.Transform(PlaceOf(x, y), _board.World));
        return new Vector2(point.X, point.Y);
    }

    public SpriteView AddFigure(int x, int y, Sprite sprite, string name)
    {
        var unit = new SceneObject(name, _board);
        unit.LocalPosition = PlaceOf(x, y) - new Vector3(0, 0, 1.1f);
        unit.LocalAngles = new Vector3(-135, -90, 90);
        var figure = unit.Add<SpriteView>();
        figure.Sprite = sprite;

        var info = new SceneObject("Info", unit);
        info.LocalPosition = new Vector3(0, 1.7f, 0);
        info.LocalScale = new Vector3(0.02f);
        info.Add<Canvas>().Kind = CanvasKind.World;
        AddBar(info, Color.Black, 1);
        AddBar(info, Color.Parse("#6FD04A"), 0.6f);
        var label = new SceneObject("Name", info).Add<Text>();
        label.Content = name;
        label.FontSize = 20;
        label.OutlineWidth = 3;
        label.Box.Size = new Vector2(160, 30);
        label.Object.LocalPosition = new Vector3(0, 18, 0);
        // The order matters: this call reaches the info too, and the next one takes the info out
        // again for the second camera.
        unit.SetLayerOfAll(Layers.BattleMap);
        info.SetLayerOfAll(Layers.Special);
        return figure;
    }

    /// <summary>
    /// Centres the grid on the board's origin: column 0 lies at (0 - 5.5) * 2 = -11, column 11 at
    /// 11.
    /// </summary>
    private static Vector3 PlaceOf(int x, int y) => new((x - (Side - 1) / 2f) * CellSize, (y - (Side - 1) / 2f) * CellSize, 0);

    private static void AddBar(SceneObject info, Color color, float share)
    {
        var bar = new SceneObject("Bar", info).Add<Block>();
        bar.Color = color;
        // The pivot at the left edge lets bars of different length begin at the same x: 80 wide
        // for a share of 1, 48 for 0.6.
        bar.Box.Pivot = new Vector2(0, 0.5f);
        bar.Box.Size = new Vector2(80 * share, 8);
        bar.Object.LocalPosition = new Vector3(-40, 0, 0);
    }

    private static Camera AddCamera(string name, int order, int layers)
    {
        var camera = new SceneObject(name).Add<Camera>();
        camera.Object.LocalAngles = new Vector3(30, -135, 0);
        // Forward follows from the angles, so they must be set first.
        camera.Object.Position = camera.Object.Forward * -50;
        camera.Size = 9;
        camera.Order = order;
        camera.LayerMask = layers;
        return camera;
    }

    private void AddCell(int x, int y)
    {
        var cell = new SceneObject($"{x},{y}", _ground) { Layer = Layers.BattleMap };
        var ground = cell.Add<Block>();
        ground.Box.Size = new Vector2(CellSize * 0.96f);
        ground.Color = (x + y) % 2 == 0 ? Color.Parse("#8FBF6A") : Color.Parse("#7FB05C");
        cell.LocalPosition = PlaceOf(x, y);
        var events = cell.Add<PointerEvents>();
        events.Clicked = _ => Events.Add($"tap {cell.Name}");
        events.Dragged = e => Events.Add($"drag {cell.Name} {e.Movement.X:0}");
        cell.Add<LongPress>().Held = () => Events.Add($"long press {cell.Name}");
    }
}
