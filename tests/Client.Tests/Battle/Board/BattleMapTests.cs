/*
 * Tests the text format of battle maps and the rules by which cells limit units and effects. A
 * file is a JSON header, one "#", and the cells as JSON parted by ";". The format is checked by
 * writing, reading and writing again, and by files put together with faults; the cell rules are
 * checked on a small map changed in place.
 */
using Assets.Modules.Battle;

namespace Client.Tests.Battle;

public class BattleMapTests
{
    /// <summary>
    /// An untouched cell as it is written, used both as expected text and as a building block for
    /// files.
    /// </summary>
    private const string Cell =
        "{\"m_PointType\":1,\"m_PointRV3\":{\"x\":0,\"y\":0,\"z\":0},\"m_PointHeight\":0,\"m_Point4WayType\":[0,0,0,0],\"m_PointHide\":false}";

    [Fact]
    public void AFileComesBackToTheByte()
    {
        var map = new BattleMap();
        map.InitEmptyMap(new GridPos(3, 2));
        map.GetBattlePoint(2, 1)!.m_PointHeight = -1.1f;
        map.GetBattlePoint(3, 2)!.m_Point4WayType = [WayType.MOVE, WayType.JUMP, WayType.CANTMOVE, WayType.MOVE];
        map.GetBattlePoint(1, 2)!.SetDataForCell(0.1f, 90, 0, 2);
        // The uID holds the format's own separators, which must be escaped or the file would be
        // split inside the name.
        var info = new BattleInfo { uID = "a;b#c%d", MeshMap = "草原", CellOffsetX = 0.12f, PointSizeX = 3, PointSizeY = 2, LockRotes = [false, true, false, true] };
        var text = BattleMapFile.Write(info, map);

        var copy = new BattleMap();
        Assert.True(BattleMapFile.TryRead(text, copy, out var copyInfo));
        Assert.Equal("a;b#c%d", copyInfo!.uID);
        // Comparing the two texts covers the header and every cell at once.
        Assert.Equal(text, BattleMapFile.Write(copyInfo, copy));
        // The text up to the first ";" is the header and the first cell, but only because the one
        // in the uID is escaped.
        Assert.Equal(
            "{\"uID\":\"a\\u003bb\\u0023c\\u0025d\",\"pMapBGM\":\"\",\"SkyBox\":\"\",\"MeshMap\":\"草原\",\"CellOffsetX\":0.12,\"CellOffsetY\":0,\"CellOffsetZ\":0," +
            "\"PointSizeX\":3,\"PointSizeY\":2,\"LockRotes\":[false,true,false,true]}#" + Cell + ";", text[..text.IndexOf(';')] + ";");
    }

    /// <summary>
    /// The header's size sets how many cells are needed: for 2 x 1 three cells are enough, for 2 x
    /// 2 they are not. Sizes too large for an int, a cell that is no JSON and a second "#" are
    /// refused, while the unknown header entry does no harm.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, Cell, true)]
    [InlineData(1, 2, 1, Cell + ";" + Cell + ";" + Cell, true)]
    [InlineData(1, 2, 2, Cell + ";" + Cell + ";" + Cell, false)]
    [InlineData(1, 2, 1, Cell + ";x", false)]
    [InlineData(1, 4000000000, 4000000000, Cell, false)]
    [InlineData(2, 1, 1, Cell, false)]
    public void DamagedFilesAreRefused(int separators, uint width, uint height, string cells, bool sound)
    {
        var text = $"{{\"PointSizeX\":{width},\"PointSizeY\":{height},\"unknown\":[1]}}{new string('#', separators)}{cells}";
        Assert.Equal(sound, BattleMapFile.TryRead(text, new BattleMap(), out _));
    }

    [Fact]
    public void CellsLimitUnitsAndEffects()
    {
        var map = new BattleMap();
        map.InitEmptyMap(new GridPos(3, 1));
        // The first two cells differ by 1.2, which blocks an effect; the next two differ by 1.1,
        // which does not. The last check reaches outside the map.
        map.GetBattlePoint(1, 1)!.m_PointHeight = -1.4f;
        map.GetBattlePoint(2, 1)!.m_PointHeight = -2.6f;
        map.GetBattlePoint(3, 1)!.m_PointHeight = -1.5f;
        Assert.False(map.CheckHeightCanEffect(new GridPos(1, 1), new GridPos(2, 1)));
        Assert.True(map.CheckHeightCanEffect(new GridPos(2, 1), new GridPos(3, 1)));
        Assert.False(map.CheckHeightCanEffect(new GridPos(3, 1), new GridPos(4, 1)));

        Assert.True(map.CheckCellCanStayUnit(1, 1));
        // Either is enough to keep units off: four closed sides on an otherwise open cell, or the
        // type LOCK.
        map.GetBattlePoint(1, 1)!.m_Point4WayType = [WayType.CANTMOVE, WayType.CANTMOVE, WayType.CANTMOVE, WayType.CANTMOVE];
        map.GetBattlePoint(2, 1)!.m_PointType = PointType.LOCK;
        Assert.False(map.CheckCellCanStayUnit(1, 1));
        Assert.False(map.CheckCellCanStayUnit(2, 1));

        // The order counts as well: the centre, then x + 1, x - 1, y + 1 and y - 1.
        Assert.Equal([new(2, 2), new(3, 2), new(1, 2), new(2, 3), new(2, 1)], BattleMap.TransRangePos([new(2, 2)], 1));
    }
}
