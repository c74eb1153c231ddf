/*
 * Wraps a routine's number so that callers can stop it or ask for it without holding the routine
 * itself; handles with the same number are equal, and number 0 makes IsValid false.
 */
namespace Norv.Routines;

/// <summary>Names a started routine; the default value names none.</summary>
public readonly struct RoutineHandle(uint identity) : IEquatable<RoutineHandle>
{
    public readonly uint Identity = identity;

    public bool IsValid => Identity != RoutineExecutable.NoneId;

    public static bool operator ==(RoutineHandle left, RoutineHandle right) => left.Equals(right);

    public static bool operator !=(RoutineHandle left, RoutineHandle right) => !left.Equals(right);

    public bool Equals(RoutineHandle other) => Identity == other.Identity;

    public override bool Equals(object? obj) => obj is RoutineHandle other && Equals(other);

    public override int GetHashCode() => (int)Identity ^ 4;
}
