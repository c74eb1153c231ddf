/*
 * Names version numbers; GuidExtensions casts raw bits to them, so the values must stay.
 */
namespace Norv.Utilities;

public enum GuidVersion
{
    TimeBased = 1,
    Reserved = 2,
    NameBased = 3,
    Random = 4,
}
