namespace Assets.Modules.Battle;

/// <summary>The layer of an effect; by default that of what it hangs under.</summary>
public enum ParticleLayer
{
    Default = 0,
    BattleMap = 1,
    Special = 2,
    CutIn = 3,
}
