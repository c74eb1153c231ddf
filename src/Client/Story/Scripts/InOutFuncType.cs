/*
 * Numbers the ways in and out, with 0 for none.
 */
namespace Assets.Modules.Dialog;

public enum InOutFuncType : byte
{
    None = 0,
    Step = 1,
    Walk = 2,
    Run = 3,
    Fly = 4,
    UpDown = 5,
    FastUpDown = 6,
}
