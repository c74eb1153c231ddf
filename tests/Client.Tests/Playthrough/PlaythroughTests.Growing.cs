/*
 * Strengthens the party and collects the daily rewards, through the same pages a player would use.
 * Grow opens the heroes and then the monsters, and LookAfter goes from one unit to its neighbours,
 * handing each to LevelUp or SharpenTheWeapon. At the end Grow notes the player's level in
 * _grownTo, from which FollowTheStory tells when the next round is due.
 */
using HeroSpace;
using MonsterSpace;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;
using Vyr.Units;

namespace Client.Tests.Playthrough;

// What the player does for the party: no more than anybody would find by themselves.
public sealed partial class PlaythroughTests
{
    /// <summary>
    /// With the party grown at level 4, the next round comes at level 7. A defeat or a new day
    /// brings one sooner.
    /// </summary>
    private const int LevelsBetweenGrowing = 3;
    private const int HeroesInCare = 4;
    private const int MonstersInCare = 2;

    /// <summary>The player's level when the party last caught up with it.</summary>
    private int _grownTo;

    private void Grow()
    {
        OpenInTheRoom("HeroBtn");
        Attend(until: Player.Sees<SelectHeroPage>);
        var first = Player.Await<SelectHeroPage>().Heros[0];
        Player.Press(Player.Await<HeroListObj>(card => card.Hero?.Id == first.Id), "Button");
        LookAfter<HeroFunctionPage>(HeroesInCare, (int)HeroFunctionPage.PageType.Strengthen, LevelUp);
        // The first walk ended at the fourth hero, so this one goes backwards and meets the same
        // four.
        LookAfter<HeroFunctionPage>(HeroesInCare, (int)HeroFunctionPage.PageType.Equip, SharpenTheWeapon, "LastBtn");
        ComeHome();

        OpenInTheRoom("MonsterBtn");
        Attend(until: Player.Sees<SelectMonsterWnd>);
        first = Player.Await<SelectMonsterWnd>().AllMonsters[0];
        Player.Press(Player.Await<SelectMonsterObj>(cell => cell.Monster?.Id == first.Id));
        LookAfter<MonsterFunctionPage>(MonstersInCare, (int)MonsterFunctionPage.PageType.Strengthen, LevelUp);
        ComeHome();

        // Set whatever the care achieved; otherwise a party short of means would be sent back here
        // before every goal.
        _grownTo = Character.Level;
        Note($"The heroes have the levels {string.Join(' ', OwnedHeroes.GetAll().Select(hero => hero.Level).OrderDescending())}");
    }

    /// <summary>The one on show, and then its neighbours in the list.</summary>
    private static void LookAfter<TPage>(int units, int tab, Action care, string onward = "NextBtn")
        where TPage : GrowthHost
    {
        Attend(until: Player.Sees<TPage>);
        Player.PressTab(Spot.In<TPage>("TabBox"), tab);
        // The first unit is already on show, so four units take three presses.
        for (var i = 0; i < units; i++)
        {
            if (i > 0)
                Player.Press<TPage>(onward);
            Attend(until: Player.Sees<TPage>);
            care();
        }
    }

    private static void LevelUp()
    {
        // A button that cannot be pressed means there is nothing to do for this unit, which is no
        // failure.
        if (!Player.CanPress<ExpPage>("AutoLvUpBtn"))
            return;
        Player.Press<ExpPage>("AutoLvUpBtn");
        Player.Press<AutoLvUpWnd>("OKClickBtn");
        Player.Await<LevelUpAnim>();
        Player.Pass(1);
    }

    private static void SharpenTheWeapon()
    {
        if (!Player.CanPress<EquipPage>("StrengthenBtn"))
            return;
        // The new value does not come at once, so the old one is kept to see the change.
        var before = Player.Read<EquipPage>("StrengthValue");
        Player.Press<EquipPage>("StrengthenBtn");
        Player.WaitFor(() => Player.Read<EquipPage>("StrengthValue") != before);
    }

    private static void ClaimTheDailyQuests()
    {
        Player.Press<TopStatusBar>("ToQuestBtn");
        Attend(until: Player.Sees<QuestWnd>);
        Player.Press<QuestWnd>("DailyGetAllBtn");
        // Waiting for the list proves that something was paid; ComeHome then puts it away.
        Player.Await<AlertRewardList>();
        ComeHome();
    }
}
