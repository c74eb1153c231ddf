/*
 * Builds the context that the rules work with. TutorialGroup is a lambda, so it follows the
 * tutorial window at each call, and gives 0 without one; CaptureBonus is worked out once, at
 * creation, and is 0 if the stage or either service is missing.
 */
using Assets.Modules.Battle;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Tutorial;

namespace BattleSpace;

/// <remarks>The one place where the running game is handed to the rules.</remarks>
public partial class BattleBase
{
    private static BattleContext CreateContext(GameSettingContext settings, BattleManager manager) => new(settings, manager)
    {
        TutorialGroup = () => TutorialWnd.Instance?.TutorialGroupId ?? 0,
        CaptureBonus = settings.Stages.Find(manager.StageID) is { } stage
            && GData.Instance.GetService<ServerValueManager>() is { } values && GData.Instance.GetService<ServerTimeManager>() is { } clock
                ? values.GetServerSet(ServerSetData.Type.MonsterCaptureBonus, stage.StageType, clock.ServerTime)
                : 0,
    };
}
