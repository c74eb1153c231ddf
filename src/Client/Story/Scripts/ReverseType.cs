/*
 * Flips a portrait: X sideways, Y upside down, Z both.
 */
namespace Assets.Modules.Dialog;

public enum ReverseType : byte
{
    None = 0,
    XAxiReverse = 1,
    YAxiReverse = 2,
    ZAxiReverse = 3,
}
