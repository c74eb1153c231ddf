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
    Barrel,
    Mast,
    Statue,
    Tent,
    Garland,
    Prop,
    Cart,
    Wreck,

    // From here on, things that fill a square, so that several in a row become one.
    Wall,
    Boulder,
    Shelf,
    Hedge,
    Stall,
    Door,
}
