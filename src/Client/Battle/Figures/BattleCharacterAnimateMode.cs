namespace BattleSpace;

/// <summary>What moves a figure: single frames, a state of its animator, or a part of a clip.</summary>
public enum BattleCharacterAnimateMode : byte
{
    SpriteFrames = 0,
    AnimatorStateMachine = 1,
    Animation = 2,
}
