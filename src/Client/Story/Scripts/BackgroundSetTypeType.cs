/*
 * Gives the values of DialogInfo.cBackgroundSetType, with 0 for none.
 */
namespace Assets.Modules.Dialog;

public enum BackgroundSetTypeType : byte
{
    None = 0,
    AllBlack = 1,
    AllWhite = 2,
}
