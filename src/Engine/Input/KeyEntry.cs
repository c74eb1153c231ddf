namespace Vyr.Engine;

/// <summary>A key press, typed text, or the text of an input method that is still being put together.</summary>
public readonly record struct KeyEntry(Key? Key = null, string? Typed = null, string? Composed = null)
{
    /// <summary>Whether shift was held at that moment; it may be up again when the entry is read.</summary>
    public bool HasShift { get; init; }

    /// <summary>Whether control, or the key that stands for it on some machines, was held at that moment.</summary>
    public bool HasControl { get; init; }
}
