using Assets.Modules.Items;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using MonsterSpace;
using Norv.Services;
using Vyr.Hub;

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
