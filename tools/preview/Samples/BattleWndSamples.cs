using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Norv.Services;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>The battle's window in the deployment of the stage that the variable STAGE names.</summary>
internal class BattleWndSample : ISample
{
    string ISample.Layout => "Scenes/VyrBattle";

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        SamplePlayer.SignIn();
        var (settings, owner) = (Get<GameSettingContext>(), Get<Character>().Id);
        Get<HeroManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Take(7).Select((hero, i) => new HeroData(Guid.NewGuid(), owner, hero.Id, 3) { Level = 12 - i }));
        Get<MonsterManager>().LoadData(settings.Monsters.Take(5).Select(monster => new MonsterData(Guid.NewGuid(), owner, monster.Id) { Level = 5, Star = 1, Gene = 101 }));
        Go(SampleBattle.OpenWindow(Start()));
    }

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    protected static void StepUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition(); Loop.Step())
        {
            if (++frames > 5000)
                throw new InvalidOperationException("The battle does not come that far.");
        }
    }

    protected static void Pass(float seconds)
    {
        var end = Clock.UnscaledTime + seconds;
        StepUntil(() => Clock.UnscaledTime >= end);
    }

    /// <summary>What is fought when STAGE names none.</summary>
    protected virtual int UsualStage => 100101;

    protected virtual M2C_BattleStart Start() => new() { uStageID = (uint)VyrBattleSample.Read("STAGE", UsualStage) };

    /// <summary>Plays on to what is to be seen.</summary>
    protected virtual void Go(BattleWnd window) => Pass(1);
}

/// <summary>The player's first turn.</summary>
internal class BattleTurnSample : BattleWndSample
{
    protected override void Go(BattleWnd window)
    {
        window.Launch(Get<HeroManager>().GetAll());
        StepUntil(() => window.m_battleBase.m_nRound == 1 && !window.m_bIsAniming);
        Pass(1);
    }
}

/// <summary>The start of a battle; the variable AT says how many tenths of a second after the launch.</summary>
internal sealed class BattleOpeningSample : BattleWndSample
{
    protected override void Go(BattleWnd window)
    {
        window.Launch(Get<HeroManager>().GetAll());
        Pass(VyrBattleSample.Read("AT", 38) / 10f);
    }
}

/// <summary>A victory, AT tenths of a second after the server's answer.</summary>
internal class BattleVictorySample : BattleTurnSample
{
    protected virtual BattleFinishResult Result => BattleFinishResult.Win;

    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        window.m_battleBase.m_NowFocusUnit = window.m_battleBase.AllPlayerUnitList[0];
        window.BattleWinEvent();
        Get<BattleManager>().RecvBattleFinish(new M2C_BattleFinish { Result = Result });
        Pass(VyrBattleSample.Read("AT", 15) / 10f);
    }
}

internal sealed class BattleDefeatSample : BattleVictorySample
{
    protected override BattleFinishResult Result => BattleFinishResult.Lose;
}
