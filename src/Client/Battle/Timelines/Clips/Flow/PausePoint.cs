namespace Assets.Modules.Battle;

/// <summary>Holds its timeline at the clip's end. Only for timelines that another one lets go on: a battle would wait for ever.</summary>
public sealed class PausePoint : SkillClip
{
    protected override void Finish() => Director.PlayToPause();
}
