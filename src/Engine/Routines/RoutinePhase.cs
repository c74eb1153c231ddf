/*
 * Tells RoutineRunner.Resume which waiting routines to continue at a given moment.
 */
namespace Vyr.Engine;

internal enum RoutinePhase
{
    Frame,
    FixedStep,
    EndOfFrame,
}
