using System.Collections.Concurrent;
using System.Reflection;

namespace Vyr.Engine;

/// <summary>
/// Plays the states of a controller on its object and those below it, in scaled time. Switched off, it keeps its pose
/// and goes on from there; when its object is activated again, it begins with the first state.
/// </summary>
public sealed partial class Animator : Component
{
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo?> Methods = [];

    private readonly AnimationPlayer _player;
    private AnimatorController? _controller;
    private AnimatorState? _state;
    private bool _beginsAnew;
    private bool _isFinished;
    private bool _isCreated;

    public Animator()
    {
        _player = new AnimationPlayer(this);
    }

    /// <summary>Raised with a state's name when it begins.</summary>
    public event Action<string>? Entered;

    /// <summary>Raised with a state's name when another takes its place.</summary>
    public event Action<string>? Left;

    /// <summary>Raised with a state's name when its clip has played to the end. Never for those that loop.</summary>
    public event Action<string>? Finished;

    /// <summary>Another controller begins with its first state.</summary>
    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            if (_controller == value)
                return;
            _controller = value;
            if (_isCreated)
                Begin(value?.First, 0);
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>The name of the state that plays, or empty.</summary>
    public string State => _state?.Name ?? "";

    /// <summary>Whether the current state begins anew at its end.</summary>
    public bool Loops => _state?.Clip.Loops == true;

    /// <summary>How long the current state lasts, in scaled seconds.</summary>
    public float Length => _state == null ? 0 : _state.Clip.Length / (_state.Speed * Speed);

    /// <summary>The place in the state's clip: 1 at its end, counting on from there.</summary>
    public float Progress => _state is { Clip.Length: > 0 } ? _player.Time / _state.Clip.Length : 1;

    /// <summary>Plays a state from its beginning or from a share of it. Its pose shows at once.</summary>
    public void Play(string state, float progress = 0)
    {
        if (_controller?.Find(state) is { } found)
            Begin(found, progress);
        else
        {
            EngineLog.Warning($"{this}: '{_controller}' has no state '{state}'.");
            CallAwaited(state, null);
        }
    }

    /// <summary>Switches the animator off in the pose that a state has after so many seconds. A state that it lacks changes nothing.</summary>
    public void Hold(string state, float seconds)
    {
        if (_controller?.Find(state) is not { } found)
            return;
        Enabled = false;
        if (found != _state || _once != null)
            Begin(found, 0);
        _player.Advance(seconds * found.Speed - _player.Time);
    }

    public bool Has(string state) => _controller?.Find(state) != null;

    /// <summary>Seconds that a state's clip lasts, or 0 if there is none.</summary>
    public float LengthOf(string state) => _controller?.Find(state)?.Clip.Length ?? 0;

    /// <summary>Calls a method without arguments on the components of this object.</summary>
    internal void Call(string method)
    {
        var called = false;
        foreach (var component in Object.Components.ToArray())
        {
            var found = FindMethod(component.GetType(), method);
            if (found == null || !component.Alive())
                continue;
            called = true;
            Guard.Run(component, () => found.Invoke(component, null));
        }

        if (!called)
            EngineLog.Warning($"{this}: no component has the method '{method}' that '{State}' calls.");
    }

    /// <summary>What an animation may call.</summary>
    internal static MethodInfo? FindMethod(Type component, string method) => Methods.GetOrAdd((component, method), static key =>
        key.Type.GetMethod(key.Name, BindingFlags.Instance | BindingFlags.Public, Type.EmptyTypes));

    protected override void OnCreated()
    {
        _isCreated = true;
        Begin(_controller?.First, 0);
    }

    protected override void OnEnabled()
    {
        if (_beginsAnew)
            Begin(_controller?.First, 0);
    }

    protected override void OnUpdate()
    {
        if (_once != null)
        {
            AdvanceOnce();
            return;
        }

        if (_state is not { } state)
            return;
        var ended = _player.Advance(Clock.Delta * Speed * state.Speed);
        if (ended && !state.Clip.Loops && !_isFinished)
        {
            _isFinished = true;
            CallAwaited(state.Name, state.Clip);
            Guard.Raise(this, Finished, state.Name);
        }

        if (_state == state && Choose(state, ended) is { } next)
            Play(next);
    }

    protected override void OnDisabled() => _beginsAnew = !Object.IsActiveInScene;

    private void Begin(AnimatorState? state, float progress)
    {
        var last = _state;
        EndOnce();
        _beginsAnew = false;
        _isFinished = false;
        _state = state;
        if (last != null)
            Guard.Raise(this, Left, last.Name);
        if (state == null || _state != state)
            return;
        _player.Begin(state.Clip, progress * state.Clip.Length);
        Guard.Raise(this, Entered, state.Name);
    }
}
