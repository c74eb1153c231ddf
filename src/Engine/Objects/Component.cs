using System.Collections;

namespace Vyr.Engine;

/// <summary>
/// Behaviour of a scene object. Override the steps you need; an error in one is logged and ends only that call.
/// </summary>
public abstract partial class Component : EngineObject
{
    private readonly StepSet _steps;
    private bool _enabled = true;
    private bool _created;
    private bool _startDone;

    protected Component()
    {
        _steps = StepSet.Of(GetType());
    }

    /// <summary>The object that the component belongs to. Stays readable after both are destroyed.</summary>
    public SceneObject Object { get; private set; } = null!;

    /// <summary>The object's rectangle; an object that has none gets one.</summary>
    public Box Box => Object.Box ?? Object.Add<Box>();

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => _enabled && !IsDestroyed;
        set
        {
            if (_enabled == value || IsDestroyed)
                return;
            _enabled = value;
            RefreshActivity();
        }
    }

    /// <summary>Enabled, on an object that is active in its scene: what "running" means for tweens and players.</summary>
    public bool IsRunning { get; private set; }

    internal List<Routine>? Routines { get; set; }

    /// <summary>Runs once, inside the call that makes the object, when all its references are bound.</summary>
    protected virtual void OnCreated()
    {
    }

    /// <summary>Runs at each activation.</summary>
    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs once, before the first update in which the component is running.</summary>
    protected virtual void OnStart()
    {
    }

    /// <summary>Runs every frame while the component is running.</summary>
    protected virtual void OnUpdate()
    {
    }

    /// <summary>Runs at every fixed step of the scaled clock while the component is running.</summary>
    protected virtual void OnFixedStep()
    {
    }

    /// <summary>Runs when the component stops running, before it is destroyed too.</summary>
    protected virtual void OnDisabled()
    {
    }

    /// <summary>Runs once when the component goes, at the program's end too.</summary>
    protected virtual void OnDestroyed()
    {
    }

    public T? Get<T>()
        where T : class => Object.Get<T>();

    /// <summary>
    /// Runs the method at once up to its first wait, then on in later frames. The routine belongs to this component:
    /// it ends, running its <c>finally</c> blocks, when the component is destroyed or its object switched off.
    /// </summary>
    public Routine StartRoutine(IEnumerator routine) => Routine.Start(this, routine);

    public void StopRoutines()
    {
        if (Routines is not { Count: > 0 } running)
            return;
        foreach (var routine in running.ToArray())
            routine.Stop();
    }

    /// <summary>Removes this component alone from its object.</summary>
    public void Remove()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Object.Remove(this);
        End();
    }

    internal void Attach(SceneObject owner)
    {
        if (Object != null)
            throw new InvalidOperationException($"{GetType().Name} belongs to '{Object}' already.");
        Object = owner;
    }

    internal void Create()
    {
        if (_created || IsDestroyed)
            return;
        _created = true;
        Guard.Run(this, OnCreated);
    }

    internal void RefreshActivity()
    {
        var running = _enabled && _created && !IsDestroyed && Object.IsActiveInScene;
        if (running == IsRunning)
        {
            // Routines live on while the component alone is switched off, so their object's end is theirs too.
            if (!Object.IsActiveInScene)
                StopRoutines();
            return;
        }

        IsRunning = running;
        if (running)
        {
            Guard.Run(this, OnEnabled);
            // The enabled step may have switched the component off again.
            if (!IsRunning)
                return;
            if (!_startDone && _steps.HasStart)
                Loop.Starts.Add(this);
            if (_steps.HasUpdate)
                Loop.Updates.Add(this);
            if (_steps.HasFixedStep)
                Loop.FixedSteps.Add(this);
        }
        else
        {
            Stop();
        }
    }

    private void Stop()
    {
        if (_steps.HasUpdate)
            Loop.Updates.Remove(this);
        if (_steps.HasFixedStep)
            Loop.FixedSteps.Remove(this);
        // Routines outlive the component's own switch, but neither its object's activity nor its end.
        if (IsDestroyed || !Object.IsActiveInScene)
            StopRoutines();
        Guard.Run(this, OnDisabled);
    }

    internal void End()
    {
        StopListening();
        if (IsRunning)
        {
            IsRunning = false;
            Stop();
        }

        StopRoutines();
        if (_created)
            Guard.Run(this, OnDestroyed);
    }

    internal void RunStart()
    {
        if (_startDone || !IsRunning)
            return;
        _startDone = true;
        Guard.Run(this, OnStart);
    }

    internal void RunUpdate()
    {
        // What became active during this frame's updates starts first.
        if (!_startDone)
            RunStart();
        // Called for every component in every frame: no delegate, so no garbage.
        try
        {
            if (IsRunning)
                OnUpdate();
        }
        catch (Exception error)
        {
            Guard.Report(this, error);
        }
    }

    internal void RunFixedStep()
    {
        try
        {
            if (IsRunning)
                OnFixedStep();
        }
        catch (Exception error)
        {
            Guard.Report(this, error);
        }
    }

    public override string ToString() => $"{Object}[{GetType().Name}]";
}
