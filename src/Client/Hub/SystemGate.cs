using Assets.Modules.ServerValues;
using GameCore;
using GameCore.ServerValuesGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.World;

namespace Vyr.Hub;

/// <summary>Asks whether the player may enter a part of the game, and tells them if not.</summary>
public static class SystemGate
{
    private const uint ClosedString = 3;
    private const uint WinFirstString = 722;
    private const uint TravelFirstString = 723;
    private const uint VisitFirstString = 724;

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    /// <summary>The server can close a system for a while; its switch is on then.</summary>
    public static bool IsClosed(ServerSwitchData.Type system) => GData.Instance.GetRequiredService<ServerValueManager>().CheckSwitchOnOff(system);

    public static bool MayEnter(ServerSwitchData.Type system)
    {
        if (!IsClosed(system))
            return true;
        SimpleTipObj.Create(Settings.GetString(ClosedString));
        return false;
    }

    /// <param name="step">The system value with the story step that opens the way.</param>
    /// <param name="refusal">The string that says what is closed. What the player has to do for it follows by itself.</param>
    public static bool MayEnter(SysValSetting.ID step, uint refusal)
    {
        if (StageExtensions.SystemOpenMainTriggerCheck(step))
            return true;
        AlertMessage.Create($"{Settings.GetString(refusal)}\n{DescribeStep(step)}".TrimEnd());
        return false;
    }

    private static string DescribeStep(SysValSetting.ID gate)
    {
        Settings.TryGetSysVal(gate, out uint step);
        var (text, place) = Settings.MainFlag.Find(step) switch
        {
            { TriggerAction: TriggerActionType.ClearStage, TriggerValue: var stage } => (WinFirstString, Settings.Stages.Find(stage)?.Name),
            { TriggerAction: TriggerActionType.IntoStageArea, TriggerValue: var area } => (TravelFirstString, Settings.StageAreas.Find(area)?.Name),
            { TriggerAction: TriggerActionType.EnterTown, TriggerValue: var village } => (VisitFirstString, Settings.Villages.Find(village)?.VillageName),
            _ => (0u, (string?)null),
        };
        return place == null ? "" : Settings.Strings.Format(text, place);
    }
}
