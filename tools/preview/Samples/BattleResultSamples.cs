using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools.Preview;

/// <summary>A rich win, with levels for two of the party and for the player, and a capture.</summary>
internal static class SampleResult
{
    public static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    public static M2C_BattleFinish Win(int heroes = 4, int drops = 6)
    {
        var party = Settings.Heros.Where(hero => hero.SortNum != 0).Take(heroes).Select(hero => new HeroData(Guid.NewGuid(), Guid.Empty, hero.Id, 3) { Level = 9, Exp = 60 }).ToArray();
        var pet = new MonsterData(Guid.NewGuid(), Guid.Empty, Settings.Monsters.First().Id) { Level = 4, Exp = 10 };
        return new()
        {
            Rate = BattleRate.S,
            OldStageData = new() { StageId = 300201, OpinionPass = "0#1" },
            UpdateStageData = new() { StageId = 300201, Rate = 4, OpinionPass = "0#1/1#1/2#1" },
            OldCharacterData = new() { Name = "Wren", Level = 9, Exp = 40, SetHeroSettingId = party[0].SettingId },
            UpdateCharacterData = new() { Level = 10, Exp = 35 },
            OldCoinData = new() { Money = 12_400 },
            UpdateCoinData = new() { Money = 12_850 },
            OldHeros = party,
            UpdateHeros = [.. party.Select((hero, i) => new HeroData(hero) { Level = i % 3 == 0 ? 10 : 9, Exp = i % 3 == 0 ? 70u : 180u })],
            OldMonsters = [pet],
            UpdateMonsters = [new(pet) { Exp = 50 }],
            GetCharExp = 60,
            GetHeroExp = 120,
            GetMoney = 450,
            GetItemDatas = [new() { GetItems = [.. Settings.Items.Take(drops).Select((item, i) => new RewardItem(item.Id, i == 0 ? 450 : i))] }],
            GetNewMonsters = [Settings.Monsters.Skip(3).First().Id],
        };
    }

    public static void StepUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition() && frames < 2000; frames++)
            Loop.Step();
    }
}

/// <summary>The result from its first frame on. Draw it with Scenes/VyrEmpty, and choose the moment with --after.</summary>
internal class ResultSample : ISample
{
    public string Layout => "Scenes/VyrEmpty";

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        SamplePlayer.SignIn();
        Routine.StartFree(LoadingCanvas.AddLoadingCanvasInService());
        SampleResult.StepUntil(() => LoadingCanvas.Instance != null);
        BattleResult.Open(SampleResult.Win(VyrBattleSample.Read("HEROES", 4)));
        var screen = Ui.WindowHost.Find<BattleResult>()!;
        SampleResult.StepUntil(() => screen.Object.Find("SkipAniBtn")!.Active);
        Go(screen);
    }

    protected virtual void Go(BattleResult screen)
    {
    }
}

/// <summary>From the moment in which the party runs off.</summary>
internal sealed class ResultDropsSample : ResultSample
{
    protected override void Go(BattleResult screen)
    {
        var tap = screen.Object.Find("SkipAniBtn")!.Get<Button>()!;
        tap.Clicked!();
        tap.Clicked();
        Ui.WindowHost.Find<Hub.PlayerLvUpWnd>()!.Object.Find("OKClickBtn")!.Get<Button>()!.Clicked!();
    }
}

internal sealed class SkipResultWndSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        SamplePlayer.SignIn();
        var reply = SampleResult.Win(drops: 24);
        (reply.UpdateCharacterData!.Level, reply.TargetMaterialItemId, reply.OldTargetMaterialItemCount) = (9, 171, 4);
        window.Get<SkipResultWnd>()!.SetData(reply);
    }
}

internal sealed class TotalSkipResultDetailSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window) => window.Get<TotalSkipResultDetail>()!.SetData(SampleResult.Win(drops: 23).GetItemDatas, 180);
}

internal sealed class SkipResultObjSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var (run, reply) = (window.Get<SkipResultObj>()!, SampleResult.Win());
        run.SetData(reply.GetItemDatas[0], 60, reply.GetNewMonsters);
        run.SetShown(true);
        Routine.StartFree(run.ShowDropObjAndAddResource());
    }
}

internal sealed class BattleResultChallengeSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window) => window.Get<BattleResultChallenge>()!.SetData(
        SampleResult.Settings.BattleEvents.Where(row => row.CompleteQuest != 0).Take(3).Select((row, i) =>
            new EventFinishData { BattleEventID = row.Id, QuestID = row.CompleteQuest, IsClear = i < 2, NewClear = i == 1 }));
}
