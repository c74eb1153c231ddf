/*
 * Fills the game's managers with made-up monsters and items, then opens the monster window, or
 * something on top of it, to be previewed. The base sample loads the data first and opens the
 * window on the page that a subclass can override. The samples that open over the list run that
 * whole base step before their own Open, which gets one monster from the window's list. Some of
 * them load more data there, such as an arena party or the book's log, before they open what shows
 * it.
 */
using Assets.Modules.Battle;
using Assets.Modules.Items;
using Assets.Modules.Monsters;
using Assets.Modules.Pvp;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using MonsterSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The monster window of somebody with two of each kind, on its list or a tab.</summary>
internal class MonsterWndSample : VyrMainSample
{
    protected virtual MonsterFunctionPage.PageType Page => MonsterFunctionPage.PageType.None;

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    protected override void Go(MainScreen screen)
    {
        var settings = Get<GameSettingContext>();
        // The kinds are joined to themselves, so the index runs on through the second copy and
        // each kind gets two monsters. With 40 kinds, the first kind has i = 0 and i = 40. The ids
        // start from i + 1, so none equals Guid.Empty and they are the same in each run. Levels go
        // round 1 to 9 and stars 1 to 3, and each fifth monster (i = 4, 9, 14) is locked.
        Get<MonsterManager>().LoadData(settings.Monsters.Concat(settings.Monsters).Select((kind, i) => new MonsterData(new Guid(i + 1, 0, 0, new byte[8]), Guid.Empty, kind.Id)
        {
            Level = 1 + (i % 9),
            Exp = 20,
            Gene = 101,
            Star = 1 + (i % 3),
            State = (byte)(i % 5 == 4 ? MonsterData.MonsterState.Locked : MonsterData.MonsterState.Normal),
            SkillDatas = [.. kind.AllRandomSkills.Select(skill => new MonsterSkillData { SkillId = skill.SkillId })],
        }));
        Get<ItemManager>().LoadData(settings.Items.Select(item => new ItemData { Id = Guid.NewGuid(), SettingId = item.Id, Count = 30 }));
        MonsterWnd.Open(false, Page);
    }
}

internal sealed class MonsterPageSample : MonsterWndSample
{
    protected override MonsterFunctionPage.PageType Page => MonsterFunctionPage.PageType.Strengthen;
}

/// <summary>Something that opens over the list.</summary>
internal abstract class OverMonstersSample : MonsterWndSample
{
    /// <summary>
    /// Looked up below the open window at each use, so it can only be used after the base Go has
    /// opened that window.
    /// </summary>
    protected static SelectMonsterWnd List => MonsterWnd.Instance!.Object.GetBelow<SelectMonsterWnd>()!;

    /// <summary>
    /// Runs once the window is open. The monster passed in is the one at index 1 of the window's
    /// list, so the list needs at least two.
    /// </summary>
    protected abstract void Open(BHero first);

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        Open(MonsterWnd.GetMonsters()[1]);
    }
}

internal sealed class MonsterSelectionSample : OverMonstersSample
{
    protected override void Open(BHero first)
    {
        // The mode is switched before the clicks, so that they count as selections. Fewer than
        // three are clicked if fewer are free.
        List.SetSelectionMode();
        foreach (var monster in MonsterWnd.GetMonsters().Where(OwnedMonsters.IsFree).Take(3))
            List.ClickOnMonsterObj(monster);
    }
}

internal sealed class MonsterReleaseSample : OverMonstersSample
{
    /// <summary>Several at once, who are all missed in the arena.</summary>
    protected override void Open(BHero first)
    {
        // The same array goes into the defence party and into the release window, so each monster
        // shown there is also in the party. The party limit caps how many are taken.
        var monsters = MonsterWnd.GetMonsters().Take(PvpDefine.MaxMonsterPvpPartyCount).ToArray();
        // Handed over as a server message would be, and before the window is created, so that the
        // party is known by then.
        Get<PvpManager>().Recv(new M2C_GetMonsterPvpInfo
        {
            MonsterPvpPlayer = new() { PartyDatas = [.. monsters.Select(monster => new MonsterPvpPartyData { MonsterId = monster.Id, cPartyType = (byte)PartyType.Def })] },
        });
        DropWnd.Create(monsters, () => { });
    }
}

internal sealed class MonsterNameSample : OverMonstersSample
{
    protected override void Open(BHero first) => MonsterRenameWnd.Create(first, _ => { });
}

internal sealed class MonsterDetailSample : OverMonstersSample
{
    protected override void Open(BHero first) => MonsterDetailWnd.Create(first);
}

internal sealed class MonsterBookSample : OverMonstersSample
{
    protected override void Open(BHero first)
    {
        // Kinds whose id divides by 3 are left out of the log, so the book has gaps: 30001 and
        // 30002 would be logged, 30003 would not.
        Get<MonsterLogManager>().LoadData(Get<GameSettingContext>().Monsters.Where(kind => kind.Id % 3 != 0).Select(kind => new MonsterLogData { SettingId = kind.Id }));
        List.OpenBook();
    }
}

internal sealed class MonsterBookPageSample : OverMonstersSample
{
    protected override void Open(BHero first) => WindowHost.Open<IllustratedBookMonsterDetailWnd>()!.SetData(first.xmlMonster!, isKnown: true);
}

internal sealed class MonsterBookSecretSample : OverMonstersSample
{
    /// <summary>
    /// The same page and monster as in the sample before, with only the flag turned.
    /// </summary>
    protected override void Open(BHero first) => WindowHost.Open<IllustratedBookMonsterDetailWnd>()!.SetData(first.xmlMonster!, isKnown: false);
}

internal sealed class MonsterBookOrderSample : OverMonstersSample
{
    protected override void Open(BHero first) => IllustratedBookMonsterOrderSet.Create(IllustratedBookMonsterOrderSet.SortSelectStatus.Rank, _ => { });
}

internal sealed class MonsterSkillInfoSample : OverMonstersSample
{
    protected override void Open(BHero first)
    {
        // Removes the window that the base step opened, so the cells stand alone. The monster
        // itself is still used below.
        MonsterWnd.Instance!.Object.Destroy();
        // Index 0 needs the monster to have at least one hero skill.
        var (settings, skill) = (Get<GameSettingContext>(), first.GetSkillS(BSKType.HeroSKill)[0]);
        // Three forms of the cell, for a skill alone, with a piece of equipment and with a badge,
        // placed 170 apart from 180 down to -160.
        Cell(180).SetData(first, BSKType.HeroSKill, skill, 1);
        Cell(10).SetData(first, skill, settings.HeroEquips.First());
        Cell(-160).SetData(first, skill, settings.Badges.First());

        static MonsterSkillInfoObj Cell(float height)
        {
            var cell = Layouts.Open<MonsterSkillInfoObj>("GUI/Monster/MonsterSkillInfoObj", WindowHost.Popups);
            cell.Object.LocalPosition = new(0, height, 0);
            return cell;
        }
    }
}
