/*
 * Reads the monster PvP settings from system values 401 to 418, leaving out 410, once when it is
 * built. Each of these rows must be there and parse, or the InvalidDataException from
 * SysValTransFunc stops the construction, and that of SysVal too. RankingUpdateTime is the one
 * value that is tested further after parsing.
 */
using Norv.Settings;

namespace GameCore;

public class SysValMonsterPvp(SettingDictionary<uint, SysValSetting> values)
{
    public int OpenDay { get; } = SysValTransFunc.GetIntPar(values.RowOf(401), "魔獸PVP開啟日");
    public int OpenHour { get; } = SysValTransFunc.GetIntPar(values.RowOf(402), "魔獸PVP開啟時間");
    public int CloseHour { get; } = SysValTransFunc.GetIntPar(values.RowOf(403), "魔獸PVP關閉時間");
    public int RankingUpdateTime { get; } = GetInterval(values.RowOf(404), "魔獸PVP排名刷新間隔");
    public int BonusUpdateWeekOfDay { get; } = SysValTransFunc.GetIntPar(values.RowOf(405), "魔獸PVP積分加成魔獸刷新(星期幾)");
    public int BonusUpdateHour { get; } = SysValTransFunc.GetIntPar(values.RowOf(406), "魔獸PVP積分加成魔獸刷新(幾點)");
    public float BonusVal { get; } = SysValTransFunc.GetFloatPar(values.RowOf(407), "魔獸PVP積分加成量");
    /// <summary>
    /// Both win points are read as uint, so a negative text fails here, while the coins below are
    /// read as int and accept one.
    /// </summary>
    public uint WinPointGet_GoBattle { get; } = SysValTransFunc.GetUIntPar(values.RowOf(408), "勝利點數獲得量_出戰");
    public uint WinPointGet_Win { get; } = SysValTransFunc.GetUIntPar(values.RowOf(409), "勝利點數獲得量_勝利");
    /// <summary>
    /// This tag names only the feature, so in an error the row number 411 tells which value is
    /// meant.
    /// </summary>
    public int DefaultHonor { get; } = SysValTransFunc.GetIntPar(values.RowOf(411), "魔獸PVP");
    /// <summary>
    /// By their tags, these four bound the initial score: hard has only an upper limit, easy only a
    /// lower one, and normal has both.
    /// </summary>
    public int HardUpLimit { get; } = SysValTransFunc.GetIntPar(values.RowOf(412), "魔獸PVP-困難初始積分上限");
    public int NormalUpLimit { get; } = SysValTransFunc.GetIntPar(values.RowOf(413), "魔獸PVP-一般初始積分上限");
    public int NormalDownLimit { get; } = SysValTransFunc.GetIntPar(values.RowOf(414), "魔獸PVP-一般初始積分下限");
    public int EasyDownLimit { get; } = SysValTransFunc.GetIntPar(values.RowOf(415), "魔獸PVP-簡單初始積分下限");
    public int WinGetPVPCoin { get; } = SysValTransFunc.GetIntPar(values.RowOf(416), "魔獸PVP-戰勝獲得獸印");
    public int LoseGetPVPCoin { get; } = SysValTransFunc.GetIntPar(values.RowOf(417), "魔獸PVP-戰敗獲得獸印");
    public int BonusCount { get; } = SysValTransFunc.GetIntPar(values.RowOf(418), "魔獸PVP-積分加成魔獸數量");

    // The ranking is refreshed in steps of this length, which 0 would never end.
    private static int GetInterval(SysValSetting? row, string tag)
    {
        // A missing or unreadable row already throws here; a text of 0 or -5 parses and is refused
        // by the next line.
        var interval = SysValTransFunc.GetIntPar(row, tag);
        return interval > 0 ? interval : throw new InvalidDataException($"{tag} 參數 <= 0 (sysval.xml #{row?.Id}: at least 1)");
    }
}
