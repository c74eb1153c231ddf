/*
 * Lists a unit's living buffs that their data marks for show in battle, or a notice if there are
 * none.
 */
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The effects that are on a unit.</summary>
public sealed class StatusPage : Component
{
    [Wired] private ScrollView BuffView = null!;
    [Wired("Content")] private CellGroup Rows = null!;
    [Wired] private SceneObject Nothing = null!;

    public void SetData(BHero? hero)
    {
        if (hero == null)
            return;
        var buffs = hero.GetAliveBuffS().Where(buff => buff.XmlData is { IsBattleShow: true }).ToList();
        Rows.Show<BuffInfoObj, BBuff>(buffs, (row, buff) => row.SetData(buff));
        Nothing.Active = buffs.Count == 0;
        // Lays out the new rows first, so that the scroll to the top applies to the list's new
        // size.
        Arranging.Now();
        BuffView.VerticalPosition = 1;
    }
}
