namespace GameCore.BattleGameCore;

/// <summary>What an enemy drops for a quest.</summary>
public class EnemyDropQuestItemData(uint questId, uint itemId)
{
    public uint uQuestID = questId;
    public uint uItem = itemId;
    public int nNum;
    public float fProb;
}
