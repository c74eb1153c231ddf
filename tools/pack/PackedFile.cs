using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>A file as players get it.</summary>
/// <param name="Entry">Nothing if the file can't be read.</param>
/// <param name="IsSound">Whether nobody complained of it, in the log.</param>
internal readonly record struct PackedFile(BundleEntry? Entry, bool IsSound);
