using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>One monster of the player: who it is, what can be done with it, and a tab for each way in which it can grow.</summary>
public sealed partial class MonsterFunctionPage : GrowthHost
{
    [Wired] private MonsterHeader Header = null!;
    [Wired] private StrengthenMonsterPage StrengthenMonsterPage = null!;
    [Wired] private FeedPage FeedPage = null!;
    [Wired] private GenePage GenePage = null!;
    [Wired] private MonsterSkillPage MonsterSkillPage = null!;
    [Wired] private MonsterExceedPage ExceedPage = null!;

    private readonly MonsterManager m_MonsterManager = Service<MonsterManager>();

    public BHero? SelectMonster => Shown;

    protected override ExpPage LevelPage => StrengthenMonsterPage;

    /// <param name="monsters">Those to step through, in the order of the list.</param>
    public void SetData(BHero monster, IReadOnlyList<BHero> monsters, PageType assignOpenPage) => Open(monster, monsters, (int)assignOpenPage);

    /// <summary>Shows the monster as the records have it now, or a neighbour if it is gone. False if nobody is left to show.</summary>
    public bool UpdateMonster(IReadOnlyList<BHero> monsters)
    {
        if ((OwnedMonsters.Find(Shown?.Id ?? Guid.Empty) ?? FindNearest(monsters)) is not { } monster)
            return false;
        Redraw(monster, monsters);
        return true;
    }

    public void CheckLevelUp(M2C_StrengthenMonster reply)
    {
        if (reply.MonsterData != null)
            CheckLevelUp(OwnedMonsters.Build(reply.MonsterData));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AddTab((int)PageType.Strengthen, 8002, 9, LevelPage);
        AddTab((int)PageType.Feed, 8001, 10, FeedPage);
        AddTab((int)PageType.Gene, 8004, 7, GenePage);
        AddTab((int)PageType.Skill, 8003, 8, MonsterSkillPage);
        AddTab((int)PageType.Exceed, 1508, 5, ExceedPage);
        ExceedPage.OnLongPressMonsterObj = cell => MonsterDetailWnd.Create(cell.Monster!);
        StartButtons();
    }

    protected override void ShowHeader(BHero unit)
    {
        Header.SetData(unit);
        ReloadLock(unit);
        m_MonsterManager.SendSeeing(unit.Id);
    }

    protected override void OnStep(BHero next, int way) => Header.SwitchHeroAni(next.xmlMonster!, way);

    protected override BHero Preview(BHero unit, ExpBatch items) => OwnedMonsters.Build(items.Preview(unit.dbMonster!, Character.Level));

    protected override void SendStrengthen(Guid unitId, List<ItemCnt> items) =>
        AskAndGoOn<M2C_StrengthenMonster>(() => m_MonsterManager.SendStrengthenMonster(unitId, items));

    protected override void PlayGrowth(BHero grown) => StrengthenMonsterPage.PlayAddExpAni(grown.dbMonster);

    /// <summary>The tabs.</summary>
    public enum PageType : byte
    {
        None = 0,
        Strengthen = 1,
        Feed = 2,
        Gene = 3,
        Skill = 4,
        Exceed = 5,
    }
}
