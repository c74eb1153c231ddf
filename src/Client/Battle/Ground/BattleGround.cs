using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <summary>
/// The land that a battle is fought on. It grows from the heights of the battle map, as an island that floats in the sky:
/// hidden squares are water, locked ones bear something that stands in the way.
/// </summary>
public sealed class BattleGround : Component
{
    /// <summary>The id of the battle map.</summary>
    public string Map { get; set; } = "";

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

    protected override void OnCreated()
    {
        var map = new BattleMap();
        if (Asset.Load<TextAsset>($"BattleVyr/{Map}.txt") is not { } file || !BattleMapFile.TryRead(file.Text, map, out _))
            return;
        var land = new GroundLand(this, map);
        Show("land", land.Solid.Build()).IsSeeThrough = false;
        if (!land.Water.IsEmpty)
            Show("water", land.Water.Build()).IsSeeThrough = true;
    }

    protected override void OnStart()
    {
        if (Object.Scene.FindRoot(BattleBase.SceneCameraName)?.GetBelow<Camera>(includeInactive: true) is { } camera)
            (camera.Background, camera.Horizon) = (Sky, Horizon);
    }

    private MeshView Show(string name, Mesh mesh)
    {
        var child = new SceneObject(name, Object);
        child.SetLayerOfAll(Object.Layer);
        var view = child.Add<MeshView>();
        view.Mesh = mesh;
        return view;
    }
}
