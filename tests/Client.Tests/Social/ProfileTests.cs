/*
 * Checks the player's profile window against what others are sent, and the changes a player can
 * make in it. The window tests start from the top bar: name, shown hero and description go from an
 * input to the Character record, and a callback tells that the window has been left. The last test
 * needs no window and counts finished stages from records alone.
 */
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ChatsGameCore;
using GameCore.MapGameCore;
using HeroSpace;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.Social;

public sealed class ProfileTests : SignedInScreenTest
{
    [Fact]
    public void OthersSeeThePowerOfTheOwnProfile()
    {
        ComeBackWith(record =>
        {
            // The fixed seed 7 gives the same badges in each run.
            record.Badges = [.. new uint[] { 50014, 50024 }.Select(id => BadgeRules.Create(record.Character.Id, id, Settings, new MersenneTwister(7), DateTime.Now)!)];
            // Index starts at 0 and the slots at 1, so the first hero wears the two badges in
            // slots 1 and 2, both at level 6.
            foreach (var (index, badge) in record.Badges.Index())
                (badge.HeroId, badge.Slot, badge.Level) = (record.Heros[0].Id, (byte)(index + 1), 6);
        });
        M2C_GetAccountInfo? seen = null;
        // The cast gives null for other messages, so the first answer of the wanted kind is kept
        // and later ones don't replace it.
        Network.Handled.Add(message => seen ??= message as M2C_GetAccountInfo);
        // Asking for the own id brings the figure that the server sends about a player, to be
        // compared with the one in the player's own window.
        Network.SendProtocol(new C2M_GetAccountInfo { TargetCharacterId = Character.Id });
        Player.WaitFor(() => seen != null);
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Assert.Equal($"{seen!.TotalPower}", Player.Read<AccountDetailWnd>("TotalPowerValue/Value"));
    }

    [Fact]
    public void PlayersChangeWhatOthersSee()
    {
        // From another page the way leads over the map.
        Assert.True(MainScreen.Instance!.MoveLeft());
        Step(60);
        var hasReturned = false;
        TopStatusBar.Instance!.OpenAccountDetailWnd(() => hasReturned = true);
        Player.Await<AccountDetailWnd>();

        Player.PressTab(Spot.In<AccountDetailWnd>("TabBox"), 2);
        Player.Type<AccountDetailWnd>("EditName", "Annabel");
        Player.Press<AccountDetailWnd>("EditNameBtn");
        Assert.Equal(Settings.GetString(3335), Player.ReadMessage());
        Player.PressTab(Spot.In<AccountDetailWnd>("TabBox"), 1);
        Assert.Equal(("Annabel", "Annabel"), (Character.Name, Player.Read<AccountDetailWnd>("NameValue")));

        var before = Character.SetHeroSettingId;
        Player.PressTab(Spot.In<AccountDetailWnd>("TabBox"), 2);
        Player.Press<AccountDetailWnd>("ChangeHeroBtn");
        Step(2);
        // Some cells may hold no hero, and picking the one already shown would change nothing for
        // the wait below to see.
        var other = Player.Await<AlertSelectHero>().Object.GetAllBelow<HeroListObj>().First(cell => cell.Hero != null && cell.Hero.uHeroID != before);
        var chosen = other.Hero!.uHeroID;
        Player.Press(other, "Button");
        Player.WaitFor(() => Character.SetHeroSettingId == chosen);
        Assert.Null(Scenes.FindComponent<AlertSelectHero>());

        // The text is typed but not saved, which is what the player is asked about on the way out;
        // Cancel keeps the window open.
        Player.Type<AccountDetailWnd>("EditDesc", "Hello");
        Player.Press<TopStatusBar>("ReturnBtn");
        Assert.Equal("Leave, and lose what you haven't saved?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("CancelClickBtn");
        // The ways to other pages take the window away without closing it. Who has stayed can press them again at once.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Player.Press<TopStatusBar>("ToLeftPageBtn");
            Assert.Equal("Leave, and lose what you haven't saved?", Player.Read<AlertYesNo>("Message"));
            Player.Press<AlertYesNo>("CancelClickBtn");
        }

        Player.Press<AccountDetailWnd>("EditDescBtn");
        Player.ReadMessage();
        // Words can be taken back.
        Player.Type<AccountDetailWnd>("EditDesc", "");
        Player.Press<AccountDetailWnd>("EditDescBtn");
        Player.ReadMessage();
        Assert.Equal("", Character.Description);
        // With nothing unsaved the window closes without asking, and the callback given at the
        // opening runs.
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.WaitFor(() => hasReturned);
        Assert.Null(Scenes.FindComponent<AccountDetailWnd>());
        Assert.True(TopStatusBar.Instance.MapBtnArea.Active);
    }

    [Fact]
    public void TheHelpOfTheWindowBelowWaits()
    {
        HeroWnd.Open();
        // The help button is there for the hero window. It must vanish while the profile lies
        // above and come back afterwards.
        Player.WaitFor(() => Player.CanPress<TopStatusBar>("HelpBtn"));
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        Assert.False(Player.Sees<TopStatusBar>("HelpBtn"));
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<AccountDetailWnd>();
        Assert.True(Player.Sees<TopStatusBar>("HelpBtn"));
    }

    [Fact]
    public void ThreeStarsCountInTheStoryAndAnyVictoryInFreeStages()
    {
        var stages = Settings.Stages.ToLookup(stage => stage.StageType);
        var unknown = new List<uint>();
        // In the story rate 4 counts and 3 does not; in free stages 1 counts and 0 does not. The
        // id that no stage has is reported once, while the null entry is passed over silently.
        var progress = StageProgress.Of(
        [
            Record(stages[StageType.Main_Simple].First().Id, 4),
            Record(stages[StageType.Main_Simple].Last().Id, 3),
            Record(stages[StageType.Repeat].First().Id, 1),
            Record(stages[StageType.Repeat].Last().Id, 0),
            Record(uint.MaxValue, 4),
            null,
        ], Settings, unknown.Add);
        Assert.Equal($"1/{stages[StageType.Main_Simple].Count()}", progress.Easy);
        Assert.Equal($"0/{stages[StageType._Difficult].Count()}", progress.Hard);
        Assert.Equal($"1/{stages[StageType.Repeat].Count()}", progress.Cleared);
        Assert.Equal([uint.MaxValue], unknown);

        static StageData Record(uint id, byte rate) => new() { StageId = id, Rate = rate };
    }
}
