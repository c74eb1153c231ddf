using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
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
    public SampleBattle(uint stageId)
    {
        Stage = GData.Instance.GetRequiredService<GameSettingContext>().Stages.Find(stageId) ?? throw new InvalidOperationException($"There is no stage {stageId}.");
        GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime = SamplePlayer.Now;
        var manager = GData.Instance.GetRequiredService<BattleManager>();
        manager.SetSrtting(new M2C_BattleStart
        {
            uStageID = stageId,
            battleType = IsArena ? BattleType.MonsterPvp : BattleType.Normal,
            AtkerMonsterPvpPlayer = IsArena ? new MonsterPvpPlayerData() : null,
            DeferMonsterPvpPlayer = IsArena ? new MonsterPvpPlayerData { PartyDatas = [Defender(30004, 4), Defender(30005, 5), Defender(30006, 6)] } : null,
        });
        Layout = IsArena ? new StageLayout() : StageLayout.Of(Stage);
        Events = Layout.DrawEvents(manager.EnemyAppearRandom);

        var scene = Layouts.LoadScene($"BattleMap/map{Stage.BattleInfo}/map{Stage.BattleInfo}");
        Loop.Step();
        Battle = Layouts.Open<BattleBase>(BattleBase.TemplatePath);
        Battle.m_SetObjAlphaList = scene.FindRoot(LoadVyrBattle.MapName)!.GetAllBelow<SetObjAlpha>(includeInactive: true);
        Battle.OnDragbattleCell += Battle.MoveWorldCamera;
        Battle.m_NowTurn = Battle.PlayersTurn;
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

    /// <summary>Monsters fight another player's monsters there.</summary>
    public bool IsArena => Stage.StageType == StageType.PVP;

    public StageLayout Layout { get; }

    /// <summary>Those of the layout that this battle has.</summary>
    public List<BattleEventPos> Events { get; }

    /// <summary>Brings the stage's units and objects, and puts a party on the birth cells: the named heroes and monsters, or the first few.</summary>
    public SampleBattle Deploy(int level = 10, params uint[] ids)
    {
        Run(IsArena ? Battle.InitMonsterPvpBattleUnit(Stage.StageInfo) : Battle.InitBattleUnit(Layout.BirthPoints, Events, Battle.Manager.EnemyAppearRandom, null));
        Run(Battle.SetBattleObjS(Events, editor: false));
        uint[] party = ids is not [] ? ids : IsArena ? [30001, 30002, 30003] : [10001, 10002, 10003, 10004, 10005];
        foreach (var (cell, id) in Battle.m_PlayerCells.Zip(party).ToList())
        {
            var hero = Battle.m_Settings.Monsters.Find(id) != null
                ? new BHero(Battle.m_Settings, Monster(id, level), IsArena)
                : new BHero(Battle.m_Settings, new HeroData(Guid.NewGuid(), Guid.Empty, id, 3) { Level = level }, null, null);
            Battle.SetPlayerUnit(cell, hero);
            Battle.AddPlayerUnit(Battle.m_NowEditUnit!, remove: false);
        }
        Battle.SetThisBattleAllResult(Events);
        return this;
    }

    /// <summary>Opens a stage with its real window instead, and waits for the deployment. No server is needed.</summary>
    public static BattleWnd OpenWindow(M2C_BattleStart start)
    {
        var stage = GData.Instance.GetRequiredService<GameSettingContext>().Stages.Find(start.uStageID)!;
        GData.Instance.GetRequiredService<BattleManager>().SetSrtting(start);
        var scene = Layouts.LoadScene($"BattleMap/map{stage.BattleInfo}/map{stage.BattleInfo}");
        Loop.Step();
        scene.FindRoot(BattleBase.SceneCameraName)!.GetOrAdd<LoadVyrBattle>();
        for (var frames = 0; BattleWnd.Instance is not { IsReady: true }; Loop.Step())
        {
            if (++frames > 5000)
                throw new InvalidOperationException($"Stage {stage.Id} does not open.");
        }
        return BattleWnd.Instance;
    }

    /// <summary>An event that puts a row of the battle objects on a cell.</summary>
    public static BattleEventPos ObjectAt(uint objectId, int x, int y, BattleEventPos.EvensPosForce side = default) =>
        new() { cEventType = BattleEventPos.EventType.EventPos, cEvensPosForce = side, vPos = new GridPos(x, y), pParam = ["0", $"{objectId}"] };

    /// <summary>Lets frames pass until the routine has ended.</summary>
    public void Run(IEnumerator work)
    {
        for (var routine = Battle.StartRoutine(work); routine.IsRunning;)
            Loop.Step();
    }

    private static MonsterData Monster(uint id, int level) => new(Guid.NewGuid(), Guid.Empty, id) { Level = level, Star = 1, Gene = 101 };

    private static MonsterPvpPartyData Defender(uint id, int y) => new(Guid.Empty, Guid.Empty, (byte)PartyType.Def, 9, y, 0, Monster(id, 1));

    private static string Read(string path) => Asset.Load<TextAsset>(path + ".txt")?.Text ?? throw new InvalidOperationException($"There is no file '{path}'.");
}
