/*
 * Maps a clip's layer choice to an engine layer; on null, ParticleCreate picks another layer and
 * ParticleMove leaves the present one.
 */
using Vyr.Engine;

namespace Assets.Modules.Battle;

public static class ParticleLayers
{
    /// <summary>Nothing for <see cref="ParticleLayer.Default"/>.</summary>
    public static int? ToLayer(this ParticleLayer layer) => layer switch
    {
        ParticleLayer.BattleMap => Layers.BattleMap,
        ParticleLayer.Special => Layers.Special,
        ParticleLayer.CutIn => Layers.CutIn,
        _ => null,
    };
}
