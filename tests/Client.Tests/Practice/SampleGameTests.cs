/*
 * Plays the start of a new account with the sample game's full settings instead of small tables
 * made for a test. The client signs in, changes its name, looks for heroes, monsters and quests,
 * and makes a multi draw. These steps share one session, so a failure early on hides the later
 * ones.
 */
using Assets.Modules.Characters;
using Assets.Modules.DrawCards;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using Assets.Modules.Quests;
using Engine.Tests;
using GameCore.CharactersGameCore;
using GameCore.DrawCardGameCore;
using GameCore.Tests.Sample;
using PracticeServer;

namespace Client.Tests.Practice;

/// <summary>The first minutes of a new player in the sample game.</summary>
public sealed class SampleGameTests : EngineTest
{
    /// <summary>
    /// The players are saved in a folder of their own, so the account is new in each run.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("sample").FullName;

    [Fact]
    public void ANewPlayerFindsThingsToDo()
    {
        using var server = PracticeServerHost.Start(new()
        {
            SettingPath = Path.Combine(SampleData.Content, "Resources", "setting", "TW"),
            DataFolder = _folder,
        });
        var client = new PracticeClient(SampleData.Settings);
        Assert.Equal(ClientLoginResult.SuccessNew, client.SignIn(server.Address, "ann"));

        client.Character.SendChangeStatus(ChangeDataType.ChangeName, "Annabel", 0);
        // The new name reaches the client with a later message, so it has to be waited for.
        PracticeClient.StepUntil(() => client.Character.Name == "Annabel");
        Assert.NotEmpty(client.Get<HeroManager>().GetAll());
        Assert.NotEmpty(client.Get<MonsterManager>().GetAll());
        Assert.NotEmpty(client.Get<QuestManager>().GetAll());

        var draws = client.Get<DrawCardManager>();
        // The first is the welcome, which only proposes.
        var gacha = draws.GetDrawCards().Last();
        M2C_DrawCard? drawn = null;
        draws.AfterDrawCardSucceed.Add(reply => drawn = reply);
        // The draw is paid with the first of the offered prices, so the test also fails if a new
        // player can't afford it.
        draws.SendDrawCard(DrawCardType.MULTI_DRAW, gacha.UniqueId, gacha.TenDrawShops[0], false);
        PracticeClient.StepUntil(() => drawn != null);
        Assert.Equal(DrawCardRules.MultiDrawTimes, drawn!.ResultDatas.Length);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The server was disposed at the end of the test, so its folder can go with all it holds.
        Directory.Delete(_folder, true);
    }
}
