namespace Assets.Modules.Battle;

/// <summary>A component on the root of an effect that wants to know whose show it is part of, such as a canvas with portraits.</summary>
public interface ITimelineEffect
{
    /// <summary>Called when <see cref="ParticleCreate"/> has placed the copy.</summary>
    void SetData(TimeLineEditor aTimeLineEditor);
}
