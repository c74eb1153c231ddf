/*
 * Numbers the kinds of mark, with None as the default value.
 */
namespace GameCore.BannerGameCore;

public enum MarkType
{
    None = 0,
    Hot = 1,
    New = 2,
    Exclamation = 3,
}
