using Norv.Utilities;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>A battle-map file: the header, "#", then the cells, row by row.</summary>
public static class BattleMapFile
{
    public static string Write(BattleInfo info, BattleMap map) => $"{RecordText.Write(info)}#{map.GetPointInfo()}";

    /// <summary>Fills the board. A header that could be read is handed out even when the cells could not.</summary>
    public static bool TryRead(string text, BattleMap map, out BattleInfo? info)
    {
        info = null;
        if (text.Split('#') is not [var header, var cells])
        {
            EngineLog.Error("BattleMapData Length error");
            return false;
        }
        if (!RecordText.TryRead(header, out info, out var error))
        {
            EngineLog.Error(header.Length == 0 ? "BattleInfo is null." : $"BattleInfo FromJson Failed. {error}");
            return false;
        }
        return map.LoadMap(new GridPos((int)Math.Min(info.PointSizeX, int.MaxValue), (int)Math.Min(info.PointSizeY, int.MaxValue)), cells);
    }
}
