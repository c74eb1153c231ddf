namespace Vyr.Engine;

/// <content>Single clips that play in between, beside the controller's states.</content>
public sealed partial class Animator
{
    private AnimationClip? _once;
    private float _onceEnd;
    private float _onceSpeed;

    /// <summary>Whether a clip of <see cref="PlayOnce"/> still plays.</summary>
    public bool IsPlayingOnce => _once != null;

    /// <summary>Plays a part of a clip, given in seconds, and then goes back to the current state.</summary>
    public void PlayOnce(AnimationClip clip, float from, float to, float speed = 1)
    {
        _once = clip;
        _onceEnd = Math.Min(to, clip.Length);
        _onceSpeed = speed;
        _player.Begin(clip, from);
    }

    private void EndOnce() => _once = null;

    private void AdvanceOnce()
    {
        var once = _once;
        _player.Advance(Clock.Delta * Speed * _onceSpeed);
        if (_once != once || _player.Time < _onceEnd)
            return;
        _once = null;
        if (_state != null)
            _player.Begin(_state.Clip, 0);
    }
}
