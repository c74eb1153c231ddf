namespace Assets.Modules.Battle;

/// <summary>Ends its timeline; later clips never start.</summary>
public sealed class StopPoint : SkillClip
{
    protected override void Begin() => Director.Stop = true;
}
