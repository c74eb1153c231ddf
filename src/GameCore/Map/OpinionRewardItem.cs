/*
 * Pairs an item id with a count; GetRewardItem makes both nonzero.
 */
namespace GameCore.MapGameCore;

public record OpinionRewardItem(uint ItemId, uint Num);
