using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools.Preview;

/// <summary>
/// A stage of the content on its land, set up in the steps of the battle's window but without it. For pictures and tests;
/// it needs the content and <see cref="SampleGame"/>.
/// </summary>
internal sealed class SampleBattle
{
    /// <summary>Changes to the stage's scene and builds its board, with nobody on it yet.</summary>
    public SampleBattle(uint stageId, int seed = 1)
    {
        Stage = GData.Instance.GetRequiredService<GameSettingContext>().Stages.Find(stageId) ?? throw new InvalidOperationException($"There is no stage {stageId}.");
        var manager = GData.Instance.GetRequiredService<BattleManager>();
        manager.SetSrtting(new M2C_BattleStart
        {
            uStageID = stageId, StepSeed = seed, BattleSeed = seed, DropSeed = seed, AppearSeed = seed, BoxSeed = seed, MonsterSeed = seed,
        });
        Layout = StageLayout.FromFileText(Read(Constants.STAGEINFOVYR_PATH + Stage.StageInfo));
        Events = Layout.DrawEvents(manager.EnemyAppearRandom);

        var scene = Layouts.LoadScene($"BattleMap/map{Stage.BattleInfo}/map{Stage.BattleInfo}");
        Battle = Layouts.Open<BattleBase>(BattleBase.TemplatePath);
        Battle.m_SetObjAlphaList = scene.FindRoot(LoadVyrBattle.MapName)!.GetAllBelow<SetObjAlpha>(includeInactive: true);
        Battle.OnDragbattleCell += Battle.MoveWorldCamera;
        Battle.SetRoundLimit(Stage.RoundLimit);
        if (!BattleMapFile.TryRead(Read(Constants.BATTLEVYR_PATH + Stage.BattleInfo), Battle.m_BattleMap, out var info))
            throw new InvalidOperationException($"The map {Stage.BattleInfo} can't be read.");
        Battle.SetBattleInfo(info!);
        Run(Battle.RebuildWorld(editor: false));
        Battle.m_BattleFinishCondition = Layout.FinishCondition;
        Battle.SetMonsterMaxCount(Layout.MonsterMaxCount);
        Loop.Step();
    }

    public BattleBase Battle { get; }

    public StageSetting Stage { get; }

    public StageLayout Layout { get; }

    /// <summary>Those of the layout that this battle has.</summary>
    public List<BattleEventPos> Events { get; }

    /// <summary>Lets frames pass until the routine has ended.</summary>
    public void Run(IEnumerator work)
    {
        for (var routine = Battle.StartRoutine(work); routine.IsRunning;)
            Loop.Step();
    }

    private static string Read(string path) => Asset.Load<TextAsset>(path + ".txt")?.Text ?? throw new InvalidOperationException($"There is no file '{path}'.");
}
