/*
 * Reads up to seven awards from the system values 1101 to 1107, then the length of the event from
 * 1108. The awards may be none at all, but one that is filled in must parse, and so must the
 * length, or construction throws.
 */
using Norv.Settings;

namespace GameCore;

/// <summary>Awards of the level-rush event for new characters.</summary>
public class SysValLvUpAward
{
    internal const uint FirstAwardId = 1101;
    private const int MaxAwards = 7;

    public LvUpAward[] Awards { get; }

    /// <summary>Length of the event in days.</summary>
    public int TotalDay { get; }

    public SysValLvUpAward(SettingDictionary<uint, SysValSetting> values)
    {
        var awards = new List<LvUpAward>();
        for (var n = 1; n <= MaxAwards; n++)
        {
            var row = values.Find(FirstAwardId + (uint)n - 1);
            // The first absent or empty row ends the list: with 1103 empty, only 1101 and 1102
            // count, whatever 1104 holds.
            if (string.IsNullOrEmpty(row?.pSpVal))
                break;
            awards.Add(ParseAward(row, $"衝等活動獎勵_{n}"));
        }
        Awards = awards.OrderBy(award => award.TargetLv).ToArray();
        TotalDay = (int)SysValTransFunc.GetUIntPar(values.RowOf(1108), "衝等活動總時間(天)");
    }

    internal static bool IsAward(uint id) => id is >= FirstAwardId and < FirstAwardId + MaxAwards;

    private static LvUpAward ParseAward(SysValSetting row, string tag)
    {
        // The text 10/2001/5 gives level 10, item 2001 and number 5. A missing part throws, and
        // parts after the third are ignored.
        var parts = row.pSpVal.Split('/');
        return new LvUpAward
        {
            TargetLv = Part(0),
            ItemId = Part(1),
            Num = (int)Part(2),
        };

        uint Part(int index) => SysValTransFunc.Parse<uint>(parts.ElementAtOrDefault(index), tag, row);
    }

    public class LvUpAward
    {
        public uint TargetLv;
        public uint ItemId;
        public int Num;
    }
}
