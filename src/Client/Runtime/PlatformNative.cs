namespace Vyr.Runtime;

/// <summary>What the game asks of the system it runs on.</summary>
public class PlatformNative
{
    public virtual void Exit()
    {
    }
}
