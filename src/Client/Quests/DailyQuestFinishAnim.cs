using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>The stamp on a reward of the day. Its animation calls the steps.</summary>
public sealed class DailyQuestFinishAnim : GameComponent
{
    [Wired] private Particles Sparks = null!;

    /// <summary>Runs when the stamp is down.</summary>
    public Action? OnFinish { get; set; }

    public void OnAnimBegin()
    {
        Sparks.Play();
        PlaySound("system/mission_stamp");
    }

    [Awaited("Stamp")]
    public void OnAnimFinish()
    {
        OnFinish?.Invoke();
        Object.Destroy();
    }
}
