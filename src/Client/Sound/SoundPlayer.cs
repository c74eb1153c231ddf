using System.Collections;
using Vyr.Engine;

namespace Vyr.Sound;

/// <summary>One channel: plays one sound at a time, the latest that it was asked for.</summary>
public sealed class SoundPlayer(SoundPlayerType playerType, SceneObject? sourceParent)
{
    private SoundSource? _source;

    public SoundPlayerType PlayerType { get; } = playerType;

    /// <summary>What sounds now; nothing before the first sound and after a stop.</summary>
    public SoundSource? SoundSource => _source.OrNone();

    /// <summary>The last request, whether it still plays or not.</summary>
    public SoundLoadArguments? LoadArguments { get; internal set; }

    public bool IsLoading { get; private set; }

    /// <summary>Ends what plays, and keeps what is still loading from starting.</summary>
    public void Stop()
    {
        LoadArguments = null;
        // The load that may be under way no longer belongs to this channel.
        IsLoading = false;
        DestroySource();
    }

    public void Pause() => SoundSource?.Pause();

    public void UnPause() => SoundSource?.Resume();

    internal void DestroySource()
    {
        SoundSource?.Object.Destroy();
        _source = null;
    }

    /// <summary>Loads a sound and plays it, unless another was asked for meanwhile.</summary>
    internal IEnumerator LoadAndPlay(SoundLoadArguments arguments)
    {
        LoadArguments = arguments;
        IsLoading = true;
        var load = Asset.LoadAsync<SoundClip>(arguments.AssetPath);
        yield return load;
        if (!ReferenceEquals(LoadArguments, arguments))
            yield break;
        IsLoading = false;
        if (load.Result is not { } clip)
        {
            EngineLog.Warning($"{new { LoadClipNotFound = arguments.AssetPath }}");
            yield break;
        }

        DestroySource();
        Play(clip, arguments.IsLoop, 1);
    }

    internal void Play(SoundClip clip, bool loop, float pitch)
    {
        var source = SoundSource ?? CreateSource();
        source.Clip = clip;
        source.Loop = loop;
        source.Pitch = pitch;
        SoundLevels.Apply(this);
        source.Play();
    }

    private SoundSource CreateSource()
    {
        var holder = new SceneObject($"SoundPlayer({PlayerType})", sourceParent.OrNone());
        return _source = holder.Add<SoundSource>();
    }
}
