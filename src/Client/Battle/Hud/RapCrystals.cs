using Vyr.Engine;

namespace BattleSpace;

/// <summary>Action points as ten crystals; those that are about to be spent blink.</summary>
public sealed class RapCrystals : Component
{
    [Wired("Crystal")] private TweenAlpha[] _crystals = null!;

    public void Show(int count)
    {
        foreach (var (index, crystal) in _crystals.Index())
            crystal.Object.Active = index < count;
        BlinkFrom(count);
    }

    /// <param name="left">So many stay steady.</param>
    public void BlinkFrom(int left)
    {
        foreach (var (index, crystal) in _crystals.Index())
        {
            crystal.Enabled = false;
            crystal.value = 1;
            if (index >= left && crystal.Object.Active)
                crystal.ResetToPlay();
        }
    }
}
