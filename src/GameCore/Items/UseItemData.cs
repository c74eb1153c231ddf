/*
 * Extends a stack with an earlier count, so that one object shows both sides of a use.
 */
namespace GameCore.ItemsGameCore;

/// <summary>A stack together with its count before a use.</summary>
public class UseItemData : ItemData
{
    public uint OldCount;

    public UseItemData()
    {
    }

    public UseItemData(ItemData item, uint oldCount)
        : base(item)
    {
        OldCount = oldCount;
    }

    /// <summary>
    /// newCount becomes the stack's Count; oldCount is only remembered.
    /// </summary>
    public UseItemData(Guid characterId, uint settingId, uint oldCount, uint newCount)
        : base(characterId, settingId, newCount)
    {
        OldCount = oldCount;
    }
}
