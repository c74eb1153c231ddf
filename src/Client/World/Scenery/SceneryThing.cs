namespace Vyr.World.Scenery;

/// <summary>What stands around on the grounds of battles and on the islands of the world.</summary>
public enum SceneryThing
{
    Tree,
    Pine,
    Bush,
    Rock,
    Crystal,
    Mushroom,
    Pillar,
    Crate,
    Lantern,
    Coral,
    House,
    Tower,
}
