/*
 * Shows the name of the given stage in an alert.
 */
using GameCore.MapGameCore;

namespace MapSpace;

// PENDING(stages)
public static class LaunchWnd
{
    public static void Open(StageSetting stage) => AlertMessage.Create(stage.Name);
}
