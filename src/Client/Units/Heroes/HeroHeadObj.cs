using Vyr.Engine;

namespace Vyr.Units;

/// <summary>A hero's head, known only by the id of its picture.</summary>
public sealed class HeroHeadObj : Component
{
    [Wired] private Image Head = null!;

    public void SetData(string headId) => Head.Load(headId == "" ? "" : string.Format(Constants.HEROHEAD_SOURCE_PATH, headId));
}
