/*
 * Opens the pickers and puts the chosen hero or monster into the tapped slot. Both handlers give
 * Choose a function that sets up the picker, including the ids it must leave out. Choose makes the
 * whole visit one step of the window's queue: the list slides out, the picker stays until it is
 * closed, and the list returns. An exploration that ends meanwhile waits for that.
 */
using System.Collections;
using GameCore;
using HeroSpace;
using MonsterSpace;
using Vyr.Engine;

namespace ExploreSpace;

// Who goes along. Nobody is offered who is away or sits in another slot.
public sealed partial class ExploreWnd
{
    private const uint BackFromPickerString = 2506;

    private void ClickOnChangeHero(ExploreObj entry, ExploreSlotObj slot) => Choose<AlertSelectHero>(picker =>
    {
        picker.OnClickHeroListObj = unit =>
        {
            // An entry without a hero leaves the slot as it is.
            if (unit.dbHero is { } hero)
                slot.SetPic(hero);
            entry.CheckCanStart();
        };
        picker.ReturnBtnText = Settings.GetString(BackFromPickerString);
        // The slot's own hero isn't left out, because choosing him again is the way to empty the
        // slot.
        picker.UpdatePage(
        [
            .. ExploreManager.GetAll().SelectMany(explore => new[] { explore.Hero1Id, explore.Hero2Id }),
            .. ExploreObjs.Values.SelectMany(other => other.ExploreHeros).Select(hero => hero.Id).Where(id => id != slot.m_Hero?.Id),
        ]);
    });

    private void ClickOnChangeMonster(ExploreObj entry, ExploreSlotObj slot) => Choose<SelectMonsterWnd>(picker =>
    {
        picker.SetExploreMode(slot.SetPic);
        picker.UpdatePage(excludeLock: false, pinFirst: false,
        [
            .. ExploreManager.GetAll().Select(explore => explore.MonsterId),
            .. ExploreObjs.Values.SelectMany(other => other.ExploreMonster).Select(monster => monster.Id).Where(id => id != slot.m_Monster?.Id),
        ]);
    });

    private void Choose<TPicker>(Action<TPicker> fill)
        where TPicker : Window
    {
        // A tap during another step is dropped and not queued, so no picker opens later by
        // surprise.
        if (!IsBusy)
            Then(Pick());

        IEnumerator Pick()
        {
            yield return ShowAni(false);
            if (WindowHost.Open<TPicker>() is { } picker)
            {
                fill(picker);
                yield return Wait.While(() => picker.Alive());
            }

            yield return ShowAni(true);
        }
    }
}
