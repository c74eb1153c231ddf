using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>Lets the player pick one of the own monsters. It goes with the choice, or by the status bar's way back.</summary>
[Window("GUI/Monster/SelectMonsterWnd")]
public sealed class SelectMonsterWnd : MapWindow
{
    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject Nobody = null!;

    public Action<MonsterData>? OnClickMonsterObj { get; set; }

    public void UpdatePage(IReadOnlyCollection<Guid> excludeIds)
    {
        var monsters = Service<MonsterManager>().GetAll()
            .Where(monster => !excludeIds.Contains(monster.Id) && Settings.Monsters.Find(monster.SettingId) != null)
            .OrderByDescending(monster => Settings.Monsters.Find(monster.SettingId)!.AdditionNum).ThenBy(monster => monster.SettingId).ToList();
        Nobody.Active = monsters.Count == 0;
        Scroller.Show<SelectMonsterObj>(monsters.Count, (cell, i) => cell.SetData(Settings.Monsters.Find(monsters[i].SettingId)!, () =>
        {
            OnClickMonsterObj?.Invoke(monsters[i]);
            Close();
        }));
    }
}
