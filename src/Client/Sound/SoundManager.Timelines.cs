using Vyr.Engine;

namespace Vyr.Sound;

public sealed partial class SoundManager
{
    /// <summary>
    /// Gives the sound tracks of a timeline the player's levels of this moment, by how their names begin: "b@" music, "v@"
    /// voices, "s@" sounds.
    /// </summary>
    public static void ApplyTimelineAudioTrackVolume(SceneObject obj)
    {
        ArgumentNullException.ThrowIfNull(obj);
        if (obj.Get<TimelinePlayer>() is not { } player)
        {
            EngineLog.Warning($"ApplyTimelineAudioTrackVolume for object but PlayableDirector not found. {obj}");
            return;
        }

        foreach (var track in player.Tracks.Where(track => track.Get<SoundCue>() != null).ToList())
        {
            var level = track.Name switch
            {
                ['b', '@', ..] => SoundLevels.Bgm,
                ['v', '@', ..] => SoundLevels.Voice,
                ['s', '@', ..] => SoundLevels.Sound,
                _ => null,
            };
            if (level == null)
                continue;
            track.Binding = new SceneObject(track.Name, obj);
            var source = track.Binding.Add<SoundSource>();
            (source.Volume, source.Muted) = (level.Volume, level.Mute);
        }
    }
}
