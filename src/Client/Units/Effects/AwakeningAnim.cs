using Vyr.Engine;

namespace Vyr.Units;

/// <summary>The two bursts over a hero who has gained a star: one as it steps forward, one when the stars have fallen.</summary>
public sealed class AwakeningAnim : BurstAnim
{
    public void OnAnimBegin()
    {
        PlayFront();
        PlaySound("system/unit_awakening");
    }

    public void OnAnimBetween() => PlayBack();

    [Awaited("Begin")]
    public void OnFinish() => Object.Destroy();
}
