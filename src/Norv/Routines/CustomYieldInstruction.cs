namespace Norv.Routines;

/// <summary>A wait that a routine yields; tested once in every cycle.</summary>
public abstract class CustomYieldInstruction
{
    public abstract bool KeepWaiting { get; }
}
