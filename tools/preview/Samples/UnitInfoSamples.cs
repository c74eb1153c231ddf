/*
 * Shows the unit window for a level 24 hero with buffs, on the page that Page names, and a tip
 * about an enemy. Both build their data from the setting tables, so Prepare starts the game first.
 * UnitEffectsSample changes only the page.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.HerosGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Tools.Preview;

internal class UnitInfoWndSample : ISample
{
    /// <summary>
    /// UnitEffectsSample inherits this, so both samples open the same layout.
    /// </summary>
    public string Layout => UnitInfoWnd.Layout;

    protected virtual UnitInfoWnd.PageType Page => UnitInfoWnd.PageType.Info;

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        var hero = new BHero(settings, new HeroData(Guid.NewGuid(), Guid.Empty, 10001, 4) { Level = 24 }, null, null);
        // Takes at most seven buffs that show in battle, one for each Buff_type. The index i runs
        // from 0 to 6, so the buffs get 1 to 7 through i + 1, and only the third gets true from i
        // == 2.
        foreach (var (i, row) in settings.Buffs.Where(row => row.IsBattleShow).DistinctBy(row => row.Buff_type).Take(7).Index())
            hero.AddBuff(new BBuff(row.Buff_type, row.Id, default, default, i + 1, i == 2, default, false, default, settings) { EffectValue = 10 }, fromSkill: false);
        // Must follow the last AddBuff and come before SetData, so that the window shows
        // attributes with the buffs counted in.
        hero.ReCalcBuffAttr();
        window.Get<UnitInfoWnd>()!.SetData(hero, Page, showTabBox: true);
    }
}

internal sealed class UnitEffectsSample : UnitInfoWndSample
{
    protected override UnitInfoWnd.PageType Page => UnitInfoWnd.PageType.Status;
}

internal sealed class BaseEnemyTipObjSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        // The parent is read before the window is destroyed, because the tip hangs there.
        var (canvas, settings) = (window.Parent!, GData.Instance.GetRequiredService<GameSettingContext>());
        window.Destroy();
        Routine.StartFree(BaseEnemyTipObj.CreateEnemyTip(canvas, settings.Enemys.First(enemy => enemy.MonsterId != 0), true, null, settings));
    }
}
