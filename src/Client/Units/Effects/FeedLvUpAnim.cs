using Vyr.Engine;

namespace Vyr.Units;

/// <summary>A short shine over a cell that has gained a level. It plays whenever it is shown, and hides itself.</summary>
public sealed class FeedLvUpAnim : Component
{
    [Awaited("Begin")]
    public void OnFinish() => Object.Active = false;
}
