using Assets.Modules.Characters;
using Assets.Modules.Fatigue;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>The player's stamina, by the server's clock.</summary>
public static class Stamina
{
    public static int Max => Fatigue.GetMaxAP(GData.Instance.GetRequiredService<Character>().Level);

    public static int Now => Fatigue.GetNowAP(GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime, Max);

    private static FatigueManager Fatigue => GData.Instance.GetRequiredService<FatigueManager>();

    /// <summary>Whether there is that much; if not, the player is offered what brings it back.</summary>
    public static bool Check(int cost)
    {
        if (Now >= cost)
            return true;
        Routine.StartFree(AlertAPRecover.Create(WindowHost.Popups));
        return false;
    }
}
