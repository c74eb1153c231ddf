namespace Norv.Serialization;

/// <summary>
/// Counts how deep values lie inside each other. No record comes near the limit; without it, a few kilobytes
/// of nested values, or a record that holds itself, would use up the stack and end the process.
/// </summary>
internal struct Nesting
{
    public const int Limit = 64;

    private int _depth;

    public void Enter()
    {
        if (++_depth > Limit)
            throw new InvalidDataException($"Values are nested deeper than {Limit} levels.");
    }

    public void Leave() => _depth--;
}
