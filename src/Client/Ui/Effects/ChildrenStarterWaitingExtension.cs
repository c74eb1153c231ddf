using Vyr.Engine;

namespace Vyr.Ui;

public static class ChildrenStarterWaitingExtension
{
    /// <summary>Something to wait for until all that starts slowly on the object and below has started; none if there is nothing.</summary>
    public static IWaitable? GetChildrenComponentsWaiter(this SceneObject obj)
    {
        var starters = obj.GetAllBelow<IWaitableStarter>();
        return starters.Count == 0 ? null : Wait.Until(() => starters.TrueForAll(starter => starter.Started));
    }
}
