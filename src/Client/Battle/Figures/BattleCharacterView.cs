using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>What flat and solid figures share: how they come to be, and their animator.</summary>
public abstract class BattleCharacterView : Component
{
    public SceneObject transform => Object;

    public SceneObject gameObject => Object;

    public bool IsLoad { get; protected set; }

    public bool IsSettled { get; private set; }

    public Animator? Animator { get; private set; }

    public bool AnimatorReady => Animator?.Controller != null;

    protected bool AnimatorLock { get; private set; }

    public void SetAnimmator(bool bEnable)
    {
        AnimatorLock = bEnable;
        if (Animator != null)
            Animator.Enabled = !bEnable;
    }

    protected static T Create<T>(SceneObject parent, Vector3 position, uint picID)
        where T : BattleCharacterView, new()
    {
        var view = new SceneObject("ani", parent) { Layer = parent.Layer, LocalPosition = position }.Add<T>();
        // It belongs to nobody, so that a unit which is switched off meanwhile still gets its figure.
        Routine.StartFree(view.LoadAndSettle(picID));
        return view;
    }

    protected static IEnumerator CreateIenu<T>(SceneObject parent, Vector3 position, uint picID, Action<T>? onEnd)
        where T : BattleCharacterView, new()
    {
        var view = Create<T>(parent, position, picID);
        yield return Wait.Until(() => view.IsSettled);
        onEnd?.Invoke(view);
    }

    /// <summary>The view may be gone after each wait.</summary>
    protected abstract IEnumerator Load(uint picID);

    protected SceneObject PutUp(Template template)
    {
        var figure = template.Copy(Object);
        figure.SetLayerOfAll(Object.Layer);
        Animator = figure.Get<Animator>();
        SetAnimmator(AnimatorLock);
        return figure;
    }

    protected AnimationClip? FindClip(string name)
    {
        var clip = Animator?.Controller?.Clips.FirstOrDefault(clip => clip.Name == name);
        if (clip == null && IsLoad)
            EngineLog.Warning($"SetClipAnim but clip name not found: {name}");
        return clip;
    }

    protected void PlayOnce(AnimationClip clip, int start, int end, float speed) =>
        Animator?.PlayOnce(clip, start / clip.FrameRate, end / clip.FrameRate, speed);

    /// <summary>A loop that runs already goes on, or every step of a walk would stumble.</summary>
    protected void PlayState(string state)
    {
        if (Animator is { } animator && (animator.State != state || animator.IsPlayingOnce || !animator.Loops))
            animator.Play(state);
    }

    private IEnumerator LoadAndSettle(uint picID)
    {
        try
        {
            yield return Load(picID);
        }
        finally
        {
            IsSettled = true;
        }
    }
}
