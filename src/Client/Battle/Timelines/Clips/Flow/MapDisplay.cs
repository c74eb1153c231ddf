using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Shows or hides the land for the rest of the timeline.</summary>
public sealed class MapDisplay : SkillClip
{
    public bool m_Display = true;

    private SceneObject? mapobj;
    private bool initActive;

    protected override void Record()
    {
        mapobj = Battle?.Object.Scene.FindRoot("map");
        initActive = mapobj is { Active: true };
    }

    protected override void Begin() => mapobj.OrNone()?.Active = m_Display;

    protected override void Restore() => mapobj.OrNone()?.Active = initActive;
}
