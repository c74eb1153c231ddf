namespace Vyr.Engine;

/// <summary>A mistake whose message begins with the file in which it is mended, which may not be the one that was asked for.</summary>
internal sealed class PlacedMistakeException(string place, string mistake) : FormatException($"{place}: {mistake}");
