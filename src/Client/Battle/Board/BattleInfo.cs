namespace Assets.Modules.Battle;

/// <summary>What a battle map says of the whole board.</summary>
public class BattleInfo
{
    public string uID = "";
    public string pMapBGM = "";
    public string SkyBox = "";
    public string MeshMap = "";

    // Where the grid lies over the 3D map.
    public float CellOffsetX;
    public float CellOffsetY;
    public float CellOffsetZ;

    // Columns and rows.
    public uint PointSizeX;
    public uint PointSizeY;

    /// <summary>The quarter turns that the camera must not take: 0, 90, 180 and 270 degrees.</summary>
    public bool[] LockRotes = new bool[4];
}
