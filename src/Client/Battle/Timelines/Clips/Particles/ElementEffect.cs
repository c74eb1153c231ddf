using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Assets.Modules.Battle;

/// <summary>An effect that has a form for each element, so that one timeline serves all who share a skill.</summary>
public sealed class ElementEffect : Component, ITimelineEffect
{
    /// <summary>In the order of <see cref="HeroElement"/>, beginning with the form for none.</summary>
    public Template[] Forms = [];

    public void SetData(TimeLineEditor aTimeLineEditor)
    {
        var own = aTimeLineEditor.Attacker?.m_BHero?.Element ?? HeroElement.None;
        var element = aTimeLineEditor.XmlSkill?.GetShowElement(own) ?? own;
        Forms.ElementAtOrDefault((int)element)?.Copy(Object).SetLayerOfAll(Object.Layer);
    }
}
