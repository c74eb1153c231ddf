using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <summary>
/// The land that a battle is fought on. It grows from the heights and tilts of the battle map, as an island that floats in the
/// sky: hidden squares are water, locked ones bear something that stands in the way.
/// </summary>
public sealed class BattleGround : Component
{
    private const int BelowCells = -30;

    [Wired] private SceneObject Sun = null!;
    [Wired] private Particles Motes = null!;

    private readonly List<SceneObject> _parts = [];

    /// <summary>The id of the battle map.</summary>
    public string Map { get; set; } = "";

    public GroundFloor Floor { get; set; }

    public GroundSurroundings Surroundings { get; set; }

    /// <summary>Deep water is left out, and shows the depths below: the sea, or the dark.</summary>
    public bool HasPits { get; set; }

    /// <summary>Narrow ways between deep water are wooden bridges.</summary>
    public bool HasBridges { get; set; }

    public Color Grass { get; set; } = Color.Parse("#8CC065");

    public Color Soil { get; set; } = Color.Parse("#B98A63");

    public Color Rock { get; set; } = Color.Parse("#6D5A78");

    public Color Water { get; set; } = Color.Parse("#5FB4D9D0");

    public Color Leaves { get; set; } = Color.Parse("#5DA35C");

    public Color Sky { get; set; } = Color.Parse("#5FA3DC");

    public Color Horizon { get; set; } = Color.Parse("#F8E7C4");

    /// <summary>What stands on locked squares.</summary>
    public SceneryThing[] Blocks { get; set; } = [SceneryThing.Tree, SceneryThing.Rock];

    /// <summary>What stands around the board.</summary>
    public SceneryThing[] Border { get; set; } = [SceneryThing.Bush, SceneryThing.Tree, SceneryThing.Rock];

    /// <summary>In place of what has grown before.</summary>
    public void Grow(BattleMap map)
    {
        _parts.ForEach(part => part.Destroy());
        _parts.Clear();
        var land = new GroundLand(this, map);
        Show("land", land.Solid);
        Show("gates", land.Gates);
        Show("doors", land.Doors).HidesWholly = true;
        Show("shadows", land.Overlay, isSeeThrough: true);
        Show("water", land.Water, isSeeThrough: true);
        foreach (var ((x, y), things) in land.Fringes)
        {
            // In its first turn the camera stands beyond the board's first row and column.
            var fringe = Show("fringe", things).Object.Add<SetObjAlpha>();
            (fringe._0_disable, fringe._90_disable) = (x < 0 || y < 0, x < 0 || y > 0);
            (fringe._180_disable, fringe._270_disable) = (x > 0 || y > 0, x > 0 || y < 0);
        }
        if (Surroundings == GroundSurroundings.Sea)
            AddSea(map);
        Motes.Object.LocalPosition = new Vector3(1 - map.m_Size.x, 1.5f, 1 - map.m_Size.y);
        Motes.Area = new Vector3(2 * map.m_Size.x + 8, 3, 2 * map.m_Size.y + 8);
    }

    protected override void OnCreated()
    {
        var map = new BattleMap();
        if (Asset.Load<TextAsset>($"BattleVyr/{Map}.txt") is { } file && BattleMapFile.TryRead(file.Text, map, out _))
            Grow(map);
    }

    protected override void OnStart()
    {
        if (Object.Scene.FindRoot(BattleBase.SceneCameraName) is not { } rig || rig.GetBelow<Camera>(includeInactive: true) is not { } camera)
            return;
        (camera.Background, camera.Horizon) = (Sky, Horizon);
        // The light turns with the view, so that no side of the board is the dark one.
        Sun.SetParent(rig, keepWorldPlace: false);
    }

    protected override void OnDestroyed() => Sun.OrNone()?.Destroy();

    private void AddSea(BattleMap map)
    {
        const float Scale = 10;
        var sea = new SceneObject("sea", Object) { Layer = Object.Layer };
        (sea.LocalScale, sea.LocalPosition) = (new Vector3(Scale), new Vector3(1 - map.m_Size.x, GroundLand.SeaLevel, 1 - map.m_Size.y));
        sea.Add(new Sea { Color = Water.WithAlpha(1), Crest = Color.Mix(Water, Color.White, 0.3f).WithAlpha(1) });
        sea.Get<MeshView>()!.Order = BelowCells;
        _parts.Add(sea);
    }

    private MeshView Show(string name, FacetBuilder facets, bool isSeeThrough = false)
    {
        var child = new SceneObject(name, Object) { Layer = Object.Layer };
        var view = child.Add<MeshView>();
        (view.Mesh, view.IsSeeThrough, view.Order) = (facets.Build(), isSeeThrough, BelowCells);
        _parts.Add(child);
        return view;
    }
}
