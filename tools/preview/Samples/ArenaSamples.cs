/*
 * Fills the arena's windows and the result screens of its fights with made-up players. ArenaSample
 * opens the window from the main screen, hands it the player's data, clicks the tab and then calls
 * Answer; the samples derived from it change only the data, the tab or the answer. ArenaWinSample
 * and its heirs go straight to the result screen and differ in the type of battle and in whether
 * it was a rout.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Pvp;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using Norv.Services;
using PvpSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal class ArenaSample : VyrMainSample
{
    /// <summary>
    /// Record uses the same index for name, rank and hero, so it takes 0 to 5. The last name
    /// carries colour markup, which shows what a window makes of tags in a name.
    /// </summary>
    protected static readonly string[] Names = ["Isolde", "Seraphine Long", "Morwen", "Aldous", "Wren", "<color=#FF0000>Dob"];

    protected static PvpManager Server => GData.Instance.GetRequiredService<PvpManager>();

    protected virtual MonsterPvpPlayerData Own => Record(4);

    /// <summary>
    /// Index 4 gets the id of the signed-in character, so a ranking holds the player's own row:
    /// Wren, rank 5, honor 62. The others get a new id at each call, so two calls never agree on
    /// them.
    /// </summary>
    protected static MonsterPvpPlayerData Record(int i) => new()
    {
        CharacterId = i == 4 ? GData.Instance.GetRequiredService<Character>().Id : Guid.NewGuid(),
        Name = Names[i], Rank = i + 1, MainHeroId = 10001 + (uint)i, Hierarchy = Hierarchy.Silver, SubHierarchy = SubHierarchy.III, Honor = 90 - (i * 7),
        AtkCnt = 27, AtkWinCnt = 19, ContinueAtkWinCnt = 3, DefCnt = 8, DefWinCnt = 5, WinPoint = 4, TicketCnt = 3, RefreshCnt = 10,
        PartyDatas = Defence(i),
        Opponents = [.. Enumerable.Range(0, 3).Select(n => new OpponentData
            { CharacterName = Names[n], CharacterLv = 9 + (n * 7), MainHeroId = 10005 + (uint)n, Hierarchy = Hierarchy.Silver, SubHierarchy = (SubHierarchy)n + 1, Honor = 45 })],
    };

    /// <summary>
    /// An even index gives three monsters and an odd one two. Index 4 starts at kind 8: monsters
    /// 30009 to 30011 at levels 22, 21 and 20.
    /// </summary>
    private static MonsterPvpPartyData[] Defence(int i) => [.. Enumerable.Range(i * 2, 3 - (i % 2)).Select(kind =>
        new MonsterPvpPartyData { cPartyType = (byte)PartyType.Def, MonsterData = new MonsterData(default, default, 30001 + (uint)kind) { Level = 30 - kind } })];

    /// <summary>
    /// The order matters: the data goes in before the tab is clicked, and the answer only after the
    /// tab's lock is gone. Both waits run the game on until the page is ready for the next step.
    /// </summary>
    protected override void Go(MainScreen screen)
    {
        var window = WindowHost.Open<PvpWnd>()!;
        window.ShowMonsterPvp();
        var page = window.Object.GetBelow<MonsterPvpPage>()!;
        page.SetData(Own);
        SampleResult.StepUntil(() => page.Object.GetBelow<Ui.Tabs.TabBtn>() != null && !page.Lock);
        page.ClickPage((int)Tab);
        SampleResult.StepUntil(() => !page.TabLock);
        Answer();
    }

    protected virtual MonsterPvpPage.PageType Tab => MonsterPvpPage.PageType.Pk;

    /// <summary>
    /// Runs with the chosen tab open. Derived samples hand over here what a server would send, or
    /// open a further window.
    /// </summary>
    protected virtual void Answer()
    {
    }
}

internal sealed class ArenaNewcomerSample : ArenaSample
{
    /// <summary>
    /// Only the tickets are set; the rest keeps the defaults of the type, as for somebody who has
    /// not fought yet.
    /// </summary>
    protected override MonsterPvpPlayerData Own => new() { TicketCnt = 5 };
}

internal sealed class ArenaFightsSample : ArenaSample
{
    protected override MonsterPvpPage.PageType Tab => MonsterPvpPage.PageType.Result;

    /// <summary>
    /// The first four rows cover each pairing of side and result. The times lie 1, 9, 81, 729, 6561
    /// and 59049 minutes back, from a minute to about 41 days, so the window has to show very
    /// different ages.
    /// </summary>
    protected override void Answer() => Server.Recv(new M2C_GetMonsterPvpResult
    {
        monsterPvpResults = [.. Names.Select((name, i) => new MonsterPvpResult
        {
            OpponentName = name, OpponentLv = 12 + i, side = (byte)(i / 2 % 2), result = (byte)(i % 2), AddHonor = i % 2 == 0 ? 30 : -8,
            OpponentParty = $"{30001 + i}#9/{30009 + i}#12", time = SamplePlayer.Now.AddMinutes(-Math.Pow(9, i)),
        })],
    });
}

internal class ArenaRankingSample : ArenaSample
{
    /// <summary>
    /// Built anew at each reading, so read it once where the ids must stay the same.
    /// </summary>
    protected static MonsterPvpPlayerData[] Ranking => [.. Names.Select((_, i) => Record(i))];

    protected override MonsterPvpPage.PageType Tab => MonsterPvpPage.PageType.Ranking;

    protected override void Answer() => Server.Recv(new M2C_GetMonsterPvpRanking { monsterPvpPlayers = Ranking });
}

internal sealed class ArenaOwnPlaceSample : ArenaRankingSample
{
    /// <summary>
    /// Replaces the inherited answer, so the ranking page gets no message and the records go to the
    /// window opened here.
    /// </summary>
    protected override void Answer() => WindowHost.Open<TargetRankWnd>()!.SetData(Ranking);
}

internal sealed class ArenaChampionsSample : ArenaSample
{
    protected override MonsterPvpPage.PageType Tab => MonsterPvpPage.PageType.TopThree;

    /// <summary>
    /// Two entries a week apart. The second has an empty id in third place but still a name there.
    /// </summary>
    protected override void Answer() => Server.Recv(new M2C_GetMonsterPvpTopThree
    {
        pvpTopThrees = [.. Enumerable.Range(0, 2).Select(i => new MonsterPvpTopThree
        {
            Top1 = Guid.NewGuid(), Top1Name = Names[i], Top1MainHero = 10005 + (uint)i, Top2 = Guid.NewGuid(), Top2Name = Names[i + 1], Top2MainHero = 10009,
            Top3 = i == 0 ? Guid.NewGuid() : default, Top3Name = Names[3], Top3MainHero = 10003, CreateTime = SamplePlayer.Now.AddDays(-7 * i),
        })],
    });
}

internal class ArenaRecordSample : ArenaSample
{
    protected override void Answer() => WindowHost.Open<RecordDetailWnd>()!.SetData(Own, hasRewardTab: true);
}

internal sealed class ArenaTiersSample : ArenaRecordSample
{
    protected override void Answer()
    {
        // Opens the window that the next line looks for.
        base.Answer();
        WindowHost.Find<RecordDetailWnd>()!.Object.GetBelow<Ui.Tabs.TabBox>()!.ClickTab((int)RecordDetailWnd.PageType.BattleReward);
    }
}

internal class ArenaWinSample : ISample
{
    public string Layout => "Scenes/VyrEmpty";

    protected virtual BattleType Type => BattleType.MonsterPvp;

    protected virtual bool IsRouted => false;

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        SamplePlayer.SignIn();
        // A guild war gets 12 drops and other battles 2, so both a long and a short list can be
        // seen.
        var reply = SampleResult.Win(drops: Type == BattleType.GuildWar ? 12 : 2);
        (reply.battleType, reply.GuildMember) = (Type, new() { WarHonor = 320 });
        BHero[] heros = [.. reply.UpdateHeros.Select(hero => new BHero(SampleResult.Settings, hero, null, null))];
        BHero[] monsters = [.. SampleResult.Settings.Monsters.Take(5).Select(row => new BHero(SampleResult.Settings, new MonsterData(Guid.NewGuid(), Guid.Empty, row.Id) { Gene = 101 }, bPVP: true))];
        // A guild war shows the heroes of the reply, and any other type the first five monsters of
        // the settings.
        PvpResult.Open(reply, Type == BattleType.GuildWar ? heros : monsters, IsRouted);
        var screen = WindowHost.Find<PvpResult>()!;
        // The animation can be skipped only once its button is active, so the game runs on until
        // then.
        SampleResult.StepUntil(() => screen.Object.Find("SkipAniBtn")!.Active);
        screen.SkipAni();
    }
}

internal class GuildWarWinSample : ArenaWinSample
{
    protected override BattleType Type => BattleType.GuildWar;
}

internal sealed class GuildWarRoutSample : GuildWarWinSample
{
    protected override bool IsRouted => true;
}
