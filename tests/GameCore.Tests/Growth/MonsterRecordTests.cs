/*
 * Checks that a monster's skill and gene lists stay ordered, free of repeats and free of null
 * entries when they are changed.
 */
using GameCore.MonstersGameCore;

namespace GameCore.Tests.Growth;

public class MonsterRecordTests
{
    [Fact]
    public void ChangesOfAMonstersListsKeepTheirOrderAndDropEmptyEntries()
    {
        // The list starts with a null of its own, which the next call must drop as well.
        var monster = new MonsterData { SkillDatas = [new(default, 1), null!] };
        monster.AddSkillData([new(default, 2), null, new(default, 1), new(default, 2)]);
        Assert.Equal([1u, 2u], monster.SkillDatas.Select(skill => skill.SkillId));
        monster.RemoveSkillData([null, new(default, 1)]);
        Assert.Equal([2u], monster.SkillDatas.Select(skill => skill.SkillId));

        var (first, second) = (new MonsterGeneData { Id = Guid.NewGuid() }, new MonsterGeneData { Id = Guid.NewGuid() });
        // The last entry is a copy of first with the same Id, so it replaces first in its place
        // instead of being appended.
        monster.UpdateGeneData([first, null, second, new MonsterGeneData(first) { Level = 3 }]);
        Assert.Equal([(first.Id, 3), (second.Id, 0)], monster.GeneDatas.Select(gene => (gene.Id, gene.Level)));
    }
}
