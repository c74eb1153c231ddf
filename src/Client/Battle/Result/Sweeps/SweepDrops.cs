using System.Collections;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Base of the views of what sweeps have brought: experience, money, and an icon for each reward.</summary>
public abstract class SweepDrops : PopIn
{
    protected const float StepTime = 0.25f;

    protected readonly List<SkipDropObj> m_SkipDropObjs = [];

    [Wired] protected Text GetCharExp = null!;
    [Wired] protected Text GetMoney = null!;
    [Wired] private SceneObject DropObjArea = null!;
    [Wired] private Template SkipDropObjPrefab = null!;

    public SkipDropObj[] SkipDropObjs => [.. m_SkipDropObjs];

    public bool IsLoadFinish => m_SkipDropObjs.TrueForAll(icon => icon.IsLoadFinish);

    /// <summary>Items come before monsters.</summary>
    /// <returns>How many rewards there are, with or without an icon.</returns>
    protected int Fill(SweepLoot loot, int exp, uint[]? monsterIds, int mostIcons = int.MaxValue)
    {
        var monsters = (monsterIds ?? []).Select(Settings.Monsters.Find).OfType<MonsterSetting>().ToList();
        foreach (var (item, count) in loot.Items.Take(mostIcons))
            AddIcon().SetData(item, count);
        foreach (var monster in monsters.Take(mostIcons - m_SkipDropObjs.Count))
            AddIcon().SetData(monster);
        (GetCharExp.Content, GetMoney.Content) = ($"+{exp}", $"+{loot.Money}");
        return loot.Items.Count + monsters.Count;
    }

    protected SkipDropObj AddIcon()
    {
        m_SkipDropObjs.Add(SkipDropObjPrefab.Copy<SkipDropObj>(DropObjArea));
        return m_SkipDropObjs[^1];
    }

    /// <summary>Leaves nothing to be seen until the entrance.</summary>
    protected void Collapse()
    {
        GetCharExp.Object.Active = GetMoney.Object.Active = false;
        SkipTweenScale(Collapsed);
    }

    protected static IEnumerator Reveal(SkipDropObj icon)
    {
        icon.Appear(StepTime);
        yield return Wait.Seconds(StepTime / 2);
    }
}
