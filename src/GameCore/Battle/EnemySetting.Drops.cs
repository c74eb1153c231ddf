/*
 * Turns the drop texts of an enemy row into arrays. ReadDrops, called from OnLoadFinished, splits
 * plain drops at "/" and hands quest drops, split at "$", to ReadQuestDrops. Missing texts leave
 * the arrays empty, never null.
 */
using System.Xml.Serialization;

namespace GameCore.BattleGameCore;

public partial class EnemySetting
{
    [XmlIgnore]
    public uint[] DropItem { get; private set; } = [];

    [XmlIgnore]
    public uint[] DropNum { get; private set; } = [];

    [XmlIgnore]
    public EnemyDropQuestItemData[] DropDropQuestItemDatas { get; private set; } = [];

    private void ReadDrops()
    {
        // Ids and counts are read only when both texts are there.
        if (!string.IsNullOrEmpty(pDropItem) && !string.IsNullOrEmpty(pDropNum))
        {
            DropItem = ReadIds(pDropItem);
            DropNum = ReadIds(pDropNum);
        }
        if (!string.IsNullOrEmpty(pDropQuestItemID) && !string.IsNullOrEmpty(pDropQuestItemNum) && !string.IsNullOrEmpty(pDropQuestItemProb))
            DropDropQuestItemDatas = ReadQuestDrops(pDropQuestItemID.Split('$'), pDropQuestItemNum.Split('$'), pDropQuestItemProb.Split('$'));
    }

    /// <summary>
    /// Example: groups "11/12#500$13#501", counts "2$1" and chances "0.5$0.25" give three drops:
    /// item 500 for quests 11 and 12, two each at 0.5, and item 501 for quest 13, one at 0.25.
    /// </summary>
    private static EnemyDropQuestItemData[] ReadQuestDrops(string[] groups, string[] counts, string[] chances)
    {
        // The three lists are matched by position, so unequal lengths discard all quest drops.
        if (groups.Length != counts.Length || groups.Length != chances.Length)
            return [];
        var drops = new List<EnemyDropQuestItemData>();
        for (var i = 0; i < groups.Length; i++)
        {
            // A group needs exactly one "#" and a numeric item; otherwise only that group is
            // skipped, and the others keep their positions.
            if (groups[i].Split('#') is not [var quests, var itemText] || !uint.TryParse(itemText, out var item))
                continue;
            // A count that is no number becomes 0, and the drop is kept.
            _ = int.TryParse(counts[i], out var count);
            _ = NumberText.TryParse(chances[i], out float chance);
            drops.AddRange(ReadIds(quests).Select(quest => new EnemyDropQuestItemData(quest, item) { nNum = count, fProb = chance }));
        }
        return [.. drops];
    }

    /// <summary>Parts that are no ids are left out.</summary>
    private static uint[] ReadIds(string text) =>
        [.. text.Split('/').Select(part => uint.TryParse(part, out var id) ? id : (uint?)null).OfType<uint>()];
}
