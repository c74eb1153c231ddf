using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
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
        GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime = SamplePlayer.Now;
        var manager = GData.Instance.GetRequiredService<BattleManager>();
        manager.SetSrtting(new M2C_BattleStart
        {
            uStageID = stageId, StepSeed = seed, BattleSeed = seed, DropSeed = seed, AppearSeed = seed, BoxSeed = seed, MonsterSeed = seed,
        });
        Layout = StageLayout.FromFileText(Read(Constants.STAGEINFOVYR_PATH + Stage.StageInfo));
        Events = Layout.DrawEvents(manager.EnemyAppearRandom);

        var scene = Layouts.LoadScene($"BattleMap/map{Stage.BattleInfo}/map{Stage.BattleInfo}");
        Loop.Step();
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

    /// <summary>Brings the stage's units and objects, and puts heroes on the birth cells: the named ones, or the first five.</summary>
    public SampleBattle Deploy(int level = 10, params uint[] heroIds)
    {
        Run(Battle.InitBattleUnit(Layout.BirthPoints, Events, Battle.Manager.EnemyAppearRandom, null));
        Run(Battle.SetBattleObjS(Events, editor: false));
        foreach (var (cell, id) in Battle.m_PlayerCells.Zip(heroIds is [] ? [10001, 10002, 10003, 10004, 10005] : heroIds))
        {
            var hero = new BHero(Battle.m_Settings, new HeroData(Guid.NewGuid(), Guid.Empty, id, 3) { Level = level }, null, null);
            var unit = Battle.BattleUnitPrefab.Copy<BattleUnit>(Battle.m_BHerosObj);
            unit.SetData(Battle, hero, UnitType.Player, default, false, 0);
            unit.Object.LocalPosition = cell.Object.LocalPosition + BattleUnit.UnitOffset;
            unit.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
            unit.aUnitMoveDirect = Battle.GetBirthMD(cell);
            Battle.AddPlayerUnit(unit, remove: false);
        }
        Battle.SetThisBattleAllResult(Events);
        return this;
    }

    /// <summary>Lets frames pass until the routine has ended.</summary>
    public void Run(IEnumerator work)
    {
        for (var routine = Battle.StartRoutine(work); routine.IsRunning;)
            Loop.Step();
    }

    private static string Read(string path) => Asset.Load<TextAsset>(path + ".txt")?.Text ?? throw new InvalidOperationException($"There is no file '{path}'.");
}
