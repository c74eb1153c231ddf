using Assets.Modules.Characters;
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
    private const uint TravelFirstString = 723;
    private const uint VisitFirstString = 724;
    private const uint WinAndTravelString = 725;
    private const uint WinAndVisitString = 726;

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
        Settings.TryGetSysVal(gate, out uint id);
        if (Settings.MainFlag.Find(id) is not { } step)
            return "";
        // A place counts only after the battle before it, even for those who have been there.
        var battle = step.PreMainFlagIDs.Where(before => before > GData.Instance.GetRequiredService<Character>().MainTalkFlag)
            .Select(before => NameStage(Settings.MainFlag.Find(before))).FirstOrDefault(name => name != null);
        var (text, place) = step switch
        {
            { TriggerAction: TriggerActionType.IntoStageArea, TriggerValue: var area } => (battle == null ? TravelFirstString : WinAndTravelString, Settings.StageAreas.Find(area)?.Name),
            { TriggerAction: TriggerActionType.EnterTown, TriggerValue: var village } => (battle == null ? VisitFirstString : WinAndVisitString, Settings.Villages.Find(village)?.VillageName),
            _ => (SharedStrings.WinFirst, NameStage(step)),
        };
        return place == null ? "" : Settings.Strings.Format(text, place, battle ?? "");
    }

    private static string? NameStage(MainFlagSetting? step) =>
        step is { TriggerAction: TriggerActionType.ClearStage, TriggerValue: var stage } ? Settings.Stages.Find(stage)?.Name : null;
}
