using GameCore.BattleGameCore;

namespace Vyr.Story;

/// <summary>Where the caller of <see cref="DialogWnd.Create"/> wants the talk to lead.</summary>
public sealed record DialogEnding(
    Action? FinishAction,
    bool IsEditor,
    M2C_BattleFinish? Receive,
    string ToSceneName,
    bool FinishToReview,
    bool FinishToVillage,
    uint VillageId,
    Action? RunAfterToVillage,
    bool EndNoShowLoading,
    string NowBattleBGM);
