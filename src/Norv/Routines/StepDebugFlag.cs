namespace Norv.Routines;

/// <summary>The last point that a measured cycle reached; another thread can see in it where a hanging cycle stands.</summary>
[Flags]
public enum StepDebugFlag : byte
{
    None = 0,
    Frame_Begin = 2,
    Frame_Remove = 4,
    Frame_End = 15,
    Execute_End = 255,
}
