namespace Assets.Modules.Battle;

/// <summary>How the angles of an effect's turn are meant.</summary>
public enum ParticleRotateType
{
    Offset = 0,
    Fixed = 1,
}
