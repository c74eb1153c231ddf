using Assets.Modules.Badges;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using Client.Tests.SignIn;
using DrawCardSpace;
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using HeroSpace;
using ItemSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Units;

/// <summary>An evening with the heroes: each tab does what it is there for, and the server's records follow.</summary>
public sealed class HeroWndTests : FlowTest
{
    private Guid _hero;

    private HeroData Hero => Get<HeroManager>().GetAll().Single(hero => hero.Id == _hero);

    [Fact]
    public void ExperienceIsSentInOnePieceWhenThePlayerMovesOn()
    {
        // The server knows better than to believe this level, but it answers what it is asked.
        OpenHero(HeroFunctionPage.PageType.Strengthen, playerLevel: 9);
        var answers = new List<M2C_StrengthenHero.Result>();
        Get<HeroManager>().recvStrengthenHero.Add(reply => answers.Add(reply.result));
        var book = HeroWnd.Instance!.Object.GetBelow<ExpItemObj>()!;
        var count = book.ItemCount;

        for (var i = 0; i < 3; i++)
            book.Get<Button>()!.Click();
        Assert.Equal(count - 3, book.ItemCount);
        Assert.Equal("4", TextOf("Lv"));
        HeroWnd.Instance.Close();

        Player.WaitFor(() => answers.Count > 0);
        Assert.Equal([M2C_StrengthenHero.Result.HERO_MAX_LV], answers);
    }

    [Fact]
    public void ASkillIsRaised()
    {
        OpenHero(HeroFunctionPage.PageType.Skill);
        HeroWnd.Instance!.Object.GetAllBelow<SkillObj>()[1].Get<Button>()!.Click();
        ButtonOf("StrengthenBtn").Click();
        Confirm();

        Player.WaitFor(() => Hero.SkillDatas.Length == 1);
        Assert.Equal(Settings.Heros.Find(Hero.SettingId)!.SkillGroupId1, Hero.SkillDatas[0].SkillGroupId);
        Assert.StartsWith("2/", HeroWnd.Instance.Object.GetAllBelow<SkillObj>()[1].Object.Find("Level")!.Get<Text>()!.Content);
    }

    [Fact]
    public void APieceOfEquipmentIsStrengthened()
    {
        OpenHero(HeroFunctionPage.PageType.Equip);
        ButtonOf("StrengthenBtn").Click();

        Player.WaitFor(() => TextOf("StrengthValue") == "+1");
        Assert.Equal(1, Get<HeroEquipManager>().FindEquipByHeroId(_hero, EquipClass.Weapon)!.Step);
    }

    [Fact]
    public void ABadgeIsWornAndStrengthened()
    {
        OpenHero(HeroFunctionPage.PageType.Badge);
        ButtonOf("ChangeBtn").Click();
        var choice = Scenes.FindComponent<SelectBadgeWnd>()!.Object;
        choice.GetBelow<ItemObj>()!.Get<Button>()!.Click();
        choice.Find("SelectBtn")!.Get<Button>()!.Click();
        Player.WaitFor(() => Get<BadgeManager>().FindBadgeByHeroId(_hero).Length == 1);
        Assert.Equal(1, Get<BadgeManager>().FindBadgeByHeroId(_hero)[0].Slot);

        // It may fail, as players know.
        M2C_StrengthenBadge? answer = null;
        Get<BadgeManager>().recvStrengthenBadge.Add(reply => answer = reply);
        ButtonOf("StrengthenNoPreviewBtn").Click();
        Player.WaitFor(() => answer != null);
        Assert.Contains(answer!.result, new[] { M2C_StrengthenBadge.Result.SUCCESS, M2C_StrengthenBadge.Result.Fault });
        Assert.Equal(answer.result == M2C_StrengthenBadge.Result.SUCCESS ? "+1" : "+0", TextOf("StrengthenValue"));
    }

    [Fact]
    public void AHeroJoinsForItsKeepsakes()
    {
        OpenHero(HeroFunctionPage.PageType.None);
        var heroes = HeroWnd.Instance!.Object.GetBelow<SelectHeroPage>()!;
        var count = heroes.Heros.Count;
        heroes.Object.Find("Scroller")!.Get<ListView>()!.ScrollTo(count);
        ButtonOf("UnlockButton").Click();

        Player.WaitFor(() => heroes.Heros.Count == count + 1);
        Assert.NotNull(Scenes.FindComponent<CommonDrawCardAnimWnd>());
    }

    [Fact]
    public void AStarIsAddedAndCelebrated()
    {
        OpenHero(HeroFunctionPage.PageType.Exceed);
        ButtonOf("ExceedBtn").Click();
        Confirm();

        Player.WaitFor(() => Hero.Star == 2);
        var show = Scenes.FindComponent<HeroExceedAni>()!;
        Player.WaitFor(() =>
        {
            show.Object.Find("BlockBtn")!.Get<Button>()!.Click();
            return Scenes.FindComponent<ExceedResultWnd>() != null;
        });
        Scenes.FindComponent<ExceedResultWnd>()!.Object.Find("ConfirmBtn")!.Get<Button>()!.Click();
        Player.WaitFor(() => !show.Alive());
    }

    private void OpenHero(HeroFunctionPage.PageType page, int playerLevel = 1)
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        Player.WaitFor(() => TopStatusBar.Instance != null);
        Step(2);
        _hero = Get<HeroManager>().GetAll().First().Id;
        Character.Level = playerLevel;
        HeroWnd.Open(page, Hero.SettingId);
        Step();
    }

    private static void Confirm() => Scenes.FindComponent<CostAlert>()!.Object.Find("OKBtn")!.Get<Button>()!.Click();

    private static string TextOf(string name) => Shown<Text>(name).Content;

    private static Button ButtonOf(string name) => Shown<Button>(name);

    private static T Shown<T>(string name)
        where T : Component => HeroWnd.Instance!.Object.GetAllBelow<T>().First(part => part.Object.Name == name);
}
