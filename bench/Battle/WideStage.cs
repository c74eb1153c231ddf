/*
 * Builds one stage as two generated text files, a map and a layout, in a temporary folder that
 * serves as a content source until Dispose. The constructor does all the work and reads the finish
 * condition from the stage's existing text, so a source holding that text must be registered
 * beforehand. A fixed random seed gives the same board each time.
 */
using Assets.Modules.Battle;
using Vyr.Engine;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Bench.Battle;

/// <summary>Lays a wide, uneven board with a crowd on it over the files of one stage of the sample.</summary>
internal sealed class WideStage : IDisposable
{
    public const uint Id = 100105;
    public const int Side = 20, Heroes = 12, Enemies = 18;

    private const string MapId = "10002";

    private static readonly uint[] Kinds = [30002180, 30007180, 30010180, 30012180, 30011180, 30005250];

    private readonly string _folder = Directory.CreateTempSubdirectory("bench").FullName;
    private readonly ContentFolder _source;

    public WideStage()
    {
        var map = new BattleMap();
        map.InitEmptyMap(new GridPos(Side, Side));
        var layout = new StageLayout { FinishCondition = StageLayout.FromFileText(Asset.Load<TextAsset>($"StageInfoVyr/{Id}.txt")!.Text).FinishCondition };
        for (var i = 0; i < Heroes; i++)
            layout.BirthPoints.Add(new(BirthType.Player, new GridPos(5 + i % 2, 5 + i), 0, 0));
        // With 18 enemies y runs from 2 to 19, and each of the six kinds appears three times.
        for (var i = 0; i < Enemies; i++)
            layout.BirthPoints.Add(new(BirthType.Enemy, new GridPos(14 + i % 3, 2 + i), Kinds[i % Kinds.Length], 0) { nHero1Prob = 100 });
        var random = new Random(1);
        foreach (var pos in BattleMap.TransPointPos(1, 1, Side))
        {
            var point = map.GetBattlePoint(pos)!;
            // Integer division makes patches of 3 by 4 cells: (3, 8) gives 1 + 2 = 3 and so height
            // -1, while (3, 0) gives 1 and stays at 0.
            point.m_PointHeight = (pos.x / 3 + pos.y / 4) % 3 == 0 ? -1 : 0;
            // The draw comes first, so each cell uses up one number whether or not somebody is
            // born there.
            if (random.Next(20) == 0 && !layout.BirthPoints.Exists(birth => birth.vPos == pos))
                point.m_PointType = PointType.LOCK;
        }

        Write($"BattleVyr/{MapId}", BattleMapFile.Write(new BattleInfo { uID = MapId, MeshMap = $"map{MapId}", PointSizeX = Side, PointSizeY = Side }, map));
        Write($"StageInfoVyr/{Id}", layout.ToFileText());
        Asset.AddSource(_source = new ContentFolder(_folder));
    }

    public void Dispose()
    {
        Asset.RemoveSource(_source);
        Directory.Delete(_folder, true);
    }

    private void Write(string name, string text)
    {
        var path = Path.Combine(_folder, "Bundles", name + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
