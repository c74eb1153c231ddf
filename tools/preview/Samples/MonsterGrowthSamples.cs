/*
 * Shows the tabs of a monster that has grown for a while, and the windows that lead on from them.
 * Go in MonsterGrowthSample lets the base prepare the monster window, then gives monster 30005
 * genes, company and skill pieces, and sets the tab's data. After that it clicks the named buttons
 * in order and calls Then with the same monster. Most samples are no more than a page and button
 * names; the others take their last step in Then or, for the gene choice, in Ask.
 */
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;
using MonsterSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using static GameCore.MonstersGameCore.MonsterGeneSetting;
using PageType = MonsterSpace.MonsterFunctionPage.PageType;

namespace Vyr.Tools.Preview;

/// <summary>A tab of a monster that has come some way, after the buttons that lead further.</summary>
internal abstract class MonsterGrowthSample(PageType page, params string[] buttons) : MonsterWndSample
{
    protected override PageType Page => page;

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        var monsters = Get<MonsterManager>();
        // The base must have loaded a monster with this setting id. The object is changed in
        // place, so the manager's own monster grows with it.
        var monster = monsters.GetAll().First(monster => monster.SettingId == 30005);
        (monster.Gene, monster.Level) = (102, 8);
        monster.GeneDatas =
        [
            new(Guid.NewGuid(), monster.Id, MonsterGeneData.GeneType.HP, 1, 10, 0)
            {
                SubValueDatas =
                [
                    new(default, GeneAbleType.Atk, 24, GeneSubValueData.State.Active), new(default, GeneAbleType.Crit, 0.0125f, GeneSubValueData.State.Active),
                ],
            },
            new(Guid.NewGuid(), monster.Id, MonsterGeneData.GeneType.Atk, 2, 4, 0),
        ];
        // Adds four more of the same kind under new ids, with levels 1 to 4 and State going 0, 1,
        // 0, 1.
        monsters.UpdateMonster(Enumerable.Range(0, 4).Select(i => new MonsterData(monster) { Id = Guid.NewGuid(), Level = 1 + i, State = (byte)(i % 2) }));
        // The amount depends on the skill's number and is 0, 4, 8 or 12: a FuncValue1 of 6 gives 6
        // % 4 * 4 = 8. So some skills have no pieces and others have plenty.
        Get<SkillFragManager>().LoadData(Get<GameSettingContext>().Items.Where(item => item.ItemFunction == ItemFunction.SkillFrag)
            .Select(item => new SkillFragData(default, item.FuncValue1, item.FuncValue1 % 4 * 4)));

        // Done after all the changes above, because the page shows what it is handed here, and
        // before the clicks, because the buttons are on it.
        Scenes.FindComponent<MonsterFunctionPage>()!.SetData(OwnedMonsters.Build(monster), [], page);
        // Searches the whole main screen, where a name can occur more than once, and takes the
        // last match. A name that is not found throws.
        foreach (var name in buttons)
            Scenes.FindComponent<MainScreen>()!.Object.GetAllBelow<Button>().Last(button => button.Object.Name == name).Click();
        Then(monster);
    }

    /// <summary>
    /// Runs after the buttons, for steps that a button name cannot express.
    /// </summary>
    protected virtual void Then(MonsterData monster)
    {
    }
}

internal sealed class MonsterFeedSample() : MonsterGrowthSample(PageType.Feed);

internal sealed class MassFeedWndSample() : MonsterGrowthSample(PageType.Feed)
{
    protected override void Then(MonsterData monster) => Scenes.FindComponent<FeedObj>()!.Get<Button>()!.Click();
}

internal sealed class MonsterSkillSample() : MonsterGrowthSample(PageType.Skill);

internal sealed class MonsterFreeSkillSample() : MonsterGrowthSample(PageType.Skill, "Slot4");

internal sealed class AlertForgetSkillSample() : MonsterGrowthSample(PageType.Skill, "ForgetBtn");

internal sealed class SelectSkillPageSample() : MonsterGrowthSample(PageType.Skill, "Slot4")
{
    protected override void Then(MonsterData monster)
    {
        // The page is opened and filled by hand, and only then are there cells to search. One of
        // them must have a skill of group 303.
        var choice = WindowHost.Open<SelectSkillPage>()!;
        choice.SetData(OwnedMonsters.Build(monster));
        choice.Object.GetAllBelow<SelectSkillObj>().First(cell => cell.SkillSetting!.GroupID == 303).Get<Button>()!.Click();
    }
}

internal sealed class MonsterStarSample() : MonsterGrowthSample(PageType.Exceed);

internal sealed class MonsterGeneSample() : MonsterGrowthSample(PageType.Gene);

internal sealed class MonsterYoungGeneSample() : MonsterGrowthSample(PageType.Gene, "GeneSlot2");

internal sealed class MonsterLockedGeneSample() : MonsterGrowthSample(PageType.Gene, "GeneSlot3");

internal sealed class SelectItemWndSample() : MonsterGrowthSample(PageType.Gene, "DrawBtn")
{
    protected override void Then(MonsterData monster) => Scenes.FindComponent<SelectItemWnd>()!.Object.GetBelow<ItemSpace.ItemObj>()!.Get<Button>()!.Click();
}

internal class CheckChangeGeneWndSample() : MonsterGrowthSample(PageType.Gene)
{
    protected override void Then(MonsterData monster)
    {
        // Gives the first gene three new values to choose from. They go in without a state, unlike
        // the two active ones it already has.
        monster.GeneDatas[0].UpdateSubValueData(
            [new(default, GeneAbleType.Hp, 180, default), new(default, GeneAbleType.PDef, 12, default), new(default, GeneAbleType.MDefPercent, 0.05f, default)]);
        Ask(monster);
    }

    /// <summary>
    /// Type HP and slot 1 point to the first gene, the one that has just got the new values.
    /// </summary>
    protected virtual void Ask(MonsterData monster) =>
        CheckChangeGeneWnd.Show(new M2C_DrawMonsterGene { UpdateMonster = monster, GeneType = (byte)MonsterGeneData.GeneType.HP, Slot = 1, UseItem = 161 });
}

internal sealed class OpenGeneChoiceSample : CheckChangeGeneWndSample
{
    /// <summary>
    /// The page was filled before the new values came, so it is given the monster again. No window
    /// asks here, and the choice stays open on the tab.
    /// </summary>
    protected override void Ask(MonsterData monster) => Scenes.FindComponent<MonsterFunctionPage>()!.SetData(OwnedMonsters.Build(monster), [], PageType.Gene);
}

internal sealed class MonsterNewStarSample() : MonsterGrowthSample(PageType.Exceed)
{
    /// <summary>
    /// The second monster is made from the first with one star more, so the window can compare the
    /// two.
    /// </summary>
    protected override void Then(MonsterData monster) => HeroSpace.ExceedResultWnd.Create(monster, new MonsterData(monster) { Star = monster.Star + 1 });
}
