/*
 * The values go into requests, string numbers and picture names.
 */
namespace ExploreSpace;

public enum ExploreType : byte
{
    Explore1 = 1,
    Explore2 = 2,
    Explore3 = 3,
}
