using Assets.Modules.Battle;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using Vyr.Tutorial;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>A full party, and a further hero chosen to replace one.</summary>
internal class BattlePartySample : BattleWndSample
{
    protected override void Go(BattleWnd window)
    {
        Pass(1);
        window.onClickAutoSetPartyBtn();
        Pass(1);
        if (window.EditHeroObjs.FirstOrDefault(slot => !slot.IsLaunch) is { } waiting)
            window.ClickOnEditPartyObj(waiting);
        Pass(0.5f);
    }
}

/// <summary>The same below a hint of the first battles; the variable STEP names it.</summary>
internal sealed class BattleHintSample : BattlePartySample
{
    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        var step = Get<GameSettingContext>().TutorialS.Find((uint)VyrBattleSample.Read("STEP", 526))!;
        window.StartRoutine(TutorialWnd.CreateSingleton(WindowHost.Popups, step.Kind, step.GroupId, step.Id, null));
        Pass(2);
    }
}

/// <summary>A party that comes wounded to a floor of the dungeon.</summary>
internal sealed class BattleDungeonSample : BattlePartySample
{
    protected override M2C_BattleStart Start() => new()
    {
        uStageID = 600101,
        battleType = BattleType.Dungeon,
        DungeonDatas = [.. Get<HeroManager>().GetAll().Select((hero, i) => new DungeonData { UnitId = hero.Id, HpLost = (uint)i * 17, Aoyi = 40, Tactic = 3000 })],
    };
}

/// <summary>Monsters and their order, before an attack in the arena.</summary>
internal sealed class BattleArenaSample : BattlePartySample
{
    protected override M2C_BattleStart Start() => new()
    {
        uStageID = PvpDefine.MonsterPvpStageId,
        battleType = BattleType.MonsterPvp,
        AtkerMonsterPvpPlayer = new MonsterPvpPlayerData(),
        DeferMonsterPvpPlayer = new MonsterPvpPlayerData
        {
            PartyDatas = [new MonsterPvpPartyData { cPartyType = (byte)PartyType.Def, PosX = 9, PosY = 5, MonsterData = Get<MonsterManager>().GetAll().First() }],
        },
    };
}
