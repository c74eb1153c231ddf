/*
 * Carries the outcome of a WebFetch to its WebRequest, which takes it over in Finish.
 */
namespace Vyr.Engine;

internal sealed class WebAnswer
{
    public int Code { get; init; }

    public string? Error { get; init; }

    public Dictionary<string, string> Headers { get; init; } = new(StringComparer.OrdinalIgnoreCase);

    public byte[] Body { get; init; } = [];
}
