/*
 * Checks that the ground mesh of each battle map fits the heights in the map's text file. For each
 * map, the file and the scene of the same id are loaded, and a ray is dropped onto each visible
 * cell that can be walked on. The asset source and immediate loading are shared settings, which
 * Dispose takes back.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace Client.Tests.Battle;

public sealed class BattleGroundTests : IDisposable
{
    private readonly ContentFolder _content = new(ContentFolder.FindRoot()!);

    public BattleGroundTests()
    {
        Loop.End();
        Asset.AddSource(_content);
        Asset.LoadsAtOnce = true;
    }

    public static TheoryData<string> Maps => new(
        Directory.GetFiles(Path.Combine(ContentFolder.FindRoot()!, "Bundles/BattleVyr"), "*.txt").Select(file => Path.GetFileNameWithoutExtension(file)));

    [Theory]
    [MemberData(nameof(Maps))]
    public void TheLandLiesJustBelowEachSquareToWalkOn(string id)
    {
        var map = new BattleMap();
        BattleMapFile.TryRead(Asset.Load<TextAsset>($"BattleVyr/{id}.txt")!.Text, map, out _);
        var scene = Layouts.LoadScene($"BattleMap/map{id}/map{id}");
        Loop.Step();
        var land = scene.Roots.Single(root => root.Name == "map").Find("land")!.Get<MeshView>()!.Mesh!;

        for (var y = 1; y <= map.m_Size.y; y++)
        {
            for (var x = 1; x <= map.m_Size.x; x++)
            {
                var point = map.GetBattlePoint(x, y)!;
                // Cells lie 2 apart towards negative x and z, so cell (3, 2) is met at (-3.99, 50,
                // -1.99), slightly off its exact point.
                var above = new Vector3(-2 * (x - 1) + 0.01f, 50, -2 * (y - 1) + 0.01f);
                // m_PointHeight counts downwards: for -1.1 the land must lie between 1.0 and 1.1.
                // A ray that meets nothing has no value and fails the test.
                if (point is { canMove: true, m_PointHide: false })
                    Assert.InRange(50 - land.Meet(above, -Vector3.UnitY)!.Value + point.m_PointHeight, -0.1f, 0);
            }
        }
    }

    public void Dispose()
    {
        Loop.End();
        Asset.RemoveSource(_content);
        Asset.LoadsAtOnce = false;
    }
}
