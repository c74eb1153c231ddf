using Vyr.Engine;

namespace Vyr.Units;

/// <summary>The burst of light over somebody, or something, that has gained a level.</summary>
public sealed class LevelUpAnim : BurstAnim
{
    /// <summary>What is heard with it.</summary>
    public string Sound { get; set; } = "system/unit_levelup";

    /// <summary>Room for somebody between the light and the ribbon.</summary>
    [Wired] public SceneObject? Guest { get; private set; }

    /// <summary>Runs when all has been shown; not if the effect is taken away before.</summary>
    public Action? OnAnimEnd { get; set; }

    public void OnAnimBegin()
    {
        PlayFront();
        PlayBack();
        PlaySound(Sound);
    }

    [Awaited("LevelUp_End")]
    public void OnFinish()
    {
        OnAnimEnd?.Invoke();
        Object.Destroy();
    }
}
