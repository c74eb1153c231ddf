namespace Vyr.Engine;

/// <summary>A key press, typed text, or the text of an input method that is still being put together.</summary>
public readonly record struct KeyEntry(Key? Key = null, string? Typed = null, string? Composed = null);
