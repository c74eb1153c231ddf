using Assets.Modules.ServerValues;
using GameCore;
using GameCore.ServerValuesGameCore;
using Vyr.World;

namespace Vyr.Hub;

/// <summary>Asks whether the player may enter a part of the game, and tells them if not.</summary>
public static class SystemGate
{
    private const uint ClosedString = 3;

    /// <summary>The server can close a system for a while; its switch is on then.</summary>
    public static bool IsClosed(ServerSwitchData.Type system) => GData.Instance.GetRequiredService<ServerValueManager>().CheckSwitchOnOff(system);

    public static bool MayEnter(ServerSwitchData.Type system)
    {
        if (!IsClosed(system))
            return true;
        SimpleTipObj.Create(GData.Instance.GetRequiredService<GameSettingContext>().GetString(ClosedString));
        return false;
    }

    /// <param name="step">The system value with the story step that opens the way.</param>
    /// <param name="refusal">The string that says what is missing.</param>
    public static bool MayEnter(SysValSetting.ID step, uint refusal)
    {
        if (StageExtensions.SystemOpenMainTriggerCheck(step))
            return true;
        AlertMessage.Create(refusal);
        return false;
    }
}
