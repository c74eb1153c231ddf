namespace Vyr.Engine;

/// <summary>A member that refers to parts of the same copy: components, or objects where no component is given.</summary>
internal sealed record CompiledReference(LayoutMember Member, (CompiledObject Object, CompiledComponent? Component)[] Targets)
{
    public void Bind(Component owner, SceneObject[] objects, Component[] components)
    {
        if (!Member.IsMany)
        {
            Member.Set(owner, Pick(0, objects, components));
            return;
        }

        var all = Array.CreateInstance(Member.ItemType, Targets.Length);
        for (var i = 0; i < Targets.Length; i++)
            all.SetValue(Pick(i, objects, components), i);
        Member.Set(owner, all);
    }

    private EngineObject Pick(int target, SceneObject[] objects, Component[] components) =>
        Targets[target].Component is { } component ? components[component.Index] : objects[Targets[target].Object.Index];
}
