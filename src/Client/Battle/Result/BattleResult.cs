using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>
/// The screen after a won battle. It takes over behind the loading overlay, outlives the battle's scene, and leads the player
/// through the gains to the main screen, or into the same battle again.
/// </summary>
[Window("GUI/BattleResult/BattleResult", StandsAlone = true)]
public sealed partial class BattleResult : Window
{
    public const float UpDurTime = 2;
    public const float DelayTime = 0.3f;
    public const float UnitExpBarDurTime = 3;

    private const float UsualDurTime = 0.5f;
    private const string NothingToShow = "The result of this battle can't be shown.";

    private readonly BattleManager BattleManager = Service<BattleManager>();
    private readonly MapManager MapManager = Service<MapManager>();
    private readonly PlayerSetting playerSetting = Service<PlayerSetting>();

    private M2C_BattleFinish _reply = null!;
    private StageSetting? StageSetting;

    /// <summary>The seconds that experience and money take to count up.</summary>
    public static float DurTime { get; private set; } = UsualDurTime;

    /// <summary>What the layout wants for <see cref="DurTime"/>; 0 for the usual.</summary>
    public float DurSetTime { get; set; }

    /// <summary>Makes the screen, lets it survive the change of scenes and gives it the answer.</summary>
    public static void Open(M2C_BattleFinish receive) => ResultScreens.TakeOver<BattleResult>()?.SetData(receive);

    public void SetData(M2C_BattleFinish receive) => StartRoutine(SetDataInner(receive));

    protected override void OnCreated()
    {
        DurTime = DurSetTime == 0 ? UsualDurTime : DurSetTime;
        Listen(BattleManager.OnBattleStart, OnBattleStart);
        Listen(BattleManager.OnBattleFinish, recvBattleFinish);
        SkipAniBtn.Clicked = WhileHere(SkipOrAdvance);
        DropOkBtn.Clicked = WhileHere(Return);
        DropLaunchBtn.Clicked = WhileHere(Retry);
        DropSkipBtn.Clicked = WhileHere(OpenSkipWnd);
        HideAll();
    }

    private static StageSetting? FindStage(M2C_BattleFinish reply)
    {
        if (reply is { OldStageData: null } or { UpdateStageData: null } or { OldCharacterData: null } or { UpdateCharacterData: null }
            or { OldCoinData: null } or { UpdateCoinData: null })
            EngineLog.Warning("Break SetDataInner since data not completed.");
        else if (Settings.Stages.Find(reply.UpdateStageData!.StageId) is not { } stage)
            EngineLog.Warning($"Break SetDataInner since setting#{reply.UpdateStageData.StageId} not found.");
        else if (!stage.CanNonStageArea && Settings.StageAreas.Find(stage.StageAreaId) == null)
            EngineLog.Warning($"Break SetDataInner since area setting#{stage.StageAreaId} not found.");
        else
            return stage;
        return null;
    }

    private IEnumerator SetDataInner(M2C_BattleFinish reply)
    {
        _reply = reply;
        if ((StageSetting = FindStage(reply)) is not { } stage)
        {
            Leave(ToMainScene(NothingToShow));
            yield break;
        }

        // Pictures load only in what is active.
        DropAndOpinionWnd.Active = true;
        Fill(stage);
        yield return Wait.Until(() => m_DropObjs.TrueForAll(drop => drop.IsLoadEnd()) && UnitInfos.TrueForAll(card => card.IsLoadEnd));
        DropAndOpinionWnd.Active = false;

        yield return ResultScreens.ClearStage();
        yield return ShowAddResource();
    }
}
