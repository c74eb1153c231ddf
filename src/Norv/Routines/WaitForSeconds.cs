/*
 * Converts the seconds to a TimeSpan and leaves the rest to the base class.
 */
namespace Norv.Routines;

public class WaitForSeconds(double seconds) : WaitForTimeSpan(TimeSpan.FromSeconds(seconds));
