namespace Assets.Modules.Battle;

/// <summary>The kinds of background that each camera has.</summary>
public enum TargetBackground
{
    MeshBackground = 0,
    SpriteBackground = 1,
    ImageBackground = 2,
    All = 3,
}
